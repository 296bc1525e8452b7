/*
 * Shows a list of marble ids, keeps the one that was tapped, and hands it to a callback once the
 * server has answered. `show` has to supply both the list and the callback. The id 0 stands for no
 * choice, which greys the button and makes a press end in a tip.
 */
import { MARBLE_CHOOSE } from '#config/TextId';
import { tip } from '#config/tip';
import * as ui from '#ui/pages';
import { showCapsule } from './marbles';
import { sendReqSelectFreeMarble } from './requests';
import type { Arrival } from './wire';

const THROTTLE = 500;

/** Lets the player choose a free marble. */
export class FreeMarblesView extends ui.game.operatingActivities.MarblesHandbook.FreeMarblesUI {
  private chosen = 0;
  private taken: (id: number, arrival: Arrival) => void = () => {};
  private readonly cells = this.listFreeMarble.onRender(this, (cell, id: number) => {
    showCapsule(cell.getChildByName('boxDonut'), id);
    cell.getChildByName('imgLight').visible = id === this.chosen;
  });

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.cells.onMouse(this, ({ type }, index) => {
      if (type === 'click') this.choose(this.cells.array[index] ?? 0);
    });
    this.btnSelect.onClick(this, this.select, { throttle: THROTTLE });
  }

  show(marbles: readonly number[], taken: (id: number, arrival: Arrival) => void): void {
    this.taken = taken;
    this.cells.array = [...marbles];
    this.choose(0);
  }

  private choose(id: number): void {
    this.chosen = id;
    this.btnSelect.gray = id === 0;
    this.cells.refresh();
  }

  private select(): void {
    // Both are copied now, so a tap on another cell while the request is pending can't change
    // which id is reported.
    const { chosen, taken } = this;
    if (!chosen) return tip(MARBLE_CHOOSE, 'select marble');
    sendReqSelectFreeMarble(chosen, [this.btnSelect, this.btnClose], (arrival) => {
      this.closeView();
      taken(chosen, arrival);
    });
  }
}
