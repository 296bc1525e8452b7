import { ANI_FRAME_INTERVAL, clock, Node, type Timeline, tween } from '#engine';
import type { BaseUIView } from '#scene/view/BaseUIView';
import { ExtendViewFullScreenHit } from '#util/display/pages';

type Page = BaseUIView & { blackBg: Node; guangxiao: Node; guangxiao01: Timeline; guangxiao02: Timeline };

const FADE_MS = 300;
const LIGHT_FADE_FRAMES = 5;

/** Shows one event at a time on a page. A new event replaces the last one, with all its timelines and timers. */
export class EventFrame {
  /** Owns everything that the current event has started, and is destroyed with it. */
  current: Node;
  private box: Node | null = null;
  private playing: Timeline[] = [];

  constructor(readonly page: Page) {
    this.current = page.addChild(new Node());
    ExtendViewFullScreenHit(page);
  }

  /** Whether an event is visible and hasn't begun to fade. */
  get isOpen(): boolean {
    return this.box !== null && !this.page.disabled;
  }

  /** A blocking event darkens the board, takes its touches and holds back pop-ups. */
  open(box: Node, isBlocking: boolean): void {
    this.reset();
    const { page } = this;
    this.box = box;
    page.visible = box.visible = true;
    page.mouseEnabled = page.blackBg.visible = page.coversScene = isBlocking;
  }

  hide(): void {
    this.page.disabled = true;
    tween(this.page, { alpha: 0 }, FADE_MS, undefined, this.current).once('complete', this.current, () =>
      this.reset(),
    );
  }

  reset(): void {
    const { page } = this;
    for (const timeline of this.playing.splice(0)) timeline.stop();
    this.current.destroy();
    this.current = page.addChild(new Node());
    if (this.box) this.box.visible = false;
    this.box = null;
    page.alpha = 1;
    page.guangxiao.alpha = 0;
    page.visible = page.disabled = page.coversScene = false;
  }

  play(timeline: Timeline, then?: () => void): void {
    if (then) timeline.once('complete', this.current, then);
    this.playing.push(timeline.play());
  }

  loop(timeline: Timeline): void {
    this.playing.push(timeline.play(0, true));
  }

  /** Runs an action some animation frames later, unless the event has ended by then. */
  after(frames: number, action: () => void): void {
    clock.once(frames * ANI_FRAME_INTERVAL, this.current, action);
  }

  lightEffectBegin(): void {
    const { guangxiao, guangxiao01, guangxiao02 } = this.page;
    guangxiao.alpha = 1;
    this.play(guangxiao01, () => this.loop(guangxiao02));
  }

  lightEffectEnd(): void {
    this.page.guangxiao02.stop();
    tween(this.page.guangxiao, { alpha: 0 }, LIGHT_FADE_FRAMES * ANI_FRAME_INTERVAL, undefined, this.current);
  }
}
