import { RedPointType as R } from '#hud/badges/enums';

/** The badge of each tab. */
export const TIER_BADGES = {
  first_charge: [R.FIRST_CHARGE_ONE, R.FIRST_CHARGE_TWO, R.FIRST_CHARGE_THREE],
  monthly_gift: [R.MONTHLY_GIFT_ONE, R.MONTHLY_GIFT_TWO, R.MONTHLY_GIFT_THREE],
  dog_accessory_gift: [R.ACCESSORY_SHOP_GIFT_ONE, R.ACCESSORY_SHOP_GIFT_TWO, R.ACCESSORY_SHOP_GIFT_THREE],
  dog_toy: ['dog_toy_shop_one', 'dog_toy_shop_two', 'dog_toy_shop_three'],
} as const;
