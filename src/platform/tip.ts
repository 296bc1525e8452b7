import { GameLanguage } from '#config/GameLanguage';
import { notify } from '#core/GameFacade';

/** Tells the player a text of the tables. */
export function tip(textId: number): void {
  notify('SHOW_TIPS', { text: GameLanguage.getTextById(textId) });
}
