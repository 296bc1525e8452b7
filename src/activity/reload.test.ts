/*
 * Checks that activity pages which stay open follow changes they weren't told of. One test alters
 * the player's data behind the client and then sends `RESYNC_PLAYER`, the other moves the clock
 * into a new day. Both compare what is on the page before and after.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { findView } from '#scene/view/openView';
import { DAY, HOUR } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { testGame } from '#testing/testGame';
import { KingDogAdoptView } from './adoption/KingDogAdoptView';
import { CatAdventureView } from './catAdventure/CatAdventureView';
import { DogAdventureView } from './dogAdventure/DogAdventureView';
import { enterActivity } from './framework/testing';
import { MarblesHandbookView } from './marbles/MarblesHandbookView';

afterEach(() => stage.destroyChildren());

test('open activities catch up with what was missed during a reconnect', async () => {
  const game = await testGame({ star: 220 });
  giveDogs(game, { type: '1001', evaluate: 5 });
  // Each text is what `set(7, 3, 5)` below must lead to: 7 tickets, 3 explored, 5 copters.
  const pages = [
    ['king_dog_adopt', () => findView(KingDogAdoptView)!.labTicketNum.text, '7/1'],
    ['dog_adventure', () => findView(DogAdventureView)!.labCount.text, '3/10'],
    ['cat_adventure', () => findView(CatAdventureView)!.textNun.text, '5'],
  ] as const;
  // Writes straight to the player's data without a reply to the client, as if the news had been
  // lost.
  const set = (tickets: number, explored: number, copters: number) => {
    Object.assign(game.player.bag, { [T.KING_DOG_TICKET]: tickets, [T.DRAGON_FLY]: copters });
    game.player.dog_adventure.explored = explored;
  };
  for (const [id, shown, expected] of pages) {
    set(0, 0, 0);
    enterActivity(game, id);
    // Makes sure that the page doesn't show the expected text from the start, which would prove
    // nothing.
    expect(shown()).not.toBe(expected);
    set(7, 3, 5);
    notify('RESYNC_PLAYER');
    game.advance(1000);
    expect(shown()).toBe(expected);
    // Closes the page, so that the next one is tried alone.
    notify('HIDE_LITTLE_ACTIVITY_VIEW', id);
    game.advance(1000);
  }
});

test('open activities begin the new day', async () => {
  const game = await testGame({ star: 220 });
  // The cat's round begins.
  game.skip(DAY);
  game.advance(1000);
  // With some energy spent, the new day has something to restore, and the text must change.
  game.player.cat_energy.spent = 5;
  enterActivity(game, 'cat_adventure');
  const energy = () => findView(CatAdventureView)!.costNum.text;
  const before = energy();
  game.skip(5 * HOUR);
  game.until(() => energy() !== before);

  game.ask('marbles_handbook/query_shop', {});
  // `until` is put three days further on, past the day skipped below, so what frees the button is
  // the new day and not the end of that term.
  Object.assign(game.player.marble_shop, { refreshes: 30, until: game.player.marble_shop.until + 3 * DAY });
  enterActivity(game, 'marbles_handbook');
  const button = findView(MarblesHandbookView)!.btnRefreshShop;
  expect(button.disabled).toBe(true);
  game.skip(DAY);
  game.until(() => !button.disabled);
});
