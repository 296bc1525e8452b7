/*
 * Runs the family's chat in its tab of the social hub. `start` is called once, to wire buttons and
 * notifications; `enter` follows whenever the tab is selected and picks the chat or the empty box
 * by `family_id`. While the view exists, notifications can switch the boxes as well.
 */
import { GameLanguage } from '#config/GameLanguage';
import { OPENS_AT_STARS } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { PlayerProxy } from '#player/PlayerProxy';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import * as ui from '#ui/pages';
import { bindGiftButton } from '../gifts/GiftButton';
import { FamilyChatList } from '../main/chat/FamilyChatList';
import { RecruitButton } from '../main/chat/RecruitButton';
import { bindFamilyInput } from '../main/chat/writeToFamily';
import { update_family_readindex } from '../model/chat';
import { sendReqPlayerFamilyData } from '../model/membership';
import { showsInHub } from '../rules';
import { spread } from '../spread';

/** The family's chat inside the social hub, or the way to a family. */
export class HubFamilyView extends ui.game.union.HubChatUI {
  /**
   * The filter keeps some messages out of the hub, such as the notice that the player has joined.
   */
  readonly list: FamilyChatList = new FamilyChatList(this, showsInHub);
  private readonly recruit: RecruitButton = new RecruitButton(this.btnUnionJoin, () =>
    spread([this.btnUnionGift, this.btnUnionJoin], { x: 0, width: this.width }),
  );

  /** `leave` closes the hub. */
  start(leave: () => void): void {
    bindGiftButton(this.btnUnionGift);
    bindFamilyInput(this.union_textinput, this.union_chat_send_btn);
    this.btnJoin.onClick(this, () => {
      leave();
      notify('SHOW_FAMILY_JOIN_UI');
    });
    listen(this, {
      SHOW_SOCIAL_UNION_TAB: () => this.showTalk(),
      HIDE_SOCIAL_UNION_TAB: () => this.showEmptyBox(),
      // Messages that arrive while the chat is out of sight stay unread, and so count on the hub's
      // entry.
      UPDATE_FAMILY_MSGS: () => this.isRead && update_family_readindex(),
    });
  }

  /** The hub's tab has been selected. */
  enter(): void {
    // Returns early, as without a family there is nothing to load or mark as read.
    if (!PlayerProxy.getCurPlayerProxy().family_id) return this.showEmptyBox();
    this.showTalk();
    sendReqPlayerFamilyData();
    notify('GET_LIVENESS_COST_REWRAD');
    this.recruit.load();
    this.list.scrollToButtom();
    update_family_readindex();
  }

  private get isRead(): boolean {
    // The chat's box can be visible inside a hidden tab, so the parent counts too. Without a
    // parent the result is false.
    return this.boxTalk.visible && this.parent?.visible === true;
  }

  private showTalk(): void {
    this.boxNothing.visible = false;
    this.boxTalk.visible = true;
  }

  private showEmptyBox(): void {
    const { views } = PlayerProxy.getCurPlayerProxy();
    const val0 = views.starsToOpen(VIEW_TYPE.FAMILY);
    this.btnJoin.visible = views.viewShouldShow(VIEW_TYPE.FAMILY);
    // Label and button share one place on the page, at y 500 and 480, so the label is emptied when
    // `starsToOpen` gives 0.
    this.labOpensAt.text = val0 ? GameLanguage.getFormatTextByTextID(OPENS_AT_STARS, { val0 }) : '';
    this.boxNothing.visible = true;
    this.boxTalk.visible = false;
  }
}
