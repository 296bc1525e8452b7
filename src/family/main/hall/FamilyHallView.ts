/*
 * Presents the hall as a view of its own, built on `HallUI` and tied to the main page by `start`.
 * Its own nodes show the family, while the main page supplies the tab's badge and opens the battle
 * box. `start` must come first, since it stores `main`, binds the events and asks for the first
 * welfare; `enter` afterwards only refreshes the welfare. Family data, applicants and welfare
 * answers meet in `checkBadge`.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { readQuietly } from '#net/GameMessageMgr';
import * as ui from '#ui/pages';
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
export class FamilyHallView extends ui.game.union.HallUI implements FamilyTab {
  /**
   * `WelfareRoad` touches `boxPk` and `roadPanel` at once, so the base constructor, which runs
   * before this initialiser, must have made them. The callback is only stored at that point and
   * first runs with an answer.
   */
  private readonly welfare: WelfareRoad = new WelfareRoad(this, () => this.checkBadge());
  /** Whether the player receives applications. */
  private isLeader = false;
  /**
   * Null until `start`; `checkBadge` relies on it without a test.
   */
  private main: MainFamilyView | null = null;

  start(main: MainFamilyView): this {
    // Set before the rest, because `showFamilyInfoBox` below reaches `checkBadge` within the same
    // call.
    this.main = main;
    listen(this, {
      UPDATE_FAMILY_DATA: () => this.showFamilyInfoBox(),
      UPDATE_FAMILY_APPLICANTS: () => this.checkBadge(),
      RESYNC_PLAYER: () => this.isLeader && sendReqGetFamilyCandidates(readQuietly),
    });
    const { boxMsg } = this;
    boxMsg.getChildByName('btnMember').onClick(this, () => notify('SHOW_MEMEBER_VIEW'));
    boxMsg.getChildByName('btnOther').onClick(this, () => notify('REQ_OTHER_FAMILY_LIST'), { throttle: 500 });
    boxMsg.getChildByName('btnSetting').onClick(this, () => notify('SHOW_FAMILY_SETTINGS'));
    bindBattleCard(this, () => main.showBox('boxBattle'));
    this.showFamilyInfoBox();
    this.welfare.load();
    return this;
  }

  enter(): void {
    this.welfare.load();
  }

  private showFamilyInfoBox(): void {
    const { family, playerMemberData } = FamilyProxy.getInstance();
    const { boxMsg } = this;
    const ways = (['btnMember', 'btnOther', 'btnSetting'] as const).map((name) =>
      boxMsg.getChildByName(name),
    );
    ways[2]!.visible = playerMemberData?.post === FamilyPost.LEADER;
    spread(ways, { x: 18, width: boxMsg.width - 36 });
    if (family) showFamilyInfo(this, family);
    const isLeader = FamilyProxy.getInstance().isLeader();
    // Asks once on becoming a leader, not at every update, which is why the field is overwritten
    // only after this comparison.
    if (isLeader && !this.isLeader) sendReqGetFamilyCandidates(readQuietly);
    this.isLeader = isLeader;
    this.checkBadge();
  }

  /** The hall's tab has a badge while something waits in it. */
  private checkBadge(): void {
    const { hasNewApplicants } = FamilyProxy.getInstance();
    const button = this.boxMsg.getChildByName('btnMember');
    button.getChildByName('member_red').visible = hasNewApplicants;
    this.main!.tagHall.getChildByName('red').visible = hasNewApplicants || this.welfare.isWaiting;
  }
}
