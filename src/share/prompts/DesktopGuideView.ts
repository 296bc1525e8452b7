import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';
import * as ui from '#ui/pages';

declare module '#net/Requests' {
  interface Requests {
    'desktop_guide/disable': { args: NoArgs; reply: object };
  }
}

/** Invites the player to add the game's icon to their desktop. Either button switches the invitation off. */
export class DesktopGuideView extends ui.game.facebook.QQGuideUI {
  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.dismiss);
    this.btnDone.onClick(this, this.dismiss, { throttle: 1000 });
  }

  private dismiss(): void {
    sendReqDisableDesktopGuide();
    this.closeView();
  }
}

function sendReqDisableDesktopGuide(): void {
  GameMessageMgr.ask('desktop_guide/disable', {}, undefined, quietly);
}
