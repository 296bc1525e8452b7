import { getStarBuffConfig } from '#config/buffs';
import type { Label, Node } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import * as ui from '#ui/pages';
import { StarBuffMediator } from './StarBuffMediator';

/** A bonus on the board's coins, from so many stars on. */
interface Bonus {
  star: string;
  percent: number;
}

/** Lists by how much the board's coins grow with each number of stars, and which of that the player has. */
export class StarBuffView extends ui.game.main.GoldjcUI {
  static readonly mediator = StarBuffMediator;

  override init(): void {
    super.init();
    this.infoList.onRender(this, this.renderBonus);
    this.infoList.array = Object.entries(getStarBuffConfig()).map(
      ([star, row]): Bonus => ({ star, percent: row?.iPercent ?? 0 }),
    );
  }

  private renderBonus(cell: Node, index: number): void {
    const { star, percent } = this.infoList.array[index] as Bonus;
    const isLocked = Number(star) > PlayerProxy.getCurPlayerProxy().star;
    cell.getChildByName<Label>('starText')!.text = star;
    cell.getChildByName<Label>('percentText')!.text = `${percent}%`;
    cell.getChildByName('lockBox')!.visible = isLocked;
    cell.getChildByName('unLockBox')!.visible = !isLocked;
  }
}
