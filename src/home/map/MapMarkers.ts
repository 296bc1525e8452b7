import { ANI_FRAME_INTERVAL, Image, type Node, tween } from '#engine';
import { PointingHand } from '#hud/guide/PointingHand';
import { ResManager } from '#res/ResManager';
import type { TaskPosInfo } from '../tables/positions';
import { homeTimeline } from './furnitureAnimations';
import type { MapFurniture } from './MapFurniture';
import { ABOVE_FURNITURE, showRow } from './mapImages';

const MASK_ALPHA = 0.6;
const MASK_FADE_MS = 24 * ANI_FRAME_INTERVAL;
/** Above furniture larger than this, a green point sits lower. */
const LARGE = 300;

/** What is drawn over the furniture: the masks of locked areas, the green points of open steps, and the guide's hand. */
export class MapMarkers {
  readonly masks = new Map<number, Image>();
  /** By position prefix. */
  readonly points = new Map<string, Image>();
  private hand: PointingHand | null = null;

  constructor(
    private readonly layer: Node,
    private readonly furniture: MapFurniture,
  ) {}

  createAreaMask(areaId: number, row: TaskPosInfo): void {
    if (this.masks.has(areaId)) return;
    const mask = this.layer.addChild(showRow(new Image(), row));
    mask.alpha = MASK_ALPHA;
    this.masks.set(areaId, mask);
  }

  clearAreaMask(areaId: number): void {
    const mask = this.masks.get(areaId);
    this.masks.delete(areaId);
    if (mask) tween(mask, { alpha: 0 }, MASK_FADE_MS).once('complete', mask, mask.destroy);
  }

  /** Shows green points at exactly these positions. One that stays doesn't appear again. */
  showGreenPoints(rows: ReadonlyMap<string, TaskPosInfo>): void {
    for (const [prefix, point] of this.points) {
      if (rows.has(prefix)) continue;
      point.destroy();
      this.points.delete(prefix);
    }
    for (const [prefix, row] of rows)
      if (!this.points.has(prefix)) this.points.set(prefix, this.greenPoint(prefix, row));
  }

  /** Points at a piece of furniture; an empty prefix takes the hand away. */
  furnitureShowHand(prefix: string): void {
    const item = this.furniture.itemAt(prefix);
    if (prefix && !item) return;
    this.hand?.destroy();
    this.hand = null;
    if (!item) return;
    const hand = item.addChild(new PointingHand());
    hand.zOrder = ABOVE_FURNITURE.effect;
    item.withSize(hand, () => hand.pos(item.width / 2, item.height / 2));
    this.hand = hand;
  }

  private greenPoint(prefix: string, row: TaskPosInfo): Image {
    const point = this.layer.addChild(new Image(ResManager.getResDir('furnishing/green_point.png')));
    point.anchorX = 0.5;
    point.anchorY = 1;
    point.zOrder = ABOVE_FURNITURE.marker;
    const item = this.furniture.itemAt(prefix);
    point.pos(row.x, row.y - 50);
    item?.withSize(point, () => {
      const { x, y } = item.furnitureInfo;
      point.pos(x, y - item.height * (Math.max(item.width, item.height) > LARGE ? 0.8 : 1.1));
    });
    const bob = () => homeTimeline(point, 'bob').play(0, true);
    homeTimeline(point, 'GreenPoint').once('complete', point, bob).play();
    return point;
  }
}
