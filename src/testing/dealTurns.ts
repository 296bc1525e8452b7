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

class Dealer extends FeatureCommand implements Handles<'QUERY_INFO' | 'COMMIT_INFO'> {
  static override readonly commands = ['QUERY_INFO', 'COMMIT_INFO'] as const;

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

/** Lets a new player play the board without a server. `dealNext` sets the data of each turn. */
export function dealTurns(dealNext: () => void): Turns {
  setPlayer(`thrower${++players}`);
  PlayerProxy.getCurPlayerProxy().bag.updateStrength(30);
  TurntableCommand.register();
  Dealer.register();
  deal = dealNext;
  turns = [];
  return turns;
}
