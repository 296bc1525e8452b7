import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import type { SocialChatDialog } from './SocialChatDialog';

/** The space below the messages, which the emotions and the goods take in turn. */
export class Drawers {
  constructor(private readonly view: SocialChatDialog) {}

  open(drawer: Node): void {
    const { view } = this;
    view.boxOption.visible = false;
    if (drawer.visible) return;
    this.closeAll();
    drawer.visible = true;
    (drawer === view.box_goods ? view.maozhua : view.biaoqingbao).play();
    view.conversation.makeRoom(drawer.height - 8);
    notify('PLAY_EFFECT', 'ui_home_page_open');
  }

  close(): void {
    this.closeAll();
    notify('PLAY_EFFECT', 'ui_menu_close');
  }

  /** Closes everything without a sound. */
  closeAll(): void {
    const { view } = this;
    view.box_emotion.visible = view.box_goods.visible = view.boxOption.visible = false;
    view.conversation.makeRoom(0);
  }
}
