import { GameLanguage } from '#config/GameLanguage';
import { notify } from './GameFacade';

/** Tells the player a text of the tables. While one with a key is on show, another with it doesn't come. */
export function tip(textId: number, key?: string): void {
  notify('SHOW_TIPS', { text: GameLanguage.getTextById(textId), key });
}
