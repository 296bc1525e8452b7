/*
 * Opens a photo frame over the home in answer to each of two notifications, and holds back the
 * prompts that could interrupt it. The tips stop before the frame for a rebuilt area or house part
 * opens, and start again when it ends. The pet's frame stops the trigger guide in the same way,
 * then is told which pet to follow.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { getRunningScene } from '#core/scene/currentScene';
import { type Ending, openView } from '#scene/view/openView';
import { homeData } from '../data/homeData';
import type { HomeScene } from '../scene/HomeScene';
import { HomeZOrder } from '../scene/HomeZOrder';
import { getHouseAreaInfo } from '../tables/houses';
import { HomeShareView } from './HomeShareView';
import { PetPhotoShareView } from './PetPhotoShareView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the photo frame on the pet with this id. */
    SHOW_PET_PHOTO_VIEW: string;
  }
}

/**
 * Each name needs a method called `_do_` plus the name in lower case.
 */
const names = ['SHARE_REFORM_LOGIC', 'SHOW_PET_PHOTO_VIEW'] as const;

const layer = HomeZOrder.photoFrame;

/** Opens the two photo frames over the home. */
export class HomePhotoCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_share_reform_logic({ reformType, relatedId }: Notifications['SHARE_REFORM_LOGIC']): void {
    notify('STOP_TIPS_MESSAGE');
    // By now the camera is on the next area.
    const camera = (getRunningScene() as HomeScene).homeMap?.camera;
    // For other values of `reformType` the camera stays where it is.
    if (reformType === 'area') camera?.mapViewMoveToAni(camera.centredOn(getHouseAreaInfo(relatedId)));
    openView(HomeShareView, { layer, ended: reformShareEnded });
  }

  _do_show_pet_photo_view(petId: string): void {
    notify('STOP_TRIGGER_GUIDE');
    openView(PetPhotoShareView, {
      layer,
      opened: (view) => view.follow(petId),
      ended: (how) => how !== 'left' && notify('START_TRIGGER_GUIDE'),
    });
  }
}

function reformShareEnded(how: Ending): void {
  notify('START_TIPS_MESSAGE');
  // After 'left' the share isn't cleared and the task list isn't tried; only the tips have
  // restarted.
  if (how === 'left') return;
  homeData().shares.clearShare();
  notify('TRY_OPEN_TASK_LIST');
}
