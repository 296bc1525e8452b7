import * as ui from '#ui/pages';
import { SocialChatMediator } from './SocialChatMediator';

/** The social hub. Its mediator has a part for the header and for each tab. */
export class SocialChatView extends ui.game.SocialUI {
  static readonly mediator = SocialChatMediator;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.blackBg.onClick(this, this.closeView);
    this.chatting.play(0, true);
  }
}
