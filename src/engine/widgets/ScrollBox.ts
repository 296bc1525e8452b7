import { Container, Graphics } from 'pixi.js';
import { HitRect } from '../input/hitAreas';
import { pointer } from '../input/pointer';
import type { Touch } from '../input/Touch';
import { clock } from '../kernel/Clock';
import type { Events } from '../kernel/Events';
import type { EaseName } from '../motion/eases';
import type { Timeline } from '../motion/Timeline';
import { tween } from '../motion/tween';
import { stage } from '../Stage';
import { Box } from './Box';
import { Glide } from './Glide';
import { SpeedMeter } from './SpeedMeter';

declare module '../kernel/Events' {
  interface Events {
    /** The scroll position has changed. */
    scroll: [];
    /** Content that a finger or an animation moved has come to rest. */
    scrollRest: [];
  }
}

/** A finger moves content once it has gone this far along the axis, in units of the stage. */
const SLOP = 10;
/** A touch on content that moves faster than this (units a millisecond) only stops it. */
const RUNNING = 0.1;

/** A finger on the content: where it would have had to start to move it from here, and the position then. */
interface Drag {
  moving: boolean;
  from: number;
  value: number;
}

/** A box that shows a part of its content; a finger moves it along one axis, with momentum and elastic ends. */
export abstract class ScrollBox extends Box {
  scrollDirection: 'vertical' | 'horizontal' = 'vertical';
  /** Whether fingers and the wheel scroll it; code always can. */
  dragEnabled = true;

  private readonly window = this.display.addChild(new Container());
  private readonly content = this.window.addChild(new Container());
  /** What can be seen of the content, while there is more of it. */
  private pane: HitRect | null = null;
  private view: { width: number; height: number } | null = null;
  private value = 0;
  private drag: Drag | null = null;
  private readonly glide = new Glide();
  private readonly meter = new SpeedMeter();
  private slide: Timeline | null = null;

  /** Length of the whole content along the axis. */
  protected abstract get contentLength(): number;

  // Position

  /** How far the content is scrolled, from 0 to `scrollMax`. */
  get scrollValue(): number {
    return this.value;
  }
  set scrollValue(value: number) {
    const next = Math.max(0, Math.min(value, this.scrollMax));
    // The content may be moved under a finger that holds it; the finger goes on from there.
    if (this.drag) this.drag.value += next - this.value;
    this.move(next);
  }

  get scrollMax(): number {
    return Math.max(0, this.contentLength - this.viewLength);
  }

  /** Scrolls to a position, in `ms` or at once. A finger stops it on the way. */
  slideTo(value: number, ms = 0, ease: EaseName = 'quadOut'): void {
    this.stopScroll();
    if (ms <= 0) this.scrollValue = value;
    else {
      const end = Math.max(0, Math.min(value, this.scrollMax));
      this.slide = tween(this as ScrollBox, { scrollValue: end }, ms, ease).once('complete', this, this.rest);
    }
  }

  /** Ends a glide or a slide where it is. */
  stopScroll(): void {
    this.glide.speed = 0;
    clock.clear(this, this.glideOn);
    this.slide?.destroy();
    this.slide = null;
  }

  /** How far content may be drawn beyond its ends, and the milliseconds in which it springs back. */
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

  /** Gives the visible area a size of its own, beside the size of the box. */
  setView(width: number, height: number): void {
    this.view = { width, height };
    this.refreshLater();
  }

  protected get viewWidth(): number {
    return this.view?.width ?? this.width;
  }

  protected get viewHeight(): number {
    return this.view?.height ?? this.height;
  }

  protected get viewLength(): number {
    return this.isVertical ? this.viewHeight : this.viewWidth;
  }

  protected get isVertical(): boolean {
    return this.scrollDirection === 'vertical';
  }

  /** Fits scroll range and visible area to the content as it is now, rather than at the end of the frame. */
  refresh(): void {
    clock.clear(this, this.refresh);
    this.fit();
  }

  protected refreshLater(): void {
    clock.callLater(this, this.refresh);
  }

  protected fit(): void {
    if (!this.drag && !this.slide && !clock.has(this, this.glideOn)) this.scrollValue = this.value;
    const { viewWidth, viewHeight, pane } = this;
    // Content that fits is drawn without a mask: that is cheaper, and nothing of it is cut off.
    if (this.scrollMax === 0) this.openWindow();
    else if (pane?.width !== viewWidth || pane.height !== viewHeight) this.frame(viewWidth, viewHeight);
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.refreshLater();
  }

