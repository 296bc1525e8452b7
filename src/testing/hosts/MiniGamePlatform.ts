import type { HostCalls, HostProfile, MiniHost, UpdateManager } from '#platform/miniHost';
import { unknownSystem } from '#platform/SystemInfo';
import { respond } from './MiniGameFiles';
import { MiniGameHost } from './MiniGameHost';

/** A mini-game host with its services for players: login, profile, updates, memory warnings. */
export class MiniGamePlatform extends MiniGameHost {
  /** The login code; null makes the login fail. */
  code: string | null = null;
  /** The player's profile; null until they have agreed to share it. */
  profile: HostProfile | null = null;
  /** The calls that the host has received. */
  readonly done: string[] = [];
  /** Reports that a new version has been downloaded. */
  updateReady = (): void => {};
  warnOfMemory = (): void => {};

  login: MiniHost['login'] = (calls) => respond(calls, () => ({ code: agreed(this.code) }));
  getUserInfo: MiniHost['getUserInfo'] = (calls: HostCalls<HostProfile>) =>
    respond(calls, () => agreed(this.profile));
  getSystemInfo: MiniHost['getSystemInfo'] = (calls) =>
    respond(calls, () => ({ ...unknownSystem(), ...this.system }));

  getUpdateManager = (): UpdateManager => ({
    onCheckForUpdate: (listener) => listener({ hasUpdate: false }),
    onUpdateReady: (listener) => {
      this.updateReady = listener;
    },
    onUpdateFailed: () => {},
    applyUpdate: () => void this.done.push('applyUpdate'),
  });
  showModal: MiniHost['showModal'] = ({ title, success }) => {
    this.done.push(title);
    success?.({});
  };
  setKeepScreenOn = (): void => void this.done.push('setKeepScreenOn');
  onMemoryWarning = (listener: () => void): void => {
    this.warnOfMemory = listener;
  };
}

function agreed<T>(value: T | null): T {
  if (value === null) throw new Error('the player has not agreed');
  return value;
}
