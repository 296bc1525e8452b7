/** Stands in until the client log is here. */
export const GameLogger = {
  Log: (_text: string, _record = false): void => {},
  LogInfo: (_text: string, _tag = 'info'): void => {},
  LogWarning: (_text: string): void => {},
  LogError: (_text: string): void => {},
};
