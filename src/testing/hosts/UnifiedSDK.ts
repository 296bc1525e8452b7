import type { Tessik, TessikOrder } from '#platform/Tessik';

/** A fake of the publisher's unified SDK: stores its properties and records its calls. */
export class UnifiedSDK implements Tessik {
  /** Every property in the order in which it was set. */
  readonly written: [name: string, value: unknown][] = [];
  readonly calls: string[] = [];
  /** The result of an order: its id, or a rejection. */
  payment: (order: FakeOrder) => Promise<{ orderId: string }> = () => Promise.resolve({ orderId: '1' });

  /** Installs the SDK's globals until the returned function is called. */
  enter(): () => void {
    Object.assign(globalThis, { SdkMgr: { getInst: () => this }, OrderInfo: FakeOrder });
    return () => void Object.assign(globalThis, { SdkMgr: undefined, OrderInfo: undefined });
  }

  tsInit = (): Promise<unknown> => Promise.resolve();
  tsShare: Tessik['tsShare'] = () => {};
  tsExtendFunc: Tessik['tsExtendFunc'] = () => undefined;
  addEventListener: Tessik['addEventListener'] = () => {};
  setProp = (name: string, value: unknown): void => void this.written.push([name, value]);
  setPropStr = (name: string, value: string): void => void this.written.push([name, value]);
  setPropInt = (name: string, value: number): void => void this.written.push([name, value]);
  getProp = (name: string): unknown => this.written.findLast(([known]) => known === name)?.[1];
  tsLogin = (): Promise<unknown> => Promise.resolve(this.calls.push('tsLogin'));
  tsGameLoginSuccess = (): void => void this.calls.push('tsGameLoginSuccess');
  queryProduct = (): void => void this.calls.push('queryProduct');
  tsCheckOrder = (order: TessikOrder): Promise<{ orderId: string }> => this.payment(order as FakeOrder);
}

export class FakeOrder implements TessikOrder {
  static isJFProductFetched = false;
  extInfo = '';

  constructor(readonly goodsId: string) {}

  setExtInfo(text: string): void {
    this.extInfo = text;
  }
  getProductPrice(): number {
    return 6;
  }
}
