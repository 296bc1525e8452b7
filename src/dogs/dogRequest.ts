import type { Node } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { PetManager } from './model/PetManager';

/** The controls that are disabled until a request has its response. */
export type Hold = Node | Node[];

interface Options {
  hold?: Hold;
  /** Keeps the same refusal from being shown twice at once. */
  key?: string;
  /** For a request that spends something: it is resent after a reconnect, and carried out once. */
  needReSend?: boolean;
  /** Replaces the tip that shows the reason. */
  onRefused?: (refusal: Refusal) => void;
}

/** Sends a request whose reply is handled even if the page that sent it has closed, until the player changes. */
export function dogRequest<N extends RequestName>(
  name: N,
  args: ArgsOf<N>,
  onReply?: (reply: ReplyOf<N>) => unknown,
  { key, onRefused = (refusal) => showReason(refusal, key), ...options }: Options = {},
): void {
  GameMessageMgr.ask(PetManager.getInstance(), name, args, onReply, { ...options, onRefused });
}
