/*
 * Builds the tables of the walking puzzle: its awards, two tutorial guides, limits and dot styles.
 * `AWARDS` feeds both the reward rows and the daily award rows that point to them, so an award is
 * added or changed there alone.
 */
import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';
import { say, tutorial } from '../tutorial';

/**
 * The number of walks is added to this, so 5 walks pay reward 31205 and 20 pay 31220. `Object`
 * yields the keys as strings, hence the `Number` calls: without them, `+` would join the digits
 * into 312005.
 */
const FIRST_REWARD = 31_200;

const AWARDS = {
  5: { coin: 500, dog_food: 10 },
  10: { coin: 1000, dog_food: 15 },
  15: { coin: 1500, dog_food: 20 },
  20: { coin: 2000, free_diamond: 5 },
};

/**
 * Order sets the style ids, 1 for blue to 4 for purple. The bone has the separate id 9, so up to
 * four more colours fit before it.
 */
const colours = ['blue', 'pink', 'gold', 'purple'];
/**
 * The name must match the dot and line pictures. The four colours pass 1 for `iISRAND`, and the
 * bone passes 0.
 */
const style = (name: string, iISRAND: 0 | 1) => ({
  cDOTRES: `walkingPuzzle/dot_${name}.png`,
  cLINERES: `walkingPuzzle/line_${name}.png`,
  iISRAND,
});

/** The daily walking puzzle. */
export default {
  ...rewards(
    Object.fromEntries(Object.entries(AWARDS).map(([walks, items]) => [FIRST_REWARD + Number(walks), items])),
  ),

  ...tutorial({
    guides: {
      1012: {
        10012: {
          node: '',
          hand: 'none',
          before: [
            say(
              'mia_happy',
              '散步时间到！拖着狗狗走，每个脚印都要踩一次，最后走到骨头那里。',
              'Time for a walk! Drag the dog over every paw print once, and end at the bone.',
            ),
          ],
        },
      },
      1013: {
        10013: {
          node: '',
          hand: 'none',
          before: [
            say(
              'mia_wink',
              '走错了？往回拖一步就行。实在没办法，就点“提示”！',
              'Wrong turn? Just drag back a step. And if you’re really stuck, tap “Hint”!',
            ),
          ],
        },
      },
    },
  }),

  'walkingdog/args': {
    HINTS: 3,
    HELPERS: 5,
    PAID_WALKS: 20,
    COINS: 400,
    COINS_PER_LEVEL: 10,
    OFFER_WALK: 8,
  } satisfies Tables['walkingdog/args'],

  'walkingdog/node_style': {
    ...Object.fromEntries(colours.map((name, i) => [i + 1, style(name, 1)])),
    9: style('bone', 0),
  } satisfies Tables['walkingdog/node_style'],

  'walkingdog/daily_award': Object.fromEntries(
    Object.keys(AWARDS).map((walks) => [walks, { iReward: FIRST_REWARD + Number(walks) }]),
  ) satisfies Tables['walkingdog/daily_award'],
};
