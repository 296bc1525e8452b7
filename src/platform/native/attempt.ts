import { GameLogger } from '#log/GameLogger';

/** Calls into the shell. What fails there is logged and answers with the default. */
export function attempt<T>(call: () => T, otherwise: T): T {
  try {
    return call();
  } catch (error) {
    GameLogger.LogError(String((error as Error)?.stack ?? error));
    return otherwise;
  }
}
