import type { Node, PartOf, Timeline } from '#engine';
import type * as ui from '#ui/pages';

type ChestBox = PartOf<ui.game.main.Turntable1UI['boxSuccess01'], 'box1'>;

/** One of the lottery machine's chests. */
export class Chest {
  constructor(
    private readonly box: ChestBox,
    private readonly opening: Timeline,
    /** Shows that the chest's reward has grown. */
    private readonly upgrade: Timeline,
  ) {}

  get button(): Node {
    return this.box.getChildByName('btnBuy');
  }

  get tickets() {
    return this.box.getChildByName('boxGoods01');
  }

  showClosed(cost: number, isUpgraded: boolean): void {
    this.setOpen(false);
    const button = this.box.getChildByName('btnBuy');
    button.getChildByName('text04').visible = cost === 0;
    button.getChildByName('price').visible = cost > 0;
    button.getChildByName('price').getChildByName('labNum').text = String(cost);
    if (isUpgraded) this.upgrade.play();
  }

  showOpened(tickets: number): void {
    this.setOpen(true);
    this.tickets.getChildByName('goodsNum').text = `x${tickets}`;
  }

  /** Shakes the chest open, and raises its tickets. */
  playOpening(tickets: number, opened: () => void): void {
    this.showOpened(tickets);
    this.box.getChildByName('baoxiang01').visible = true;
    this.opening.once('complete', this.box, opened).play();
  }

  private setOpen(isOpen: boolean): void {
    // The last frame of the opening is the open look, and the first one is the closed look.
    this.opening.stop().goto(isOpen ? this.opening.frames : 0);
    for (const name of ['baoxiang02', 'lightBox', 'text05', 'boxGoods01'] as const) {
      this.box.getChildByName(name).visible = isOpen;
    }
    this.box.getChildByName('baoxiang01').visible = this.button.visible = !isOpen;
  }
}
