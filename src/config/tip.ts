import { GameLanguage } from '#config/GameLanguage';
import { notify } from '#core/GameFacade';
import type { TextId } from './TextId';

/** Shows a text as a floating tip. Tips with the same key as a visible one are dropped. */
export function tip(textId: TextId, key?: string): void {
  notify('SHOW_TIPS', { text: GameLanguage.getTextById(textId), key });
}
