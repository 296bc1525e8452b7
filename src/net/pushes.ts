import type { Pushes, PushName } from './Requests';
import type { Reply } from './SocketData';

type Respond = (ok: boolean, details: unknown) => void;

const responses = new Map<string, Respond>();

/** Handles pushed commands, by `'main/sub'`. `details` is meaningful only if `ok`. */
export type PushHandlers = { readonly [N in PushName]?: (ok: boolean, details: Pushes[N]) => void };

/** Features don't call this: they declare their `pushes`. */
export function addPushHandlers(handlers: PushHandlers): void {
  for (const [name, respond] of Object.entries(handlers)) responses.set(name, respond as Respond);
}

/** Passes a pushed command to its handler; commands without one are ignored. */
export function dispatchPush({ cmd, sub_cmd, args }: Reply): void {
  if (cmd && sub_cmd && args) responses.get(`${cmd}/${sub_cmd}`)?.(Number(args.ret) === 0, args.ret_details);
}
