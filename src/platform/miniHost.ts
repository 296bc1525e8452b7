import type { SystemInfo } from './SystemInfo';

/** Callbacks of a host operation; it runs one of the first two, and then the third. */
export interface HostCalls<R = unknown> {
  success?: (result: R) => void;
  fail?: (error: { errMsg?: string }) => void;
  complete?: () => void;
}

/** How the game was opened or brought back to the front. */
export interface LaunchOptions {
  scene?: number;
  query?: Readonly<Record<string, string>>;
  shareTicket?: string;
  referrerInfo?: unknown;
}

/** The player as the host knows him, signed by the host. */
export interface HostProfile {
  userInfo: { nickName: string; avatarUrl: string; [more: string]: unknown };
  rawData: string;
  signature: string;
  encryptedData: string;
  iv: string;
}

export interface UserInfoButtonOptions {
  type: 'text' | 'image';
  text?: string;
  image?: string;
  withCredentials: boolean;
  /** Places are in pixels of the screen. */
  style: Readonly<Record<string, number | string>>;
}

export interface UserInfoButton {
  /** The profile is whole only when the player has agreed. */
  onTap(heard: (profile: Partial<HostProfile>) => void): void;
  destroy(): void;
}

export interface UpdateManager {
  onCheckForUpdate(heard: (result: { hasUpdate: boolean }) => void): void;
  onUpdateReady(heard: () => void): void;
  onUpdateFailed(heard: () => void): void;
  /** Restarts into the new version. */
  applyUpdate(): void;
}

/**
 * The object that a mini-game host puts into the page. Hosts differ, so every operation may be missing. A feature adds
 * those that it calls by declaration merging.
 */
export interface MiniHost {
  /** Gives a code for the game server to check the player with. */
  login?(calls: HostCalls<{ code: string }>): void;
  getUserInfo?(options: { withCredentials: boolean } & HostCalls<HostProfile>): void;
  /** Asks the player for his profile in a window of the host. */
  getUserProfile?(options: { desc: string } & HostCalls<HostProfile>): void;
  /** A button of the host over the game; a tap on it asks the player for his profile. */
  createUserInfoButton?(options: UserInfoButtonOptions): UserInfoButton;
  getSystemInfo?(calls: HostCalls<SystemInfo>): void;
  /** Some hosts tell at once, if not all. */
  getSystemInfoSync?(): Partial<SystemInfo> & Pick<SystemInfo, 'windowWidth' | 'windowHeight' | 'pixelRatio'>;
  getUpdateManager?(): UpdateManager;
  showModal?(box: { title: string; content: string } & HostCalls): void;
  onMemoryWarning?(heard: () => void): void;
  setKeepScreenOn?(options: { keepScreenOn: boolean }): void;
  onShow?(heard: (options: LaunchOptions) => void): void;
  onHide?(heard: () => void): void;
  getLaunchOptionsSync?(): LaunchOptions;
}

/** The mini-game host around the client; null elsewhere. Hosts that offer the same things call themselves differently. */
export function miniHost(): MiniHost | null {
  const { wx, qg, qq, hbs } = globalThis as { [name in 'wx' | 'qg' | 'qq' | 'hbs']?: MiniHost };
  return wx ?? qg ?? qq ?? hbs ?? null;
}
