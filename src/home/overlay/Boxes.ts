import { notify } from '#core/GameFacade';
import { HitAreaWithHole, hitTest, type Node, type Point, type Timeline } from '#engine';
import type * as ui from '#ui/pages';
import { homeControl } from '../controlBar/homeControl';

export type Overlay = ui.game.home.HomeUserBtn1UI;
export type BoxName = 'tasklist' | 'furnishing' | 'furnitureSet';

/** How dark the map is behind the task list. Furniture that is being restyled isn't dimmed. */
const TASK_LIST_DIM = 0.15;
const GIFT_DIM = 0.7;

/** Shows at most one box of the overlay, over a backdrop that closes it. The bottom buttons make way meanwhile. */
export class Boxes {
  private current: BoxName | null = null;
  private isCovered = false;
  private readonly _boxMap: Record<BoxName, { node: Node; open: Timeline; close: Timeline }>;

  /** `closed` runs once for each opening, when the box starts to close or `next` replaces it. */
  constructor(
    private readonly view: Overlay,
    private readonly closed: (name: BoxName, next?: BoxName) => void,
  ) {
    this._boxMap = {
      tasklist: { node: view.upgrademodule, open: view.open, close: view.close },
      furnishing: { node: view.furnishingBox, open: view.changecolor, close: view.changecolorClose },
      furnitureSet: { node: view.setBox, open: view.setboxOpen, close: view.setboxClose },
    };
    for (const { node, close } of Object.values(this._boxMap)) {
      close.on('complete', view, () => {
        node.visible = false;
      });
    }
    for (const closer of [view.BlackBg, view.btnCloseTasks, view.btnCloseColors, view.btnCloseSets])
      closer.onClick(view, () => this.hideBox());
    view.BlackBg.hitArea = new HitAreaWithHole(
      { contains: () => true },
      { contains: (x, y) => !this.isCovered && this.isOverButton({ x, y }) },
    );
    // These presses would otherwise drag the map.
    for (const cover of [view.BlackBg, view.upgrademodule, view.setBox])
      cover.on('press', view, view.onMouseDown);
  }

  /** A box that is closing doesn't count. */
  isBoxVisible(name: BoxName): boolean {
    return this.current === name;
  }

  _showBox(name: BoxName): void {
    const before = this.current;
    if (before === name) return;
    this.current = name;
    if (before) this.closed(before, name);
    for (const [other, { node, close }] of Object.entries(this._boxMap)) {
      close.stop();
      node.visible = other === name;
      node.disabled = false;
    }
    this._boxMap[name].open.play();
    notify('PLAY_EFFECT', name === 'furnishing' ? 'ui_dialog_open' : 'ui_home_page_open');
    this.updateFrame();
  }

  /** Closes the box that is open, or only the named one. */
  hideBox(name = this.current): void {
    if (!name || name !== this.current) return;
    const { node, close } = this._boxMap[name];
    this.current = null;
    node.disabled = true;
    close.play();
    notify('PLAY_EFFECT', name === 'furnishing' ? 'ui_dialog_close' : 'ui_home_page_close');
    this.closed(name);
    this.updateFrame();
  }

  /** Darkens and blocks the home for a gift, and releases it afterwards. */
  cover(isCovered: boolean): void {
    this.isCovered = isCovered;
    this.hideBox();
    this.updateFrame();
  }

  /** The home's buttons stay lit beside a box, so they are in reach too. */
  private isOverButton(point: Point): boolean {
    const bar = homeControl()?.view;
    const at = bar?.parent?.globalToLocal(this.view.BlackBg.localToGlobal(point));
    return at !== undefined && hitTest(bar!, at.x, at.y) !== null;
  }

  private updateFrame(): void {
    const { BlackBg } = this.view;
    const isBusy = this.isCovered || this.current !== null;
    // Nothing interrupts a player who looks through the sets. The other boxes are steps of stories and rewards.
    this.view.holdsPopUps = this.current === 'furnitureSet';
    BlackBg.alpha = this.isCovered ? GIFT_DIM : this.current === 'tasklist' ? TASK_LIST_DIM : 0;
    if (BlackBg.visible === isBusy) return;
    BlackBg.visible = isBusy;
    if (isBusy) homeControl()?.hideBottomBtns();
    else homeControl()?.showBottomBtns();
  }
}
