import type { Container } from 'pixi.js';
import { pointer } from '../input/pointer';
import type { Touch } from '../input/Touch';
import { clock } from '../kernel/Clock';
import type { Events } from '../kernel/Events';
import type { EaseName } from '../motion/eases';
import type { Timeline } from '../motion/Timeline';
import { tween } from '../motion/tween';
import { Box } from './Box';
import { Drag, type Draggable } from './Drag';
import { Glide } from './Glide';
import { Viewport } from './Viewport';

declare module '../kernel/Events' {
  interface Events {
    /** The scroll position has changed. */
    scroll: [];
    /** Scrolling by a finger or an animation has stopped. */
    scrollRest: [];
  }
}

/** Above this scroll speed, in units per millisecond, a touch only stops the scrolling. */
const RUNNING = 0.1;

/** A box that shows part of its content and scrolls along one axis, with momentum and elastic ends. */
export abstract class ScrollBox extends Box implements Draggable {
  scrollDirection: 'vertical' | 'horizontal' = 'vertical';
  /** Whether fingers and the wheel scroll it; code always can. */
  dragEnabled = true;

  private readonly viewport = this.display.addChild(new Viewport());
  private value = 0;
  private drag: Drag | null = null;
  private readonly glide = new Glide();
  private slide: Timeline | null = null;
  /** Set when a finger has interrupted a glide or a slide, and `scrollRest` is still to be sent. */
  private caught = false;

  /** Length of the whole content along the axis. */
  protected abstract get contentLength(): number;

  // Position

  /** How far the content is scrolled, from 0 to `scrollMax`. */
  get scrollValue(): number {
    return this.value;
  }
  set scrollValue(value: number) {
    const next = this.within(value);
    // If a drag is in progress, it continues from the new position.
    this.drag?.shift(next - this.value);
    this.move(next);
  }

  get scrollMax(): number {
    return Math.max(0, this.contentLength - this.viewLength);
  }

  /** Scrolls to a position over `ms`, or instantly. A touch interrupts it. */
  slideTo(value: number, ms = 0, ease: EaseName = 'quadOut'): void {
    this.stopScroll();
    if (ms <= 0) this.scrollValue = value;
    else {
      this.slide = tween(this as ScrollBox, { scrollValue: this.within(value) }, ms, ease).once(
        'complete',
        this,
        this.rest,
      );
    }
  }

  private get isSliding(): boolean {
    return this.slide?.isPlaying === true;
  }

  /** Stops a glide or a slide at the current position. */
  stopScroll(): void {
    this.glide.speed = 0;
    clock.clear(this, this.glideOn);
    this.slide?.destroy();
    this.slide = null;
  }

  /** The maximum overscroll, and the milliseconds it takes to spring back. */
  get elasticDistance(): number {
    return this.glide.elasticDistance;
  }
  set elasticDistance(value: number) {
    this.glide.elasticDistance = value;
  }

  get elasticBackTime(): number {
    return this.glide.elasticBackTime;
  }
  set elasticBackTime(value: number) {
    this.glide.elasticBackTime = value;
  }

  // View

  protected get viewLength(): number {
    return this.isVertical ? this.height : this.width;
  }

  get isVertical(): boolean {
    return this.scrollDirection === 'vertical';
  }

  /** Updates the scroll range and visible area now, rather than at the end of the frame. */
  refresh(): void {
    clock.clear(this, this.refresh);
    this.fit();
  }

  protected refreshLater(): void {
    clock.callLater(this, this.refresh);
  }

  protected fit(): void {
    if (!this.drag && !this.isSliding && !clock.has(this, this.glideOn)) this.scrollValue = this.value;
    if (this.scrollMax > 0) this.viewport.cut(this.width, this.height);
    else this.viewport.open();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.refreshLater();
  }

  protected override contentChanged(): void {
    this.refreshLater();
  }

  protected override get contentHolder(): Container {
    return this.viewport.content;
  }

  override shows(x: number, y: number): boolean {
    return super.shows(x, y) && this.viewport.shows(x, y);
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.drag?.stop();
    super.destroy();
    this.viewport.destroy();
  }

  /** Shows the content at a position, which may lie beyond the ends. */
  protected move(value: number): void {
    if (value === this.value) return;
    this.value = value;
    this.viewport.content.position.set(this.isVertical ? 0 : -value, this.isVertical ? -value : 0);
    this.event('scroll');
  }

  // Touches

  override get takesTouches(): boolean {
    return this.mouseEnabled ?? (this.canDrag || super.takesTouches);
  }

  private get canDrag(): boolean {
    return this.dragEnabled && this.scrollMax > 0;
  }

  override touched(type: keyof Events, touch: Touch): void {
    if (type === 'anyPress') this.grab(touch);
    else if (type === 'wheel' && this.canDrag) {
      this.stopScroll();
      const before = this.value;
      this.scrollValue += touch.wheelY || touch.wheelX;
      if (this.value !== before) touch.stopPropagation();
    }
  }

  private grab(touch: Touch): void {
    if (!this.canDrag) return;
    this.caught = this.isSliding || this.glide.speed !== 0;
    if (this.isSliding || Math.abs(this.glide.speed) > RUNNING) pointer.quiet(this);
    this.stopScroll();
    this.drag?.stop();
    this.drag = new Drag(this, touch);
  }

  dragBegan(): number {
    const edge = this.within(this.value);
    return edge + this.glide.unstretch(this.value - edge);
  }

  dragTo(position: number): void {
    const edge = this.within(position);
    this.move(edge + this.glide.stretch(position - edge));
  }

  dragEnded(speed: number | null): void {
    this.drag = null;
    this.glide.speed = speed ?? 0;
    const outside = this.value !== this.within(this.value);
    if (speed !== null || this.caught || outside) clock.frameLoop(1, this, this.glideOn);
  }

  private within(value: number): number {
    return Math.max(0, Math.min(value, this.scrollMax));
  }

  private glideOn(): void {
    this.move(this.glide.step(this.value, this.scrollMax, clock.delta));
    if (this.glide.speed === 0) this.rest();
  }

  /** Stops on a whole unit, so that text stays sharp. */
  private rest(): void {
    this.stopScroll();
    this.move(Math.min(Math.round(this.value), this.scrollMax));
    this.event('scrollRest');
  }
}
