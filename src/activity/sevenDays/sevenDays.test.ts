/*
 * Plays the seven days against a test server: claims by tapping, new days, a late reply, a full
 * yard, and the rounds up to the last dog. `enter` waits for the page to open by itself, and
 * `states` reads what the player sees from the names of the pictures. Time only moves through the
 * game's own calls, so each step is followed by enough of it for replies and pauses.
 */
import { expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { inTurn } from '#server/faults';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { answerBox } from '#testing/answerBox';
import { giveDogs } from '#testing/giveDogs';
import { intercept } from '#testing/notifications';
import type { TestGame } from '#testing/testConnection';
import { enterHome, testHome } from '#testing/testHome';
import { SevenDaysView } from './SevenDaysView';
import { RoundDog } from './wire';

/**
 * The first round before any login has been counted; entering the home opens day 1.
 */
const fresh = { dogs: [RoundDog.SHIBA], opened: 0, last_day: 0, claimed: [] };

/** Enters the home, where the page opens by itself for each player, although all tests share a device. */
async function enter(seven_days: PlayerState['seven_days'] = fresh): Promise<TestGame> {
  // Copied because the game changes this state as it runs, and `fresh` is shared by the tests.
  const game = await testHome(1020101, { star: 20, seven_days: structuredClone(seven_days) });
  game.until(() => findView(SevenDaysView) !== null);
  game.advance(1000);
  return game;
}

const view = () => findView(SevenDaysView)!;
/**
 * The state of each day in order, taken from its skin: `icon_optional_1.png` gives `optional`.
 */
const states = () =>
  [1, 2, 3, 4, 5, 6, 7].map(
    (day) =>
      view()
        .dayImage(day)
        .skin.match(/icon_(\w+)_\d(?:_\d)?\.png/)![1],
  );

test('opens by itself once a day, pays a day once, and opens another with the next login', async () => {
  const game = await enter();
  const awards = intercept('COMMON_GET_AWARD');
  expect(states()).toEqual(['optional', ...Array(6).fill('ordinary')]);
  const before = game.player.coin;
  tap(view().imgDay1);
  // The second tap comes at once and must not pay again.
  tap(view().imgDay1);
  game.advance(1000);
  expect({ paid: game.player.coin - before, awards: awards.length, day1: states()[0] }).toEqual({
    paid: 5000,
    awards: 1,
    day1: 'selected',
  });

  tap(view().btnClose);
  game.advance(1000);
  enterHome(game);
  game.advance(3000);
  // It is still the same day, so entering the home again doesn't open the page.
  expect(findView(SevenDaysView)).toBeNull();
  game.skip(DAY);
  enterHome(game);
  game.advance(3000);
  expect(states().slice(0, 3)).toEqual(['selected', 'optional', 'ordinary']);
});

test('a page that stays open shows the day that begins', async () => {
  const game = await enter();
  game.skip(DAY);
  game.advance(10_000);
  // Day 1 is still unclaimed, so both days can be claimed now.
  expect(states().slice(0, 3)).toEqual(['optional', 'optional', 'ordinary']);
});

test('the next round is offered even if the page closes before the last claim is confirmed', async () => {
  const game = await enter({ dogs: [RoundDog.SHIBA], opened: 7, last_day: 0, claimed: [1, 2, 3, 4, 5, 6] });
  intercept('COMMON_GET_AWARD');
  const stories = intercept('TRIGGER_DIALOG');
  // Set only after entering, so that the delay hits the claim and not the loading of the page.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 2000 });
  tap(view().imgDay7);
  tap(view().btnClose);
  // Covers the delay of 2000 ms, the new query for the states, and the pause of 1000 ms before the
  // story.
  game.advance(6000);
  // Exactly one: closing finds day 7 unclaimed and offers nothing, and the late record makes the
  // offer.
  expect(stories).toHaveLength(1);
});

test('the dog of the last day stays, and so does the one of the story; the player is asked for its place', async () => {
  const game = await enter({ dogs: [RoundDog.SHIBA], opened: 7, last_day: 0, claimed: [1, 2, 3, 4, 5, 6] });
  giveDogs(
    game,
    { type: '1001', evaluate: 3, name: '豆豆', is_dear: 1 },
    ...[8, 9].map((evaluate) => ({ type: '1001', evaluate })),
  );
  // The player has just visited somebody.
  notify('REQ_GET_PET_BREED_INFO', game.as('bob').player.user_id);
  game.advance(1000);
  const awards = intercept('COMMON_GET_AWARD');
  tap(view().imgDay7);
  game.advance(1000);
  // The claim waits for the player's answer, so the day can still be claimed.
  expect(states()[6]).toBe('optional');
  answerBox('btnConfirm');
  game.advance(1000);
  // The dog with 8 makes room. The dear one with 3 and the new one with 5 stay, although both have
  // lower values.
  expect(game.player.dogs.map(({ evaluate }) => evaluate)).toEqual([3, 9, 5]);
  expect(awards).toMatchObject([
    ['COMMON_GET_AWARD', { data: [{ type: RoundDog.SHIBA, attr: { evaluate: 5 } }] }],
  ]);
});

test('after a finished round the player picks the next dog, and the last one is the one that is missing', async () => {
  const game = await enter({
    dogs: [RoundDog.SHIBA, RoundDog.POODLE],
    opened: 7,
    last_day: 0,
    claimed: [1, 2, 3, 4, 5, 6],
  });
  const awards = intercept('COMMON_GET_AWARD');
  tap(view().imgDay7);
  game.advance(1000);
  expect(awards[0]![1]).toMatchObject({ data: [{ type: RoundDog.POODLE, attr: { type: '1004' } }] });

  // With a Shiba and a poodle had, the story offers a husky or a corgi. After the husky there is
  // no choice, and the server is left to start the mystery round.
  for (const next of [RoundDog.HUSKY, RoundDog.MYSTERY]) {
    tap(view().btnClose);
    game.until(skipDialogue);
    game.until(() => findView(SevenDaysView) !== null);
    game.advance(1000);
    expect(game.player.seven_days.dogs.at(-1)).toBe(next);
    // The new round has unclaimed days, so another start is answered with `UNCLAIMED_DAYS`.
    expect(game.ask('repeat_7d/sevenday_start_next', { user_id: '', pet_type: '' })).toEqual({ ret_code: 1 });
    // Jumps to the last day of the round by changing the player's state directly.
    Object.assign(game.player.seven_days, { opened: 7, claimed: [1, 2, 3, 4, 5, 6] });
    expect(game.ask('7d/sevenday_get_reward', { day: 6 })).toHaveProperty('reason');
    game.ask('7d/sevenday_get_reward', { day: 7 });
    // Closes without the button, which would offer the next round from an outdated record. Opening
    // the page again loads the claimed day 7.
    view().closeView();
    game.advance(1000);
    notify('SHOW_SEVEN_DAYS_VIEW', {});
    game.advance(1000);
  }
  // The mystery round brought the corgi, the only one of the three that was still missing.
  expect(game.player.dogs.map(({ type }) => type)).toEqual(['1004', '1003', '1002']);

  // After four rounds `storyAfter` has no story left.
  tap(view().btnClose);
  game.advance(5000);
  expect({
    dialogue: skipDialogue(),
    entry: PlayerProxy.getCurPlayerProxy().views.viewShouldShow(VIEW_TYPE.SEVEN_DAY),
  }).toEqual({
    dialogue: false,
    entry: false,
  });
});
