import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Button } from '#engine';
import * as ui from '#ui/pages';
import { Filter } from '#util/display/Filter';
import { littleActivityMgr } from '../littleActivityMgr';
import { Little_Activity_Id } from '../wire';
import { ActivityControlMediator } from './ActivityControlMediator';

const EDGE = 20;
const STEP = 118;

/** These show the shop button themselves, when there is something to buy. */
const OWN_SHOP: readonly string[] = [Little_Activity_Id.marbles_handbook, Little_Activity_Id.king_dog_adopt];

/** The buttons along the lower edge of the activity that is open. */
export class ActivityControlView extends ui.game.operatingActivities.ActivitiesControlUI {
  static readonly mediator = ActivityControlMediator;

  own_activity_id?: Little_Activity_Id;
  /** Whether the bar is dimmed and ignores taps, because the activity shows something on top of itself. */
  showBlack = false;

  private readonly buttons = [
    this.btnShop,
    this.btnRank,
    this.btnMessages,
    this.btnDescription,
    this.btnBack,
  ] as const;

  bind(id: Little_Activity_Id): void {
    this.own_activity_id = id;
    const info = getGeneralConfig('activity/activity_info')?.[id];
    this.btnDescription.visible = info?.iExplainOpen === 1;
    this.btnMessages.visible = info?.iMsgOpen === 1;
    this.btnRank.visible = info?.iRankOpen === 1;
    this.showShop(info?.iMarketOpen === 1 && !OWN_SHOP.includes(id));
    this.updateRankNum();
  }

  showShop(isShown: boolean): void {
    this.btnShop.visible = isShown;
    this.closeGaps();
  }

  /** Shows the player's place in the activity, if they have one. */
  updateRankNum(): void {
    const { user_info_data } = littleActivityMgr.getInstance();
    const rank = user_info_data?.activity_id === this.own_activity_id ? user_info_data!.zone_rank : -1;
    const badge = this.btnRank.getChildByName('boxNum');
    badge.visible = rank > -1;
    badge.getChildByName('num').text = rank + 1;
  }

  showBlackBg(hidesBack = false): void {
    this.showBlack = true;
    for (const button of this.buttons) Filter.getInstance().createBlackFilter(button);
    if (hidesBack) this.btnBack.visible = false;
  }

  hideBlackBg(showsBack = false): void {
    this.showBlack = false;
    for (const button of this.buttons) Filter.getInstance().emptyFilter(button);
    if (showsBack) this.btnBack.visible = true;
  }

  override playOpenSound(): void {}
  override playCloseSound(): void {}

  /** Lines the visible buttons up from the right. */
  private closeGaps(): void {
    const shown = this.buttons.filter((button: Button) => button !== this.btnBack && button.visible);
    for (const [i, button] of shown.entries()) button.right = EDGE + i * STEP;
  }
}
