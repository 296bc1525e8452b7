import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { homeData } from '../data/homeData';
import { HomeCommand } from './HomeCommand';
import { reportProgress } from './reportProgress';

export const building: Feature = {
  commands: [HomeCommand],
  pushes: {
    'home/update_pos_info': (ok, details) => {
      if (!ok || !homeData().isOwnHouse) return;
      homeData().updatePosInfo(details.pos_info);
      notify('UPDATE_HOME_POS_INFO');
    },
  },
  registerHooks() {
    stage.on('SCENE_ENTERED', building, reportProgress);
  },
};
