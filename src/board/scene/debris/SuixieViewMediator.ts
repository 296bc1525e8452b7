/*
 * Answers award hits on the wheel with a shower of debris a few frames later.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { clock } from '#engine';
import { VexaMediator } from '#scene/VexaMediator';
import { KnifeHitType } from '../../turn/enums';
import type { SuixieView } from './SuixieView';

const DELAY_FRAMES = 3;

/** Plays debris when a knife hits a crown or a fruit. */
export class SuixieViewMediator extends VexaMediator<SuixieView> {
  static override readonly NAME = 'SuxieViewMediator';

  override readonly notifications: NotificationHandlers = {
    KNIFE_HIT_TURNTABLE_ITEM: ({ hitType }) => {
      // The free animation is picked after the delay. If all three are playing then, this hit
      // shows none.
      if (hitType === KnifeHitType.AWARD)
        clock.frameOnce(DELAY_FRAMES, this, () => this.view.playRandomAvailableSuixieAni());
    },
  };
}
