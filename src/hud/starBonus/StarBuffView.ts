import { getStarBuffConfig } from '#config/buffs';
import { PlayerProxy } from '#player/PlayerProxy';
import * as ui from '#ui/pages';
import { StarBuffMediator } from './StarBuffMediator';

/** Lists by how much the board's coins grow with each number of stars, and which of that the player has. */
export class StarBuffView extends ui.game.main.GoldjcUI {
  static readonly mediator = StarBuffMediator;

  override init(): void {
    super.init();
    const bonuses = Object.entries(getStarBuffConfig());
    this.infoList.onRender(this, (cell, index) => {
      const [star, bonus] = bonuses[index]!;
      const isLocked = Number(star) > PlayerProxy.getCurPlayerProxy().star;
      cell.getChildByName('starText').text = star;
      cell.getChildByName('percentText').text = `${bonus?.iPercent ?? 0}%`;
      cell.getChildByName('lockBox').visible = isLocked;
      cell.getChildByName('unLockBox').visible = !isLocked;
    });
    this.infoList.array = bonuses;
  }
}
