/*
 * Holds what the cat's flight needs: its rewards, tutorial, arguments, a row for each height,
 * rules text, ranking and shop. The rows for the heights are calculated from the level, and the
 * rest is written out. The parts refer to each other by number: rank places and arguments name
 * rewards, the activity names its rules, and the shop layout names goods. Such a number has to be
 * changed at both ends. `rewards` and `tutorial` are spread first, so a table of the same name
 * further down would replace theirs as a whole.
 */
import type { CatAdventureArgs, HeightReward, ShowColumn } from '#activity/catAdventure/rules';
import type { ActivityInfo } from '#activity/framework/tables';
import type { Tables } from '#config/Tables';
import { forCash, forDiamonds, type Goods } from '../goods';
import { type ItemName, items } from '../items';
import { packLook } from '../packs';
import { rewards } from '../rewards';
import { say, tutorial } from '../tutorial';
import type { Written } from '../Words';

/**
 * The key of this activity in four tables: its info, rank rewards, shop layout and shop pop-up.
 * They belong together only through this key.
 */
const ID = 'cat_adventure';
/**
 * Links `iExplainID` in the activity's info to the row that holds the rules text.
 */
const RULES = 3001;
const TOP_REWARD = 30_110;
/**
 * Rows are made for `TOP - 1` levels, so they run from 1 to 29 and level 30 has none. The
 * arguments name `TOP_REWARD` as the final reward.
 */
const TOP = 30;
/**
 * Used both for `LEVEL_HEIGHT` and inside the rules text, so that players read the height that the
 * arguments set.
 */
const METRES = 10;
/**
 * The type of `amounts` and `columns` comes from this list. A new prize won't compile until both
 * have an entry for it, but `arrWeight` and the balloon strings in `rowOf` must be extended by
 * hand.
 */
const PRIZES = ['coin', 'dog_food', 'dog_ticket'] as const;

/** The balloons of every fifth level are gold. They hold twice as much, and more often a ticket. */
const isGold = (level: number): boolean => level % 5 === 0;

/**
 * Food grows by one every four levels, coins by 30 every level, before gold doubles them. Level 4
 * holds 10 × (8 + 12) = 200 coins and 3 food; level 5, which is gold, holds 10 × (8 + 15) × 2 =
 * 460 coins and 6 food. The ticket isn't doubled: gold levels only raise its weight.
 */
const amounts = (level: number): Record<(typeof PRIZES)[number], number> => {
  const factor = isGold(level) ? 2 : 1;
  return {
    coin: 10 * (8 + 3 * level) * factor,
    dog_food: (2 + Math.floor(level / 4)) * factor,
    dog_ticket: 1,
  };
};

/**
 * Each `Show` column lists four balloons and starts with the result it is named for: the eagle,
 * coins, food or a ticket. The other three fill the remaining balloons, and the eagle is among
 * them in the prize columns. On gold levels a ticket is among the four in every column; on others
 * it appears only in `cTicketShow`.
 */
function rowOf(level: number): HeightReward {
  const held = amounts(level);
  // Makes an entry of icon and amount, joined by a colon. The type admits only items that
  // `amounts` covers.
  const show = (item: ItemName & keyof typeof held) => `${items[item].icon}:${held[item]}`;
  // `join` without an argument puts commas between the entries, so an icon's name must not contain
  // one.
  const balloons = (...entries: string[]) => entries.join();
  const [coin, food, ticket] = [show('coin'), show('dog_food'), show('dog_ticket')];
  // The eagle's odds rise by 90 a level, from 590 at level 1 to 3110 at level 29. Both sets of
  // weights add up to 1000. What gold adds to the last one, 15 instead of 3, is taken from the
  // middle one, so the total stays the same.
  return {
    iGold: isGold(level) ? 1 : 0,
    cBirdShow: balloons('eagle', coin, food, isGold(level) ? ticket : coin),
    cCoinShow: balloons(coin, 'eagle', food, isGold(level) ? ticket : food),
    cFoodShow: balloons(food, coin, 'eagle', isGold(level) ? ticket : coin),
    cTicketShow: balloons(ticket, coin, food, 'eagle'),
    iEagleOdds: 500 + 90 * level,
    arrWeight: isGold(level) ? [600, 385, 15] : [600, 397, 3],
  };
}

/**
 * Spread into all four goods below, so the offer for cash and the one for diamonds each carry this
 * limit.
 */
const daily = { iLimit: 2, iDaily: 1 };
/**
 * The same contents go into the offer for cash, 503001, and the one for diamonds, 503011. A change
 * here reaches both.
 */
const SMALL = { dragonfly: 3, dart: 1 };
/**
 * Shared in the same way by 503002 and 503012.
 */
const LARGE = { dragonfly: 10, dart: 4, coin: 10_000 };
/**
 * Spread after the price and contents in each offer, so these fields win if both set the same one.
 */
const small = { ...daily, ...packLook('strength', '竹蜻蜓礼包', 'Copter Pack') };
const large = { ...daily, ...packLook('value', '飞天礼包', 'High-Flyer Pack') };

/**
 * Becomes `cat_adventure/reward_map`, where the key is the item's id and not its name. `cBirdShow`
 * is absent because the eagle is no prize.
 */
const columns: Record<(typeof PRIZES)[number], ShowColumn> = {
  coin: 'cCoinShow',
  dog_food: 'cFoodShow',
  dog_ticket: 'cTicketShow',
};

