import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { Now } from '#core/serverTime';
import { findView, openView } from '#scene/view/openView';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { nextDog, offerNextRound } from './nextRound';
import { sendReqStartNextSevendayReward } from './requests';
import { SevenDaysView } from './SevenDaysView';
import type { SevenDaysRecord } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the seven days' rewards, which are only shown at home. `ended` runs once they have closed, or couldn't open. */
    SHOW_SEVEN_DAYS_VIEW: { ended?: () => void };
    /** Starts the next round: with the dog that the player has picked if the body is true. */
    REQ_SEVENDAY_START_NEXT_REWARD: boolean | undefined;
  }
}

/** The stored time at which the page was last opened. */
export const LAST_SHOWN = '__SEVEN_DAY_EVERYDAY_FIRST_SHOW_TIME';

const names = ['SHOW_SEVEN_DAYS_VIEW', 'REQ_SEVENDAY_START_NEXT_REWARD', 'UPDATE_SEVENT_DAY_VIEW'] as const;

/** Opens the login rewards and starts their rounds. */
export class SevenDaysCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_seven_days_view({ ended }: { ended?: () => void }): void {
    if (getRunningScene()?.sceneType !== SceneEnum.HOME_SCENE) return ended?.();
    LocalStorageMgr.setUserItem(LAST_SHOWN, Now());
    openView(SevenDaysView, { layer: UI_ZORDER_POPUP, ended });
  }

  _do_req_sevenday_start_next_reward(hasPicked?: boolean): void {
    sendReqStartNextSevendayReward(hasPicked ? nextDog().kind : undefined);
  }

  /** The page may close before the claim of the last day is confirmed. */
  _do_update_sevent_day_view(record: SevenDaysRecord): void {
    if (!findView(SevenDaysView)?.isOpen) offerNextRound(record);
  }
}
