import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Node } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { openView } from '#scene/view/openView';
import { BotQueryView } from './BotQueryView';

declare module '#core/Notifications' {
  interface Notifications {
    /** An attempt to subscribe has ended: the entry to it may have to go. */
    BOT_UPDATE: void;
  }
}

/** Whether the player can be invited to the game's messages: on Facebook, and only who hasn't subscribed. */
export async function checkBotVisible(): Promise<boolean> {
  if (cur_sdk() !== SDK_TYPE.SDK_FACEBOOK || !ModuleSwitchMgr.isModuleOpen('BOT_QUERY_OPEN')) return false;
  return (await sdkPlatform()?.canSubscribeBot()) ?? false;
}

/** Opens the invitation. A step of the home's entry gives its own end. */
export function popBotQueryView(ended?: () => void): void {
  openView(BotQueryView, { layer: UI_ZORDER_POPUP, ended });
}

export function bindBot(button: Node): void {
  button.onClick(button, () => popBotQueryView());
}
