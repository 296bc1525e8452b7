import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { openingStory } from '#login/openingStory';
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { showDialog } from '../dialogue/showDialog';
import { NovicePlotView } from '../story/NovicePlotView';
import { GuideCommand } from './GuideCommand';
import { guideProxy } from './GuideProxy';
import { showGuide } from './overlay/showGuide';

/** Guides, dialogues and the opening story. */
export const guide: Feature = {
  commands: [GuideCommand],
  pushes: {
    'guide/first_obtain_item': (ok, item) => ok && notify('GUIDE_FIRST_OBTAIN_ITEM_STREAM', item),
  },
  registerHooks() {
    openingStory.Page = NovicePlotView;
    sceneViews.TRIGGER_GUIDE = showGuide;
    sceneViews.TRIGGER_DIALOG = showDialog;
    // The next scene builds its guide nodes before its entry checks can hold the steps back.
    stage.on('SCENE_LEFT', guide, () => guideProxy().setTrigger(false));
  },
};
