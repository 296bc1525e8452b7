import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { GameServer } from '#server/GameServer';

/** The paths that signatures cover. */
export const CREATE_ORDER = '/create_order';
export const ORDER_PAID = '/order_paid';
const SIGNED_KEPT = 100;

/** Signs and verifies orders, and remembers which player each signature belongs to. */
export class OrderDesk {
  private static readonly desks = new WeakMap<GameServer, OrderDesk>();
  private readonly key = randomBytes(32);
  private readonly signed = new Map<string, string>();

  static of(server: GameServer): OrderDesk {
    const desk = OrderDesk.desks.get(server) ?? new OrderDesk();
    OrderDesk.desks.set(server, desk);
    return desk;
  }

  sign(location: string, body: string): string {
    return createHmac('sha256', this.key).update(`POST${location}${body}`).digest('hex');
  }

  isSigned(location: string, body: string, signature: unknown): boolean {
    const given = Buffer.from(String(signature));
    const expected = Buffer.from(this.sign(location, body));
    return given.length === expected.length && timingSafeEqual(given, expected);
  }

  /** Signs an order for the player who sent it. */
  signFor(userId: string, body: string): string {
    const signature = this.sign(CREATE_ORDER, body);
    this.signed.set(signature, userId);
    const [oldest] = this.signed.keys();
    if (this.signed.size > SIGNED_KEPT) this.signed.delete(oldest!);
    return signature;
  }

  /** Returns the id of the player who signed the order. A signature can be used only once. */
  takeSigned(body: string, signature: unknown): string | undefined {
    if (!this.isSigned(CREATE_ORDER, body, signature)) return undefined;
    const userId = this.signed.get(String(signature));
    this.signed.delete(String(signature));
    return userId;
  }
}
