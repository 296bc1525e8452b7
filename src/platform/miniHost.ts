import type { SystemInfo } from './SystemInfo';

/** The callbacks of a host operation: either `success` or `fail` runs, then `complete`. */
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

/** The player's profile, signed by the host. */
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
  /** Positions are in screen pixels. */
  style: Readonly<Record<string, number | string>>;
}

export interface UserInfoButton {
  /** The profile is complete only if the player granted access. */
  onTap(listener: (profile: Partial<HostProfile>) => void): void;
  destroy(): void;
}

export interface UpdateManager {
  onCheckForUpdate(listener: (result: { hasUpdate: boolean }) => void): void;
  onUpdateReady(listener: () => void): void;
  onUpdateFailed(listener: () => void): void;
  /** Restarts into the new version. */
  applyUpdate(): void;
}

/**
 * The global API object of a mini-game host. Hosts differ, so every operation is optional. Features add the operations
 * they call by declaration merging.
 */
export interface MiniHost {
  /** Gets a code that the game server uses to verify the player. */
  login?(calls: HostCalls<{ code: string }>): void;
  getUserInfo?(options: { withCredentials: boolean } & HostCalls<HostProfile>): void;
  /** Shows the host's dialog for profile access. */
  getUserProfile?(options: { desc: string; lang?: string } & HostCalls<HostProfile>): void;
  /** Creates a host button over the game that requests profile access when tapped. */
  createUserInfoButton?(options: UserInfoButtonOptions): UserInfoButton;
  getSystemInfo?(calls: HostCalls<SystemInfo>): void;
  /** The synchronous variant on some hosts; it may return only some fields. */
  getSystemInfoSync?(): Partial<SystemInfo> & Pick<SystemInfo, 'windowWidth' | 'windowHeight' | 'pixelRatio'>;
  getUpdateManager?(): UpdateManager;
  showModal?(box: { title: string; content: string } & HostCalls): void;
  onMemoryWarning?(listener: () => void): void;
  setKeepScreenOn?(options: { keepScreenOn: boolean }): void;
  onShow?(listener: (options: LaunchOptions) => void): void;
  onHide?(listener: () => void): void;
  getLaunchOptionsSync?(): LaunchOptions;
}

export type HostName = 'wx' | 'qq' | 'qg' | 'hbs' | 'tt' | 'swan';

/** Returns the mini-game host, or null outside one. Hosts expose the same API under different global names. */
export function miniHost(): MiniHost | null {
  const { swan, wx, tt, qg, qq, hbs } = globalThis as { [name in HostName]?: MiniHost };
  return swan ?? wx ?? tt ?? qg ?? qq ?? hbs ?? null;
}
