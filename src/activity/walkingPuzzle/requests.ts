/*
 * Sends the puzzle's requests and files the replies before anyone hears of them: the store or the
 * bag is updated first, and `done` or `REFRESH_HINT_CNT` follows, so a callback can read the new
 * state. Requests that only read are sent again with the same callback when they are outdated.
 * Those that commit a walk, spend a hint or claim a reward pass `needReSend` instead.
 */
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { GameMessageMgr, readQuietly } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal, ReplyOf } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';
import { rememberWalk } from './lastWalk';
import type { Cell } from './rules';
import { walkingDog } from './WalkingDogManager';
import type { Hints, Question, WalkResult } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The number of hints has changed. */
    REFRESH_HINT_CNT: number;
  }
}

/** Loads the current puzzle, and then calls `done`. */
export function sendReqWalkingDogQuestion(done: () => void): void {
  const store = walkingDog();
  const onReply = (question: Question) => {
    store.load(question);
    done();
  };
  // Repeats the whole call with the same `done`, which therefore still waits for a puzzle to be
  // loaded.
  const onOutdated = () => sendReqWalkingDogQuestion(done);
  GameMessageMgr.ask('walkingdog/question', {}, onReply, { isReadOnly: true, onOutdated });
}

/** Loads the day's walks, hints and rewards again, without touching the current puzzle, and then calls `done`. */
export function sendReqWalkingDogDay(done: () => void): void {
  const store = walkingDog();
  const onReply = (question: Question) => {
    store.loadDay(question);
    done();
  };
  const onOutdated = () => sendReqWalkingDogDay(done);
  // `onOutdated` stands after the spread, so it wins over one that `readQuietly` might hold.
  GameMessageMgr.ask('walkingdog/question', {}, onReply, { ...readQuietly, onOutdated });
}

export function sendReqCommitWalkingDog(
  path: Cell[],
  done: (result: WalkResult) => void,
  refused: (refusal: Refusal) => void,
): void {
  const onReply = (result: WalkResult) => {
    syncItems(result.level_reward);
    // Happens only on a reply, so a refused commit leaves `hasWalkedToday` as it was. It precedes
    // `done`, so that the callback already finds the walk remembered.
    rememberWalk();
    done(result);
  };
  GameMessageMgr.ask('walkingdog/commit', { path }, onReply, { needReSend: true, onRefused: refused });
}

export function sendReqWalkingDogHint(path: Cell[], hold: Node, done: (answer: Cell[]) => void): void {
  const store = walkingDog();
  GameMessageMgr.ask(
    'walkingdog/hint',
    { path },
    ({ answer, ...hints }) => {
      // `hints` is the reply without `answer`. The path isn't stored here, so the caller has to
      // apply it in `done`.
      store.setHints(hints);
      notify('REFRESH_HINT_CNT', hints.hint_cnt);
      done(answer);
    },
    { hold, needReSend: true },
  );
}

export function sendReqWalkingDogGetHintCnt(): void {
  const store = walkingDog();
  const onReply = (hints: Hints) => {
    store.setHints(hints);
    notify('REFRESH_HINT_CNT', hints.hint_cnt);
  };
  GameMessageMgr.ask('walkingdog/hint_cnt', {}, onReply, {
    isReadOnly: true,
    onOutdated: sendReqWalkingDogGetHintCnt,
  });
}

/** Claims a reward of the day, or its second half after an ad. */
export function sendReqWalkingDogBigAward(
  reward_id: string,
  double_reward: 0 | 1,
  done: (reply: ReplyOf<'walkingdog/get_reward'>) => void,
  hold?: Hold,
): void {
  const store = walkingDog();
  const onReply = (reply: ReplyOf<'walkingdog/get_reward'>) => {
    // The states are replaced, not merged with the earlier ones.
    store.awardListState = reply.reward_state;
    syncItems(reply.reward_list);
    done(reply);
  };
  GameMessageMgr.ask('walkingdog/get_reward', { reward_id, double_reward }, onReply, {
    needReSend: true,
    hold,
  });
}
