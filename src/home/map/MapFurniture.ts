import { notify } from '#core/GameFacade';
import { clock, type Node } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { TaskPosInfo } from '../tables/positions';
import { FurnitureItem } from './FurnitureItem';
import { smokeOf } from './furnitureAnimations';
import { puff, sweep } from './sweep';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player has tapped a piece of furniture, in their own home or another. */
    FURNITURE_CLICKED: FurnitureItem;
  }
}

/** What a position shows. */
export interface FurnitureLook {
  row: TaskPosInfo;
  /** The further pieces of a furniture set. */
  attached: readonly TaskPosInfo[];
  needFix: boolean;
  needClean: boolean;
}

/** Why a position changes, which decides its animation. */
export type ChangeType = 'build' | 'restyle';

const BOUNCE_PAUSE_MS = 500;

/** The furniture on the map, by position prefix. */
export class MapFurniture {
  private readonly items = new Map<string, FurnitureItem>();
  private readonly attachments = new Map<string, FurnitureItem[]>();

  constructor(private readonly layer: Node) {}

  itemAt(prefix: string): FurnitureItem | undefined {
    return this.items.get(prefix);
  }

  /** Puts a look at a position. Without a change type it appears at once; otherwise the old look leaves first. */
  createOrUpdateHousePosFurniture(prefix: string, look: FurnitureLook, change?: ChangeType): void {
    const old = this.items.get(prefix);
    const item = old ?? this.create(prefix, look);
    const appear = () => {
      item.updateInfo(look.row);
      this.attach(prefix, look.attached);
      if (look.needFix) item.damaged();
      if (change) item.play(change === 'build' ? 'build' : 'arrive');
      if (change === 'build') puff(item, smokeOf(look.row.posId, 'build'));
    };
    if (!old || !change) appear();
    // A piece that is still on its way to another look must not end there.
    else if (old.furnitureInfo.posId !== look.row.posId || old.isMoving) old.play('leave', appear);
  }

  repairFurniture(prefix: string): void {
    const item = this.items.get(prefix);
    if (item) sweep(item, 1, () => item.fix());
  }

  /** Sweeps a position clean. `swept` runs as its dirt starts to vanish. */
  clearHousePosFurniture(prefix: string, swept: () => void): void {
    const item = this.items.get(prefix);
    if (!item) return GameLogger.LogWarning(`${prefix} not exist in houseFurnitures`);
    sweep(item, 2, () => {
      swept();
      puff(item, smokeOf(item.furnitureInfo.posId, 'clean'));
      item.play('clean', () => {
        this.items.delete(prefix);
        item.destroy();
      });
    });
  }

  private create(prefix: string, { row, needClean }: FurnitureLook): FurnitureItem {
    const item = this.layer.addChild(new FurnitureItem(prefix, row));
    const bounces = !needClean && !prefix.includes('_yongchi');
    let lastBounce = Number.NEGATIVE_INFINITY;
    const tapped = () => {
      notify('SHOW_FURNITURE_HAND', '');
      notify('FURNITURE_CLICKED', item);
      if (!bounces || item.isMoving || clock.now < lastBounce + BOUNCE_PAUSE_MS) return;
      lastBounce = clock.now;
      item.play('tap');
    };
    item.onClick(item, tapped, { strict: true });
    this.items.set(prefix, item);
    return item;
  }

  private attach(prefix: string, rows: readonly TaskPosInfo[]): void {
    for (const piece of this.attachments.get(prefix) ?? []) piece.destroy();
    this.attachments.set(
      prefix,
      rows.map((row) => this.layer.addChild(new FurnitureItem(prefix, row))),
    );
  }
}
