import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import type { MainControlMediator } from '#hud/widgets';
import { GameLogger } from '#log/GameLogger';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { getMediator } from '#scene/VexaMediator';
import { commitBoxRet, discardTurn, syncWon } from '../rewards/commitResult';
import { type KnifeHitInfo, toRecords } from '../turn/KnifeHitInfo';
import { setCostTimes } from '../turn/setCostTimes';
import { turntableData } from '../turn/TurntableData';
import { turnOrder } from './TurnOrder';
import { type Box, type BoxHits, BoxState, type Committed } from './wire';

/** The wheel in play. */
const dealt = perPlayer((): Pick<Box, 'version'> => ({}));

/** Requests the classic board's wheel in play, or the next one. */
export function sendQueryBox(): void {
  const order = turnOrder();
  const args = { user_id: PlayerProxy.getCurPlayerProxy().userId };
  const options = { needReSend: true, onRefused: order.current(sendOpenBox) };
  GameMessageMgr.ask('rotary/query_box', args, order.current(takeBox), options);
}

/** Requests a replacement for a wheel that can't be played. */
function sendOpenBox(): void {
  const order = turnOrder();
  const onRefused = order.current(({ reason }: Refusal) => {
    GameLogger.LogError(`open_box: ${reason}`);
    order.retry(sendOpenBox);
  });
  GameMessageMgr.ask('rotary/open_box', {}, order.current(takeBox), { needReSend: true, onRefused });
}

/** Commits the turn, with one hit per knife. */
export function sendReqCommitBox(hits: readonly KnifeHitInfo[]): void {
  const order = turnOrder();
  const take = ({ state, reward }: Committed) =>
    state === BoxState.MISSING ? discardTurn() : commitBoxRet(reward);
  GameMessageMgr.ask('rotary/commit_box', toBoxHits(hits), ...order.commit(take, refused));
}

/**
 * Saves an unfinished turn. A lost save isn't resent, because the next one includes its hits. If the last knife has just hit,
 * the save ends the turn.
 */
export function syncBox(hits: readonly KnifeHitInfo[]): void {
  const order = turnOrder();
  const { throwCost } = PlayerProxy.getCurPlayerProxy();
  const onRefused = order.current(({ lost }: Refusal) => {
    // The server may have charged the strength anyway. Let the player keep throwing; the commit settles it.
    if (lost && hits.length > 0) throwCost.curgame_use_tili = throwCost.strengthCostTimes;
  });
  const showCost = order.current(saved);
  const take = (reply: Committed) => {
    if (reply.reward.length > 0) syncWon(reply.reward);
    showCost(reply);
  };
  GameMessageMgr.ask('rotary/commit_box', toBoxHits(hits), take, { needReSend: false, onRefused });
}

function takeBox(box: Box): void {
  dealt().version = box.version;
  const { throwCost } = PlayerProxy.getCurPlayerProxy();
  throwCost.curgame_use_tili = box.use_tili;
  if (box.cost_times) setCostTimes(box.cost_times);
  turntableData().setTurntableData(box.type, box.knife, box.knife_list, box.scheme_type, box.itemtype_list);
}

function saved({ use_tili }: Committed): void {
  PlayerProxy.getCurPlayerProxy().throwCost.curgame_use_tili = use_tili;
  notify('USER_STRENGTH_INFO');
}

function refused({ reason, state }: Refusal & { state?: BoxState }): void {
  if (reason) notify('SHOW_TIPS', { text: reason, key: 'commit_box_fail' });
  if (state === BoxState.NO_STRENGTH) lowerCost();
  discardTurn();
}

/** Falls back to the single cost. The control bar, if there is one, shows the change. */
function lowerCost(): void {
  const bar = getMediator<MainControlMediator>('MainControlMediator');
  if (bar && PlayerProxy.getCurPlayerProxy().throwCost.strengthCostTimes === 2) bar.cost.realClickCostTimes();
  else setCostTimes(1);
}

export function toBoxHits(hits: readonly KnifeHitInfo[]): BoxHits {
  const { userId: user_id, throwCost } = PlayerProxy.getCurPlayerProxy();
  return {
    user_id,
    knife_list: toRecords(hits),
    cost_times: throwCost.strengthCostTimes,
    version: dealt().version,
  };
}
