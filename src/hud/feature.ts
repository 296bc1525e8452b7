import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { AvatarMgr } from './dress/AvatarMgr';
import { DressCommand } from './dress/DressCommand';
import { HeadCommand } from './heads/HeadCommand';

export const hudFeature: Feature = {
  commands: [HeadCommand, DressCommand],
  registerHooks() {
    stage.on('SCENE_LEFT', hudFeature, ({ from }) => {
      if (from === SceneEnum.LOGIN) AvatarMgr.getInstance();
    });
  },
};
