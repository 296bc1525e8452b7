import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { RedPointCommand } from './badges/RedPointCommand';
import { AvatarMgr } from './dress/AvatarMgr';
import { DressCommand } from './dress/DressCommand';
import { entries } from './entries/entries';
import { homeEntry } from './entries/homeEntry';
import { HeadCommand } from './heads/HeadCommand';

export const hudFeature: Feature = {
  commands: [HeadCommand, DressCommand, RedPointCommand],
  registerHooks() {
    // The number of unread messages is unknown until the system channel has been loaded.
    LocalStorageMgr.setItem('unreadMsgNum', '');
    entries.home = homeEntry;
    stage.on('SCENE_LEFT', hudFeature, ({ from }) => {
      if (from === SceneEnum.LOGIN) AvatarMgr.getInstance();
    });
  },
};
