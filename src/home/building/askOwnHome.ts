import { notify } from '#core/GameFacade';
import { type AskOptions, GameMessageMgr } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { homeData } from '../data/homeData';

interface Options<N extends RequestName> extends AskOptions {
  /** Shows the reward in a reply to a player who has left the home. */
  onLeft?: (reply: ReplyOf<N>) => unknown;
}

/**
 * Sends a request about the player's own home. The reply outlives the page that sent it, but isn't stored if that home is
 * no longer shown: it would be written into another player's, and the next entry loads the home anyway. Only the player's
 * amounts are reloaded.
 */
export function askOwnHome<N extends RequestName>(
  name: N,
  args: ArgsOf<N>,
  onReply: (reply: ReplyOf<N>) => unknown,
  { onRefused, onLeft, ...options }: Options<N> = {},
): void {
  const home = homeData();
  const replied = (reply: ReplyOf<N>) => {
    if (home.isOwnHouse) return onReply(reply);
    notify('RESULT_MISSED');
    onLeft?.(reply);
  };
  const refused = onRefused && { onRefused: (refusal: Refusal) => home.isOwnHouse && onRefused(refusal) };
  GameMessageMgr.ask(name, args, replied, { ...options, ...refused });
}
