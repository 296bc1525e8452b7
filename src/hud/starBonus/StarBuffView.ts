/*
 * Fills the star bonus popup from the buff table, one row for each entry. The render callback is
 * set before the rows are assigned, and it compares each row with the player's current stars.
 */
import { getStarBuffConfig } from '#config/buffs';
import { PlayerProxy } from '#player/PlayerProxy';
import * as ui from '#ui/pages';
import { StarBuffMediator } from './StarBuffMediator';

interface Bonus {
  star: number;
  percent: number;
}

/** Lists the board's coin bonus for each number of stars, and which ones the player has reached. */
export class StarBuffView extends ui.game.main.GoldjcUI {
  static readonly mediator = StarBuffMediator;

  override init(): void {
    super.init();
    const list = this.infoList.onRender(this, (row, { star, percent }: Bonus) => {
      // Reaching the number exactly is enough: with 100 stars the row for 100 is unlocked and the
      // row for 500 is locked.
      const isLocked = star > PlayerProxy.getCurPlayerProxy().star;
      row.getChildByName('starText').text = star;
      row.getChildByName('percentText').text = `${percent}%`;
      row.getChildByName('lockBox').visible = isLocked;
      row.getChildByName('unLockBox').visible = !isLocked;
    });
    list.array = bonuses();
  }
}

function bonuses(): Bonus[] {
  const rows = Object.entries(getStarBuffConfig());
  // The table's keys are strings, hence `Number`.
  return rows.map(([star, row]) => ({ star: Number(star), percent: row?.iPercent ?? 0 }));
}
