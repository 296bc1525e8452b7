import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { APP_ADDED, GIFTS_FOR_SPENDING, OK, OPENED_FROM_ICON } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { GameMessageMgr, quietly, readQuietly, showReason } from '#net/GameMessageMgr';
import type { NoArgs, Refusal } from '#net/Requests';
import { renderText } from '#util/text/renderText';
import { PlayerProxy } from '../PlayerProxy';

declare module '#net/Requests' {
  interface Requests {
    /** What the player's dogs earned while the player was offline. */
    'user/get_offline_profit': { args: NoArgs; reply: { coin: number; pet_name: string } };
    /** `video: 1` doubles the profit. */
    'user/claim_offline_profit': { args: { video: 0 | 1 }; reply: { coin: number } };
    /** For adding the game to the host's list of games. */
    'common_reward/get_add_app_reward': { args: NoArgs; reply: NoArgs };
    /** For starting the game by its icon on the desktop. */
    'desktop_guide/get_reward': { args: NoArgs; reply: { reward_list?: ItemAmount[] } };
    /** Gift boxes for what the player has spent. */
    'liveness/get_cost_reward': { args: NoArgs; reply: { gift_cnt: number; buy_cnt?: number } };
    'ad/get_refuse_cnt': { args: NoArgs; reply: { refuse_ad_cnt: number } };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows the dogs' earnings. The page calls `ended` when it closes, or if it can't open. */
    SHOW_OFFLINE_PROFIT: { coin: number; petName: string; ended: () => void };
    /** Flies coins to the currency bar. */
    PLAY_FLY_COIN_ANI: void;
    /** The family's gift boxes for the player's spending have been seen. */
    UPDATE_COST_LIVENESS_REWARD: void;
  }
}

/** A step of entering the home: `end` runs when the player has seen the earnings, or when there are none. */
export function sendReqGetOfflineProfit(end: () => void): void {
  const show = ({ coin, pet_name }: { coin: number; pet_name: string }) =>
    notify('SHOW_OFFLINE_PROFIT', { coin, petName: MessageTextTransUitl.checkString(pet_name), ended: end });
  GameMessageMgr.ask('user/get_offline_profit', {}, show, { onRefused: end });
}

/** A step of entering the home. The sequence continues while the message is shown. */
export function sendReqGetAddAppReward(end: () => void): void {
  const show = () => {
    const onConfirm = Handler.once(null, () => {
      notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.COIN]);
      notify('PLAY_FLY_COIN_ANI');
    });
    notify('SHOW_MSG', {
      text: getTextById(APP_ADDED),
      buttons: [GameLanguage.getTextById(OK)],
      onConfirm,
    });
    end();
  };
  GameMessageMgr.ask('common_reward/get_add_app_reward', {}, show, { onRefused: end });
}

/** A step of entering the home: `end` runs when the player has seen the reward, or when there is none. */
export function sendReqDesktopGuideReward(end: () => void): void {
  const show = ({ reward_list = [] }: { reward_list?: ItemAmount[] }) => {
    if (reward_list.length === 0) return end();
    const data = reward_list.map(({ type, amount }) => ({ type, amount }));
    notify('COMMON_GET_AWARD', {
      data,
      desc: GameLanguage.getTextById(OPENED_FROM_ICON),
      callback: Handler.once(null, end),
    });
  };
  GameMessageMgr.ask('desktop_guide/get_reward', {}, show, { onRefused: end });
}

export function sendReqClaimOfflineProfit(video: 0 | 1): void {
  const sync = () => notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.COIN]);
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    sync();
  };
  GameMessageMgr.ask('user/claim_offline_profit', { video }, sync, { needReSend: true, onRefused });
}

export function sendReqGetCostLivenessReward(): void {
  GameMessageMgr.ask('liveness/get_cost_reward', {}, responseGetCostLivenessReward, quietly);
}

function responseGetCostLivenessReward({ gift_cnt, buy_cnt }: { gift_cnt: number; buy_cnt?: number }): void {
  if (buy_cnt !== undefined) PlayerProxy.getCurPlayerProxy().records.updateLivenessInfo({ buy_cnt });
  if (gift_cnt <= 0) return;
  notify('COMMON_GET_AWARD', {
    data: [{ type: ITEM_PROP_TYPE.LIVENESS_GIFT, amount: gift_cnt }],
    desc: renderText(GameLanguage.getTextById(GIFTS_FOR_SPENDING), { num: gift_cnt }),
    callback: Handler.once(null, () => notify('UPDATE_COST_LIVENESS_REWARD')),
  });
}

/** Requests how often the player has declined an ad, which determines the next ad's offer. */
export function sendQueryRefuseAdCnt(): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const take = ({ refuse_ad_cnt }: { refuse_ad_cnt: number }) => {
    player.records.refuse_ad_cnt = refuse_ad_cnt;
  };
  GameMessageMgr.ask('ad/get_refuse_cnt', {}, take, readQuietly);
}
