import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { APP_CHANNEL } from './APP_CHANNEL';
import type { PlatformBridge } from './PlatformBridge';

/** The explanation shown before Android's permission dialog, by permission group. */
const PERMISSIONS_DESCRIPT = {
  'sdk-permission': '需要访问您的网络状态，因此需要您授予设备的权限',
} as const;
type Group = keyof typeof PERMISSIONS_DESCRIPT;

const PERMISSIONS: Readonly<Record<Group, readonly string[]>> = {
  'sdk-permission': ['android.permission.ACCESS_WIFI_STATE'],
};

/** The groups that the build for a store needs. */
const CHANNEL_PERMISSIONS: Readonly<Record<string, readonly Group[]>> = {
  [APP_CHANNEL.HUAWEI]: [],
  [APP_CHANNEL.VERRANO]: [],
  [APP_CHANNEL.VIVO]: [],
  [APP_CHANNEL.OPPO]: [],
};

/** Requests Android permissions one group at a time, each only once per device. */
export class AppPermissions {
  private left: Group[] = [];
  private done?: () => void;

  constructor(
    private readonly bridge: () => PlatformBridge | null,
    private readonly groups = CHANNEL_PERMISSIONS,
  ) {}

  check(store: string, done?: () => void): void {
    this.left = [...(this.groups[store] ?? [])];
    this.done = done;
    this.checkNext();
  }

  /** 1 for a permission that was granted, -1 for one that wasn't. */
  answered(permission: string, answer: 1 | -1): void {
    GameLogger.Log(`${permission}: ${answer}`);
    LocalStorageMgr.setItem(permission, answer);
    this.checkNext();
  }

  private checkNext(): void {
    const group = this.left.shift();
    if (!group) return this.done?.();
    const permissions = PERMISSIONS[group];
    if (permissions.every((permission) => LocalStorageMgr.getItem(permission))) return this.checkNext();
    const ask = () => this.bridge()?.callNativeWithArg('checkPermission', permissions.join('|'));
    notify('SHOW_MSG', {
      text: PERMISSIONS_DESCRIPT[group],
      buttons: ['确定'],
      onConfirm: Handler.once(null, ask),
    });
  }
}
