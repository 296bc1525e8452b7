import { notify } from '#core/GameFacade';
import { clock, Handler, type Node, tween } from '#engine';
import { syncItems } from '#player/bag/syncItems';
import type * as ui from '#ui/pages';
import type { Bag } from './Bag';
import type { Arrival, Merge } from './wire';

const FLY_MS = 450;
const GATHER_MS = 350;

/** Shows how a marble comes into the bag, and what it merges into. */
export class Landing {
  /** The merges that the player hasn't seen yet. */
  readonly merges: Merge[] = [];

  constructor(
    private readonly page: ui.game.operatingActivities.MarblesHandbook.MarblesHandbookUI,
    private readonly bag: Bag,
  ) {}

  /** Lets a marble fly from a node into the bag, where it may merge several times. `ended` runs when all have landed. */
  start(id: number, from: Node, { cell, merges }: Arrival, ended: () => void): void {
    this.merges.push(...merges);
    this.fly(id, this.centreOf(from), cell, () => this.merge(ended));
  }

  private merge(ended: () => void): void {
    const merge = this.merges[0];
    if (!merge) return ended();
    const { cells, cell, marble_id } = merge;
    const centre = this.centreOf(this.page.bagPanel);
    for (const one of cells) {
      const marble = this.bag.cell(one).children.at(-1)!;
      const { x, y } = this.centreOf(this.bag.cell(one));
      this.page.main.addChild(marble).pos(x, y);
      tween(marble, centre, GATHER_MS, 'quadIn');
    }
    clock.once(GATHER_MS, this.page, () => {
      for (const one of cells) this.bag.take(one);
      notify('PLAY_EFFECT', 'ui_makedonut_done');
      this.fly(marble_id, centre, cell, () => {
        this.merges.shift();
        showMergeReward(merge, () => this.page.destroyed || this.merge(ended));
      });
    });
  }

  private fly(id: number, from: { x: number; y: number }, cell: number, landed: () => void): void {
    const marble = this.page.main.addChild(this.bag.create(id));
    marble.pos(from.x, from.y).scale(1.5);
    tween(marble, { ...this.centreOf(this.bag.cell(cell)), scaleX: 1, scaleY: 1 }, FLY_MS, 'quadOut');
    clock.once(FLY_MS, this.page, () => {
      marble.destroy();
      this.bag.put(cell, id);
      landed();
    });
  }

  private centreOf(node: Node) {
    const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
    return this.page.main.globalToLocal({ x, y });
  }
}

/** Shows what a merge has brought, and then calls `ended`. */
export function showMergeReward({ reward_list: data }: Merge, ended = () => {}): void {
  if (data.length === 0) return ended();
  syncItems(data);
  notify('COMMON_GET_AWARD', { data, with_bg: true, callback: Handler.once(null, ended) });
}
