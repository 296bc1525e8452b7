import { randomBytes } from 'node:crypto';
import type { GameServer } from '../GameServer';

const VALID_MS = 300_000;

/** The login codes that the stand-in hosts have issued. Each signs its account in once. */
export class LoginCodes {
  private static readonly all = new WeakMap<GameServer, LoginCodes>();
  private readonly codes = new Map<unknown, { account: string; until: number }>();

  private constructor(private readonly server: GameServer) {}

  static of(server: GameServer): LoginCodes {
    const codes = LoginCodes.all.get(server) ?? new LoginCodes(server);
    LoginCodes.all.set(server, codes);
    return codes;
  }

  issue(account: string): string {
    for (const code of this.codes.keys()) if (!this.has(code)) this.codes.delete(code);
    const code = randomBytes(16).toString('hex');
    this.codes.set(code, { account, until: this.server.time.now() + VALID_MS });
    return code;
  }

  has(code: unknown): boolean {
    return (this.codes.get(code)?.until ?? 0) > this.server.time.now();
  }

  /** Returns the code's account, or undefined if the code is unknown, used or expired. */
  redeem(code: unknown): string | undefined {
    const account = this.has(code) ? this.codes.get(code)!.account : undefined;
    this.codes.delete(code);
    return account;
  }
}
