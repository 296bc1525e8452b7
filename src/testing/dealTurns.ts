import { TurntableCommand } from '#board/TurntableCommand';
import type { KnifeHitInfo } from '#board/turn/KnifeHitInfo';
import { turntableData } from '#board/turn/TurntableData';
import { TurntableManager } from '#board/turn/TurntableManager';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { setPlayer } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';

/** The finished turns, each as its list of hits. */
export type Turns = (readonly KnifeHitInfo[])[];

let deal = () => {};
let turns: Turns = [];
let players = 0;

const names = ['QUERY_INFO', 'COMMIT_INFO', 'QUERY_NCROWN_GAME_INFO', 'COMMIT_NCROWN_INFO'] as const;

class Dealer extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_query_ncrown_game_info(): void {
    deal();
  }

  _do_commit_ncrown_info(isFinish: boolean): void {
    if (isFinish) this._do_commit_info();
  }

  _do_query_info(): void {
    deal();
  }

  _do_commit_info(): void {
    const manager = TurntableManager.getInstance();
    turns.push(manager.getKnifeHitInfoList(true, turntableData().knife));
    manager.clearKnifeHitInfo();
    notify('RESUME_TURN');
  }
}

/** Lets a new player play the classic board or the level board without a server. `dealNext` sets the data of each turn. */
export function dealTurns(dealNext: () => void): Turns {
  setPlayer(`thrower${++players}`);
  PlayerProxy.getCurPlayerProxy().bag.updateStrength(30);
  TurntableCommand.register();
  Dealer.register();
  deal = dealNext;
  turns = [];
  return turns;
}
