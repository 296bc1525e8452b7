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
export const tutorialFeature: Feature = {
  commands: [GuideCommand],
  registerHooks() {
    openingStory.Page = NovicePlotView;
    sceneViews.TRIGGER_GUIDE = showGuide;
    sceneViews.TRIGGER_DIALOG = showDialog;
    // The next scene builds its guide nodes before its entry checks can hold the steps back.
    stage.on('SCENE_LEFT', tutorialFeature, () => guideProxy().setTrigger(false));
  },
};
