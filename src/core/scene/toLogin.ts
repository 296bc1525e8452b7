import { notify } from '../GameFacade';
import { SceneEnum } from './SceneEnum';

/** Starts anew at the login, whatever scene runs. */
export function toLogin(): void {
  notify('SWITCH_SCENE', { from: SceneEnum.NONE, to: SceneEnum.LOGIN });
}
