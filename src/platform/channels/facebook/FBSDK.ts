/** A failed operation of the platform. */
export interface Failure {
  code?: string;
}

export interface AdInstance {
  loadAsync(): Promise<unknown>;
  showAsync(): Promise<unknown>;
}

/** A switch of context in progress. */
export interface ContextSwitch {
  state: 'pending' | 'succeeded' | 'failed';
  value?: Failure;
}

export interface SignedPlayerInfo {
  $1: { playerID: string; signature: string };
}

/** Facebook's instant-game interface, as the hosting page wraps it. */
export interface FBSDK {
  /** A percentage. */
  setLoadingProgress(progress: number): void;
  startGameAsync(started: () => void): void;
  getLocale(): string;
  onPause(listener: () => void): void;
  getSupportedAPIs(): string[];
  getRealSDK(): { payments: { onReady(listener: () => void): void } };
  /** The data of the share or message through which the game was opened. */
  getEntryPointData(): { query?: string } | null | undefined;
  getRewardedVideoAsync(placement: string): Promise<AdInstance>;
  shareAsync(share: { intent: string; image: string; text: string; data: object }, done: () => void): void;
  /** Posts a message into the current context. */
  updateAsync(update: { text: string; data: object; [more: string]: unknown }, done: () => void): void;
  canCreateShortcutAsync(): Promise<boolean>;
  createShortcutAsync(): unknown;
  matchPlayerAsync(groupId: string, switchContext: true, offline: true): Promise<unknown>;
  context: {
    getID(): string;
    /** Lets the player choose a friend or group, which becomes the current context. */
    chooseAsync(options: object | undefined, chosen: () => void): void;
    switchAsync(contextId: string, switched?: () => void): ContextSwitch;
  };
  player: {
    getID(): string;
    getName(): string;
    getPhoto(): string;
    getSignedPlayerInfoAsync(): Promise<SignedPlayerInfo>;
    canSubscribeBotAsync(done: (can: boolean) => void): void;
    subscribeBotAsync(success: () => void, fail: (failure: Failure) => void): void;
  };
}

/** The platform object. The page of a Facebook build publishes it before the game's script runs. */
export const fsdk = (): FBSDK => (globalThis as unknown as { FBSDK: FBSDK }).FBSDK;
