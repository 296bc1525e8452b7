import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { PetManager } from './model/PetManager';

/** The controls that are disabled until a request has its response. */
export type Hold = Node | Node[];

interface Options {
  hold?: Hold;
  /** Keeps the same refusal from being shown twice at once. */
  key?: string;
  /** Replaces the tip that shows the reason. */
  onRefused?: (refusal: Refusal) => void;
}

/** Sends a request whose reply is handled even if the page that sent it has closed, until the player changes. */
export function dogRequest<N extends RequestName>(
  name: N,
  args: ArgsOf<N>,
  onReply?: (reply: ReplyOf<N>) => unknown,
  { hold, key, onRefused = (refusal) => showRefusal(refusal, key) }: Options = {},
): void {
  GameMessageMgr.ask(PetManager.getInstance(), name, args, onReply, { hold, onRefused });
}

export function showRefusal({ reason }: Refusal, key?: string): void {
  if (reason) notify('SHOW_TIPS', { text: reason, key });
}
