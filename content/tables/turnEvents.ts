import type { EventRow } from '#board/events/rules';
import { FRAGMENTS } from '#board/puzzle/wire';
import { ITEM_CATEGORY, ITEM_KIND } from '#config/ITEM_KIND';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { Tables } from '#config/Tables';
import { forCash, inYuan } from '../goods';
import { rewards } from '../rewards';

/** An item that starts an event. The next one isn't dealt until it has been used. */
const single = (type: number, iWeight: number, iStar: number, iNum = 1): EventRow => ({
  arrItem: [type],
  iNum,
  iWeight,
  iStar,
  iMost: 1,
});

/** The events after a turn. At 200 wheels a day there are about 33, which bring some 55 000 coins. */
export default {
  'rotary/events': {
    gift: { ...single(T.GIFT_ITEM, 14, 6), iNeedsPlayers: 1 },
    guess: { ...single(T.GUESS_ITEM, 10, 6), iNeedsPlayers: 1 },
    trick: { ...single(T.DAMAGE_ITEM, 12, 20), iNeedsPlayers: 1 },
    super_trick: { ...single(T.SUPER_DAMAGE_ITEM, 2, 30), iNeedsPlayers: 1 },
    ad_coin: single(T.AD_COIN, 7, 11, 1200),
    share_coin: single(T.SHARE_COIN, 2, 20, 1200),
    thousand_coin: single(T.THOUSAND_COIN, 1, 46),
    super_red_bag: single(T.SUPER_RED_BAG, 2, 30),
    group_red_bag: single(T.GROUP_RED_BAG, 1, 30),
    strength: { arrItem: [T.STRENGTH], iNum: 3, iWeight: 4, iStar: 6 },
    shield: { arrItem: [T.SUGAR], iNum: 1, iWeight: 5, iStar: 20, iMost: 3 },
    bell: { arrItem: [T.ALARM_BELL], iNum: 1, iWeight: 3, iStar: 20, iMost: 3, cFlag: 'steal_food' },
    fate_link: single(T.FATE_LINK_TRIGGER, 4, 50),
    inspiration: { arrItem: [T.INSPIRATION], iNum: 10, iWeight: 8, iStar: 6, cFlag: 'mengwu' },
    claw: { arrItem: [T.CAT_CLAW, T.DOG_CLAW, T.PIG_CLAW], iNum: 2, iWeight: 16, iStar: 6, cFlag: 'claw' },
    fragment: { arrItem: FRAGMENTS, iNum: 1, iWeight: 20, iStar: 6, cFlag: 'puzzle' },
  } satisfies Tables['rotary/events'],

  'rotary/event_args': {
    WHEELS_BETWEEN: [4, 8],
    GIFT_GOLD: 2000,
    GIFT_OTHER_GOLD: 1000,
    GIFT_PERK_PERCENT: { 11020301: 100, 11020302: 50, 11020303: 20 },
    TRICK_GOLD: 2500,
    TRICK_SHIELDED_GOLD: 1500,
    TRICK_LOSE_GOLD: 500,
    COIN_GIFT_CHANCE: 0.01,
    GUESS_RIGHT_GOLD: 4000,
    GUESS_WRONG_GOLD: 1000,
    DOG_NAMES: [
      ['旺财', '豆豆', '可乐', '布丁', '毛毛', '球球', '奶糖', '包子', '年糕', '皮皮', '馒头', '花卷'],
      [
        'Biscuit',
        'Waffle',
        'Peanut',
        'Mochi',
        'Pickle',
        'Noodle',
        'Pepper',
        'Teddy',
        'Bean',
        'Scout',
        'Muffin',
        'Ziggy',
      ],
    ],
  } satisfies Tables['rotary/event_args'],

  'ad/award': [
    { iNum: 0, iRedBagTimes: 3 },
    { iNum: 2, iRedBagTimes: 5 },
    { iNum: 5, iRedBagTimes: 10 },
  ] satisfies Tables['ad/award'],

  // The frame of the super trick's owner.
  'item/item': {
    11004: {
      cName: { cn: '榜首头像框', en: 'Top rank frame' },
      cIcon: 'dress/frame_crown.png',
      iKind: ITEM_KIND.KIND_PROP,
      iCategory: ITEM_CATEGORY.CATEGORY_AVATAR,
    },
  },

  // The paid claim of thousand gold.
  'market/item_market': { 1010: forCash(1010, 6, 60, { coin: 200_000 }) },
  'market/diamond_market': { 1010: { cPriceShow: inYuan(6) } },

  ...rewards({
    // The super red bag: for opening it, and for both sides of a friend's help.
    2904: { coin: 6000, strength: 2 },
    2905: { coin: 10_000, strength: 5, diamond: 5 },
    // The extra of a super trick.
    2906: { strength: 3, dog_food: 30 },
  }),
};
