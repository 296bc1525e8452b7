import { GameLanguage } from '#config/GameLanguage';
import { OPENS_AT_STARS } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { PlayerProxy } from '#player/PlayerProxy';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { SocialMessageType as Type } from '#social/model/enums';
import * as ui from '#ui/pages';
import { bindGiftButton } from '../gifts/GiftButton';
import { FamilyChatList } from '../main/chat/FamilyChatList';
import { RecruitButton } from '../main/chat/RecruitButton';
import { bindFamilyInput } from '../main/chat/writeToFamily';
import { update_family_readindex } from '../model/chat';
import { sendReqPlayerFamilyData } from '../model/membership';
import { spread } from '../spread';

/** What the hub shows of the family's chat. Notices and requests for items are on the family's own page. */
const SHOWN: readonly Type[] = [Type.TEXT, Type.FAMILY_LIVENESS_REWARD_SHOWOFF];

/** The family's chat inside the social hub, or the way to a family. */
export class HubFamilyView extends ui.game.union.HubChatUI {
  readonly list: FamilyChatList = new FamilyChatList(this, ({ msg_type }) => SHOWN.includes(msg_type));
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
      UPDATE_FAMILY_MSGS: () => this.isRead && update_family_readindex(),
    });
  }

  /** The hub's tab has been selected. */
  enter(): void {
    if (!PlayerProxy.getCurPlayerProxy().family_id) return this.showEmptyBox();
    this.showTalk();
    sendReqPlayerFamilyData();
    notify('GET_LIVENESS_COST_REWRAD');
    this.recruit.load();
    this.list.scrollToButtom();
    update_family_readindex();
  }

  private get isRead(): boolean {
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
    this.labOpensAt.text = val0 ? GameLanguage.getFormatTextByTextID(OPENS_AT_STARS, { val0 }) : '';
    this.boxNothing.visible = true;
    this.boxTalk.visible = false;
  }
}
