import { GameLanguage } from '#config/GameLanguage';
import { RETRY, type TextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';

/** Shows an error with a retry button. `key` prevents duplicate prompts. */
export function showRetryPrompt<O extends object>(
  textId: TextId,
  key: string,
  owner: O,
  again: (this: O) => void,
): void {
  notify('SHOW_MSG', {
    text: GameLanguage.getTextById(textId),
    buttons: [GameLanguage.getTextById(RETRY)],
    key,
    onConfirm: Handler.once(owner, again),
  });
}
