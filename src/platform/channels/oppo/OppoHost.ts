/*
 * Types the host object that Oppo's runtime offers and looks it up under the name `qg`. Members
 * marked optional have to be tested before a call, and so does the result of `oppoHost`, which may
 * be undefined.
 */
import type { HostCalls, MiniHost } from '../../miniHost';
import { hostNamed } from '../hostInterface';

/** The result of the host's login. */
export interface OppoUser {
  token: string;
  uid: string;
  nickName: string;
  avatar: string;
}

/** A full-screen ad without a reward. */
export interface InsertAd {
  load(): void;
  show(): void;
  destroy(): void;
  onLoad(listener: () => void): void;
}

/**
 * `login` is left out of `MiniHost` so that it can be declared again with `pkgName`.
 */
export interface OppoHost extends Omit<MiniHost, 'login'> {
  login(options: { pkgName: string } & HostCalls<OppoUser>): void;
  initAdService?(options: { appId: string; isDebug: boolean } & HostCalls): void;
  createInsertAd?(options: { posId: string }): InsertAd;
  pay(options: { orderNo: unknown; [more: string]: unknown } & HostCalls): void;
}

export const oppoHost = (): OppoHost | undefined => hostNamed<OppoHost>('qg');
