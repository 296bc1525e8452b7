import * as ui from '#ui/pages';
import { Marks } from '../../hud/Marks';
import { NCMainInfoMediator } from './NCMainInfoMediator';

/** The level board's HUD. */
export class NCMainInfoView extends ui.game.main.Turntable1UI {
  static readonly mediator = NCMainInfoMediator;

  private readonly knives = new Marks(
    this.field.getChildByName('knife'),
    { page: NCMainInfoView.uiPage, name: 'knifeItemNew' },
    { x: 0, y: -18 },
  );

  updateKnifeCount(curCount: number, maxCount: number): void {
    this.knives.show(curCount, maxCount);
  }
}
