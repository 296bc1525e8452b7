/*
 * Tracks platform pauses in three states: a pause leads from running to paused, the next time the
 * stage is visible to resuming, with music and a greeting, and either button of the greeting back
 * to running.
 */
import { GameLanguage } from '#config/GameLanguage';
import { CONTINUE, WELCOME_BACK } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Handler, stage } from '#engine';
import { Platform } from '../../Platform';
import { fsdk } from './FBSDK';

/** Reports when the game is hidden or shown. After a pause by the platform, it also greets the player once. */
export function followPauses(owner: object): void {
  let state: 'running' | 'paused' | 'resuming' = 'running';
  const resumed = () =>
    Handler.once(owner, () => {
      state = 'running';
    });
  fsdk().onPause(() => {
    if (state === 'running') state = 'paused';
    notify('PAUSE_CUR_SCENE_MUSIC');
  });
  Platform.clearVisibleChange();
  stage.on('visibilitychange', owner, (visible) => {
    Platform.onVisibilityChange(visible);
    // A mere hide and show, with no pause before it, leaves the state at running and ends here
    // without a greeting.
    if (!visible || state === 'running') return;
    state = 'resuming';
    notify('RESUME_CUR_SCENE_MUSIC');
    notify('SHOW_MSG', {
      text: GameLanguage.getTextById(WELCOME_BACK),
      buttons: [GameLanguage.getTextById(CONTINUE)],
      key: 'resume',
      onConfirm: resumed(),
      onDecline: resumed(),
    });
  });
}
