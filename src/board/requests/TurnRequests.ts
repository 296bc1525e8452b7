import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import type { MainControlMediator } from '#hud/widgets';
import { GameLogger } from '#log/GameLogger';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { getMediator } from '#scene/VexaMediator';
import { CurrentSubject } from '#scene/view/CurrentSubject';
import type { KnifeHitInfo } from '../turn/KnifeHitInfo';
import { turntableData } from '../turn/TurntableData';
import { commitBoxRet } from './commitResult';
import { type Box, type BoxHits, BoxState, type Committed } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The wheel's strength cost has changed. */
    UPDATE_COST_TIMES: void;
  }
}

const FIRST_PAUSE = 2000;

/** Requests and commits the classic board's turns, one at a time. */
export class TurnRequests {
  static readonly getInstance = perPlayer(() => new TurnRequests());

  private readonly query = new CurrentSubject<number>();
  private queries = 0;
  private isCommitting = false;
  /** The board requested a wheel while the previous turn's commit was still pending. */
  private isQueryWaiting = false;

  /** Requests the wheel in play, or the next one. Responses to earlier queries are ignored. */
  sendQueryBox(): void {
    this.isQueryWaiting = this.isCommitting;
    if (this.isCommitting) return;
    this.query.set(++this.queries);
    const onRefused = this.query.only(() => this.sendOpenBox());
    const args = { user_id: PlayerProxy.getCurPlayerProxy().userId };
    const options = { needReSend: true, onRefused };
    GameMessageMgr.ask(this, 'rotary/query_box', args, this.query.only(takeBox), options);
  }

  /** Requests a replacement for a wheel that can't be played. */
  private sendOpenBox(pause = FIRST_PAUSE): void {
    const again = this.query.only(() => this.sendOpenBox(2 * pause));
    const onRefused = ({ reason }: Refusal) => {
      GameLogger.LogError(`open_box: ${reason}`);
      clock.once(pause, this, again);
    };
    const options = { needReSend: true, onRefused };
    GameMessageMgr.ask(this, 'rotary/open_box', {}, this.query.only(takeBox), options);
  }

  /** Commits the turn, with one hit per knife. */
  sendReqCommitBox(hits: readonly KnifeHitInfo[]): void {
    this.isCommitting = true;
    const take = ({ state, reward }: Committed) =>
      this.committed(() => (state === BoxState.MISSING ? discardTurn() : commitBoxRet(reward)));
    const onRefused = (refusal: Refusal) => this.committed(() => refused(refusal));
    const options = { needReSend: true, onRefused };
    GameMessageMgr.ask(this, 'rotary/commit_box', toBoxHits(hits), take, options);
  }

  private committed(goOn: () => void): void {
    this.isCommitting = false;
    goOn();
    if (this.isQueryWaiting) this.sendQueryBox();
  }

  /** Saves an unfinished turn. A lost save isn't resent, because the next one includes its hits. */
  syncBox(hits: readonly KnifeHitInfo[]): void {
    const { throwCost } = PlayerProxy.getCurPlayerProxy();
    const onRefused = this.query.only(({ lost }: Refusal) => {
      // The server may have charged the strength anyway. Let the player keep throwing; the commit settles it.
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
  if (state === BoxState.NO_STRENGTH) lowerCost();
  discardTurn();
}

/** Discards the turn and resumes from the server's state. */
function discardTurn(): void {
  notify('CLEAR_KNIFE_HIT_INFO');
  notify('STOP_HIT_SCORE_ADD');
  PlayerProxy.getCurPlayerProxy().bag.resetVirtualCoins();
  notify('REQ_SYNC_BASIC_INFO');
  notify('RESUME_TURN');
}

/** Falls back to the single cost. The control bar, if there is one, shows the change. */
function lowerCost(): void {
  const bar = getMediator<MainControlMediator>('MainControlMediator');
  if (bar && PlayerProxy.getCurPlayerProxy().throwCost.strengthCostTimes === 2) bar.cost.realClickCostTimes();
  else setCost(1);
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
