import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

declare module '#net/Requests' {
  interface Requests {
    /** What the player's dogs have earned while he was away. */
    'user/get_offline_profit': { args: NoArgs; reply: { coin: number; pet_name: string } };
    /** 1 doubles it. */
    'user/claim_offline_profit': { args: { video: 0 | 1 }; reply: { coin: number } };
    /** For adding the game to the host's list of games. */
    'common_reward/get_add_app_reward': { args: NoArgs; reply: NoArgs };
    /** For starting the game by its icon on the desktop. */
    'desktop_guide/get_reward': { args: NoArgs; reply: { reward_list: ItemAmount[] } };
    /** Gift boxes for what the player has spent. */
    'liveness/get_cost_reward': { args: NoArgs; reply: { gift_cnt: number; buy_cnt?: number } };
    /** How often the player has refused an ad. */
    'ad/get_refuse_cnt': { args: NoArgs; reply: { refuse_ad_cnt: number } };
  }
}
