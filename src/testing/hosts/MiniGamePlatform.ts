import type { HostCalls, HostProfile, MiniHost, UpdateManager } from '#platform/miniHost';
import { unknownSystem } from '#platform/SystemInfo';
import { answer } from './MiniGameFiles';
import { MiniGameHost } from './MiniGameHost';

/** A mini-game host with its services for players: login, profile, updates, memory warnings. */
export class MiniGamePlatform extends MiniGameHost {
  /** What the login gives; without it the host refuses. */
  code: string | null = null;
  /** What the player lets the game see; null while he hasn't agreed. */
  profile: HostProfile | null = null;
  /** What the host was asked to do. */
  readonly done: string[] = [];
  /** A new version has been downloaded. */
  updateReady = (): void => {};
  warnOfMemory = (): void => {};

  login: MiniHost['login'] = (calls) => answer(calls, () => ({ code: agreed(this.code) }));
  getUserInfo: MiniHost['getUserInfo'] = (calls: HostCalls<HostProfile>) =>
    answer(calls, () => agreed(this.profile));
  getSystemInfo: MiniHost['getSystemInfo'] = (calls) =>
    answer(calls, () => ({ ...unknownSystem(), ...this.system }));

  getUpdateManager = (): UpdateManager => ({
    onCheckForUpdate: (heard) => heard({ hasUpdate: false }),
    onUpdateReady: (heard) => {
      this.updateReady = heard;
    },
    onUpdateFailed: () => {},
    applyUpdate: () => void this.done.push('applyUpdate'),
  });
  showModal: MiniHost['showModal'] = ({ title, success }) => {
    this.done.push(title);
    success?.({});
  };
  setKeepScreenOn = (): void => void this.done.push('setKeepScreenOn');
  onMemoryWarning = (heard: () => void): void => {
    this.warnOfMemory = heard;
  };
}

function agreed<T>(answer: T | null): T {
  if (answer === null) throw new Error('the player has not agreed');
  return answer;
}
