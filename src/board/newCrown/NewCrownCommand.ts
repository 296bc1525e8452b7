import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { turnOrder } from '../requests/TurnOrder';
import { turntableData } from '../turn/TurntableData';
import { TurntableManager } from '../turn/TurntableManager';
import { saveNewCrownTurn, sendNewCrownCommit, sendQueryNewCrown } from './levelTurns';

declare module '#core/Notifications' {
  interface Notifications {
    QUERY_NCROWN_GAME_INFO: void;
    /** Commits the level board's turn if the body is true, and otherwise only saves it. */
    COMMIT_NCROWN_INFO: boolean;
  }
}

const names = ['QUERY_NCROWN_GAME_INFO', 'COMMIT_NCROWN_INFO'] as const;

/** Sends the level board's turns to the server. */
export class NewCrownCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_query_ncrown_game_info(): void {
    turnOrder().query(sendQueryNewCrown);
  }

  _do_commit_ncrown_info(isFinish: boolean): void {
    const hits = TurntableManager.getInstance().getKnifeHitInfoList(isFinish, turntableData().knife);
    if (isFinish) sendNewCrownCommit(hits);
    else saveNewCrownTurn(hits);
  }
}
