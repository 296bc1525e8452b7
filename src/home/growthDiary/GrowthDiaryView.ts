/*
 * Joins the diary's page to the three objects that draw it: the packs, the boxes over them and the
 * monument. The view itself only switches tabs, hands new records to the pack renderers and keeps
 * the monument badge up to date. `initView` has to follow `init`, because it supplies the record
 * without which the packs and their boxes have nothing to draw.
 */
import { notify } from '#core/GameFacade';
import { bindBadge } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { sdkPlatform } from '#platform/sdkPlatform';
import * as ui from '#ui/pages';
import { FurnitureScoreManager } from '../score/FurnitureScoreManager';
import { GrowthDiaryMediator } from './GrowthDiaryMediator';
import { GrowthGiftpackRender } from './GrowthGiftpackRender';
import { GrowthMonumentRender } from './GrowthMonumentRender';
import { PackBoxes } from './PackBoxes';
import { GIFTPACK_VERSION } from './rules';
import type { DiaryData } from './wire';

type Tab = 'growth_giftpack' | 'growth_monument';

export const PACK_BADGES = [
  RedPointType.GROWTH_GIFTPACK_NOT_PURCHASED,
  RedPointType.GROWTH_GIFTPACK_CAN_RECEIVE,
];

/** The growth diary: one tab sells the growth packs, and the other shows every look of the player's furniture. */
export class GrowthDiaryView extends ui.game.shop.DiaryGiftUI {
  static readonly mediator = GrowthDiaryMediator;

  /**
   * These are built right after the superclass constructor returns and attach to the page's lists
   * at once, so the lists must exist by then, before `init` runs.
   */
  readonly packs = new GrowthGiftpackRender(this);
  readonly packBoxes = new PackBoxes(this);
  readonly monument = new GrowthMonumentRender(this);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.tabGrowthGift.onClick(this, () => this.onChangeTab('growth_giftpack'));
    this.tabMonument.onClick(this, () => this.onChangeTab('growth_monument'));
    bindBadge(this.redGrowthGift, ...PACK_BADGES);
  }

  /** A channel under review has no monument. */
  initView(data: DiaryData, tab: Tab): void {
    // Set first, because both the choice of tab and the badge below read this visibility. With no
    // platform object the monument stays visible.
    this.tabMonument.visible = !sdkPlatform()?.isAudit();
    this.updateGrowthGiftpack(data);
    // A request for the monument ends on the packs when the monument tab is hidden.
    this.onChangeTab(this.tabMonument.visible ? tab : 'growth_giftpack');
    this.refreshTabsRedPointStatus();
  }

  /**
   * Both renderers receive the same record object. When the tips box sets `show_tips` to 0 on it,
   * the buy buttons see the change without a new reply.
   */
  updateGrowthGiftpack({ growth_giftpack }: DiaryData): void {
    this.packs.render(growth_giftpack[GIFTPACK_VERSION]);
    this.packBoxes.render(growth_giftpack[GIFTPACK_VERSION]);
  }

  refreshTabsRedPointStatus(): void {
    this.redMonument.visible =
      this.tabMonument.visible && FurnitureScoreManager.getInstance().hasProgressReward();
  }

  private onChangeTab(tab: Tab): void {
    const isPacks = tab === 'growth_giftpack';
    this.tabGrowthGift.selected = this.boxGrowthGift.visible = isPacks;
    this.tabMonument.selected = this.boxMonument.visible = !isPacks;
    // Seeing the packs settles only the badge for unbought packs; the one for rewards to claim is
    // not cancelled here. The monument is drawn on each switch to it, so it also catches up with
    // changes made meanwhile.
    if (isPacks) notify('CANCEL_RED_POINT', RedPointType.GROWTH_GIFTPACK_NOT_PURCHASED);
    else this.monument.render();
  }
}
