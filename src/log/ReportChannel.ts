declare module '#platform/sdkPlatform' {
  interface Channel extends ReportChannel {}
}

/** What the log and the reports ask of the channel. */
export interface ReportChannel {
  /** What the host tells of the device; null while it has told nothing. */
  getPlatformSystemInfo(): { brand?: string; model?: string } | null;
  /** A value that the channel keeps for the run, such as "open_id". */
  getLocalArgs(key: string): unknown;
  /** The account's id on the channel, once it is signed in. */
  getAid(): string | number | undefined;
  /** The guest account that the player had before; empty without one. */
  getOldAccountid(): string;
  /** Writes to the log of a mini-game host. */
  doLog?(text: string, level: string): void;
  /** The way to a native shell; `call` throws where the shell has no such function. */
  getBridgeWrapper?(): {
    call(name: string, ...texts: string[]): unknown;
    sendGameLoggerToApp(text: string): void;
  };
}
