/*
 * Shows the time left as text and as a picture uncovered by a mask. Both are worked out afresh
 * from `endTime` each second, so a late tick can't make them drift. The tick that finds no time
 * left stops the loop and then calls `onFull`, so it is called once.
 */
import { Now } from '#core/serverTime';
import { clock, Graphics, Image, Label, Node } from '#engine';
import { textStyles } from '#ui/kit/texts';
import { showMinuteTimeBySecond } from '#util/time/durations';

const SIZE = 96;
const TICK_MS = 1000;

/** A heart that fills from below until a time on the server's clock. A tap on it counts as one on its pet. */
export class BreedHeart extends Node {
  readonly petTimeCount = new Label();
  private readonly progressMask = new Graphics();

  constructor(
    private readonly endTime: number,
    private readonly duration: number,
    private readonly onFull: () => void,
  ) {
    super();
    this.size(SIZE, SIZE).mouseEnabled = true;
    this.addChild(new Image('game/home/icon_aixinbg1.png')).size(SIZE, SIZE);
    this.addChild(new Image('game/home/icon_aixinbg2.png')).size(SIZE, SIZE).mask = this.progressMask;
    Object.assign(this.addChild(this.petTimeCount), textStyles.number, {
      fontSize: 22,
      stroke: 5,
      anchorX: 0.5,
      x: SIZE / 2,
      y: -20,
    });
    this.pivotX = SIZE / 2;
    clock.loop(TICK_MS, this, this.tick);
    this.updateGuideBreedCount();
  }

  private tick(): void {
    if (this.updateGuideBreedCount() > 0) return;
    clock.clear(this, this.tick);
    this.onFull();
  }

  /** Returns the time that is left. */
  private updateGuideBreedCount(): number {
    const ms = Math.max(0, this.endTime - Now());
    // The mask starts as far down as time is left: halfway through, its top is at 96 / 2 = 48, and
    // only the lower half shows.
    this.progressMask.clear().rect(0, (SIZE * ms) / this.duration, SIZE, SIZE);
    this.petTimeCount.text = showMinuteTimeBySecond(ms / 1000);
    this.petTimeCount.visible = ms > 0;
    return ms;
  }
}
