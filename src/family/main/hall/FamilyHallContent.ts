/*
 * Runs the hall on nodes that belong to the main page, passed in as `view`. Family data redraws
 * the info box, and that redraw ends in `checkBadge`; news of applicants and welfare answers lead
 * there too, the latter through the callback given to `WelfareRoad`. The tab's badge joins both
 * sources: applicants from `FamilyProxy` and `isWaiting` from the road.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { readQuietly } from '#net/GameMessageMgr';
import { FamilyPost } from '../../enums';
import { FamilyProxy } from '../../model/FamilyProxy';
import { sendReqGetFamilyCandidates } from '../../model/membership';
import { spread } from '../../spread';
import type { MainFamilyView } from '../MainFamilyView';
import type { FamilyTab } from '../tabs';
import { bindBattleCard } from './bindBattleCard';
import { showFamilyInfo } from './showFamilyInfo';
import { WelfareRoad } from './WelfareRoad';

/** The hall: the family itself, the ways to its members and settings, and the day's welfare. */
export class FamilyHallContent implements FamilyTab {
  readonly welfare: WelfareRoad;
  /** Whether the player receives applications. */
  private isLeader = false;

  constructor(private readonly view: MainFamilyView) {
    // Must exist before `showFamilyInfoBox` runs below, because that ends in `checkBadge`, which
    // reads `welfare.isWaiting`.
    this.welfare = new WelfareRoad(view, () => this.checkBadge());
    listen(view, {
      UPDATE_FAMILY_DATA: () => this.showFamilyInfoBox(),
      UPDATE_FAMILY_APPLICANTS: () => this.checkBadge(),
      // A redraw asks for candidates only when the player has just become a leader, so a resync
      // has to ask again for one who was a leader already.
      RESYNC_PLAYER: () => this.isLeader && sendReqGetFamilyCandidates(readQuietly),
    });
    const { boxMsg } = view;
    boxMsg.getChildByName('btnMember').onClick(view, () => notify('SHOW_MEMEBER_VIEW'));
    boxMsg.getChildByName('btnOther').onClick(view, () => notify('REQ_OTHER_FAMILY_LIST'), { throttle: 500 });
    boxMsg.getChildByName('btnSetting').onClick(view, () => notify('SHOW_FAMILY_SETTINGS'));
    bindBattleCard(view);
    this.showFamilyInfoBox();
    this.welfare.load();
  }

  enter(): void {
    this.welfare.load();
  }

  private showFamilyInfoBox(): void {
    const { family, playerMemberData } = FamilyProxy.getInstance();
    const { boxMsg } = this.view;
    const ways = (['btnMember', 'btnOther', 'btnSetting'] as const).map((name) =>
      boxMsg.getChildByName(name),
    );
    ways[2]!.visible = playerMemberData?.post === FamilyPost.LEADER;
    // Leaves 18 on each side: a box 600 wide gives the buttons 564.
    spread(ways, { x: 18, width: boxMsg.width - 36 });
    if (family) showFamilyInfo(this.view, family);
    const isLeader = FamilyProxy.getInstance().isLeader();
    // Compares with the stored value before it is overwritten: ten updates while leading send one
    // request, and losing the rank and regaining it sends another.
    if (isLeader && !this.isLeader) sendReqGetFamilyCandidates(readQuietly);
    this.isLeader = isLeader;
    this.checkBadge();
  }

  /** The hall's tab has a badge while something waits in it. */
  private checkBadge(): void {
    const { hasNewApplicants } = FamilyProxy.getInstance();
    const button = this.view.boxMsg.getChildByName('btnMember');
    button.getChildByName('member_red').visible = hasNewApplicants;
    this.view.tagHall.getChildByName('red')!.visible = hasNewApplicants || this.welfare.isWaiting;
  }
}
