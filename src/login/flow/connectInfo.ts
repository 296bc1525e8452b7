import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

const STORED = 'CONNECT_INFO';

/** What the last login was made with. */
export interface ConnectInfo {
  ip: string;
  version: string;
  cdn: string;
  userId: string;
}

export function readConnectInfo(): Partial<ConnectInfo> {
  const stored = LocalStorageMgr.getJSON<Partial<ConnectInfo>>(STORED);
  return typeof stored === 'object' && stored !== null ? stored : {};
}

export function storeConnectInfo(info: ConnectInfo): void {
  LocalStorageMgr.setJSON(STORED, info);
}

/** The address of a game line; one like "/" is relative to the page. */
export function socketUrl(address: string): string {
  const { location } = globalThis as { location?: { href?: string } };
  if (!address.startsWith('/') || !location?.href) return address;
  return new URL(address, location.href).href.replace(/^http/, 'ws');
}
