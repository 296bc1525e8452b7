import { entries } from '#scene/entries';
import { entryChecks } from '#scene/entryChecks';
import { chatEntry, HubCommand } from './hub/HubCommand';
import './widgets';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { startFeeders } from './banner/feeders';
import { showRollScreen } from './banner/RollScreenMsgView';
import { showBottle } from './bottle/BottleMsgView';
import { ChannelCommand } from './channels/ChannelCommand';
import { showPushedMessage } from './channels/pushes';
import { ChatCommand } from './chat/ChatCommand';
import { FollowCommand } from './follows/FollowCommand';
import { loadMailOnce, MailCommand, mailEntry, popMessageList } from './mail/MailCommand';
import { showMessageTips } from './messageTips/showMessageTips';
import { FameCommand } from './notices/FameCommand';
import { showRankRise, showStarBonus } from './notices/StarMessageView';
import { PickerCommand } from './picker/PickerCommand';
import { registerSocialPushes } from './pushes';
import { SocialCommand } from './SocialCommand';

export const socialFeature: Feature = {
  commands: [
    SocialCommand,
    HubCommand,
    ChannelCommand,
    ChatCommand,
    PickerCommand,
    FollowCommand,
    MailCommand,
    FameCommand,
  ],
  registerHooks() {
    sceneViews.MSG_TIP_COME = showMessageTips;
    sceneViews.PUSH_MESSAGE_COME = showPushedMessage;
    sceneViews.TRIGGER_ROLLSCREEN_MSG = showRollScreen;
    sceneViews.TRIGGER_BOTTLE = showBottle;
    sceneViews.SHOW_STAR_BUFF_MSG = showStarBonus;
    sceneViews.SHOW_RANK_CHANGED_MSG = showRankRise;
    entries.chat = chatEntry;
    entries.email = mailEntry;
    entryChecks.home.POP_MESSAGE_LIST = popMessageList;
    stage.on('SCENE_ENTERED', socialFeature, startFeeders).on('SCENE_ENTERED', socialFeature, loadMailOnce);
    registerSocialPushes();
  },
};
