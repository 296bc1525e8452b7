import { clock } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { PlayerProxy } from '../PlayerProxy';

const FIRST_PAUSE = 2000;

/**
 * Requests player data, and retries until the server responds. Each retry is a new request: for a resent one the server
 * would replay its first response, which may be out of date.
 */
export function requestFresh<N extends RequestName>(
  name: N,
  args: ArgsOf<N>,
  take: (this: PlayerProxy, details: ReplyOf<N>) => unknown,
  refused: (refusal: Refusal) => void = () => {},
  pause = FIRST_PAUSE,
): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const again = () => requestFresh(name, args, take, refused, pause * 2);
  const onRefused = (refusal: Refusal) => {
    if (refusal.lost === 'offline') again();
    else if (refusal.lost === 'timeout') clock.once(pause, player, again);
    else refused(refusal);
  };
  GameMessageMgr.ask(name, args, (reply) => take.call(player, reply), {
    needReSend: false,
    isReadOnly: true,
    onRefused,
  });
}
