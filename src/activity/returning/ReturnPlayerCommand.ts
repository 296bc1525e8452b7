import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { RetRewardRecommendView } from './RetRewardRecommendView';
import { ReturnPlayerRechargeView } from './ReturnPlayerRechargeView';
import { activateGift, sendReChargePlayerData, sendReqRecommandGiftInfo } from './requests';
import { returnPlayerMgr } from './returnPlayerMgr';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the recharge tasks. `ended` runs once they have closed, or couldn't open. */
    SHOW_PLAYER_RECHARGE_VIEW: { ended?: () => void };
    SHOW_QUERY_BACK_RECOMMAND_VIEW: void;
    /** Loads the gift that is recommended to a returning player. */
    BACK_FLOW_RECOMMAND_GIFT_INFO: void;
  }
}

const names = [
  'GET_RETURN_PLAYER_DATA',
  'SHOW_PLAYER_RECHARGE_VIEW',
  'BACK_FLOW_RECOMMAND_GIFT_INFO',
  'ACTIVE_BACK_FLOW_RECOMMAND_GIFT',
  'SHOW_QUERY_BACK_RECOMMAND_VIEW',
] as const;

/** Loads and opens what a returning player finds. */
export class ReturnPlayerCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_get_return_player_data(): void {
    sendReChargePlayerData();
  }

  _do_show_player_recharge_view({ ended }: { ended?: () => void }): void {
    openView(ReturnPlayerRechargeView, { layer: UI_ZORDER_POPUP, ended });
  }

  _do_back_flow_recommand_gift_info(): void {
    sendReqRecommandGiftInfo();
  }

  /** A dog has grown up. */
  _do_active_back_flow_recommand_gift(): void {
    activateGift('back_flow_play/active_back_flow_recommend_gift');
  }

  _do_show_query_back_recommand_view(): void {
    if (returnPlayerMgr().offeredGift) openView(RetRewardRecommendView, { layer: UI_ZORDER_POPUP });
  }
}
