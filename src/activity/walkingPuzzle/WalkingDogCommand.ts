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
  }
}

/** Opens the walking puzzle in the home. */
export class WalkingDogCommand
  extends FeatureCommand
  implements Handles<'REQ_QUESTION' | 'SHOW_WALKING_DOG_VIEW'>
{
  static override readonly commands = ['REQ_QUESTION', 'SHOW_WALKING_DOG_VIEW'] as const;

  _do_req_question(): void {
    sendReqWalkingDogQuestion(() => notify('SHOW_WALKING_DOG_VIEW'));
  }

  _do_show_walking_dog_view(): void {
    if (getRunningScene()?.sceneType !== SceneEnum.HOME_SCENE) return;
    openView(WalkingDogView, { layer: UI_ZORDER_POPUP, opened: (view) => view.show() });
  }
}
