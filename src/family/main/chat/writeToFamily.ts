import { ConstVal } from '#config/ConstVal';
import { WRITE_SOMETHING } from '#config/TextId';
import { tip } from '#config/tip';
import type { Button, TextInput } from '#engine';
import { SocialMessageType } from '#social/model/enums';
import { TextUtils } from '#util/text/TextUtils';
import { FamilyMgr } from '../../model/FamilyMgr';

/** Sends a text or an emotion to the family. Returns whether it went out: messages need an interval. */
export function writeToFamily(text: string, accepted?: () => void): boolean {
  const draft = { msg_type: SocialMessageType.TEXT as const, msg_meta: { text } };
  return FamilyMgr.getInstance().onSendFamilyMessage(draft, false, accepted) === 0;
}

/** Sends what is typed into a field. It stays in the field until the server has accepted it. */
export function bindFamilyInput(input: TextInput, button: Button): void {
  const send = () => {
    const typed = input.text;
    const text = TextUtils.cutTextLength(typed.trim(), ConstVal('FAMILY_MSG_MAX_LEN', 30));
    const clear = () => {
      if (!input.destroyed && input.text === typed) input.text = '';
    };
    if (text) writeToFamily(text, clear);
    else tip(WRITE_SOMETHING, 'please input content');
  };
  button.onClick(input, send);
  input.on('enter', input, send);
}
