import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { marketState } from '../marketState';

/** Lets the reward of the request that caused this one be shown first. */
const DELAY_MS = 200;

/** Shows a reward that the server has granted on its own. */
export function response_direct_get_reward({ reward_list: data }: { reward_list?: ItemAmount[] }): void {
  if (!data) return;
  clock.once(DELAY_MS, marketState(), () => notify('COMMON_GET_AWARD', { data, with_bg: true }));
}
