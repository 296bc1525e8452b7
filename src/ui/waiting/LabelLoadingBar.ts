import { clock, Label, ProgressBar } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { textStyles } from '../kit/texts';

declare module '#engine/kernel/Events' {
  /** Raised on progress bars. */
  interface Events {
    EVENT_LOAD_PROGRESS: [value: number];
    /** The bar is full. */
    EVENT_LOAD_FINISH: [value: number];
  }
}

const STEP_MS = 4;
const GAP = 6;

/** A progress bar with a text and a percentage, which glides to its values. */
export class LabelLoadingBar extends ProgressBar {
  /** The animation step. Smaller changes are applied immediately. */
  static readonly MIN_SUB_VALUE = 0.04;

  /** Right-aligned to the middle of the bar. The caller sets its text. */
  readonly loadingContent = this.addLabel('right');
  private readonly percentage = this.addLabel('left');
  private dest = 0;
  private gliding = false;

  constructor(skin: string) {
    super();
    this.sizeGrid = '5,10,5,10';
    this.size(553, 35);
    this.anchorX = this.anchorY = 0.5;
    this.skin = skin;
    this.value = 0;
  }

  get destValue(): number {
    return this.dest;
  }

  /** 1 while the bar glides. */
  get status(): 0 | 1 {
    return this.gliding ? 1 : 0;
  }

  goToValueAni(goToValue: number): void {
    const dest = Math.max(0, goToValue);
    if (dest === this.value) return;
    this.dest = dest;
    if (dest - this.value <= LabelLoadingBar.MIN_SUB_VALUE) return this.arrive();
    if (this.gliding) return;
    GameLogger.Log('---------->> startAniLoop');
    this.gliding = true;
    clock.loop(STEP_MS, this, this.glide);
  }

  private glide(): void {
    if (this.value >= this.dest) {
      GameLogger.Log('---------->> endAniLoop');
      return this.arrive();
    }
    this.show(this.value + LabelLoadingBar.MIN_SUB_VALUE);
  }

  private arrive(): void {
    clock.clear(this, this.glide);
    this.gliding = false;
    this.show(this.dest);
  }

  private show(value: number): void {
    this.value = value;
    this.percentage.text = `${(this.value * 100).toFixed(2)}%`;
    this.event('EVENT_LOAD_PROGRESS', this.value);
    if (this.value >= 1) this.event('EVENT_LOAD_FINISH', this.value);
  }

  /** Adds a label that covers half of the bar, aligned towards the middle. */
  private addLabel(align: 'left' | 'right'): Label {
    const outer = align === 'left' ? 'right' : 'left';
    const label = Object.assign(new Label(), textStyles.number, { fontSize: 25, valign: 'middle', align });
    Object.assign(label, { [align]: 553 / 2 + GAP, [outer]: 0, top: 0, bottom: 0 });
    return this.addChild(label);
  }
}
