import { GameLanguage } from '#config/GameLanguage';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';

const RETRY = 100405;

/** Tells the player what has failed, with a button that tries it again. `key` keeps the same question from piling up. */
export function showRetryPrompt<O extends object>(
  textId: number,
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