/** The cat's flight. */
export default {
  ...rewards({
    30101: { dragonfly: 1 },
    30102: { dragonfly: 1, dart: 1 },
    [TOP_REWARD]: { coin: 20_000, diamond: 20, dog_ticket: 1 },
    30121: { dragonfly: 8, diamond: 50 },
    30122: { dragonfly: 6, diamond: 30 },
    30123: { dragonfly: 5, diamond: 20 },
    30124: { dragonfly: 4, diamond: 10 },
    30125: { dragonfly: 3, coin: 5000 },
    30126: { dragonfly: 2 },
  }),

  ...tutorial({
    guides: {
      33: {
        10032: {
          node: 'cat_start',
          before: [
            say(
              'cat_neutral',
              '喵。你有竹蜻蜓？我有胆量。',
              'Meow. You’ve got a bamboo copter. I’ve got courage.',
            ),
            say('cat_laughing', '一起飞上天吧！', 'Let’s see how high we get!'),
          ],
        },
      },
      34: {
        10033: {
          node: 'cat_balloon_2',
          before: [
            say('cat_neutral', '选一个气球！里面的东西归你。', 'Pick a balloon! Whatever’s inside is yours.'),
          ],
        },
      },
      35: {
        10034: {
          node: '',
          hand: 'none',
          before: [
            say(
              'cat_neutral',
              '飞得越高，老鹰越多。想见好就收，就点“带着回家”。',
              'The higher we fly, the more eagles there are. To keep what we’ve got, tap “Fly home”.',
            ),
          ],
        },
      },
      36: {
        10035: {
          node: '',
          hand: 'none',
          before: [
            say(
              'cat_neutral',
              '老鹰！它只怕飞镖。第一次我自己来，喵！',
              'An eagle! Only darts scare it. But this first one’s mine. Meow!',
            ),
          ],
        },
      },
    },
  }),

  'cat_adventure/args': {
    FREE_MAX_CNT: 1,
    PAY_MAX_CNT: 2,
    LEVEL_HEIGHT: METRES,
    CAT_ADVENTURE_ONE_KEY_FLY_OPEN_STAR: 120,
    TODAY_ENENGY_COST_LIMIT: [15, 25, 30],
    COST_REWARDS: [30_101, 30_101, 30_102],
    '0M_CALLOUT_ID': 63000110,
    CAT_CALLOUT: [63000111, 63000112, 63000113, 63000114, 63000115],
    CAT_ADVENTURE_FINAL_REWARD_ID: TOP_REWARD,
  } satisfies CatAdventureArgs,
  'cat_adventure/height_reward': Object.fromEntries(
    Array.from({ length: TOP - 1 }, (_, i) => [i + 1, rowOf(i + 1)]),
  ) satisfies Tables['cat_adventure/height_reward'],
  'cat_adventure/reward_map': Object.fromEntries(PRIZES.map((item) => [items[item].id, columns[item]])),

  'activity/activity_info': {
    [ID]: {
      cName: { cn: '猫咪飞天记', en: 'Cat in the Clouds' },
      cBanner: 'activityBanners/cat.png',
      cHost: 'cats/ginger_sit.png',
      iMinStar: 60,
      iExplainID: RULES,
      iExplainOpen: 1,
      iMsgOpen: 0,
      iRankOpen: 1,
      iMarketOpen: 1,
    } satisfies Written<ActivityInfo>,
  },
  'activity/activity_explain': {
    [RULES]: {
      cParseContent: [
        { type: 'announce_main', content: { cn: '飞上天去', en: 'Up, up and away' } },
        {
          type: 'rich_text',
          content: {
            cn: `每次飞行用掉一个<b>竹蜻蜓</b>。每飞高${METRES}米，可以选一个气球，里面的奖励归你。金色气球的奖励更多，最高处还有大奖。`,
            en: `A <b>bamboo copter</b> starts a flight. Every ${METRES} metres you pick a balloon and keep what it holds. Golden ones hold more, and a grand prize waits at the top.`,
          },
        },
        { type: 'announce_main', content: { cn: '小心老鹰', en: 'Beware of the eagle' } },
        {
          type: 'rich_text',
          content: {
            cn: '有的气球后面藏着老鹰，越高越多。你可以赶走它继续飞，也可以回家，不过老鹰会抢走一半奖励。随时都可以提前回家，带走全部奖励。',
            en: 'Some balloons hide the eagle, and more of them higher up. Drive it away and fly on, or go home without the half that it takes. If you go home before it comes, you keep everything.',
          },
        },
        { type: 'announce_main', content: { cn: '竹蜻蜓和排名', en: 'Copters and ranking' } },
        {
          type: 'rich_text',
          content: {
            cn: '每天消耗体力可以领取竹蜻蜓。排名按这一轮飞过的总高度计算，每周一晚上奖励会寄到你的邮箱。',
            en: 'Energy that you spend on the board earns copters. All metres of the week count for the ranking, which is rewarded by mail every Monday night.',
          },
        },
      ],
    },
  },
  'activity/rank_reward': {
    [ID]: [
      { iLastPlace: 1, iRewardID: 30_121 },
      { iLastPlace: 2, iRewardID: 30_122 },
      { iLastPlace: 3, iRewardID: 30_123 },
      { iLastPlace: 10, iRewardID: 30_124 },
      { iLastPlace: 30, iRewardID: 30_125 },
      { iLastPlace: 999, iRewardID: 30_126 },
    ],
  },
  'activity_market/market_layout': {
    [ID]: { cDesc: { cn: '飞天商店', en: 'Flight Shop' }, cShopGoodsID: '503001|503011,503002|503012' },
  },
  'activity_market/market_pop': { [ID]: { cPopingID: '503001|503011' } },
  'market/item_market': {
    503001: { ...forCash(30_101, 6, 15, SMALL), ...small },
    503011: { ...forDiamonds(80, 160, SMALL), ...small },
    503002: { ...forCash(30_102, 18, 50, LARGE), ...large },
    503012: { ...forDiamonds(240, 520, LARGE), ...large },
  } satisfies Record<number, Goods>,
};
