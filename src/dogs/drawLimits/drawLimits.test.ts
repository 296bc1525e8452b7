/*
 * Plays the accessory lottery on a test server up to its daily limit and into the next day,
 * comparing the count shown with the tickets left in the bag.
 */
import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { DAY } from '#server/time/days';
import { testGame } from '#testing/testGame';
import { GambleAuthMgr } from './GambleAuthMgr';

test('a lottery refuses draws beyond the day’s limit without taking a ticket, and starts again the next day', async () => {
  const game = await testGame({ star: 200, bag: { [T.ACCESSORY_TICKET]: 12 } });
  const left = () => GambleAuthMgr.getInstance().concatGambleCountShowString('DogAccessory');
  const roll = (mode: 1 | 2) => {
    game.ask('dog_accessory/roll', { mode });
    return { left: left(), tickets: game.player.bag[T.ACCESSORY_TICKET] };
  };
  // The entries run in order: mode 2 takes 10 of the 12 tickets, so the refused single draw must
  // leave 2.
  expect([left(), roll(2), roll(1)]).toEqual([
    '10/10',
    { left: '0/10', tickets: 2 },
    { left: '0/10', tickets: 2 },
  ]);
  // Pages ask this before they offer tickets.
  const isOffered = () => GambleAuthMgr.getInstance().checkDrawsLeft('DogAccessory');
  expect(isOffered()).toBe(false);
  // Midnight on the device isn't the server's.
  notify('GLOBAL_EVENT_CROSS_DAY');
  // `checkDay` compares server days, so the event alone must not clear the counts.
  expect(isOffered()).toBe(false);
  game.skip(DAY);
  game.advance(2000);
  expect([left(), roll(1)]).toEqual(['10/10', { left: '9/10', tickets: 1 }]);
  expect(isOffered()).toBe(true);
});
