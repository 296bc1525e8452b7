/*
 * Connects the banner to the server's push, to the notification that shows a message, and to scene
 * entry, which starts the local feeders.
 */
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { responseRollScreenMsg, startFeeders } from './feeders';
import { showRollScreen } from './RollScreenMsgView';

export const banner: Feature = {
  pushes: { 'msg/roll_screen_msg': responseRollScreenMsg },
  registerHooks() {
    sceneViews.TRIGGER_ROLLSCREEN_MSG = showRollScreen;
    stage.on('SCENE_ENTERED', banner, startFeeders);
  },
};
