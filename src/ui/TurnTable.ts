import { clock, type EaseName, EventDispatcher, type Node, Timeline } from '#engine';

/** What a box shows, and a draw wins. */
export type Prize = string | number;

declare module '#engine/kernel/Events' {
  interface Events {
    /** A marquee has passed a prize of its draw, other than the last two. */
    EVENT_GEN_REWARD: [prize: Prize];
    /** It has passed the second-last prize, and begins to stop. */
    EVENT_GEN_LAST_REWARD: [];
    /** It has come to rest. */
    EVENT_END_REWARD: [];
  }
}

/** The index of the highlight among a box's children. */
const HIGHLIGHT = 5;
const LIT_SCALE = 1.2;

/**
 * A lottery marquee: a highlight speeds up around a ring of boxes, lights each prize won, and stops on the last.
 * Every draw ends, even if a prize isn't on the ring. It stops with its page.
 */
export class TurnTable extends EventDispatcher {
  private boxList: readonly Node[] = [];
  private rewardList: readonly Prize[] = [];
  private targetReward: readonly Prize[] = [];
  /** The prizes that stay lit when the highlight passes them, and how many of them it has reached. */
  private armed: Prize[] = [];
  private reached = 0;
  private position = 0;
  private speed = 1;
  private armingMs = 0;
  private motion: Timeline | null = null;

  constructor(private readonly parentView: Node) {
    super();
  }

  /** The number of boxes travelled. A slow frame skips none of them. */
  get value(): number {
    return this.position;
  }
  set value(value: number) {
    const { motion } = this;
    while (this.position < Math.floor(value) && this.motion === motion) this.advance();
  }

  /** The boxes, in the order in which the highlight travels. */
  setTurntableItem(boxes: readonly Node[]): void {
    this.boxList = boxes;
    this.reset();
  }

  /** The prize of each box. */
  setPond(rewardList: readonly Prize[]): void {
    this.rewardList = rewardList;
  }

  isDrawing(): boolean {
    return this.motion !== null;
  }

  /** Unlights every box, and drops a running draw. */
  reset(): void {
    this.stopMotion();
    this.armed = [];
    this.reached = 0;
    for (const index of this.boxList.keys()) this.select(index, false);
  }

  /** `speed` is in boxes per second. */
  draw(targetReward: readonly Prize[], speed = 1): void {
    const lap = this.boxList.length;
    const cruise = (2 * Math.max(1, targetReward.length) - 1) * lap;
    this.reset();
    this.targetReward = targetReward;
    this.speed = speed;
    this.armingMs = (1000 * cruise) / speed / targetReward.length;
    this.position %= lap;
    this.move(lap, (2000 * lap) / speed, 'quadIn', () => {
      this.move(lap + cruise, (1000 * cruise) / speed, 'linearNone', this.onLastReward);
      if (targetReward.length > 1) clock.once(this.armingMs, this.parentView, this.genReward);
    });
  }

  private advance(): void {
    const lap = this.boxList.length;
    const [from, to] = [this.position % lap, ++this.position % lap];
    if (!this.armed.includes(this.rewardList[from]!)) this.select(from, false);
    this.select(to, true);
    const awaited = this.armed[this.reached];
    if (awaited === undefined || awaited !== this.rewardList[to]) return;
    if (++this.reached === this.targetReward.length - 1) {
      this.event('EVENT_GEN_LAST_REWARD');
      this.onLastReward();
    } else {
      this.event('EVENT_GEN_REWARD', awaited);
      clock.once(this.armingMs, this.parentView, this.genReward);
    }
  }

  private readonly genReward = (): void => {
    this.armed.push(this.targetReward[this.armed.length]!);
  };

  /** Slows down onto the last prize, over one or two more laps. */
  private readonly onLastReward = (): void => {
    const lap = this.boxList.length;
    const index = this.rewardList.indexOf(this.targetReward.at(-1)!);
    const end = Math.max(0, index) + lap * (Math.random() < 0.5 ? 1 : 2);
    this.stopMotion();
    this.reached = this.armed.length;
    this.position %= lap;
    this.move(end, (2000 * (end - this.position)) / this.speed, 'quadOut', () => {
      this.motion = null;
      this.select(end % lap, index >= 0);
      this.event('EVENT_END_REWARD');
    });
  };

  private move(value: number, ms: number, ease: EaseName, then: () => void): void {
    const motion = new Timeline(this.parentView).append<TurnTable>(this, { value }, ms, ease);
    this.motion = motion;
    motion.play().once('complete', this.parentView, () => this.motion === motion && then());
  }

  private stopMotion(): void {
    this.motion?.stop();
    this.motion = null;
    clock.clear(this.parentView, this.genReward);
  }

  private select(index: number, isLit: boolean): void {
    const box = this.boxList[index]!;
    box.children[HIGHLIGHT]!.visible = isLit;
    box.scaleX = box.scaleY = isLit ? LIT_SCALE : 1;
    box.zOrder = isLit ? 1 : 0;
  }
}
