import { offerThousandCoins } from '#board/rewards/turnEvents';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { openView } from '#scene/view/openView';
import { sendReqWalkingDogQuestion } from './requests';
import { WalkingDogView } from './WalkingDogView';

declare module '#core/Notifications' {
  interface Notifications {
    /** The current puzzle has loaded: opens its page in the home. */
    SHOW_WALKING_DOG_VIEW: void;
    /** Offers the thousand coins that a walk has brought. */
    SHOW_COIN_REWARD: void;
  }
}

const names = ['REQ_QUESTION', 'SHOW_WALKING_DOG_VIEW', 'SHOW_COIN_REWARD'] as const;

/** Opens the walking puzzle in the home, and an offer above it. */
export class WalkingDogCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_question(): void {
    sendReqWalkingDogQuestion(() => notify('SHOW_WALKING_DOG_VIEW'));
  }

  _do_show_walking_dog_view(): void {
    if (getRunningScene()?.sceneType !== SceneEnum.HOME_SCENE) return;
    openView(WalkingDogView, { layer: UI_ZORDER_POPUP, opened: (view) => view.show() });
  }

  _do_show_coin_reward(): void {
    offerThousandCoins(UI_ZORDER_POPUP + 1);
  }
}
