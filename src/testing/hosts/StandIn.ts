import type { HostCalls, HostProfile, LaunchOptions } from '#platform/miniHost';

/** What a stand-in host needs from the test, page or worker in which it runs. */
export interface Surroundings {
  /** The account that is signed in to the host. */
  account: string;
  /** Calls the local server's services for hosts. Rejects if they refuse. */
  post(path: string, body: object): Promise<unknown>;
  /** Whether the player sees one of the host's dialogs through to its end. */
  confirm(dialog: 'ad' | 'payment' | 'share'): boolean;
  /** Shows a native button over the game. Returns a function that removes it. */
  showButton(style: Readonly<Record<string, number | string>>, tapped: () => void): () => void;
}

/** For tests that need no server, and a player who agrees to everything. */
const ALONE: Surroundings = {
  account: 'rex',
  post: () => Promise.reject({ errMsg: 'no server' }),
  confirm: () => true,
  showButton: () => () => {},
};

/** The state of a scriptable stand-in for a host, shared by all of its global objects. It doesn't use the engine. */
export class StandIn {
  /** Every operation that the game has called, with its options. */
  readonly calls: [operation: string, options: unknown][] = [];
  /** The operations that fail for now, with their errors. */
  readonly failures: Record<string, object | undefined> = {};
  /** Whether the player allows the game to use their profile. */
  consents = true;
  isAdult = true;
  launch: LaunchOptions = { scene: 1001, query: {} };
  readonly system = {
    brand: 'Stand-in',
    model: 'Stand-in 1',
    platform: 'android',
    system: 'Android 14',
    version: '13.0',
    SDKVersion: '2.0.0',
    benchmarkLevel: 20,
    pixelRatio: 1,
    screenWidth: 390,
    screenHeight: 844,
    windowWidth: 390,
    windowHeight: 844,
  };
  private readonly listeners = new Map<string, Set<(data: never) => void>>();

  constructor(readonly around = ALONE) {}

  /** The options of each call of an operation. */
  callsOf<O = Record<string, unknown>>(operation: string): O[] {
    return this.calls.filter(([name]) => name === operation).map(([, options]) => options as O);
  }

  /** Records a call and runs it asynchronously, unless the operation is set to fail. */
  async run<R>(operation: string, options: unknown, work: () => R | Promise<R>): Promise<R> {
    this.calls.push([operation, options]);
    await undefined;
    if (this.failures[operation]) throw this.failures[operation];
    return work();
  }

  /** Makes an operation that responds through the callbacks in its options. */
  operation<O extends HostCalls<R>, R>(
    name: string,
    work: (options: O) => R | Promise<R>,
  ): (options: O) => void {
    return (options) =>
      void this.run(name, options, () => work(options))
        .then(options.success, (error) => options.fail?.(error))
        .then(options.complete);
  }

  /** Makes a function that subscribes to an event. */
  on = (event: string) => (listener: (data: never) => void) => {
    this.listeners.set(event, (this.listeners.get(event) ?? new Set()).add(listener));
  };
  off = (event: string) => (listener: (data: never) => void) =>
    void this.listeners.get(event)?.delete(listener);

  /** Raises an event of the host, such as "show" or "hide". */
  emit(event: string, data?: unknown): void {
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener(data as never);
  }

  async loginCode(): Promise<string> {
    const { code } = (await this.around.post('/host/login', { account: this.around.account })) as {
      code: string;
    };
    return code;
  }

  profile(): HostProfile {
    if (!this.consents) throw { errMsg: 'auth deny' };
    const userInfo = { nickName: this.around.account, avatarUrl: 'game/heads/icon_1.png', gender: 0 };
    return {
      userInfo,
      rawData: JSON.stringify(userInfo),
      signature: 'signed',
      encryptedData: 'data',
      iv: 'iv',
    };
  }

  /** Throws if the player cancels the dialog. */
  show(dialog: 'ad' | 'payment' | 'share'): void {
    if (!this.around.confirm(dialog)) throw { errMsg: `${dialog} cancel` };
  }

  pay(order: object): Promise<unknown> {
    this.show('payment');
    return this.around.post('/host/pay', order);
  }
}
