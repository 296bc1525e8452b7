/*
 * Connects the entry panel's buttons to the requests behind them, and lets notifications close the
 * panel, refresh its badge or bring the dog back to idle. A visit to a yard goes in two steps: the
 * button only starts the dog's run, and the end of that run sends the search. If the search finds
 * nothing, the reset notification restores the idle loop.
 */
import { GameLanguage } from '#config/GameLanguage';
import { LETS_GO, VISIT_NOTICE } from '#config/TextId';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { Handler } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { VexaMediator } from '#scene/VexaMediator';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { ShowMsg } from '#ui/message/ShowMsg';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import type { PetVisitorEntryView } from './PetVisitorEntryView';

const NOTICE_KEY = '__msg_box_go_next_random_house';
const TAP = { throttle: 1000 };

/** Drives the entry panel's buttons and its badge. */
export class PetVisitorEntryMediator extends VexaMediator<PetVisitorEntryView> {
  static override readonly NAME = 'PetVisitorEntryMediator';

  override readonly notifications: NotificationHandlers = {
    // Badge news arrives for every key, so those of other features are dropped here.
    SHOW_COMMON_RED_POINT: (key) => key === RedPointType.PET_VISIT_RECORD && this.view.updateRedPoint(),
    CLOSE_PET_VISITOR_ENTRY_VIEW: () => this.view.closeView(),
    RESET_PET_VISITOR_ENTRY_VIEW: () => this.view.initAnims(),
  };

  override init(): void {
    const { view } = this;
    view.btnClose.onClick(view, view.closeView);
    view.btnGo.onClick(this, this.onBtnGo, TAP);
    view.btnVisitorList.onClick(this, this.onBtnVisitorList, TAP);
    view.btnGoHouse.onClick(this, this.onBtnGoNextHome, TAP);
    // The search waits for the animation, so it is `go` running to its end, not the tap, that
    // sends the request.
    view.go.on('complete', this, () => notify('REQ_FIND_NEXT_VISIT_BACKYARD'));
    // While the feature is hidden from this player its badge data isn't pulled either.
    view.btnGo.visible = PlayerProxy.getCurPlayerProxy().views.viewShouldShow(VIEW_TYPE.STEAL_FOOD);
    if (view.btnGo.visible) notify('PULL_RED_POINT_DATA', RedPointType.PET_VISIT_RECORD);
  }

  private onBtnGo(): void {
    // Both timelines move the same dog, so the loop has to stop before the run starts.
    this.view.loop.stop();
    this.view.go.play();
    notify('PLAY_EFFECT', 'ui_dog_walk');
  }

  private onBtnVisitorList(): void {
    this.view.imgNew.visible = false;
    notify('SHOW_PET_VISITOR_RECORD_VIEW', { tabKey: 'record' });
  }

  /** Explains the button until the player has confirmed it once. */
  private onBtnGoNextHome(): void {
    // The key is stored only on confirming, so a player who dismisses the message gets it again
    // next time.
    if (LocalStorageMgr.getItem(NOTICE_KEY)) return notify('SOCIALACTION_GO_TO_RANDOM_HOUSE');
    const confirmed = Handler.once(this, () => {
      notify('SOCIALACTION_GO_TO_RANDOM_HOUSE');
      LocalStorageMgr.setItem(NOTICE_KEY, 1);
    });
    ShowMsg(
      GameLanguage.getTextById(VISIT_NOTICE),
      [GameLanguage.getTextById(LETS_GO)],
      confirmed,
      null,
      NOTICE_KEY,
      1,
    );
  }
}
