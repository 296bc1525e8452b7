import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { doQQOpenActivity } from '#platform/channels/qq/activity';
import { entries } from '#scene/entries';
import type { Feature } from '#scene/Feature';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { RedPointCommand } from './badges/RedPointCommand';
import { refreshAllBadges } from './badges/requests';
import { AvatarMgr } from './dress/AvatarMgr';
import { DressCommand } from './dress/DressCommand';
import { homeEntry } from './entries/homeEntry';
import { botEntry, refreshBotEntry, wizardEntry } from './entries/hostEntries';
import { HolidayGiftCommand } from './gifts/holidayGift';
import { HeadCommand } from './heads/HeadCommand';
import { OfflineRewardCommand } from './offline/OfflineRewardCommand';
import { StrengthCommand } from './strength/StrengthCommand';
import { videoEntry } from './strength/videoEntry';

export const hudFeature: Feature = {
  commands: [
    HeadCommand,
    DressCommand,
    RedPointCommand,
    StrengthCommand,
    OfflineRewardCommand,
    HolidayGiftCommand,
  ],
  registerHooks() {
    // The number of unread messages is unknown until the system channel has been loaded.
    LocalStorageMgr.setItem('unreadMsgNum', '');
    entries.home = homeEntry;
    entries.video = videoEntry;
    entries.wizard = wizardEntry;
    entries.bot = botEntry;
    entries.activity = { open: doQQOpenActivity };
    listen(hudFeature, { BOT_UPDATE: refreshBotEntry, RECONNECT_TRY_TO_RESEND: refreshAllBadges });
    stage.on('SCENE_ENTERED', hudFeature, () => {
      void refreshBotEntry();
      notify('CHECK_HOLIDAY_PACKAGE');
    });
    stage.on('SCENE_LEFT', hudFeature, ({ from }) => {
      if (from === SceneEnum.LOGIN) AvatarMgr.getInstance();
    });
  },
};
