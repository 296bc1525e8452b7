import { stackOf } from '#engine';
import { GameLogger } from '#log/GameLogger';

/** Runs a call into the shell. On failure, logs the error and returns the default. */
export function attempt<T>(call: () => T, otherwise: T): T {
  try {
    return call();
  } catch (error) {
    GameLogger.LogError(stackOf(error));
    return otherwise;
  }
}
