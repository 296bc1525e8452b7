import { GameLanguage } from '#config/GameLanguage';
import { ALREADY_IN_CHAT, CHAT_TIMED_OUT, type TextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { fsdk } from './FBSDK';

const POLL_MS = 1000;
const MAX_POLLS = 10;

/** Moves the player into a group's chat: the known context, or a new one if there is none or it has expired. */
export function createOrJoinChatGroup(groupId: string, contextId: string, joined?: () => void): void {
  if (!contextId)
    return void fsdk()
      .matchPlayerAsync(groupId, true, true)
      .then(joined, () => {});
  const pending = fsdk().context.switchAsync(contextId, joined);
  const checkResult = (count: number): void => {
    const code = pending.value?.code;
    if (count > MAX_POLLS) showMessage(CHAT_TIMED_OUT);
    else if (code === 'SAME_CONTEXT') showMessage(ALREADY_IN_CHAT);
    else if (pending.state === 'pending') clock.once(POLL_MS, {}, checkResult, count + 1);
    else if (code === 'INVALID_PARAM') createOrJoinChatGroup(groupId, '', joined);
  };
  checkResult(0);
}

function showMessage(textId: TextId): void {
  notify('SHOW_MSG', { text: GameLanguage.getTextById(textId) });
}
