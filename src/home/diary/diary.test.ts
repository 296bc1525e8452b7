/*
 * Logs in repeatedly on a test connection and follows the count of diary days and the mark that
 * the day's page was shown.
 */
import { expect, it } from 'vitest';
import { notify } from '#core/GameFacade';
import { testConnection } from '#testing/testConnection';
import { homeDiary } from '#ui/entry/homeDiary';
import { HomeDiaryCommand } from './HomeDiaryCommand';

it('has a page for each login day, which is shown once', async () => {
  HomeDiaryCommand.register();
  const game = await testConnection({ diary_days: 4 });
  const come = () => {
    notify('REGISTER_STREAM');
    game.advance(1000);
    return [game.player.diary_days, game.player.diary_days_showed];
  };
  // A second login on the same day doesn't count again.
  expect([come(), come()]).toEqual([
    [5, 0],
    [5, 0],
  ]);
  notify('HOME_DIARY_SHOWN');
  game.advance(1000);
  expect([homeDiary.showed, come()]).toEqual([1, [5, 1]]);
  // Moving the stored day back makes the next login a new day: the count goes to 6 and the mark
  // returns to 0.
  game.player.diary_day--;
  expect(come()).toEqual([6, 0]);
});
