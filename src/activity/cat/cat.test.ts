/*
 * Plays the cat exchange as a player would: the tests tap nodes of the page, move the game's time
 * on with `advance` and `until`, and then compare the page or the player's record. `openExchange`
 * builds on `home`, and both take a partial state that overrides the defaults. Delayed replies
 * from `misbehave` bring about the moments at which a timer and a request overlap. The test of the
 * task rewards leaves the page out and asks the server directly.
 */
import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap, type } from '#engine/input/testing';
import { PetNameView } from '#home/pets/naming/PetNameView';
import { lookAt, mapPet } from '#home/pets/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { SHARE_TYPE } from '#platform/share/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetID, PetStatus } from '#player/records/enums';
import { findView } from '#scene/view/openView';
import { adoptPet, recordOf } from '#server/home/pets/pets';
import { guideFlagsDone } from '#server/hud/guides/progress';
import type { PlayerState } from '#server/State';
import { intercept } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { enterHome, testHome } from '#testing/testHome';
import { ExchangeCatView } from './ExchangeCatView';

const CAT = PetID.DEFAULT_CAT;
/**
 * Looks the page up anew at each call, since it opens and closes during a test. Despite the `!` it
 * can return null, which the tests use to wait for the page and to see that it has closed.
 */
const page = () => findView(ExchangeCatView)!;
const claimButton = (task: 1 | 2 | 3) => page()[`boxReward${task}`].getChildByName('imgReceivable');
/**
 * A bag without an entry for fish counts as 0.
 */
const fish = (game: TestGame) => game.player.bag[T.FISH_ITEM] ?? 0;

/** A home in which the cat waits. */
async function home(state: Partial<PlayerState> = {}): Promise<TestGame> {
  // `state` is spread last, so a test can replace the stars and wheels as well as add fields.
  const game = await testHome(1030101, { star: 60, wheels: 120, ...state });
  game.advance(2000);
  return game;
}

async function openExchange(state: Partial<PlayerState> = {}): Promise<TestGame> {
  const game = await home(state);
  tap(lookAt(mapPet(CAT)!));
  game.until(() => page() !== null);
  game.advance(1000);
  return game;
}

test('the cat on the map is won with fish, moves in, and gets a name', async () => {
  // One fish short of the 10 that are needed, so a single claim from the first task makes the cat
  // available.
  const game = await openExchange({ bag: { [T.FISH_ITEM]: 9 } });
  tap(claimButton(1));
  // The second tap must not claim again: 9 + 1 gives the 10 expected below.
  tap(claimButton(1));
  game.until(() => page().getCatBtn.visible);
  expect(fish(game)).toBe(10);
  tap(page().getCatBtn);
  // A double tap here must still lead to a single exchange, which takes the 10 fish down to 0.
  tap(page().getCatBtn);
  game.until(() => findView(PetNameView) !== null);
  game.advance(1000);
  type(findView(PetNameView)!.input, 'Miso');
  tap(findView(PetNameView)!.btnOK);
  game.advance(1500);
  const { petStatus, petName } = recordOf(game.player, CAT);
  expect({ petStatus, petName, fish: fish(game) }).toEqual({
    petStatus: PetStatus.INHOME,
    petName: 'Miso',
    fish: 0,
  });

  // The map's cat is now at home: a tap no longer opens the exchange.
  expect(mapPet(CAT)!.overlays.bubble.visible).toBe(false);
  tap(lookAt(mapPet(CAT)!));
  game.advance(1000);
  expect(page()).toBeNull();
});

test('fish and tasks that were missed during a reconnect are shown', async () => {
  const game = await openExchange();
  // Moves the wheels on to their second task behind the page's back. With the fish added below,
  // the page is out of date until `RESYNC_PLAYER` makes it draw 3 fish and the second task's
  // reward of 2.
  game.player.cat_tasks[1] = 1;
  const { bag } = PlayerProxy.getCurPlayerProxy();
  bag.addProp([{ type: T.FISH_ITEM, amount: 3 }]);
  notify('RESYNC_PLAYER');
  game.advance(1000);
  const shown = page().fishes.children.filter(
    ({ childName, visible }) => /^fish0/.test(childName) && visible,
  );
  expect([shown.length, page().boxReward1.getChildByName('labelNum').text]).toEqual([3, 'x2']);
});

