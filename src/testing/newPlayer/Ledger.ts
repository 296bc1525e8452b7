import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';

/** Sums below these don't explain why a player is ahead or behind. */
const WORTH_NAMING = { coin: 2000, star: 2 };

type Held = keyof typeof WORTH_NAMING;

/** What each request of the player brought and cost. */
export class Ledger {
  private readonly sums = { coin: new Map<string, number>(), star: new Map<string, number>() };

  constructor(server: GameServer, player: () => PlayerState) {
    const handle = server.handle.bind(server);
    server.handle = (name, args, session) => {
      const { coin, star } = player();
      try {
        return handle(name, args, session);
      } finally {
        this.add('coin', name, player().coin - coin);
        this.add('star', name, player().star - star);
      }
    };
  }

  /** The sums since the last call, the largest first. */
  take(held: Held): string {
    const sums = [...this.sums[held]].filter(([, sum]) => Math.abs(sum) >= WORTH_NAMING[held]);
    this.sums[held].clear();
    return sums
      .sort(([, a], [, b]) => b - a)
      .map(([name, sum]) => `${name} ${sum}`)
      .join(', ');
  }

  private add(held: Held, name: string, change: number): void {
    const sums = this.sums[held];
    if (change !== 0) sums.set(name, (sums.get(name) ?? 0) + change);
  }
}
