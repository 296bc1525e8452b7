import { turnEventPages } from '#board/rewards/turnEvents';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { onPush } from '#net/pushes';
import { SHARE_TYPE } from '#platform/share/enums';
import { entryChecks } from '#scene/entryChecks';
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { shareActions } from '#social/shareActions';
import { showShareFeedBack } from './feedback/showShareFeedBack';
import { openGroupRedBag } from './groupRedBag/GroupShareRewardView';
import { shareActionHandler, showHelpButton } from './links/helpButton';
import { responseShareFeedBack, sendOnLineReward } from './links/requests';
import { ShareCommand } from './links/ShareCommand';
import { createRecordView } from './record/RecordVideioView';
import { SharePagesCommand } from './SharePagesCommand';
import { KefuCommand } from './support/KefuCommand';

const RECORDED_SCENES = [
  SceneEnum.GAME_SCENE,
  SceneEnum.NEW_CROWN_SCENE,
  SceneEnum.PET_BREED_SCENE,
  SceneEnum.HOME_SCENE,
];

export const shareFeature: Feature = {
  commands: [ShareCommand, SharePagesCommand, KefuCommand],
  registerHooks() {
    sceneViews.SHARE_FEED_BACK = showShareFeedBack;
    turnEventPages.openGroupRedBag = openGroupRedBag;
    entryChecks.home.CHECK_ON_LINE_FEEDBACK = (end) => sendOnLineReward(SHARE_TYPE.SHARE_SUPER_REDBAG, end);
    Object.assign(shareActions, { showHelpButton, shareActionHandler });
    onPush('social/share_feedback', responseShareFeedBack);
    stage.on(
      'SCENE_ENTERED',
      shareFeature,
      ({ sceneType }) => RECORDED_SCENES.includes(sceneType) && createRecordView(),
    );
  },
};
