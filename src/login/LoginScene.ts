import { SceneEnum } from '#core/scene/SceneEnum';
import { UIScene } from '#core/scene/UIScene';

/** Where the player signs in. */
export class LoginScene extends UIScene {
  static readonly NAME = 'LoginScene';
  override readonly sceneType = SceneEnum.LOGIN;

  /** Gets the reason for a return to the login. */
  constructor(readonly reason?: unknown) {
    super();
  }
}
