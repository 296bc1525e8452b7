/*
 * Takes Ann and Bob through one continuous story in two open pages on one server. An action in one
 * page is confirmed on a screen or in the server's state before the next begins, because joining
 * needs the family and accepting needs the gift.
 */
import { expect, test, vi } from 'vitest';
import { browserJourneys } from './game';
import { openPair, WAY_BACK } from './pair';

const openGame = browserJourneys();

/**
 * With this as a fixed roll, `chance` succeeds for probabilities above 0.2, and `pick` takes the
 * first of up to four elements: 0.2 × 4 = 0.8, rounded down to 0.
 */
const WIN = 0.2;

test('two players meet in a family, chat, give and steal', async () => {
  const { games, players } = await openPair(openGame, ['Ann', 'Bob']);
  const [[anns, bobs], [ann, bob]] = [games, players];
  await anns.tapUntil(['btn_bulid', 'boxFamily'], () => anns.shows('btnBuild'));
  await anns.write('name_input', 'Friends');
  await anns.tapUntil(['btnBuild'], () => ann().family_id);
  await bobs.tapUntil(['btn_search', 'boxFamily'], () => bobs.shows('btnSearch'));
  await bobs.write('search_input', 'Friends');
  // Ann's id is already set, so the two can't match by both being unset.
  await bobs.tapUntil(['reconfirmBtn', 'Join'], () => bob().family_id === ann().family_id);
  await anns.write('family_textinput', 'Hello Bob');
  await expect.poll(() => bobs.texts('familyChatPanel')).toContain('Hello Bob');
  await bobs.write('family_textinput', 'Hi Ann');
  await expect.poll(() => anns.texts('familyChatPanel')).toContain('Hi Ann');

  const fromAnn = () => bob().family_gifts.filter(({ user_id }) => user_id === 'Ann').length;
  await anns.tapUntil(['btnBuyGEMS', 'btnAccept', 'btnUnionGift'], fromAnn);
  await bobs.tapUntil(['done', 'btnShowoff', 'unionGift', 'btnUnionGift'], () => fromAnn() === 0);

  const toYards = ['btnTabCandidate', 'btnVisitorList', 'boxPetVisitor', 'btn_breed', ...WAY_BACK];
  await anns.tapUntil(toYards, () => anns.shows('listCandidate'));
  // Bob's yard comes first, since he has about as many stars.
  const luck = vi.spyOn(anns.server.random, 'next').mockReturnValue(WIN);
  await anns.tapUntil(['btnDoTask', 'gold'], () => bob().guest_book.visits.length);
  // Until here every roll on the server gave the same number.
  luck.mockRestore();
  const notice = async () =>
    (await bobs.texts()).some((text) => text.startsWith('Raids while you were away: 1'));
  await bobs.tapUntil(['btn_breed', ...WAY_BACK], notice);
  expect([...anns.errors, ...bobs.errors]).toEqual([]);
});
