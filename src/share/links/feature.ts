/*
 * Connects share links to the game: the command, the server's push about help, two checks on
 * entering home, a hook for each scene entered, and the functions that the chats call through
 * `shareActions`.
 */
import { stage } from '#engine';
import { SHARE_TYPE } from '#platform/share/enums';
import type { Feature } from '#scene/Feature';
import { shareActions } from '#social/shareActions';
import { shareActionHandler, showHelpButton } from './helpButton';
import { checkHelpOther, followLinkOnBoard } from './launchLink';
import { responseShareFeedBack, sendOnLineReward } from './requests';
import { ShareCommand } from './ShareCommand';

export const links: Feature = {
  commands: [ShareCommand],
  pushes: { 'social/share_feedback': responseShareFeedBack },
  checks: {
    home: {
      HELP_OTHER_CHECK: checkHelpOther,
      // Asks only for help with super red bags.
      CHECK_ON_LINE_FEEDBACK: (end) => sendOnLineReward(SHARE_TYPE.SHARE_SUPER_REDBAG, end),
    },
  },
  registerHooks() {
    stage.on('SCENE_ENTERED', links, followLinkOnBoard);
    Object.assign(shareActions, { showHelpButton, shareActionHandler });
  },
};
