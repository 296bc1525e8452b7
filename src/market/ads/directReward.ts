import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock, type Node, own } from '#engine';

/** Lets the reward of the request that caused this one be shown first. */
const DELAY_MS = 200;

/** The rewards that an open page holds back; null if none does. */
const held = perPlayer((): { rewards: ItemAmount[] | null } => ({ rewards: null }));

/** Shows a reward that the server has granted on its own. */
export function response_direct_get_reward({ reward_list: data }: { reward_list?: ItemAmount[] }): void {
  const { rewards } = held();
  if (!data) return;
  if (rewards) rewards.push(...data);
  else clock.once(DELAY_MS, held(), () => notify('COMMON_GET_AWARD', { data, with_bg: true }));
}

/** Holds such rewards back until the page calls `showHeldRewards`, after a result of its own, or closes. */
export function holdDirectRewards(page: Node): void {
  held().rewards = [];
  const end = () => {
    showHeldRewards();
    held().rewards = null;
  };
  own(page, { end });
}

export function showHeldRewards(): void {
  const data = held().rewards?.splice(0) ?? [];
  if (data.length > 0) notify('COMMON_GET_AWARD', { data, with_bg: true });
}
