import { clock } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { StartTipLoading, StopTipLoading } from '#ui/waiting/StartTipLoading';
import { marketState } from '../marketState';

/** After this long, the player sees that their purchase is in progress. */
const SLOW_MS = 800;

/**
 * Sends a request of a purchase, unless the same one awaits its reply. It is resent if that is lost, and carried out
 * once.
 */
export function askOnce<N extends RequestName>(
  name: N,
  args: ArgsOf<N>,
  onReply: (reply: ReplyOf<N>) => void,
  onRefused: (refusal: Refusal) => void = showReason,
): void {
  const state = marketState();
  const key = name + JSON.stringify(args);
  if (state.asking.has(key)) return;
  state.asking.add(key);

  let isShown = false;
  const showWaiting = () => {
    isShown = true;
    StartTipLoading('', false);
  };
  const ending =
    <T>(handle: (outcome: T) => void) =>
    (outcome: T) => {
      state.asking.delete(key);
      clock.clear(state, showWaiting);
      if (isShown) StopTipLoading();
      handle(outcome);
    };
  const onSend = () => clock.once(SLOW_MS, state, showWaiting);
  GameMessageMgr.ask(name, args, ending(onReply), { needReSend: true, onSend, onRefused: ending(onRefused) });
}
