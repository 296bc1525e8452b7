import { GameLogger } from '#log/GameLogger';
import type { Refusal } from '#net/Requests';

/** For what a turn asks of the server, which carries it out once. Where it doesn't, `end` lets the game go on. */
export const turnRequest = (name: string, end: () => void) => ({
  needReSend: true,
  onRefused({ reason }: Refusal): void {
    GameLogger.LogWarning(`${name}: ${reason}`);
    end();
  },
});
