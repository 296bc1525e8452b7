import { Now } from '#core/serverTime';
import { clock, Graphics, Image, Label, Node } from '#engine';
import { textStyles } from '#ui/kit/texts';
import { showMinuteTimeBySecond } from '#util/time/durations';

const SIZE = 96;
const TICK_MS = 1000;

/** A heart that fills from below until a time on the server's clock. */
export class BreedHeart extends Node {
  readonly petTimeCount = new Label();
  private readonly progressMask = new Graphics();

  constructor(
    private readonly endTime: number,
    private readonly duration: number,
  ) {
    super();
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
    clock.loop(TICK_MS, this, this.updateGuideBreedCount);
    this.updateGuideBreedCount();
  }

  private updateGuideBreedCount(): void {
    const left = Math.max(0, this.endTime - Now());
    this.progressMask.clear().rect(0, (SIZE * left) / this.duration, SIZE, SIZE);
    this.petTimeCount.text = showMinuteTimeBySecond(left / 1000);
    this.petTimeCount.visible = left > 0;
    if (left === 0) clock.clear(this, this.updateGuideBreedCount);
  }
}
