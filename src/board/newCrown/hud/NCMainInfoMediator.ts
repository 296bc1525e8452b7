/*
 * Builds the HUD's parts on one shared page once the base class has initialised.
 */
import { MainInfoMediator } from '../../hud/MainInfoMediator';
import { FateLinkBox } from '../fateLink/FateLinkBox';
import { LotteryMachine } from '../lottery/LotteryMachine';
import { SmallGoalBox } from '../smallGoal/SmallGoalBox';
import { remindOfFullBank } from './bankReminder';
import { LevelTrack } from './LevelTrack';
import type { NCMainInfoView } from './NCMainInfoView';
import { ResultBoxes } from './ResultBoxes';

/** Starts the parts of the level board's HUD. Each follows its own notifications. */
export class NCMainInfoMediator extends MainInfoMediator<NCMainInfoView> {
  static override readonly NAME = 'NCMainInfoMediator';

  override init(): void {
    super.init();
    // The parts aren't stored. `LevelTrack`, `ResultBoxes` and `FateLinkBox` live on through the
    // handlers they attach to the page.
    new LevelTrack(this.view);
    new ResultBoxes(this.view);
    new LotteryMachine(this.view);
    new FateLinkBox(this.view);
    new SmallGoalBox(this.view);
    remindOfFullBank(this.view);
  }
}
