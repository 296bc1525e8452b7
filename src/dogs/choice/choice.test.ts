/*
 * Plays the two choosing pages through a simulated game, with real taps and drags on the views and
 * time moved on by hand. The results are read from the player's data as well as from the pages, so
 * the requests behind the buttons are covered too. The stage is emptied after each test, because
 * views are found by class and a leftover page would be picked up by the next one.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { drag, tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { answerBox } from '#testing/answerBox';
import { testGame } from '#testing/testGame';
import { testYard } from '#testing/testYard';
import { closeDogCards } from '../cards/openCards';
import { ChooseNewPetView } from './ChooseNewPetView';
import { UsePetTicketView } from './UsePetTicketView';

afterEach(() => stage.destroyChildren());

test('arrows, drags and taps turn the carousel within its ends, and the centred kind is unlocked', async () => {
  const game = await testYard(undefined, {
    breed_locks: { unlocked: {}, achieve_level: 5, play_days: 2, last_day: 0 },
  });
  notify('SHOW_CHOOSE_NEW_PET_VIEW', { selectDogList: [1005, 1006, 1007, 1010] });
  game.advance(1000);
  const view = findView(ChooseNewPetView)!;
  // Half a second outlasts the longest turn here, which is three cards or 300 ms.
  const after = (turn: () => void) => {
    turn();
    game.advance(500);
    return view.carousel.selectType;
  };
  // The four kinds start at index 2, 1007. The short drag falls back to 1006, and the long one
  // stops at the end, 1005. The tap hits the middle of the next card to the right, at 360 + 2 ×
  // 0.55 × 230 = 613. The last drag passes 1007 and reaches 1010.
  expect([
    view.carousel.selectType,
    after(() => tap(view.btnLeft)),
    after(() => drag(view.boxControl, 80, 0)),
    after(() => drag(view.boxControl, 340, 0)),
    after(() => tap(view.boxControl, { x: 613, y: 220 })),
    after(() => drag(view.boxControl, -340, 0)),
  ]).toEqual([1007, 1006, 1006, 1005, 1006, 1010]);
  // The last kind is at position -1, where there is nothing further to the right.
  expect([view.btnLeft.visible, view.btnRight.visible]).toEqual([true, false]);
  after(() => tap(view.done));
  expect(Object.keys(game.player.breed_locks.unlocked)).toEqual(['1010']);
});

test('a kind that gifts have filled is only unlocked if the player lets one of its dogs go', async () => {
  const game = await testYard(Array(4).fill({ type: '1005', evaluate: 6 }), {
    breed_locks: { unlocked: {}, achieve_level: 5, play_days: 2, last_day: 0 },
  });
  notify('SHOW_CHOOSE_NEW_PET_VIEW', { selectDogList: [1005] });
  const view = game.opened(ChooseNewPetView);
  const answer = (name: 'btnCancel' | 'btnConfirm') => {
    // Each answer lets 2000 ms pass, which also outlasts the 1000 ms throttle on `done`, so the
    // second tap counts.
    tap(view.done);
    game.advance(1000);
    answerBox(name);
    game.advance(1000);
    return game.player.dogs.map(({ evaluate }) => evaluate);
  };
  // Refusing changes nothing. Agreeing removes one dog of grade 6, and the dog that comes with the
  // kind joins at the end with grade 5.
  expect([answer('btnCancel'), answer('btnConfirm')]).toEqual([
    [6, 6, 6, 6],
    [6, 6, 6, 5],
  ]);
});

test('in the yard a ticket is used once, the page returns for the next, and it can be put off', async () => {
  const game = await testYard(undefined, { bag: { [T.CHOOSE_PET_TICKET_SS]: 2 } });
  game.advance(1000);
  const first = findView(UsePetTicketView)!;
  tap(first.btnLeft);
  tap(first.done);
  // The second tap must not spend the other ticket. The single new dog expected below shows that
  // it didn't.
  tap(first.done);
  game.advance(2000);
  closeDogCards();
  game.advance(2500);
  expect([first.destroyed, game.player.dogs.slice(1)]).toMatchObject([true, [{ type: '1001', evaluate: 6 }]]);
  // One ticket is still left here, so only the postponement keeps the page away.
  tap(findView(UsePetTicketView)!.btnClose);
  game.advance(2000);
  expect(findView(UsePetTicketView)).toBeNull();
});

test('on the board the chosen dog flies away, and a kind that is not on offer costs no ticket', async () => {
  const game = await testGame({ star: 60, bag: { [T.CHOOSE_PET_TICKET_S]: 1 } });
  const item_list = [{ type: T.CHOOSE_PET_TICKET_S, amount: 1 }];
  // Kind 1010 is refused with a reason. The same ticket still opens the page afterwards, so it
  // wasn't spent.
  expect(game.ask('item/use_item', { user_id: '', item_list, use_param: { pet_type: 1010 } })).toHaveProperty(
    'reason',
  );
  notify('REQ_SYNC_PROP', [T.CHOOSE_PET_TICKET_S]);
  game.advance(2000);
  tap(findView(UsePetTicketView)!.done);
  game.advance(2000);
  // The carousel wasn't turned, so the dog is of the kind centred at the start.
  expect([findView(UsePetTicketView), game.player.dogs]).toMatchObject([
    null,
    [{ type: '1005', evaluate: 5 }],
  ]);
});
