/*
 * Fetches the crown challenge's turn and sends its hits back. A query that is refused leads to a
 * request to open a challenge, and the replies of both end in `onCrownInfo`, which fills the level
 * info and the turntable data. The handlers of these two requests are wrapped by the shared
 * `turnOrder()`. A commit carries the `version` held in the level info, so the turn has to be
 * loaded before its hits are sent.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { GameLogger } from '#log/GameLogger';
import { GameMessageMgr, quietly, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { TURN_TIMEOUT, turnOrder } from '../requests/TurnOrder';
import { toRecords } from '../turn/KnifeHitInfo';
import { turntableData } from '../turn/TurntableData';
import { TurntableManager } from '../turn/TurntableManager';
import { crownLevelInfo, setCrownLevelInfo } from './crownLevelInfo';
import { type ChallengeCommitted, ChallengeResult, type ChallengeTurn } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Requests the crown challenge's turn, and starts a challenge if none is running. */
    QUERY_CROWN_GAME_INFO: void;
    /** Commits the crown challenge's turn if the body is true, and otherwise only saves it. */
    COMMIT_CROWN_INFO: boolean;
    /** The result of a commit, also of a failed one. */
    EVENT_CROWNINFO_COMMIT_COMPELTE: ChallengeCommitted;
  }
}

const names = ['QUERY_CROWN_GAME_INFO', 'COMMIT_CROWN_INFO'] as const;

/** Sends the crown challenge's turns to the server. */
export class CrownCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_query_crown_game_info(): void {
    turnOrder().query(sendQueryCrownBox);
  }

  _do_commit_crown_info(isFinish: boolean): void {
    const knife_list = toRecords(TurntableManager.getInstance().getKnifeHitInfoList(false));
    const args = { knife_list, version: crownLevelInfo().version };
    const order = turnOrder();
    // A save uses the same endpoint and arguments as a commit, but it ignores the reply, is not
    // resent and stays outside the turn order.
    if (!isFinish)
      return GameMessageMgr.ask('knife_challenge/commit_box', args, () => {}, {
        needReSend: false,
        ...quietly,
      });
    const report = (result: ChallengeCommitted) => notify('EVENT_CROWNINFO_COMMIT_COMPELTE', result);
    // A refusal is also reported as a result, with `REFUSED`. The board's mediator waits for that
    // notification in its ended state and then prepares a new turn; without it the board would
    // stay there.
    const [take, options] = order.commit(report, (refusal) => {
      showReason(refusal);
      report({ ret: ChallengeResult.REFUSED, reason: refusal.reason });
    });
    GameMessageMgr.ask('knife_challenge/commit_box', args, take, {
      ...options,
      timeout: TURN_TIMEOUT,
    });
  }
}

function sendQueryCrownBox(): void {
  const order = turnOrder();
  // The refusal of a query shows the player nothing: it is the normal way to a new challenge.
  const options = { needReSend: true, onRefused: order.current(sendOpenCrownBox) };
  GameMessageMgr.ask('knife_challenge/query_box', {}, order.current(onCrownInfo), options);
}

function sendOpenCrownBox(): void {
  const order = turnOrder();
  const onRefused = order.current((refusal: Refusal) => {
    GameLogger.LogError('==========fail to sendOpenCrownBox');
    showReason(refusal);
    // Opening is tried again through the order, because the board has no turn to play until a
    // reply arrives.
    order.retry(sendOpenCrownBox);
  });
  GameMessageMgr.ask('knife_challenge/open_box', {}, order.current(onCrownInfo), {
    needReSend: true,
    onRefused,
  });
}

function onCrownInfo(turn: ChallengeTurn): void {
  // The level info is set first, so whatever reacts to the turntable data already finds the new
  // rule and version.
  setCrownLevelInfo(turn);
  turntableData().setCrownTurntableData(
    turn.type,
    turn.knife,
    turn.save_knife,
    turn.knife_list,
    turn.angle_list,
  );
}
