import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { GameLanguage } from '#config/GameLanguage';
import type { ItemAmount } from '#config/items';
import { ACTIVITY_GOAL } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Handler, type Node } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ArgsOf, ReplyOf } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';

type ClaimRequest = 'dog_family_photo/get_dog_family_reward' | 'marbles_handbook/get_score_reward';

interface Options<R extends ClaimRequest> {
  request: R;
  /** The rewards' states, once they have loaded. */
  states(): readonly CLAIM_STATE[] | undefined;
  /** Stores the new states, and returns the reward. */
  claimed(reply: ReplyOf<R>): ItemAmount[];
  /** The points that a reward takes, for a page that doesn't show its goals. */
  goal?(index: number): number;
  /** The player has seen a reward, and still has the page before them. */
  seen?(): void;
}

/** Claims the rewards for an activity's score without a tap: the lowest first, and the next one once that has been seen. */
export class ScoreRewards<R extends ClaimRequest> {
  private isClaiming = false;

  constructor(
    private readonly page: Node,
    private readonly options: Options<R>,
  ) {}

  claim(): void {
    const { page, options } = this;
    const index = options.states()?.indexOf(CLAIM_STATE.READY) ?? -1;
    if (index < 0 || this.isClaiming) return;
    this.isClaiming = true;
    const next = () => {
      this.isClaiming = false;
      if (page.destroyed) return;
      options.seen?.();
      this.claim();
    };
    const onReply = (reply: ReplyOf<R>) => {
      const data = options.claimed(reply);
      syncItems(data);
      const desc =
        options.goal && GameLanguage.getFormatTextByTextID(ACTIVITY_GOAL, { num: options.goal(index) });
      notify('COMMON_GET_AWARD', { data, with_bg: true, desc, callback: Handler.once(null, next) });
    };
    const onRefused = () => {
      this.isClaiming = false;
    };
    GameMessageMgr.ask(options.request, { index } as ArgsOf<R>, onReply, { needReSend: true, onRefused });
  }
}
