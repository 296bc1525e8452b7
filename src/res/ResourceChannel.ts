declare module '#platform/sdkPlatform' {
  interface Channel extends ResourceChannel {}
}

/** What the resource layer asks of the channel. */
export interface ResourceChannel {
  /** The game configuration names the CDN. */
  configCDN(): boolean;
  /** The host's own SDK, or the app's shell, names the CDN. */
  sdkCDN(): boolean;
  /** Where the app's shell has its patch files. */
  getPatchBaseUrl(): string;
  /** The name, without extension, under which this channel's build has a file such as "version". */
  getVersionFileName(name: string): string;
  /** The app is in a store's review. */
  isAudit(): boolean;
  /** Brings files onto the device ahead of their use; `done` gets whether every one came. */
  downloadFiles<O extends object>(
    paths: readonly string[],
    owner: O,
    done: (this: O, ok: boolean) => void,
    progress?: (part: number) => void,
  ): void;
}
