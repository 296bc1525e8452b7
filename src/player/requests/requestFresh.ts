import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { PlayerProxy } from '../PlayerProxy';

const FIRST_PAUSE = 2000;

/** Numbers the requests in the order in which they are sent. */
let sent = 0;
/** These tell the same amounts, so a late response to one is out of date after any other. */
const AMOUNTS: readonly RequestName[] = ['bag/get_bag', 'user/sync_prop', 'user/sync_basic_info'];
/** By what they tell, the number of the latest request that has had its response. */
const answered = perPlayer(() => new Map<RequestName | 'amounts', number>());

/**
 * Requests player data, and retries until the server responds with what is still true. Each retry is a new request: for a
 * resent one the server would replay its first response, which may be out of date. So use it only where the server merely
 * reads. Without `refused`, a refusal is retried once, since the data would stay wrong until its next change.
 */
export function requestFresh<N extends RequestName>(
  name: N,
  args: ArgsOf<N>,
  take: (this: PlayerProxy, details: ReplyOf<N>) => unknown,
  refused?: (refusal: Refusal) => void,
  pause = FIRST_PAUSE,
): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const again = () => requestFresh(name, args, take, refused, pause * 2);
  // During a series of changes, all but the first retry wait.
  const onOutdated = () => (pause === FIRST_PAUSE ? again() : clock.once(pause, player, again));
  const latest = answered();
  const number = ++sent;
  const topic = AMOUNTS.includes(name) ? 'amounts' : name;
  const onReply = (reply: ReplyOf<N>) => {
    // The response to a later request came first, so this one is out of date.
    if (number < (latest.get(topic) ?? 0)) return onOutdated();
    latest.set(topic, number);
    take.call(player, reply);
  };
  const onRefused = (refusal: Refusal) => {
    if (refusal.lost === 'offline') again();
    else if (refusal.lost === 'timeout') clock.once(pause, player, again);
    else if (refused) refused(refusal);
    else clock.once(FIRST_PAUSE, player, () => requestFresh(name, args, take, () => {}));
  };
  GameMessageMgr.ask(name, args, onReply, {
    needReSend: false,
    isReadOnly: true,
    onRefused,
    onOutdated,
  });
}