  protected override contentChanged(): void {
    this.refreshLater();
  }

  protected override get contentHolder(): Container {
    return this.content;
  }

  override shows(x: number, y: number): boolean {
    return super.shows(x, y) && (this.pane?.contains(x, y) ?? true);
  }

  private frame(width: number, height: number): void {
    this.openWindow();
    this.pane = new HitRect(0, 0, width, height);
    this.window.mask = this.window.addChild(new Graphics().rect(0, 0, width, height).fill(0xffffff));
    // Rows that move or change then cost the rest of the page nothing.
    this.content.enableRenderGroup();
  }

  private openWindow(): void {
    if (!this.pane) return;
    const mask = this.window.mask as Graphics;
    this.pane = null;
    this.window.mask = null;
    mask.destroy();
  }

  override destroy(): void {
    if (!this.destroyed) this.openWindow();
    super.destroy();
  }

  /** Shows the content at a position, which may lie beyond the ends. */
  protected move(value: number): void {
    if (value === this.value) return;
    this.value = value;
    this.content.position.set(this.isVertical ? 0 : -value, this.isVertical ? -value : 0);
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
    if (this.slide || Math.abs(this.glide.speed) > RUNNING) pointer.quiet(this);
    this.stopScroll();
    this.drag = { moving: false, from: 0, value: 0 };
    this.meter.start(touch.time, this.along(touch.stageX, touch.stageY));
    stage.on('anyMove', this, this.follow).on('anyRelease', this, this.letGo);
  }

  private follow(touch: Touch): void {
    const { drag, glide, value } = this;
    if (!drag) return;
    const at = this.along(touch.stageX, touch.stageY);
    this.meter.add(touch.time, at);
    const max = this.scrollMax;
    if (!drag.moving) {
      const start = this.threshold(touch);
      if (start === null) return;
      if (!pointer.take(this)) return this.endDrag();
      drag.moving = true;
      drag.from = start;
      const edge = Math.max(0, Math.min(value, max));
      drag.value = edge + glide.unstretch(value - edge);
    }
    const wanted = drag.value + drag.from - at;
    const edge = Math.max(0, Math.min(wanted, max));
    this.move(edge + glide.stretch(wanted - edge));
  }

  /**
   * Where on the axis a finger has begun to drag; null while it hasn't, or goes the other way. The way up to there is
   * left out, so that the content doesn't jump.
   */
  private threshold({ startX, startY, stageX, stageY }: Touch): number | null {
    const from = this.globalToLocal({ x: startX, y: startY });
    const to = this.globalToLocal({ x: stageX, y: stageY });
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    const [way, aside] = this.isVertical ? [dy, dx] : [dx, dy];
    const scale = Math.hypot(stageX - startX, stageY - startY) / Math.hypot(dx, dy);
    const part = SLOP / (Math.abs(way) * scale);
    if (!(part <= 1) || Math.abs(way) <= Math.abs(aside)) return null;
    return (this.isVertical ? from.y : from.x) + way * part;
  }

  private letGo(touch: Touch): void {
    const { drag } = this;
    this.endDrag();
    this.glide.speed = drag?.moving ? -this.meter.speed(touch.time) : 0;
    if (drag?.moving || this.value < 0 || this.value > this.scrollMax) clock.frameLoop(1, this, this.glideOn);
  }

  private endDrag(): void {
    this.drag = null;
    stage.off('anyMove', this, this.follow).off('anyRelease', this, this.letGo);
  }

  private glideOn(): void {
    this.move(this.glide.step(this.value, this.scrollMax, clock.delta));
    if (this.glide.speed === 0) this.rest();
  }

  /** Text is sharp on whole units only. */
  private rest(): void {
    this.stopScroll();
    this.move(Math.min(Math.round(this.value), this.scrollMax));
    this.event('scrollRest');
  }

  /** A point of the stage along the axis, in units of the box. */
  private along(stageX: number, stageY: number): number {
    const { x, y } = this.globalToLocal({ x: stageX, y: stageY });
    return this.isVertical ? y : x;
  }
}
