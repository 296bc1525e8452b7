import { type AskOptions, GameMessageMgr } from '#net/GameMessageMgr';
import type { ArgsOf, ReplyOf, RequestName } from '#net/Requests';
import { homeData } from '../data/homeData';

/**
 * Sends a request about the player's own home. The reply outlives the page that sent it, but is dropped if that home is
 * no longer shown: it would be written into another player's, and the next entry loads everything anyway.
 */
export function askOwnHome<N extends RequestName>(
  name: N,
  args: ArgsOf<N>,
  onReply: (reply: ReplyOf<N>) => unknown,
  { onRefused, ...options }: AskOptions<unknown> = {},
): void {
  const home = homeData();
  const ifShown =
    <T>(handle: (details: T) => unknown) =>
    (details: T) =>
      home.isOwnHouse && handle(details);
  const refused = onRefused && { onRefused: ifShown(onRefused) };
  GameMessageMgr.ask(home, name, args, ifShown(onReply), { ...options, ...refused });
}
