import { isRecord } from '#util/json';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

const STORED = 'CONNECT_INFO';

/** The values used for the last login. */
export interface ConnectInfo {
  ip: string;
  version: string;
  cdn: string;
  userId: string;
}

/** Returns the stored values, without any that aren't texts. */
export function readConnectInfo(): Partial<ConnectInfo> {
  const stored = LocalStorageMgr.getJSON(STORED);
  const entries = isRecord(stored) ? Object.entries(stored) : [];
  return Object.fromEntries(entries.filter(([, value]) => typeof value === 'string'));
}

export function storeConnectInfo(info: ConnectInfo): void {
  LocalStorageMgr.setJSON(STORED, info);
}

/** Resolves a game server address to a WebSocket URL. Addresses starting with "/" are relative to the page. */
export function socketUrl(address: string): string {
  const { location } = globalThis as { location?: { href?: string } };
  if (!address.startsWith('/') || !location?.href) return address;
  return new URL(address, location.href).href.replace(/^http/, 'ws');
}
