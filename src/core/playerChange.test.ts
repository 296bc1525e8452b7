/*
 * Checks that a change of player drops a `perPlayer` manager with its timer and waiting handler,
 * and empties a registered store.
 */
import { expect, it } from 'vitest';
import { claimCount, clock, Handler } from '#engine';
import { onPlayerChange, perPlayer, playerId, setPlayer } from './playerChange';

it('resets all per-player state when the player changes', () => {
  const received: string[] = [];
  class Shelter {
    readonly dogs: string[] = [];
    constructor() {
      clock.loop(1000, this, this.feed);
    }
    feed(): void {
      received.push('fed');
    }
  }
  const shelter = perPlayer(() => new Shelter());
  const bag = new Map([['bone', 3]]);
  onPlayerChange(() => bag.clear());

  setPlayer('ann');
  const anns = shelter();
  const lateAnswer = Handler.once(anns, () => received.push('late'));
  bag.set('bone', 1);
  // The same id returns early, so Ann's manager and the bag's one entry stay.
  setPlayer('ann');
  expect([shelter(), bag.size]).toEqual([anns, 1]);

  setPlayer('bob');
  // Ann's loop, if it still ran, would add three entries to `received` here.
  clock.advance(3000);
  lateAnswer.run();
  expect([playerId(), bag.size, claimCount(anns), received]).toEqual(['bob', 0, 0, []]);
  expect(shelter()).not.toBe(anns);
});
