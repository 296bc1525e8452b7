import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { PetManager } from './model/PetManager';

const TRY_AGAIN = 61200022;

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
  { key, onRefused = (refusal) => showRefusal(refusal, key), ...options }: Options = {},
): void {
  GameMessageMgr.ask(PetManager.getInstance(), name, args, onReply, { ...options, onRefused });
}

/** Shows why a request failed. While the player is offline, the connection shows its own message. */
export function showRefusal({ reason, lost }: Refusal, key?: string): void {
  if (reason) notify('SHOW_TIPS', { text: reason, key });
  else if (lost === 'timeout' || lost === 'control') tip(TRY_AGAIN, key);
}
