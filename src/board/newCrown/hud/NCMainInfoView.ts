/*
 * Adds a vertical rack of knives to the level board's page, growing upwards by one step per knife.
 */
import * as ui from '#ui/pages';
import { Marks } from '../../hud/Marks';
import { NCMainInfoMediator } from './NCMainInfoMediator';

const KNIFE_STEP = 18;
const RACK_EDGES = 26;

/** The level board's HUD. */
export class NCMainInfoView extends ui.game.main.Turntable1UI {
  static readonly mediator = NCMainInfoMediator;

  private readonly knifeBox = this.field.getChildByName('knife');
  private readonly knives = new Marks(
    this.knifeBox,
    { page: NCMainInfoView.uiPage, name: 'knifeItemNew' },
    { x: 0, y: -KNIFE_STEP },
  );

  updateKnifeCount(curCount: number, maxCount: number): void {
    this.knifeBox.visible = maxCount > 0;
    // Five knives need 18 * 5 + 26 = 116. With a maximum of 0 the whole rack is hidden.
    this.knifeBox.getChildByName('rack').height = KNIFE_STEP * maxCount + RACK_EDGES;
    this.knives.show(curCount, maxCount);
  }
}
