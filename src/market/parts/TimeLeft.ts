import { Handler } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import type * as ui from '#ui/pages';
import { showTimeBySecond } from '#util/time/durations';
import { nowInSeconds } from '../marketState';

type TimeLeftNode = ui.game.shop.Gift_packageUI['boxCountdown'];

/** The countdown of an offer. It is hidden while there is no time to count. */
export class TimeLeft {
  private readonly countdown: CountdownRenderer<TimeLeftNode>;

  constructor(
    private readonly node: TimeLeftNode,
    private readonly format = showTimeBySecond,
  ) {
    this.countdown = new CountdownRenderer(node);
  }

  /** Counts down to a server time in seconds. `onEnd` doesn't run for a time that has already passed. */
  start(endTime: number, onEnd?: () => void): void {
    this.stop();
    this.node.visible = endTime > nowInSeconds();
    if (!this.node.visible) return;
    const render = (_: unknown, ms: number) => {
      this.node.getChildByName('labTime').text = this.format(Math.round(ms / 1000));
      this.node.visible = ms > 0;
    };
    this.countdown.resetAndStart(endTime * 1000, render, 1000, onEnd && Handler.once(this.node, onEnd));
  }

  stop(): void {
    this.countdown.stop();
  }
}
