/*
 * Brings together the parts of the chat tab, which all work on the nodes of one page. The
 * constructor builds them once, and `enter` refreshes them whenever the tab is shown. In between,
 * notifications keep the read mark and the tab's red dot up to date. Parts whose buttons may come
 * or go call back to have the row of actions arranged again.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { bindGiftButton } from '../../gifts/GiftButton';
import { update_family_readindex } from '../../model/chat';
import { FamilyProxy } from '../../model/FamilyProxy';
import { spread } from '../../spread';
import type { MainFamilyView } from '../MainFamilyView';
import type { FamilyTab } from '../tabs';
import { FamilyChatList } from './FamilyChatList';
import { FamilyComposer } from './FamilyComposer';
import { Greeting } from './Greeting';
import { GroupChatButton } from './GroupChatButton';
import { NoticeBoard } from './NoticeBoard';
import { RecruitButton } from './RecruitButton';

/** The chat tab: the notice board, what members can do each day, and the messages. */
export class FamilyChatContent implements FamilyTab {
  readonly list: FamilyChatList;
  readonly greeting: Greeting;
  private readonly recruit: RecruitButton;
  private readonly composer: FamilyComposer;

  constructor(private readonly view: MainFamilyView) {
    // Handed to the parts before all of them exist. That works because `arrangeActions` reads
    // nothing but `view`, which is already set.
    const arrange = () => this.arrangeActions();
    this.list = new FamilyChatList(view);
    this.composer = new FamilyComposer(view);
    this.greeting = new Greeting(view, arrange);
    this.recruit = new RecruitButton(view.btnUnionJoin, arrange);
    new NoticeBoard(view);
    listen(view, {
      // Messages count as read only while the chat is visible. Behind another tab they stay
      // unread, which lets the dot appear.
      UPDATE_FAMILY_MSGS: () => view.boxChat.visible && update_family_readindex(),
      UPDATE_FAMILY_UNREAD: () => this.checkBadge(),
    });
    bindGiftButton(view.btnUnionGift);
    new GroupChatButton(view.btnJoin, arrange);
  }

  enter(): void {
    this.composer.hideEmotionBox();
    this.greeting.checkShowSignInBtn();
    this.recruit.load();
    this.collectGifts();
    this.list.scrollToButtom();
    update_family_readindex();
  }

  /** Who has just founded the family hasn't spent anything for it yet. */
  private collectGifts(): void {
    const store = FamilyProxy.getInstance();
    // The flag holds for one visit: the first `enter` after founding skips the request and clears
    // the flag, and the next one sends it.
    if (!store.creater_first_goto_union) notify('GET_LIVENESS_COST_REWRAD');
    store.creater_first_goto_union = false;
  }

  private checkBadge(): void {
    const { tagChat, boxChat } = this.view;
    // Both conditions are needed, since messages can arrive a moment before they are marked as
    // read: with 3 unread and the chat visible, the dot stays off.
    tagChat.getChildByName('red').visible =
      FamilyProxy.getInstance().unreadMessageCnt > 0 && !boxChat.visible;
  }

  private arrangeActions(): void {
    const { btn_family_sign, boxHello, btnUnionGift, btnUnionJoin, btnJoin, boxChat } = this.view;
    spread([btn_family_sign, boxHello, btnUnionGift, btnUnionJoin, btnJoin], { x: 0, width: boxChat.width });
  }
}
