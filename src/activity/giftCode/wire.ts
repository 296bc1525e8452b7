import type { AwardItem } from '#ui/reward/AwardItem';

declare module '#net/Requests' {
  interface Requests {
    'cdkey/exchange_cdkey': { args: { cdkey: string }; reply: { reward_list: AwardItem[] } };
  }
}

/** The longest code that can be typed. */
export const CODE_LENGTH = 15;
