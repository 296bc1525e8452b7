import { notify } from '#core/GameFacade';
import { type AskOptions, GameMessageMgr } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { homeData } from '../data/homeData';

/**
 * Sends a request about the player's own home. The reply outlives the page that sent it, but is dropped if that home is
 * no longer shown: it would be written into another player's, and the next entry loads the home anyway. Only the player's
 * amounts are reloaded.
 */
export function askOwnHome<N extends RequestName>(
  name: N,
  args: ArgsOf<N>,
  onReply: (reply: ReplyOf<N>) => unknown,
  { onRefused, ...options }: AskOptions = {},
): void {
  const home = homeData();
  const replied = (reply: ReplyOf<N>) => (home.isOwnHouse ? onReply(reply) : notify('RESULT_MISSED'));
  const refused = onRefused && { onRefused: (refusal: Refusal) => home.isOwnHouse && onRefused(refusal) };
  GameMessageMgr.ask(name, args, replied, { ...options, ...refused });
}