test('the first visit is guided, and leads to the task list', async () => {
  // The other guides count as done, so the dialogues skipped below belong to this one.
  const game = await openExchange({ guide: { ...guideFlagsDone, guide_exchange_cat: 0 } });
  // `skipDialogue` serves as the condition itself: time runs on until there was a dialogue to
  // skip.
  game.until(skipDialogue);
  game.advance(2000);
  // The new list takes 500 ms, but the test looks after 200. The claim button must thus have been
  // hidden by the claim itself and not by the next list.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'task_list' ? { kind: 'delayReply', ms: 500 } : undefined;
  tap(claimButton(1));
  game.advance(200);
  expect(claimButton(1).visible).toBe(false);
  game.until(skipDialogue);
  game.advance(1500);
  // Set up before the tap, because the notification is expected while the page closes.
  const opened = intercept('TRY_OPEN_TASK_LIST');
  tap(page().btnClose);
  game.advance(1500);
  expect({ fish: fish(game), opened: opened.length, guide: game.player.guide.guide_exchange_cat }).toEqual({
    fish: 1,
    opened: 1,
    guide: 1,
  });
});

test('wheels and stars bring enough fish, and a friend brings some sooner', async () => {
  const game = await home({ star: 70, wheels: 400 });
  const claim = (task_type: number) => game.ask('exchangeCat/get_reward', { task_type });
  // Four wheel tasks and four star tasks add up to exactly the 10 fish needed, without any
  // invitation.
  for (const task of [1, 1, 1, 1, 2, 2, 2, 2]) claim(task);
  expect(fish(game)).toBe(10);
  // Nobody has followed the invitation yet, so the third kind is refused. The same claim succeeds
  // once bob has opened the link.
  expect(claim(3)).toHaveProperty('reason');
  const bob = game.as('bob');
  const share_type = SHARE_TYPE.SHARE_EXCHANGE_CAT;
  bob.request('social/follow_share_link', { share_type, player_id: game.userId, query: {} });
  expect(claim(3)).toMatchObject({ reward: [{ type: T.FISH_ITEM, amount: 3 }] });
  expect(game.ask('exchangeCat/choose_cat', { pet_id: 2001 })).toEqual({ pet_id: 2001 });
  expect(game.ask('exchangeCat/choose_cat', { pet_id: 2001 })).toHaveProperty('reason');
  expect(game.ask('exchangeCat/task_list', {})).toEqual({});
});

test('a cat whose page closed before the reply is introduced all the same', async () => {
  const game = await openExchange({ bag: { [T.FISH_ITEM]: 10 } });
  game.until(() => page().getCatBtn.visible);
  // The reply takes 3000 ms, longer than the 1200 the page waits. At 2500 the page is closed with
  // the reply still due, and the naming page must open afterwards nonetheless.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'choose_cat' ? { kind: 'delayReply', ms: 3000 } : undefined;
  tap(page().getCatBtn);
  game.advance(2500);
  expect(page()).toBeNull();
  game.until(() => findView(PetNameView) !== null);
});

test('the cat comes when its entry opens, and both pets fit into a house with one area', async () => {
  // One star below the 46 at which the cat appears on the map.
  const game = await testHome(1010101, { star: 45 });
  expect(mapPet(CAT)).toBeUndefined();
  game.player.star = 46;
  // The star was changed on the server's record, so the client has to fetch it before the cat's
  // entry can open.
  notify('REQ_SYNC_BASIC_INFO');
  game.until(() => mapPet(CAT) !== undefined);
  for (const pet of Object.values(PetID)) adoptPet(game.player, pet, 'Miso');
  notify('REQ_GET_PET');
  game.advance(200);
  enterHome(game);
  game.advance(1000);
  expect([mapPet(CAT), mapPet(PetID.DEFAULT_DOG)]).not.toContain(undefined);
});
