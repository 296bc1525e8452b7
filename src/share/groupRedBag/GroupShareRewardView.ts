import { ConstVal } from '#config/ConstVal';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { getRewardShowById } from '#config/rewards';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { queryText } from '#platform/share/query';
import { findView, openView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { genShareText } from './shareCard';

export interface GroupRedBag {
  redbag_id?: string | number;
  /** When the bag was made, in seconds. */
  timestamp?: string | number;
  /** The host's launch scene, if a link opened the page. */
  scene?: number;
  /** The contents of a bag that has been opened. */
  reward_list?: readonly ItemAmount[];
}

const SHARE_ID = '30000093';
const TIP_DELAY_MS = 1000;
/** Hosts don't report where a share went. One that was over sooner than this didn't reach a group. */
const REAL_SHARE_MS = 4000;

export function isGroupScene(scene: number | undefined): boolean {
  return scene !== undefined && scene === sdkPlatform()?.getGroupScene();
}

/** Opens the page unless it is open. The board continues however the page ends. */
export function openGroupRedBag(bag: GroupRedBag): void {
  if (findView(GroupShareRewardView)) return;
  openView(GroupShareRewardView, {
    layer: UI_ZORDER_POPUP,
    opened: (view) => view.show(bag),
    ended: () => {
      notify('EVENT_USE_ITEM_END');
      notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.GROUP_RED_BAG]);
    },
  });
}

/** A group red bag: ready to be shared, or opened. */
export class GroupShareRewardView extends ui.game.main.GroupGiftUI {
  override init(): void {
    super.init();
    this.imgBlack.onClick(this, this.closeView);
    this.btnNo.onClick(this, this.closeView, { throttle: 1000 });
    this.loop.play(0, true);
  }

  show(bag: GroupRedBag): void {
    if (bag.reward_list) this.showOpenReward(bag.reward_list);
    else if (bag.redbag_id !== undefined) this.showReadyToShare(bag);
  }

  private showReadyToShare({ redbag_id = '', timestamp = '', scene }: GroupRedBag): void {
    const shown = getRewardShowById(ConstVal('GROUP_REDBAG_REWARD', 0)) ?? [];
    if (shown.length > 1) this.goodsNum.text = makeSplitNumberText(shown[0]!.amount);
    const query = queryText({
      share_type: SHARE_TYPE.SHARE_GROUP_SHARE,
      user_id: playerId(),
      redbag_id,
      timestamp,
    });
    this.btnShare.onClick(this, () => this.share(query), { throttle: 1000 });
    if (scene !== undefined && !isGroupScene(scene)) this.showTip(false);
  }

  private showOpenReward(data: readonly ItemAmount[]): void {
    for (const node of [this.imgClosed, this.labHow, this.btnShare, this.btnNo]) node.visible = false;
    this.imgOpen.visible = true;
    this.imgOpen.onClick(this, () => {
      notify('COMMON_GET_AWARD', { data });
      this.closeView();
    });
  }

  private share(query: string): void {
    const tapped = Now();
    // A host without group chats pays whoever shares the link with anybody.
    const hasGroups = sdkPlatform()?.getGroupScene() !== undefined;
    const judge = () => this.showTip(!hasGroups || Now() - tapped >= REAL_SHARE_MS);
    const shared = () => clock.once(TIP_DELAY_MS, this, judge);
    sdkPlatform()?.share({ shareId: SHARE_ID, query, ...genShareText() }, shared, undefined, this.btnShare);
    logShare('GroupShareRewardView', SHARE_TYPE.SHARE_GROUP_SHARE);
  }

  private showTip(isSent: boolean): void {
    this.labHow.visible = false;
    this.boxTips01.visible = isSent;
    this.boxTips02.visible = !isSent;
    (isSent ? this.tips01 : this.tips02).play();
  }
}
