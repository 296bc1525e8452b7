import { GameLogger } from '#log/GameLogger';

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

/** The publisher's unified SDK for login, payments and shares, on the hosts that include it. */
export interface Tessik {
  setPropStr(name: string, value: string): void;
  setPropInt(name: string, value: number): void;
  getProp(name: string): unknown;
  tsLogin(): Promise<unknown>;
  /** The game server has accepted the login. */
  tsGameLoginSuccess(): void;
  queryProduct(): void;
  /** Pays an order; rejects when it isn't paid. */
  tsCheckOrder(order: TessikOrder): Promise<{ orderId: string }>;
}

/** The SDK globals that the host's page provides. */
export interface TessikHost {
  SdkMgr?: { getInst(): Tessik | null | undefined };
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
