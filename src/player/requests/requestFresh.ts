import { clock } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { PlayerProxy } from '../PlayerProxy';

const FIRST_PAUSE = 2000;

/**
 * Asks for what the player has, until the server has told. The same request sent again would get its first answer once
 * more, which may be out of date by then: so one that is lost is asked anew.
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
  GameMessageMgr.ask(player, name, args, take, { needReSend: false, onRefused });
}
