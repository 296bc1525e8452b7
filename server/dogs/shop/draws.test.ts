/*
 * Checks that daily free draws open dog levels within a given number of draws, and that the draw
 * after that falls below SSS again.
 */
import { expect, test } from 'vitest';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import type { SingleDraw } from '#dogs/shop/wire';
import { DAY } from '#server/time/days';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import { testConnection } from '#testing/testConnection';

/**
 * Twelve dogs, three of each of four kinds, all of grade S.
 */
const ORDINARY: DogSketch[] = ['1001', '1002', '1003', '1004'].flatMap((type) =>
  Array.from({ length: 3 }, () => ({ type, evaluate: Grade.S })),
);

test.each([
  ['a kennel without SSS dogs', ORDINARY, 8],
  ['an empty kennel', [], 10],
])(
  '%s has dog levels after at most so many free dogs, which then come by chance again',
  async (_, dogs, most) => {
    const game = await testConnection({ star: 60 });
    giveDogs(game, ...dogs);
    const drawTomorrow = () => {
      game.skip(DAY);
      return (game.ask('pet_market/get_free_gift', {}) as SingleDraw).pet_info!.evaluate;
    };
    const hasLevels = () =>
      (game.ask('breed_pet/pet_level_system_info', {}) as { state: number }).state === 2;

    // A lucky draw may end the loop early, so `most` is only an upper bound. In the array below,
    // the levels are read before the extra draw is made.
    for (let drawn = 0; drawn < most && !hasLevels(); drawn++) drawTomorrow();
    expect([hasLevels(), drawTomorrow() < Grade.SSS]).toEqual([true, true]);
  },
);
