import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { clock } from '#engine';
import { showInTurn } from '#scene/view/PopUpQueue';
import { GameUIStatus } from '../turn/enums';
import type { GameUIView } from '../wheel/GameUIView';
import { BagCheck } from './BagCheck';
import { isInteractive, presentReward } from './presentReward';

declare module '#core/Notifications' {
  interface Notifications {
    /** A committed turn's rewards, to be presented in order. */
    EVENT_COMMIT_REWARD: TurnRewards;
    /** An interactive presentation has ended. A plain reward, which the board doesn't wait for, sends nothing. */
    EVENT_COMMIT_REWARD_SHOWONE: void;
    /** The same, from the page of a red bag. */
    EVENT_USE_ITEM_END: void;
    /** A commit or a presentation has failed. The board continues with the next reward, or the next turn. */
    RESUME_TURN: void;
    /** Shows the rewards for passing a main level, as an interactive presentation. */
    SHOW_PASS_LEVEL_BOX: readonly ItemAmount[];
  }
}

export interface TurnRewards {
  reward_list: readonly ItemAmount[];
  /** The rewards for a main level that the turn has completed. */
  pass_reward_list?: readonly ItemAmount[];
}

/** The event items that a board looks for in the bag, in order. */
export interface BagItems {
  onEntry: readonly number[];
  betweenTurns: readonly number[];
}

/** Long enough for the bag to be synced after entering. */
const ENTRY_MS = 800;
const STEP_MS = 160;
/** Lets the wheel's burst be seen before a page covers it. */
const EVENT_MS = 250;

/**
 * Everything between two turns: presents the turn's rewards one at a time, then the event items that wait in the bag, and
 * then starts the next turn.
 */
export class RewardQueue {
  /** `running` moves on by itself; `waiting` needs the end of a presentation. */
  private state: 'idle' | 'running' | 'waiting' = 'idle';
  private steps: (() => void)[] = [];
  private bag = new BagCheck([]);

  constructor(
    private readonly board: GameUIView,
    private readonly items: BagItems,
  ) {
    listen(board, {
      EVENT_COMMIT_REWARD: (rewards) => this.present(rewards),
      EVENT_COMMIT_REWARD_SHOWONE: () => this.ended(),
      EVENT_USE_ITEM_END: () => this.ended(),
      RESUME_TURN: () => (this.isCommitting ? this.present({ reward_list: [] }) : this.ended()),
    });
  }

  /** Presents the items that are left from earlier visits, and starts the first turn. */
  enter(): void {
    notify('REQ_SYNC_PROP', this.items.onEntry);
    this.bag = new BagCheck(this.items.onEntry);
    this.continueAfter(ENTRY_MS);
  }

  private get isCommitting(): boolean {
    return this.state === 'idle' && this.board.status === GameUIStatus.GAME_TURN_END;
  }

  private present({ reward_list, pass_reward_list = [] }: TurnRewards): void {
    // Otherwise the turn was played on an earlier board.
    if (!this.isCommitting) return;
    this.bag = new BagCheck(this.items.betweenTurns);
    for (const { type } of reward_list) this.bag.skip(type);
    // The lottery skips levels, so it follows the box of the level that was just passed.
    const isLast = ({ type }: ItemAmount) => type === T.QUICK_PASSLEVEL_LOTTERY_ITEM;
    const stepOf = (reward: ItemAmount) => () => this.show(reward);
    const passBox = () => this.waitFor(() => notify('SHOW_PASS_LEVEL_BOX', pass_reward_list));
    this.steps = [
      ...reward_list.filter((reward) => !isLast(reward)).map(stepOf),
      ...(pass_reward_list.length > 0 ? [passBox] : []),
      ...reward_list.filter(isLast).map(stepOf),
    ];
    if (this.steps.length > 0) this.next();
    else this.continueAfter(STEP_MS);
  }

  private next(): void {
    this.state = 'running';
    const step = this.steps.shift();
    if (step) step();
    else this.bag.findNext(this.board, (item) => (item ? this.show(item) : this.startTurn()));
  }

  private show(reward: ItemAmount): void {
    if (isInteractive(reward.type)) return this.waitFor(() => presentReward(reward));
    presentReward(reward);
    this.continueAfter(STEP_MS);
  }

  /** A page that is open comes first. */
  private waitFor(start: () => void): void {
    const present = () => {
      this.state = 'waiting';
      start();
    };
    clock.once(EVENT_MS, this.board, () => showInTurn(present, this.board));
  }

  private ended(): void {
    if (this.state === 'waiting') this.continueAfter(STEP_MS);
  }

  private continueAfter(ms: number): void {
    this.state = 'running';
    clock.once(ms, this.board, () => this.next());
  }

  private startTurn(): void {
    this.state = 'idle';
    this.board.changeStatus(GameUIStatus.PREPARE_NEW_TURN);
  }
}
