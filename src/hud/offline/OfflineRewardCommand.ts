/*
 * Answers SHOW_OFFLINE_PROFIT by handing the popup queue a function that opens the page. Once
 * opened, the view receives the coins and the pet's name.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { getRunningScene } from '#core/scene/currentScene';
import { AD_POS } from '#platform/AD_POS';
import { openView } from '#scene/view/openView';
import { showNext } from '#scene/view/PopUpQueue';
import { OfflineRewardView } from './OfflineRewardView';

const LAYER = 100_005;

/** Opens the offline earnings. */
export class OfflineRewardCommand extends FeatureCommand implements Handles<'SHOW_OFFLINE_PROFIT'> {
  static override readonly commands = ['SHOW_OFFLINE_PROFIT'] as const;

  _do_show_offline_profit({ coin, petName, ended }: Notifications['SHOW_OFFLINE_PROFIT']): void {
    const open = () =>
      openView(OfflineRewardView, {
        layer: LAYER,
        opened: (view) => view.showOfflineReward(coin, petName),
        ended: (how) => {
          // Only a page that ended by being closed leads on to this check. `ended` runs in either
          // case, because the entry checks continue from there.
          if (how === 'closed') notify('CHECK_SHOW_AD_VIP', AD_POS.OFFLINE_REWARD_AD);
          ended();
        },
      });
    showNext(open, getRunningScene());
  }
}
