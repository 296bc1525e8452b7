/*
 * Joins the tabs of the bonus centre to the objects that fill them. Tabs, renders, badges and dots
 * share one order, and the tab's index is the key between them. Choosing a tab shows its box and
 * loads its render; a new day, a resync, a return to the app or news of the open tab's badge loads
 * it again. With the invitations off, the third place drops out of the arrows and the badges,
 * though its render is still built.
 */
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { listen } from '#core/listen';
import { bindBadge } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { sendActionStatistic } from '#net/serviceRequests';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { sdkPlatform } from '#platform/sdkPlatform';
import { CustomTab } from '#ui/CustomTab';
import * as ui from '#ui/pages';
import { DialyTaskRender } from './DialyTaskRender';
import { GlobalSignInRender } from './GlobalSignInRender';
import { InvitationRender } from './InvitationRender';
import { NormalSignInRender } from './NormalSignInRender';

/** The badges of the tabs, in their order. */
const BADGES = [RedPointType.DailyTask, RedPointType.SIGN_IN, RedPointType.INVITE_REWARD] as const;

/** The bonus centre, with a tab each for daily tasks, sign-in rewards and invitations. */
export class PresentView extends ui.game.main.PresentUI {
  private readonly tabs = new CustomTab([this.tab_star, this.tab_hongbao, this.tab_guanzhu]);
  /**
   * The sign-in render is picked at construction, so a special entry that is added later doesn't
   * change an open view.
   */
  private readonly renders = [
    new DialyTaskRender(this),
    sdkPlatform()?.hasSpecialEntry(SPECIAL_ENTRY.GLOBAL_TIME)
      ? new GlobalSignInRender(this)
      : new NormalSignInRender(this),
    new InvitationRender(this),
  ] as const;
  /** The invitations may be switched off. */
  private readonly count = ModuleSwitchMgr.isModuleOpen('INVITE_OPEN') ? 3 : 2;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.tab_guanzhu.visible = this.count === 3;
    this.tabs.selectHandler = (index) => this.onSelect(index);
    this.imgLeft.onClick(this, () => this.turn(-1));
    this.imgRight.onClick(this, () => this.turn(1));
    listen(this, {
      NEW_DAY: () => this.load(),
      RESYNC_PLAYER: () => this.load(),
      // A friend may have joined while the player was inviting others in another app.
      PLATFORM_ON_SHOW: () => this.load(),
      // The other tabs need no load here, since choosing one loads it.
      SHOW_COMMON_RED_POINT: (key) => key === BADGES[this.tabs.selectIndex] && this.load(),
    });
    const dots = [this.redTask, this.redSign, this.redInvite].slice(0, this.count);
    for (const [i, dot] of dots.entries()) bindBadge(dot, BADGES[i]!);
  }

  showTaskList(): void {
    this.tabs.selectTab(0);
  }

  private turn(by: 1 | -1): void {
    // Adding count keeps the sum from going negative: with three tabs, left of 0 is (0 - 1 + 3) %
    // 3 = 2, and with two, right of 1 is (1 + 1 + 2) % 2 = 0.
    this.tabs.selectTab((this.tabs.selectIndex + by + this.count) % this.count);
  }

  private onSelect(index: number): void {
    for (const [i, render] of this.renders.entries()) render.box.visible = i === index;
    if (index === 2) sendActionStatistic('PageView', 'invite');
    this.load();
  }

  /** Fills the open tab. */
  private load(): void {
    this.renders[this.tabs.selectIndex]?.load();
  }
}
