/*
 * Carries the turns of the level board to the server and back. A query brings the level and the
 * wheel, which go into the shared level record and the turntable data, and a commit sends the hits
 * on that wheel. A save uses the same command as a commit, but takes no part in the turn order and
 * leads to no result on screen unless it ended the turn.
 */
import { notify } from '#core/GameFacade';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { toBoxHits } from '../requests/classicTurns';
import { TURN_TIMEOUT, turnOrder } from '../requests/TurnOrder';
import { commitNCRet, discardTurn, syncWon } from '../rewards/commitResult';
import type { KnifeHitInfo } from '../turn/KnifeHitInfo';
import { setCostTimes } from '../turn/setCostTimes';
import { turntableData } from '../turn/TurntableData';
import { ncrownLevelInfo, setNCrownLevelInfo, skipMainLevels } from './levelInfo';
import { type LevelCommitted, LevelResult, type LevelTurn } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The turn ended with crowns left on the wheel. */
    NCROWN_LEVEL_FAILED: void;
  }
}

/**
 * Both a finished and an unfinished turn go out under this command. The result code in the reply
 * tells which of them the server saw.
 */
const COMMIT = 'crown_challenge/commit_challenge_result';

/** Requests the player's level and its wheel, until the server has dealt one. */
export function sendQueryNewCrown(): void {
  const order = turnOrder();
  const { userId: user_id, throwCost } = PlayerProxy.getCurPlayerProxy();
  const onRefused = order.current(({ reason }: Refusal) => {
    if (reason) notify('SHOW_TIPS', { text: reason, key: 'query newcrown failed' });
    // The retry runs the whole function again, so it reads the player's throw cost afresh.
    order.retry(sendQueryNewCrown);
  });
  const args = { user_id, cost_times: throwCost.strengthCostTimes };
  const options = { needReSend: true, timeout: TURN_TIMEOUT, onRefused };
  GameMessageMgr.ask('crown_challenge/query_challenge_info', args, order.current(respQueryNewCrown), options);
}

/** Commits the turn, with one hit per knife. */
export function sendNewCrownCommit(hits: readonly KnifeHitInfo[]): void {
  const order = turnOrder();
  // A refused commit discards the turn instead of sending it again.
  const [take, options] = order.commit(respNewCrownCommit, ({ reason }) => {
    if (reason) notify('SHOW_TIPS', { text: reason, key: 'commit newcrown failed' });
    discardTurn();
  });
  GameMessageMgr.ask(COMMIT, argsOf(hits), take, { ...options, timeout: TURN_TIMEOUT });
}

/**
 * Saves an unfinished turn. A lost save isn't resent, because the next one includes its hits. If the last knife has just hit,
 * the save ends the turn.
 */
export function saveNewCrownTurn(hits: readonly KnifeHitInfo[]): void {
  const saved = ({ ret_code, reward_list }: LevelCommitted) => {
    // Any other code means that the turn is over, so its rewards have to be credited here: no
    // commit will follow to bring them.
    if (ret_code !== LevelResult.SAVED) syncWon(reward_list);
  };
  GameMessageMgr.ask(COMMIT, argsOf(hits), saved, { needReSend: false, ...quietly });
}

/**
 * The version is the one that came with the last query, so the hits go back with the version of
 * the wheel they belong to.
 */
function argsOf(hits: readonly KnifeHitInfo[]) {
  return { ...toBoxHits(hits), version: ncrownLevelInfo().version };
}

function respQueryNewCrown(turn: LevelTurn): void {
  const { main_level_id, sub_level_count, cur_sub_level, rotate_type: rule, version } = turn;
  setCostTimes(turn.cost_times);
  setNCrownLevelInfo({ main_level_id, sub_level_count, cur_sub_level, rule, version });
  turntableData().setNCTurntableData(
    turn.donut_id,
    turn.knife_count,
    turn.hit_knife_list,
    turn.item_info_list,
  );
  if (turn.pre_tournament_finished === 1) notify('QUERY_LAST_TOURNAMENT_REWARD');
  // This has to come after the record is set, which would overwrite the sum. A reply with level 20
  // and 2 skipped leaves 22 in the record. The next reply with 22 is then no rise, and isn't
  // announced as one.
  if (turn.skip_main_level > 0) skipMainLevels(turn.skip_main_level);
}

/**
 * The failure is announced before the result is handed on, which happens for every result code.
 */
function respNewCrownCommit(result: LevelCommitted): void {
  if (result.ret_code === LevelResult.FAILED) notify('NCROWN_LEVEL_FAILED');
  commitNCRet(result);
}
