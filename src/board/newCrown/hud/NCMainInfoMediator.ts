import { MainInfoMediator } from '../../hud/MainInfoMediator';
import { LevelTrack } from './LevelTrack';
import type { NCMainInfoView } from './NCMainInfoView';
import { ResultBoxes } from './ResultBoxes';

/** Starts the parts of the level board's HUD. Each follows its own notifications. */
export class NCMainInfoMediator extends MainInfoMediator<NCMainInfoView> {
  static override readonly NAME = 'NCMainInfoMediator';

  override init(): void {
    super.init();
    new LevelTrack(this.view);
    new ResultBoxes(this.view);
  }
}
