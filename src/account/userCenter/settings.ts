import { tip } from '#config/tip';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';
import { AppIOSSDK } from '#platform/native/AppIOSSDK';
import { AppPush } from '#platform/native/AppPush';
import { AppSDK } from '#platform/native/AppSDK';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { TwoWayButton } from '#ui/widgets/TwoWayButton';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

declare module '#net/Requests' {
  interface Requests {
    /** Whether the player wants gifts that are chosen for him. */
    'user/switch_recommend': { args: { on: 0 | 1 }; reply: NoArgs };
  }
}

/** The texts that tell of a setting, switched off and on. */
const TOLD = { push: [200616, 200617], ads: [57000002, 57000003], gifts: [57000004, 57000005] } as const;
const RECOMMEND = 'recommend_switch';

interface Switches {
  btnNotifications: TwoWayButton;
  btnTDID: TwoWayButton;
  btnRecommend: TwoWayButton;
}

/** Shows the player's settings and lets him change them. What he never touched is on. */
export function bindSettings({ btnNotifications, btnTDID, btnRecommend }: Switches): void {
  btnNotifications.selected = isOn(AppPush.SWITCH);
  btnRecommend.selected = isOn(RECOMMEND);
  // The server may know another device's.
  keepRecommend(btnRecommend.selected);
  btnNotifications.onClick(btnNotifications, () => switchPush(turn(btnNotifications)));
  btnRecommend.onClick(btnRecommend, () => switchRecommend(turn(btnRecommend)));
  btnTDID.onClick(btnTDID, () => switchTDID(turn(btnTDID)));
}

function isOn(key: string): boolean {
  return LocalStorageMgr.getItem(key) !== 'false';
}

function turn(button: TwoWayButton): boolean {
  button.selected = !button.selected;
  return button.selected;
}

/** Notifications to the device. */
function switchPush(on: boolean): void {
  tip(TOLD.push[Number(on)]!);
  const channel = sdkPlatform();
  if (channel instanceof AppSDK) channel.updateQxPushSwitch(on);
  LocalStorageMgr.setItem(AppPush.SWITCH, on);
}

function switchRecommend(on: boolean): void {
  tip(TOLD.gifts[Number(on)]!);
  keepRecommend(on);
}

function keepRecommend(on: boolean): void {
  LocalStorageMgr.setItem(RECOMMEND, on);
  GameMessageMgr.send('user', 'switch_recommend', { on: on ? 1 : 0 });
}

/** Ads that are chosen by what the device tells; the shell keeps the setting. */
function switchTDID(on: boolean): void {
  tip(TOLD.ads[Number(on)]!);
  const channel = sdkPlatform();
  if (!(channel instanceof AppIOSSDK)) return;
  if (on) channel.openTDID();
  else channel.closeTDID();
}
