import { GameLanguage } from '#config/GameLanguage';
import type { TextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { fsdk } from './FBSDK';

const POLL_MS = 1000;
const MAX_POLLS = 10;
const [TIMED_OUT, ALREADY_THERE] = [101068, 101069] as const;

/** Moves the player into a group's chat: the known context, or a new one if there is none or it has expired. */
export function createOrJoinChatGroup(groupId: string, contextId: string, joined?: () => void): void {
  if (!contextId)
    return void fsdk()
      .matchPlayerAsync(groupId, true, true)
      .then(joined, () => {});
  const pending = fsdk().context.switchAsync(contextId, joined);
  const checkResult = (count: number): void => {
    const code = pending.value?.code;
    if (count > MAX_POLLS) showMessage(TIMED_OUT);
    else if (code === 'SAME_CONTEXT') showMessage(ALREADY_THERE);
    else if (pending.state === 'pending') clock.once(POLL_MS, {}, checkResult, count + 1);
    else if (code === 'INVALID_PARAM') createOrJoinChatGroup(groupId, '', joined);
  };
  checkResult(0);
}

function showMessage(textId: TextId): void {
  notify('SHOW_MSG', { text: GameLanguage.getTextById(textId) });
}
