import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import type { KnifeHitInfo } from '../turn/KnifeHitInfo';
import { turntableData } from '../turn/TurntableData';
import { commitBoxRet } from './commitResult';
import { once } from './once';
import { type Box, type BoxHits, BoxState, type Committed } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The strength that a throw takes has changed by itself. */
    UPDATE_COST_TIMES: void;
  }
}

const FIRST_PAUSE = 2000;

/** Asks for the wheel in play, or else the next one. A wheel that can't be played is replaced. */
export function sendQueryBox(): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const options = { ...once('sendQueryBox', 0), onRefused: () => sendOpenBox() };
  GameMessageMgr.ask(player, 'rotary/query_box', { user_id: player.userId }, takeBox, options);
}

function sendOpenBox(pause = FIRST_PAUSE): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const onRefused = ({ reason }: Refusal) => {
    GameLogger.LogError(`open_box: ${reason}`);
    clock.once(pause, player, () => sendOpenBox(2 * pause));
  };
  GameMessageMgr.ask(player, 'rotary/open_box', {}, takeBox, { ...once('sendOpenBox', 0), onRefused });
}

function takeBox(this: PlayerProxy, box: Box): void {
  const { throwCost, donuts } = this;
  throwCost.curgame_use_tili = box.use_tili;
  donuts.rotaryDonutType = box.type;
  if (box.cost_times) {
    throwCost.strengthCostTimes = box.cost_times;
    notify('UPDATE_COST_TIMES');
  }
  turntableData().setTurntableData(box.type, box.knife, box.knife_list, box.scheme_type, box.itemtype_list);
}

/** Ends the turn with a hit for each of its knives. */
export function sendReqCommitBox(hits: readonly KnifeHitInfo[]): void {
  const options = { ...once('sendReqCommitBox', 1000), onRefused: commitRefused };
  GameMessageMgr.ask(PlayerProxy.getCurPlayerProxy(), 'rotary/commit_box', told(hits), committed, options);
}

function committed({ state, reward }: Committed): void {
  if (state === BoxState.MISSING) startAnew();
  else commitBoxRet(reward);
}

function commitRefused(this: PlayerProxy, { reason, state }: Refusal & { state?: BoxState }): void {
  if (reason) notify('SHOW_TIPS', { text: reason, key: 'commit_box_fail' });
  if (state === BoxState.NO_STRENGTH) {
    this.throwCost.strengthCostTimes = 1;
    notify('UPDATE_COST_TIMES');
  }
  startAnew();
}

/** Drops the turn: the board goes on from what the server knows. */
function startAnew(): void {
  notify('CLEAR_KNIFE_HIT_INFO');
  notify('STOP_HIT_SCORE_ADD');
  PlayerProxy.getCurPlayerProxy().bag.resetVirtualCoins();
  notify('REQ_SYNC_BASIC_INFO');
  notify('RESUME_TURN');
}

/** Saves an unfinished turn. One that is lost is of no use later: the next one has its hits too. */
export function syncBox(hits: readonly KnifeHitInfo[]): void {
  const options = { needReSend: false, onRefused: () => {} };
  GameMessageMgr.ask(PlayerProxy.getCurPlayerProxy(), 'rotary/commit_box', told(hits), saved, options);
}

function saved(this: PlayerProxy, { use_tili }: Committed): void {
  this.throwCost.curgame_use_tili = use_tili;
  notify('USER_STRENGTH_INFO');
}

function told(hits: readonly KnifeHitInfo[]): BoxHits {
  const { userId: user_id, throwCost } = PlayerProxy.getCurPlayerProxy();
  const knife_list = hits.map(({ hitType: hit_type, hitPos: hit_pos }) => ({ hit_type, hit_pos }));
  return { user_id, knife_list, cost_times: throwCost.strengthCostTimes };
}
