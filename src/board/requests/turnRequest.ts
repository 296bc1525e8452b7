import { GameLogger } from '#log/GameLogger';
import type { Refusal } from '#net/Requests';

/** Options for a turn's request, which the server executes once. If it fails, `end` lets the game continue. */
export const turnRequest = (name: string, end: () => void) => ({
  needReSend: true,
  onRefused({ reason }: Refusal): void {
    GameLogger.LogWarning(`${name}: ${reason}`);
    end();
  },
});
