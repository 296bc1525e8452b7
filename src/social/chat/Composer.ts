import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { CHAT_WAIT } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { TextUtils } from '#util/text/TextUtils';
import { SocialMessageType } from '../model/enums';
import { SocialMgr } from '../SocialMgr';
import type { SocialChatDialog } from './SocialChatDialog';

const MIN_INTERVAL_MS = 2000;

/** The text input and its send button. A text stays in the input until the server has accepted it. */
export class Composer {
  /** The typed text of the last message; empty if that was an emotion. */
  private typed = '';
  /** Whether the server has yet to answer the last message. */
  private isSending = false;

  constructor(private readonly view: SocialChatDialog) {
    view.btn_chat.onClick(view, () => this.onSendMessage());
    view.input_content.on('enter', view, () => this.onSendMessage());
  }

  clear(): void {
    this.view.input_content.text = this.typed = '';
    this.isSending = false;
  }

  /** Keeps whatever the player has typed since sending. */
  sent(): void {
    this.isSending = false;
    if (this.view.input_content.text === this.typed) this.clear();
  }

  failed(): void {
    this.isSending = false;
  }

  sendEmotion(code: string): void {
    if (this.send(code)) this.typed = '';
  }

  private onSendMessage(): void {
    const { text } = this.view.input_content;
    if (this.send(text.trim())) this.typed = text;
    notify('PLAY_EFFECT', 'ui_pet_pick');
  }

  private send(text: string): boolean {
    if (this.isSending) return false;
    const social = SocialMgr.getInstance();
    const wait = social.secondsUntilSend(MIN_INTERVAL_MS);
    if (wait > 0) {
      const tip = GameLanguage.getFormatTextByTextID(CHAT_WAIT, { val0: wait });
      notify('SHOW_TIPS', { text: tip, key: 'private chat interval' });
    }
    if (wait > 0 || !text) return false;
    const content = TextUtils.cutTextLength(text, ConstVal('CHAT_MAX_WORDS', 30));
    this.isSending = true;
    social.onSendSocialMessage(SocialMessageType.TEXT, this.view.talk_to.id, { content });
    return true;
  }
}
