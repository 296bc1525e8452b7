import type { Events } from './Events';
import { type Claim, disown, isEnded, own } from './ownership';

type Method = (...args: never[]) => unknown;

class Listener implements Claim {
  constructor(
    private readonly dispatcher: EventDispatcher,
    readonly type: keyof Events,
    readonly owner: object,
    readonly method: Method,
    readonly once: boolean,
    readonly filter: Method | undefined,
  ) {}

  end(): void {
    this.dispatcher.off(this.type, this.owner, this.method);
  }
}

/** Sends typed events to listeners. Each listener has an owner and is removed when that owner is released. */
export class EventDispatcher {
  private listeners?: Map<keyof Events, readonly Listener[]>;

  /**
   * Listens until `off` is called or the owner is released. Subscribing the same method again replaces the earlier
   * listener. Events that the filter rejects are skipped.
   */
  on<K extends keyof Events, O extends object>(
    type: K,
    owner: O,
    method: (this: O, ...args: Events[K]) => unknown,
    filter?: (...args: Events[K]) => boolean,
  ): this {
    return this.listen(type, owner, method, false, filter);
  }

  /** Listens for the next event only. */
  once<K extends keyof Events, O extends object>(
    type: K,
    owner: O,
    method: (this: O, ...args: Events[K]) => unknown,
  ): this {
    return this.listen(type, owner, method, true);
  }

  off(type: keyof Events, owner: object, method: Method): this {
    const list = this.listeners?.get(type);
    const listener = list?.find((one) => one.owner === owner && one.method === method);
    if (list && listener) this.drop(type, list, [listener]);
    return this;
  }

  /** Drops every listener of one type, or of all. */
  offAll(type?: keyof Events): this {
    for (const [name, list] of this.listeners ?? []) {
      if (type === undefined || type === name) this.drop(name, list, list);
    }
    return this;
  }

  /** A snapshot of the listeners, for `keepListeners`. */
  listenersNow(): ReadonlyMap<keyof Events, readonly object[]> {
    return new Map(this.listeners);
  }

  /** Removes the listeners added since the snapshot, except the dispatcher's own. */
  keepListeners(kept: ReadonlyMap<keyof Events, readonly object[]>): void {
    for (const [type, list] of this.listeners ?? []) {
      const before = kept.get(type);
      if (before === list) continue;
      const gone = list.filter((listener) => listener.owner !== this && !before?.includes(listener));
      if (gone.length > 0) this.drop(type, list, gone);
    }
  }

  hasListener(type: keyof Events): boolean {
    return this.listeners?.has(type) ?? false;
  }

  /** Calls the listeners in subscription order. Returns whether there were any. */
  event<K extends keyof Events>(type: K, ...args: Events[K]): boolean {
    const list = this.listeners?.get(type);
    if (!list) return false;
    for (const listener of list) {
      if (isEnded(listener.owner) || !this.listeners?.get(type)?.includes(listener)) continue;
      if (listener.filter && !(listener.filter as (...all: unknown[]) => boolean)(...args)) continue;
      if (listener.once) this.drop(type, this.listeners.get(type)!, [listener]);
      (listener.method as (...all: unknown[]) => unknown).apply(listener.owner, args);
    }
    return true;
  }

  private listen(type: keyof Events, owner: object, method: Method, once: boolean, filter?: Method): this {
    this.off(type, owner, method);
    const listener = new Listener(this, type, owner, method, once, filter);
    this.listeners ??= new Map();
    this.listeners.set(type, [...(this.listeners.get(type) ?? []), listener]);
    own(owner, listener);
    return this;
  }

  private drop(type: keyof Events, list: readonly Listener[], gone: readonly Listener[]): void {
    for (const listener of gone) disown(listener.owner, listener);
    const left = list.filter((listener) => !gone.includes(listener));
    if (left.length > 0) this.listeners?.set(type, left);
    else this.listeners?.delete(type);
  }
}
