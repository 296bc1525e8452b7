import {
  clock,
  DESIGN_WIDTH,
  type EaseName,
  type Node,
  type Point,
  type TiledMap,
  type Timeline,
  tween,
} from '#engine';
import { GameLogger } from '#log/GameLogger';

/** How far a glide stops short of the edge that it runs towards. */
const ELASTIC = 80;
const GLIDE_MS = 1000;

/** Decides which part of the map is visible. Its position is the viewport's top left corner, in map units. */
export class MapCamera {
  readonly position: Point = { x: 0, y: 0 };
  private motion: Timeline | null = null;
  private scripted = false;

  /** `viewport` is the node that the map fills. At a `zoom` of 1 it shows a design screen's width. */
  constructor(
    private readonly map: TiledMap,
    private readonly viewport: Node,
    private zoom: number,
    private readonly onMove: () => void,
  ) {}

  /** Whether an animated move is running, which the player can't interrupt. */
  get isMoving(): boolean {
    return this.scripted;
  }

  /** Viewport units for one map unit. */
  get scale(): number {
    return (this.viewport.width / DESIGN_WIDTH) * this.zoom;
  }

  setMapScale(zoom: number | undefined): void {
    if (!zoom) return;
    this.zoom = zoom;
    this.fit();
  }

  /** Adapts to a new size of the viewport or the map. */
  fit(): void {
    this.map.scale(this.scale);
    this.mapViewMoveToFast(this.position);
  }

  /** The position at which a point is in the middle of the viewport. */
  centredOn({ x, y }: Point): Point {
    const { viewport, scale } = this;
    return { x: x - viewport.width / 2 / scale, y: y - viewport.height / 2 / scale };
  }

  /** Whether a point is well in sight: away from the edges, and above a box at the bottom of the screen. */
  isInSight({ x, y }: Point): boolean {
    const { position, viewport, scale } = this;
    const across = ((x - position.x) * scale) / viewport.width;
    const down = ((y - position.y) * scale) / viewport.height;
    return across > 0.12 && across < 0.88 && down > 0.2 && down < 0.52;
  }

  mapViewMoveToFast(target: Point): void {
    Object.assign(this.position, this.clamp(target));
    this.apply();
  }

  /** Moves at about a map unit per millisecond. A running move is finished first, with its follow-up. */
  mapViewMoveToAni(target: Point, arrived?: () => void): void {
    if (this.scripted) GameLogger.LogWarning('map is moving');
    while (this.scripted) this.motion!.finish();
    const end = this.clamp(target);
    const distance = Math.hypot(end.x - this.position.x, end.y - this.position.y);
    this.animate(end, distance < 50 ? 50 : Math.max(300, distance), 'circOut', arrived);
    this.scripted = true;
  }

  /** Lets the map run on after a drag, by this many map units. */
  glide(by: Point): void {
    const limit = this.limit;
    const end = this.clamp({ x: this.position.x + by.x, y: this.position.y + by.y });
    for (const axis of ['x', 'y'] as const) {
      if (end[axis] <= ELASTIC || end[axis] >= limit[axis] - ELASTIC)
        end[axis] -= ELASTIC * Math.sign(by[axis]);
    }
    this.animate(this.clamp(end), GLIDE_MS, 'quintOut');
  }

  /** Stops where it is. A move's follow-up doesn't run. */
  stop(): void {
    this.motion?.destroy();
    this.motion = null;
    this.scripted = false;
    clock.clear(this.map, this.apply);
  }

  private animate(end: Point, ms: number, ease: EaseName, arrived?: () => void): void {
    this.stop();
    clock.frameLoop(1, this.map, this.apply);
    this.motion = tween(this.position, end, ms, ease, this.map).once('complete', this.map, () => {
      this.stop();
      this.apply();
      arrived?.();
    });
  }

  private readonly apply = (): void => {
    this.map.moveViewPort(this.position.x, this.position.y);
    this.onMove();
  };

  /** The largest position; negative where the map is smaller than the viewport. */
  private get limit(): Point {
    const { map, viewport, scale } = this;
    return { x: map.width - viewport.width / scale, y: map.height - viewport.height / scale };
  }

  private clamp({ x, y }: Point): Point {
    const { limit } = this;
    return { x: Math.min(Math.max(0, x), limit.x), y: Math.min(Math.max(0, y), limit.y) };
  }
}
