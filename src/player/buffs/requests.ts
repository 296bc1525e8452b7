import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { GameMessageMgr, quietly, readQuietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '../PlayerProxy';
import { requestFresh } from '../requests/requestFresh';
import { UserBuffMgr } from './UserBuffMgr';
import type { BuffProp, PropType, RankBuffs } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The server has sent a value that buffs affect. */
    GET_PROP_RET: BuffProp;
    /** The current and previous perks of the player's ranks. */
    SHOW_RANK_BUFF_VIEW: RankBuffs;
  }
}

const HOUR = 3600;
/** Jitter, so that players don't all send the request at the same moment. */
const SPREAD = 300;
/** Delays showing perks until the game has started. */
const SHOW_MS = 10_000;

export function requestBuffData(): void {
  requestFresh('user/get_buffs', {}, function ({ buff_list }) {
    this.vip.buffs = buff_list;
  });
}

export function sendReqUserBuffData(): void {
  requestFresh('user_buff/get_buffs', {}, ({ buff_list }) => {
    UserBuffMgr.getInstance().buff_data = buff_list;
  });
}

/** The response is sent as the notification `UPDATE_` plus the value's name. */
export function sendGetProp(prop_type: PropType): void {
  const take = (prop: BuffProp) => notify('GET_PROP_RET', prop);
  GameMessageMgr.ask('user_buff/get_prop', { prop_type }, take, readQuietly);
}

/** Requests the perks of the player's ranks now, and then every hour. */
export function sendQueryRankBuff(): void {
  GameMessageMgr.ask('user_buff/query_rank_buff', {}, responseQueryRankBuff, quietly);
}

function responseQueryRankBuff(buffs: RankBuffs): void {
  const player = PlayerProxy.getCurPlayerProxy();
  sendReqUserBuffData();
  const now = Now() / 1000;
  const wait = Math.ceil(now / HOUR) * HOUR - now + Math.random() * SPREAD;
  clock.once(wait * 1000, player, sendQueryRankBuff);
  clock.once(SHOW_MS, player, () => notify('SHOW_RANK_BUFF_VIEW', buffs));
}
