/*
 * Shows a division's name and a drop-down list from which another one is picked. A tap on a row
 * closes the list and hands the number to `choose`. The name and the marked row change only when
 * the owner then calls `show`.
 */
import { GameLanguage } from '#config/GameLanguage';
import { PEAK_DIVISION } from '#config/TextId';
import type * as ui from '#ui/pages';
import type { TwoWayButton } from '#ui/widgets/TwoWayButton';

/**
 * Three divisions make the list 3 * 57 + 30 = 201 high; from eight on it stays at 486.
 */
const [ROW, MOST, MARGIN] = [57, 8, 30];

/** The name of the division on show. With several divisions, a tap on it drops down a list of them. */
export class DivisionList {
  private chosen = 0;
  private readonly rows;

  constructor(
    private readonly box: ui.game.dogBattle.PeakRankUI['boxQu'],
    choose: (division: number) => void,
  ) {
    const drop = box.getChildByName('boxDivisions');
    this.rows = drop.getChildByName('list_tab').onRender(this, (row: TwoWayButton, division: number) => {
      row.label = nameOf(division);
      row.selected = division === this.chosen;
      // A row can be rendered more than once, so the former handler goes first; otherwise one tap
      // could choose several times.
      row.offAll('click');
      row.onClick(row, () => {
        drop.visible = false;
        choose(division);
      });
    });
    box.getChildByName('btn_bg').onClick(box, () => {
      if (this.rows.array.length < 2) return;
      drop.visible = !drop.visible;
      if (drop.visible) this.rows.scrollTo(0);
    });
  }

  show(chosen: number, count: number): void {
    // Set before the rows, whose rendering compares each number with it.
    this.chosen = chosen;
    this.rows.array = Array.from({ length: count }, (_, i) => i + 1);
    this.box.getChildByName('btn_bg').getChildByName('lab_accept').text = nameOf(chosen);
    this.box.getChildByName('btn_bg').getChildByName('jiantou').visible = count > 1;
    this.box.getChildByName('boxDivisions').height = Math.min(count, MOST) * ROW + MARGIN;
  }
}

const nameOf = (division: number): string => GameLanguage.getFormatTextByTextID(PEAK_DIVISION, { division });
