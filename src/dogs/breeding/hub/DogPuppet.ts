/*
 * Animates one dog figure with two endless timelines and a timer that keeps renewing itself.
 * Waking the puppet starts the loops and queues the first random move; each move then queues the
 * next until the puppet is put to sleep. A hop can come from that chain or from outside through
 * cheer. The resting positions are measured once in the constructor, before anything moves.
 */
import { clock, type Image, type Node, Timeline, tween } from '#engine';

const BLINK_MS = 140;
const between = (from: number, to: number) => from + Math.random() * (to - from);

/** Brings a sitting dog to life: it breathes, wags its tail, blinks, looks around and now and then hops. */
export class DogPuppet {
  readonly head: Image;
  /** Where the head sits between two breaths. */
  readonly neckY: number;
  private readonly eyes: { open: string; shut: string };
  private readonly wag: Timeline;
  private readonly breath: Timeline;
  private readonly ground: number;
  private hop: Timeline | null = null;

  constructor(readonly figure: Node) {
    const [body, tail] = [figure.getChildByName('body')!, figure.getChildByName('tail')!];
    this.head = figure.getChildByName<Image>('head')!;
    // The shut eyes are a second picture beside the first: a skin head.png gives head_shut.png.
    this.eyes = { open: this.head.skin, shut: this.head.skin.replace('.png', '_shut.png') };
    this.neckY = this.head.y;
    // The hop uses absolute heights, so it needs the resting height and not wherever the figure is
    // at the time.
    this.ground = figure.y;
    // Each dog has its own pace, so that they never move in step.
    tail.rotation = -8;
    this.wag = new Timeline(figure).append(tail, { rotation: 14 }, between(240, 380), 'sineInOut');
    this.breath = new Timeline(figure)
      .append(body, { scaleY: 1.025 }, between(1000, 1400), 'sineInOut')
      .beside(this.head, { y: this.head.y - 4 }, 1000, 'sineInOut');
  }

  /** A hidden dog costs nothing. */
  set isAwake(isAwake: boolean) {
    // The wagging loop stands for the whole waking state. Setting the same value again does
    // nothing, so repeated draws don't start a second chain of moves.
    if (isAwake === this.wag.isPlaying) return;
    for (const loop of [this.wag, this.breath]) {
      if (isAwake) loop.play(0, true, 'alternate');
      else loop.stop();
    }
    if (isAwake) this.fidgetLater();
    else clock.clear(this.figure, this.fidget);
  }

  /** Jumps for joy. */
  cheer(): void {
    if (this.hop?.isPlaying) return;
    const { figure, ground } = this;
    // The hop lasts 90 + 200 + 180 + 200 = 670 ms, so the eyes open just after it ends.
    this.shutEyes(700);
    this.hop = tween(figure, { scaleY: 0.9, scaleX: 1.06 }, 90, 'quadOut')
      .append(figure, { y: ground - 56, scaleY: 1.05, scaleX: 0.97 }, 200, 'quadOut')
      .append(figure, { y: ground, scaleY: 0.94, scaleX: 1.04 }, 180, 'quadIn')
      .append(figure, { scaleY: 1, scaleX: 1 }, 200, 'backOut');
  }

  private fidgetLater(): void {
    clock.once(between(900, 3200), this.figure, this.fidget);
  }

  private readonly fidget = (): void => {
    // One draw decides: half of the moves are blinks, 42 percent turn the head by up to 9 degrees,
    // and the remaining 8 percent are hops.
    const whim = Math.random();
    if (whim < 0.5) this.shutEyes(BLINK_MS);
    else if (whim < 0.92) tween(this.head, { rotation: between(-9, 9) }, 420, 'backOut');
    else this.cheer();
    this.fidgetLater();
  };

  private shutEyes(ms: number): void {
    this.head.skin = this.eyes.shut;
    clock.once(ms, this.figure, this.openEyes);
  }

  private readonly openEyes = (): void => {
    this.head.skin = this.eyes.open;
  };
}
