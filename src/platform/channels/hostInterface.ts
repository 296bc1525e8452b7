import type { HostCalls, HostName, MiniHost } from '../miniHost';

declare module '../miniHost' {
  interface MiniHost extends ServiceHost {}
}

/** What the host's share sheet shows, and the query that the link carries. */
export interface ShareCard {
  title: string;
  imageUrl: string;
  query: string;
}

/** The friend data's own canvas, which only the host's separate script may draw on. */
export interface OpenDataContext {
  canvas?: HTMLCanvasElement;
  postMessage(message: object): void;
}

/** The host operations that several channels use. */
export interface ServiceHost {
  /** Succeeds while the session of the last login is valid. */
  checkSession?(calls: HostCalls): void;
  setPreferredFramesPerSecond?(rate: number): void;
  getNetworkType?(calls: HostCalls<{ networkType?: string }>): void;
  onNetworkStatusChange?(listener: (change: { networkType?: string; network_type?: string }) => void): void;
  shareAppMessage?(options: ShareCard & HostCalls & { [hostOption: string]: unknown }): void;
  /** Provides the card for a share from the host's own menu. */
  onShareAppMessage?(provider: () => ShareCard): void;
  showShareMenu?(options: object): void;
  getOpenDataContext?(): OpenDataContext;
  getMenuButtonBoundingClientRect?(): { left: number; bottom: number };
  vibrateShort?(calls: HostCalls): void;
  triggerGC?(): void;
}

/** Returns one host's global object, for the operations that are particular to it. */
export function hostNamed<H = MiniHost>(name: HostName): H | undefined {
  return (globalThis as Record<string, unknown>)[name] as H | undefined;
}
