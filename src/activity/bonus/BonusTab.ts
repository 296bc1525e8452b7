import type { Node } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf } from '#net/Requests';
import type { PresentView } from './PresentView';

type Claim =
  | 'daily/get_reward'
  | 'liveness/get_liveness_progress_reward'
  | 'login_reward/get_reward'
  | 'invite/get_invite_reward';

/** A tab of the bonus centre. */
export abstract class BonusTab {
  abstract readonly box: Node;

  constructor(protected readonly page: PresentView) {}

  /** Fills the tab with the server's state. */
  abstract load(): void;

  /** Claims a reward, and loads the tab again whatever came of it: the day may have ended in the meantime. */
  protected claim<N extends Claim>(
    name: N,
    args: ArgsOf<N>,
    hold: Node,
    claimed: (reply: ReplyOf<N>) => void,
  ): void {
    const reload = () => {
      if (!this.page.destroyed) this.load();
    };
    const show = (reply: ReplyOf<N>) => {
      claimed(reply);
      reload();
    };
    const onRefused = (refusal: Refusal) => {
      showReason(refusal);
      reload();
    };
    GameMessageMgr.ask(name, args, show, { hold, needReSend: true, onRefused });
  }
}
