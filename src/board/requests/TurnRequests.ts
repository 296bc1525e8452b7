import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { CurrentSubject } from '#scene/view/CurrentSubject';
import type { KnifeHitInfo } from '../turn/KnifeHitInfo';
import { turntableData } from '../turn/TurntableData';
import { commitBoxRet } from './commitResult';
import { type Box, type BoxHits, BoxState, type Committed } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The strength that a wheel costs has changed by itself. */
    UPDATE_COST_TIMES: void;
  }
}

const FIRST_PAUSE = 2000;

/** Brings the turns of the classic board to the server and back, one after another. */
export class TurnRequests {
  static readonly getInstance = perPlayer(() => new TurnRequests());

  private readonly query = new CurrentSubject<number>();
  private queries = 0;
  private isCommitting = false;
  /** A board has asked for its wheel while the last turn was still on its way. */
  private isQueryWaiting = false;

  /** Asks for the wheel in play, or else the next one. What comes for an earlier question is too late. */
  sendQueryBox(): void {
    this.isQueryWaiting = this.isCommitting;
    if (this.isCommitting) return;
    this.query.set(++this.queries);
    const onRefused = this.query.only(() => this.sendOpenBox());
    const args = { user_id: PlayerProxy.getCurPlayerProxy().userId };
    const options = { needReSend: true, onRefused };
    GameMessageMgr.ask(this, 'rotary/query_box', args, this.query.only(takeBox), options);
  }

  /** Has a wheel that can't be played replaced. */
  private sendOpenBox(pause = FIRST_PAUSE): void {
    const again = this.query.only(() => this.sendOpenBox(2 * pause));
    const onRefused = ({ reason }: Refusal) => {
      GameLogger.LogError(`open_box: ${reason}`);
      clock.once(pause, this, again);
    };
    const options = { needReSend: true, onRefused };
    GameMessageMgr.ask(this, 'rotary/open_box', {}, this.query.only(takeBox), options);
  }

  /** Ends the turn with a hit for each of its knives. */
  sendReqCommitBox(hits: readonly KnifeHitInfo[]): void {
    this.isCommitting = true;
    const take = ({ state, reward }: Committed) =>
      this.committed(() => (state === BoxState.MISSING ? startAnew() : commitBoxRet(reward)));
    const onRefused = (refusal: Refusal) => this.committed(() => refused(refusal));
    const options = { needReSend: true, onRefused };
    GameMessageMgr.ask(this, 'rotary/commit_box', toBoxHits(hits), take, options);
  }

  private committed(goOn: () => void): void {
    this.isCommitting = false;
    goOn();
    if (this.isQueryWaiting) this.sendQueryBox();
  }

  /** Saves an unfinished turn. One that is lost is of no use later: the next one has its hits too. */
  syncBox(hits: readonly KnifeHitInfo[]): void {
    const { throwCost } = PlayerProxy.getCurPlayerProxy();
    const onRefused = this.query.only(({ lost }: Refusal) => {
      // The strength may have been taken all the same: the player throws on, and the commit will tell.
      if (lost && hits.length > 0) throwCost.curgame_use_tili = throwCost.strengthCostTimes;
    });
    const options = { needReSend: false, onRefused };
    GameMessageMgr.ask(this, 'rotary/commit_box', toBoxHits(hits), this.query.only(saved), options);
  }
}

function takeBox(box: Box): void {
  const { throwCost, donuts } = PlayerProxy.getCurPlayerProxy();
  throwCost.curgame_use_tili = box.use_tili;
  donuts.rotaryDonutType = box.type;
  if (box.cost_times) setCost(box.cost_times);
  turntableData().setTurntableData(box.type, box.knife, box.knife_list, box.scheme_type, box.itemtype_list);
}

function saved({ use_tili }: Committed): void {
  PlayerProxy.getCurPlayerProxy().throwCost.curgame_use_tili = use_tili;
  notify('USER_STRENGTH_INFO');
}

function refused({ reason, state }: Refusal & { state?: BoxState }): void {
  if (reason) notify('SHOW_TIPS', { text: reason, key: 'commit_box_fail' });
  if (state === BoxState.NO_STRENGTH) setCost(1);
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

function setCost(times: number): void {
  PlayerProxy.getCurPlayerProxy().throwCost.strengthCostTimes = times;
  notify('UPDATE_COST_TIMES');
}

function toBoxHits(hits: readonly KnifeHitInfo[]): BoxHits {
  const { userId: user_id, throwCost } = PlayerProxy.getCurPlayerProxy();
  const knife_list = hits.map(({ hitType: hit_type, hitPos: hit_pos }) => ({ hit_type, hit_pos }));
  return { user_id, knife_list, cost_times: throwCost.strengthCostTimes };
}
