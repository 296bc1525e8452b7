import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { UI_ZORDER_POPUP } from '#core/layers';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { openView } from '#scene/view/openView';
import { BotQueryView } from './BotQueryView';

declare module '#core/Notifications' {
  interface Notifications {
    /** A subscription attempt has ended, so its entry button may need to be hidden. */
    BOT_UPDATE: void;
  }
}

/** Whether to offer the subscription: only on Facebook, and only if the player hasn't subscribed. */
export async function checkBotVisible(): Promise<boolean> {
  if (cur_sdk() !== SDK_TYPE.SDK_FACEBOOK || !ModuleSwitchMgr.isModuleOpen('BOT_QUERY_OPEN')) return false;
  return (await sdkPlatform()?.canSubscribeBot()) ?? false;
}

/** Opens the invitation. The home's entry sequence passes `ended` to continue afterwards. */
export function popBotQueryView(ended?: () => void): void {
  openView(BotQueryView, { layer: UI_ZORDER_POPUP, ended });
}
