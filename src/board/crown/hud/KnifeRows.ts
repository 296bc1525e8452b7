import { ConstVal } from '#config/ConstVal';
import { listen } from '#core/listen';
import type { Node } from '#engine';
import * as ui from '#ui/pages';
import { Marks } from '../../hud/Marks';
import { turntableData } from '../../turn/TurntableData';

const SLOT = 34;

/** A centred row of knife slots. */
function knifeRow(box: Node, name: string, gap: number): (lit: number, slots: number) => void {
  const marks = new Marks(box, { page: ui.game.main.CrownChallengeUI.uiPage, name }, { x: SLOT + gap, y: 0 });
  return (lit, slots) => {
    box.width = Math.max(0, (SLOT + gap) * slots - gap);
    box.visible = slots > 0;
    marks.show(lit, slots);
  };
}

/** The level's own knives, which are spent first, and the saved ones. */
export class KnifeRows {
  private readonly createLevelKnife;
  private readonly createHistroyKnife;
  /** The saved knives that are shown. Null before the first turn. */
  private oldKnifeNums: number | null = null;

  constructor(private readonly page: ui.game.main.CrownChallengeUI) {
    this.createLevelKnife = knifeRow(page.box_knife01, 'levelKnife', 3);
    this.createHistroyKnife = knifeRow(page.box_knife02, 'savedKnife', 2);
    page.power.on('complete', page, () => this.updateKnifeCount());
    listen(page, {
      UPDATE_TURNTABLE_INFO: () => this.newTurn(),
      CUR_KNIFE_COUNT_UPDATE: () => this.updateKnifeCount(),
    });
  }

  /** Knives that were just saved fly to their row before it shows them. */
  private newTurn(): void {
    const { knife, curKnifeCount, historyKnife } = turntableData();
    const gain = historyKnife - (this.oldKnifeNums ?? historyKnife);
    this.page.img_add.visible = gain > 0;
    if (gain <= 0) return this.updateKnifeCount();
    this.createLevelKnife(curKnifeCount - historyKnife, knife);
    this.page.lab_add.text = `+${gain}`;
    this.page.power.play();
  }

  private updateKnifeCount(): void {
    const { knife, curKnifeCount, historyKnife } = turntableData();
    this.oldKnifeNums = Math.min(curKnifeCount, historyKnife);
    this.createLevelKnife(curKnifeCount - this.oldKnifeNums, knife);
    this.createHistroyKnife(this.oldKnifeNums, ConstVal('KNIFE_CHALLENG_MAX_SAVE_KNIFE', 0));
  }
}
