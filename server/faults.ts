import type { Ctrl } from '#net/Requests';
import type { Frame } from './frames';

/** What can go wrong with one request and its reply. */
export type Fault =
  | { kind: 'refuse' | 'loseRequest' | 'garbleRequest' | 'repeatRequest' | 'cutBefore' }
  | {
      kind:
        | 'loseReply'
        | 'garbleReply'
        | 'truncateReply'
        | 'repeatReply'
        | 'wrongSession'
        | 'noResult'
        | 'cutAfter';
    }
  | { kind: 'delayReply'; ms: number }
  | { kind: 'wrongShape'; details: unknown }
  | { kind: 'control'; ctrl: Ctrl };

/** Chooses the fault to inject into a request. Set by a test or the debug panel. */
export type Misbehaviour = (request: Frame) => Fault | undefined;

/** Injects these faults into the next requests, one each. */
export function inTurn(...faults: Fault[]): Misbehaviour {
  return () => faults.shift();
}

/** Replaces a few characters of a text. */
export function garbled(text: string): string {
  const middle = text.length >> 1;
  return `${text.slice(0, middle - 4)}~?~*${text.slice(middle)}`;
}

export function truncated(text: string): string {
  return text.slice(0, text.length >> 1);
}
