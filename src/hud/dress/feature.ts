/*
 * Registers the dress commands and creates the AvatarMgr when the player leaves the login scene;
 * its constructor sends the first frame request.
 */
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { AvatarMgr } from './AvatarMgr';
import { DressCommand } from './DressCommand';

export const dress: Feature = {
  commands: [DressCommand],
  registerHooks() {
    stage.on('SCENE_LEFT', dress, ({ from }) => {
      if (from === SceneEnum.LOGIN) AvatarMgr.getInstance();
    });
  },
};
