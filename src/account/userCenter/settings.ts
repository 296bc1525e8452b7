import { tip } from '#config/tip';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';
import { AppIOSSDK } from '#platform/native/AppIOSSDK';
import { AppPush } from '#platform/native/AppPush';
import { AppSDK } from '#platform/native/AppSDK';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { TwoWayButton } from '#ui/widgets/TwoWayButton';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

declare module '#net/Requests' {
  interface Requests {
    /** Turns personalised gift recommendations on or off. */
    'user/switch_recommend': { args: { on: 0 | 1 }; reply: NoArgs };
  }
}

/** Ids of the tips shown when a setting is switched off and on. */
const TIP_IDS = { push: [200616, 200617], ads: [60300002, 60300003], gifts: [60300004, 60300005] } as const;
const RECOMMEND = 'recommend_switch';

interface Switches {
  btnNotifications: TwoWayButton;
  btnTDID: TwoWayButton;
  btnRecommend: TwoWayButton;
}

/** Shows the player's settings and handles changes. Settings are on by default. */
export function bindSettings({ btnNotifications, btnTDID, btnRecommend }: Switches): void {
  btnNotifications.selected = isOn(AppPush.SWITCH);
  btnRecommend.selected = isOn(RECOMMEND);
  // Sync the value: the server may have one from another device.
  saveRecommend(btnRecommend.selected);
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

/** Push notifications. */
function switchPush(on: boolean): void {
  tip(TIP_IDS.push[Number(on)]!);
  const channel = sdkPlatform();
  if (channel instanceof AppSDK) channel.updateQxPushSwitch(on);
  LocalStorageMgr.setItem(AppPush.SWITCH, on);
}

function switchRecommend(on: boolean): void {
  tip(TIP_IDS.gifts[Number(on)]!);
  saveRecommend(on);
}

function saveRecommend(on: boolean): void {
  LocalStorageMgr.setItem(RECOMMEND, on);
  GameMessageMgr.ask('user/switch_recommend', { on: on ? 1 : 0 }, undefined, quietly);
}

/** Personalised ads. The native shell stores this setting. */
function switchTDID(on: boolean): void {
  tip(TIP_IDS.ads[Number(on)]!);
  const channel = sdkPlatform();
  if (!(channel instanceof AppIOSSDK)) return;
  if (on) channel.openTDID();
  else channel.closeTDID();
}
