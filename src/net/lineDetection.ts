/** What a native shell's network diagnostics hear of the line. */
export interface LineDetection {
  disconnected(): void;
  serverAddress(address: string): void;
  reconnected(sceneType: number | undefined, reason: string): void;
  loginState(ok: boolean, reason?: string): void;
}

const nothing = (): void => {};

/** Does nothing outside a native shell; the shell's own detection takes its place with `Object.assign`. */
export const lineDetection: LineDetection = {
  disconnected: nothing,
  serverAddress: nothing,
  reconnected: nothing,
  loginState: nothing,
};
