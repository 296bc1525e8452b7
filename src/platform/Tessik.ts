import { gameConfig } from '#core/gameConfig';
import { GameLogger } from '#log/GameLogger';
import type { LaunchOptions } from './miniHost';

/** The type of a property. */
export enum SDK_ARGS_TYPE {
  INT = 0,
  STRING = 1,
}

/** An order as the SDK takes it. */
export interface TessikOrder {
  setExtInfo(text: string): void;
  getProductPrice(): number;
}

/** A share as the SDK takes it. */
export interface TessikShare {
  setType(type: unknown): void;
  setTitle(title: string): void;
  setText(text: string): void;
  setImage(url: string): void;
  setTemplateId(id: string): void;
  setLink(url: string): void;
  setLinkParams(params: Record<string, string>): void;
  setExtJson(outcome: { success(): void; fail(): void }): void;
}

/** The publisher's unified SDK for login, payments and shares, on the hosts that include it. */
export interface Tessik {
  tsInit(): Promise<unknown>;
  setProp(name: string, value: unknown): void;
  setPropStr(name: string, value: string): void;
  setPropInt(name: string, value: number): void;
  getProp(name: string): unknown;
  tsLogin(): Promise<unknown>;
  /** The game server has accepted the login. */
  tsGameLoginSuccess(): void;
  queryProduct(): void;
  /** Pays an order; rejects when it isn't paid. */
  tsCheckOrder(order: TessikOrder): Promise<{ orderId: string }>;
  tsShare(share: TessikShare): void;
  /** Calls a method that only some hosts offer; the others return nothing. */
  tsExtendFunc(request: { methodId: string; [argument: string]: unknown }): Promise<unknown> | undefined;
  addEventListener(name: 'show' | 'hide', listener: (options: LaunchOptions) => void): void;
}

/** The SDK globals that the host's page provides. */
export interface TessikHost {
  SdkMgr?: { getInst(): Tessik | null | undefined; SHARE_TYPE?: { TYPE_IMAGE: unknown } };
  ShareInfo?: new () => TessikShare;
  OrderInfo?: {
    new (goodsId: string): TessikOrder;
    /** The product list has been fetched in this run. */
    isJFProductFetched: boolean;
  };
}

export function tessikHost(): TessikHost {
  return globalThis as TessikHost;
}

/** The host's SDK; null where there is none. */
export function findTessik(): Tessik | null {
  try {
    return tessikHost().SdkMgr?.getInst() ?? null;
  } catch (error) {
    GameLogger.LogError(`the SDK did not start: ${(error as Error).stack}`);
    return null;
  }
}

/** Passes on the build's account values, such as `JF_LOG_KEY` or the merchant of Huawei payments. Empty ones are skipped. */
export function setAccount(tessik: Tessik): void {
  for (const [name, value] of Object.entries(gameConfig.channel_settings.sdk_properties)) {
    if (value) tessik.setPropStr(name, value);
  }
}
