/*
 * Turns the puzzle's notifications into calls on PuzzleMgr, opens the page, and describes the
 * entry that leads to it. It keeps no state of its own.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Entry } from '#scene/entries';
import { findView, openView } from '#scene/view/openView';
import { PuzzleGameView } from './PuzzleGameView';
import { type Placed, PuzzleMgr } from './PuzzleMgr';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_PUZZLE_VIEW: void;
    /** Places these fragments. */
    USE_PUZZLE_FRAG: readonly number[];
    /** Asks the chats for a fragment. */
    REQ_PUZZLE_FRAG: number;
  }
}

/**
 * Each name needs a handler called _do_ plus the name in lower case. The literal types kept by `as
 * const` let Handles check this.
 */
const names = [
  'GET_PUZZLE_INFO',
  'USE_PUZZLE_FRAG',
  'USE_FRAGS_SUCC',
  'REQ_PUZZLE_FRAG',
  'SHOW_PUZZLE_VIEW',
] as const;

/** Opens the puzzle and sends its requests. */
export class PuzzlePlayCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_get_puzzle_info(): void {
    PuzzleMgr.getInstance().sendReqPuzzlePlayInfo();
  }

  _do_use_puzzle_frag(frags: readonly number[]): void {
    PuzzleMgr.getInstance().sendReqUseFrags(frags);
  }

  /** An open page celebrates a finished image first. */
  _do_use_frags_succ({ big_reward }: Placed): void {
    const puzzle = PuzzleMgr.getInstance();
    // PuzzleMgr adds the fragments to its state before it notifies, so this check already counts
    // them. Skipping it while the page is open keeps the reward from being collected twice.
    if (puzzle.isPuzzleComplete() && !findView(PuzzleGameView)) puzzle.collectCompletion(big_reward);
  }

  _do_req_puzzle_frag(item_id: number): void {
    notify('ASK_CHATS_FOR_ITEM', { kind: 'puzzle_fragment', item_id });
  }

  /** The page shows itself once there is data. */
  _do_show_puzzle_view(): void {
    // Both ways end in UPDATE_PUZZLE_VIEW: current data is drawn at once, while absent or expired
    // data is requested first.
    const opened = () => notify(PuzzleMgr.getInstance().isCurrent ? 'UPDATE_PUZZLE_VIEW' : 'GET_PUZZLE_INFO');
    openView(PuzzleGameView, { layer: UI_ZORDER_POPUP, hidden: true, opened });
  }
}

export const puzzleEntry: Entry = {
  open: () => notify('SHOW_PUZZLE_VIEW'),
  badge: () => PuzzleMgr.getInstance().isPuzzleRed(),
  refreshOn: ['SHOW_PUZZLE_RED'],
};
