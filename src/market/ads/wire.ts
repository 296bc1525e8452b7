import type { ItemAmount } from '#config/items';
import type { AD_POS } from '#platform/AD_POS';

declare module '#net/Requests' {
  interface Requests {
    /** Reports a watched ad, and claims its reward if the position has one. */
    'ad/view_ad': { args: { pos: AD_POS }; reply: { pos: AD_POS; reward: ItemAmount[] } };
    /** How many ads the player has watched at a position today. */
    'ad/get_ad_cnt': { args: { pos: AD_POS }; reply: { pos: AD_POS; cnt: number } };
  }
}
