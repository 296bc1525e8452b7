import { notify } from '../GameFacade';
import { SceneEnum } from './SceneEnum';

/** Returns to the login from any scene. */
export function toLogin(): void {
  notify('SWITCH_SCENE', { from: SceneEnum.NONE, to: SceneEnum.LOGIN });
}
