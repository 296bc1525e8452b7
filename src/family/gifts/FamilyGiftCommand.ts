import type { ItemAmount } from '#config/items';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { findView } from '#scene/view/openView';
import { UnionGiftOpenView } from './UnionGiftOpenView';

const names = ['RECV_LIVENESS_REWARD_RESULT'] as const;

/** Shows what a gift held, also if its page has been closed meanwhile, or another gift's has been opened. */
export class FamilyGiftCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_recv_liveness_reward_result(rewards: readonly ItemAmount[]): void {
    const view = findView(UnionGiftOpenView);
    if (view?.isWaiting && view.isOpen) view.playRecvRewardAni(rewards);
    else notify('COMMON_GET_AWARD', { data: [...rewards], with_bg: true });
  }
}
