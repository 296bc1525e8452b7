/*
 * Plays two ways in which a new adult finds its kind full, once from a ticket and once from a
 * raised puppy. Both tests decline the question first and expect nothing to be sold, then accept
 * it and expect the cheapest dog to go.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { answerBox } from '#testing/answerBox';
import { recordNotifications } from '#testing/notifications';
import { testYard, yardHub } from '#testing/testYard';
import { closeDogCards } from '../cards/openCards';
import { PetBreedInfoView } from '../cards/puppy/PetBreedInfoView';
import { UsePetTicketView } from '../choice/UsePetTicketView';

afterEach(() => stage.destroyChildren());

test('a chosen dog stays although its kind is full of better ones, if the player lets one go', async () => {
  // Four dogs fill the kind, so the chosen one, of grade 6, needs a place.
  const better = [7, 8, 9, 9].map((evaluate) => ({ type: '1001', evaluate }));
  const game = await testYard(better, { coin: 0, bag: { [T.CHOOSE_PET_TICKET_SS]: 1 } });
  const grades = () => game.player.dogs.map(({ evaluate }) => evaluate);
  const tips = recordNotifications('SHOW_TIPS');
  game.advance(1000);
  const page = findView(UsePetTicketView)!;
  tap(page.btnLeft);
  const press = (name: 'btnCancel' | 'btnConfirm') => {
    tap(page.done);
    game.advance(1000);
    answerBox(name);
    game.advance(2000);
  };
  // Declining comes first and must leave dogs and coins as they were, so that the same page can be
  // confirmed next.
  press('btnCancel');
  expect({ grades: grades(), coin: game.player.coin }).toEqual({ grades: [7, 8, 9, 9], coin: 0 });
  // Grade 7 is sold for 9,000 although the new dog is of grade 6.
  press('btnConfirm');
  expect({ grades: grades(), coin: game.player.coin }).toEqual({ grades: [8, 9, 9, 6], coin: 9000 });
  // The tip about the sale waits for the cards that reveal the new dog to close.
  closeDogCards();
  game.advance(5000);
  expect(tips).toContainEqual(['SHOW_TIPS', { text: '柴犬住满了，SSS级的那只卖了9,000金币' }]);
});

test('a puppy that outgrows dogs with names takes the place of the cheapest, if the player lets that one go', async () => {
  const named = [1, 2, 3, 3].map((evaluate) => ({ type: '1001', evaluate, is_dear: 1 as const }));
  const puppy = { type: '1001', race_ratio: 9900, upgrade_times: 4 };
  const game = await testYard([...named, puppy], { dogfood_cnt: 30 });
  game.advance(1000);
  tap(yardHub().puppies.beds[0]!.boxPuppy);
  const card = game.opened(PetBreedInfoView);
  const raise = (name: 'btnCancel' | 'btnConfirm') => {
    tap(card.btnOdds);
    game.advance(1000);
    answerBox(name);
    game.advance(3000);
    return game.player.dogs.map((dog) => dog.evaluate);
  };
  // The puppy, still of grade 0, stays in the list when the player declines.
  expect(raise('btnCancel')).toEqual([1, 2, 3, 3, 0]);
  // Grade 1 is gone, and the puppy's grade is checked as a bound: it must beat the 3s.
  expect(raise('btnConfirm')).toEqual([2, 3, 3, expect.toSatisfy((grade) => grade > 3)]);
});
