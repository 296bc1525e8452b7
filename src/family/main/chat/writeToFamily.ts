import { ConstVal } from '#config/ConstVal';
import { WRITE_SOMETHING } from '#config/TextId';
import { tip } from '#config/tip';
import type { Button, TextInput } from '#engine';
import { SocialMessageType } from '#social/model/enums';
import { TextUtils } from '#util/text/TextUtils';
import { FamilyMgr } from '../../model/FamilyMgr';

/** Sends a text or an emotion to the family. Returns whether it went out: messages need an interval. */
export function writeToFamily(text: string): boolean {
  const draft = { msg_type: SocialMessageType.TEXT as const, msg_meta: { text } };
  return FamilyMgr.getInstance().onSendFamilyMessage(draft) === 0;
}

/** Sends what is typed into a field. It stays in the field if it can't go out yet. */
export function bindFamilyInput(input: TextInput, button: Button): void {
  const send = () => {
    const text = TextUtils.cutTextLength(input.text.trim(), ConstVal('FAMILY_MSG_MAX_LEN', 30));
    if (!text) tip(WRITE_SOMETHING, 'please input content');
    else if (writeToFamily(text)) input.text = '';
  };
  button.onClick(input, send);
  input.on('enter', input, send);
}
