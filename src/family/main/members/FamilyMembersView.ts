/*
 * Shows the family's members from FamilyProxy and lets the player recruit, look at applicants,
 * leave, or open a row's menu. The init method binds the handlers and draws; UPDATE_FAMILY_DATA
 * draws again from the store, so the page keeps no member data of its own. The menu is run by
 * MemberOptions on nodes of this page. A recruit message goes out through SocialMgr, and its
 * callback starts the waiting time before the next.
 */
import { GameLanguage } from '#config/GameLanguage';
import { MEMBER_COUNT, ONLINE, RECRUITED_JUST_NOW, RECRUITMENT_SENT } from '#config/TextId';
import { getTimestampString } from '#config/time/getTimestampString';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import type { Label, RowOf } from '#engine';
import { SocialMessageType } from '#social/model/enums';
import { SocialMgr } from '#social/SocialMgr';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { FamilyPost } from '../../enums';
import { FamilyProxy } from '../../model/FamilyProxy';
import { spread } from '../../spread';
import type { FamilyMemberInfo } from '../../wire';
import { postMark } from '../postMark';
import { MemberOptions } from './MemberOptions';
import { memberOrder } from './memberOrder';
import { leaveFamily } from './questions';

const [ONLINE_COLOUR, OFFLINE_COLOUR] = ['#48ae11', '#b0713b'];
const RECRUIT_GAP = 30_000;

/** The members of the player's family. Leaders recruit and accept new ones here, and appoint or expel. */
export class FamilyMembersView extends ui.game.union.MembersUI {
  private readonly options: MemberOptions = new MemberOptions(this);
  /** When this page last posted a recruit message. */
  private last_recruit_time = 0;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnLeave.onClick(this, () => leaveFamily(this.btnLeave));
    // The gap in sendRecruitMsg starts only when a message has been accepted, so until then this
    // throttle is what holds back quick repeated clicks.
    this.btnRecruit.onClick(this, () => this.sendRecruitMsg(), { throttle: 500 });
    this.btnApplication.onClick(this, () => notify('SHOW_FAMILY_APPLICANTS'));
    this.family_member_list.onRender(this, (row, member: FamilyMemberInfo) =>
      this.memberItemRender(row, member),
    );
    listen(this, {
      UPDATE_FAMILY_DATA: () => this.draw(),
      UPDATE_FAMILY_APPLICANTS: () => this.setApplicationRed(),
    });
    this.draw();
  }

  private draw(): void {
    const store = FamilyProxy.getInstance();
    const members = store.family?.member_list ?? [];
    // A vice leader counts here too, since isLeader() accepts posts below MEMBER. The button in a
    // row asks for the LEADER post itself.
    this.btnApplication.visible = this.btnRecruit.visible = store.isLeader();
    spread([this.btnLeave, this.btnRecruit, this.btnApplication], { x: 6, width: 592 });
    this.member_num.text = GameLanguage.getTextById(MEMBER_COUNT) + members.length;
    // The order is made on a copy, so the store's list stays as it was. Plain members who joined
    // at 10 and 20 come after the player, even if the player joined at 30.
    this.family_member_list.array = memberOrder(members, playerId());
    // The menu's options act on the member it was opened for, whose row may have moved or gone
    // after a redraw.
    this.options.hide();
    this.setApplicationRed();
  }

  private memberItemRender(
    row: RowOf<FamilyMembersView['family_member_list']>,
    member: FamilyMemberInfo,
  ): void {
    showHead(row.getChildByName('box_head'), member.player_id, member, 'family member list');
    row.getChildByName('gender').setGender(member.gender, member.month_card_lv);
    row.getChildByName('name').text = member.name;
    row.getChildByName('star_num').text = member.star;
    row.getChildByName('post').text = postMark(member.post);
    showPresence(row.getChildByName('status'), member);
    const mayManage = FamilyProxy.getInstance().playerMemberData?.post === FamilyPost.LEADER;
    const button = row.getChildByName('btnFire');
    // Leaders get no button on their own row, so they can't appoint or expel themselves from the
    // menu.
    button.visible = mayManage && member.player_id !== playerId();
    button.onClick(this, () => this.options.show(member, button), { strict: true });
  }

  private sendRecruitMsg(): void {
    // With a message accepted at 100000, a click at 129999 gets the tip and one at 130000 goes
    // through.
    if (Now() - this.last_recruit_time < RECRUIT_GAP) return tip(RECRUITED_JUST_NOW);
    const social = SocialMgr.getInstance();
    social.onSendWorldMessage(SocialMessageType.FAMILY_RECRUIT, {}, false, (isAccepted) => {
      if (!isAccepted) return;
      // Set only on acceptance, so a refused message can be tried again without waiting.
      this.last_recruit_time = Now();
      tip(RECRUITMENT_SENT, 'recruit tips');
      // The reply may come after the player has closed this page, and then the chat must not pop
      // up.
      if (this.isOpen) social.onOpenSocialChatBox();
    });
  }

  private setApplicationRed(): void {
    this.btnApplication.getChildByName('application_red').visible =
      FamilyProxy.getInstance().hasNewApplicants;
  }
}

/** Whether a member is online, or else how long they have been away. Nothing if they have never signed in. */
function showPresence(
  label: Label,
  { last_login_time: login, last_logout_time: logout }: FamilyMemberInfo,
): void {
  // Login at 200 and logout at 100 means online; logout at 300 means away since 300. Two zeros
  // would also count as online, which is why the label's visibility is decided separately.
  const isOnline = login >= logout;
  label.visible = login > 0 || logout > 0;
  label.text = isOnline ? GameLanguage.getTextById(ONLINE) : getTimestampString(logout);
  label.color = isOnline ? ONLINE_COLOUR : OFFLINE_COLOUR;
}
