/*
 * Tests the pets of events on a home map, from the events in the manager to the taps and timers of
 * the pets. `start` builds a home and records the three pet event notifications in `sent`. `show`
 * then plays the part of a loaded answer: it fills the manager and announces the events, upon
 * which `EventPets` adds and removes pets.
 */
import { expect, it } from 'vitest';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { tap } from '#engine/input/testing';
import { intercept } from '#testing/notifications';
import { enterHome, homeScene, testHome } from '#testing/testHome';
import { homeControl } from '../controlBar/homeControl';
import { homeData } from '../data/homeData';
import type { PetItem } from '../pets/map/PetItem';
import { homePets } from '../pets/requests';
import { lookAt } from '../pets/testing';
import { PET_EVENT_TYPE } from './enums';
import { PetEventManager } from './PetEventManager';
import type { PetEvent } from './wire';

const { PET_FOSTER, PET_RED_BAG, PET_RETURN_RED_BAG } = PET_EVENT_TYPE;

const pets = () => homeScene().homeMap!.petLayer.children as PetItem[];
const event = (event_type: PET_EVENT_TYPE, player_id: string, more?: Partial<PetEvent>): PetEvent => ({
  event_type,
  player_id,
  ...{ player_name: '', icon: '', star: 0, gender: 1, month_card_lv: 0 },
  event_status: 1,
  pet_name: '',
  reward_list: [{ type: 1, amount: 1 }],
  refresh_time: 0,
  ...more,
});

function show(...events: PetEvent[]): void {
  const manager = PetEventManager.getInstance();
  // `EventPets` compares this owner with the player to tell a visit, and with the shown home
  // before it places waiting pets again.
  manager.eventUserId = homeData().houseUserId;
  manager.allEvent = {};
  // Kinds keep the order in which they first appear, and that order decides which pet picks its
  // spot first.
  for (const one of events)
    manager.allEvent[one.event_type] = [...(manager.allEvent[one.event_type] ?? []), one];
  notify('CREATE_OR_UPDATE_EVENT_PETS', manager.allEvent);
}

async function start() {
  const game = await testHome(1060101);
  const sent = intercept('REQ_GET_PET_EVENTS', 'SHOW_PET_EVENT', 'HIDE_PET_EVENT');
  game.advance(1500);
  return { game, sent };
}

it('shows each of the first events on a spot of its own, until it is gone', async () => {
  const { sent } = await start();
  const gift = event(PET_RETURN_RED_BAG, 'a');
  show(
    gift,
    event(PET_RED_BAG, 'over', { event_status: -1 }),
    ...['a', 'b', 'c'].map((id) => event(PET_RED_BAG, id)),
  );
  // The gift and the first red bag both belong to player 'a', but their keys differ,
  // 'return_red_baga' and 'red_baga', so each has its own pet. The bag with status -1 gets none.
  expect(pets().map((pet) => pet.petType)).toEqual(['2001', '1001', '1001']);
  expect(new Set(pets().map((pet) => pet.petPosId)).size).toBe(3);
  show(gift);
  // The test doesn't advance the clock between the two taps, so the 500 ms throttle lets one of
  // them through.
  tap(lookAt(pets()[0]!));
  tap(pets()[0]!);
  expect([pets().length, sent]).toEqual([1, [['SHOW_PET_EVENT', gift]]]);
});

it("gives a pet that had no spot the next free one, and doesn't let it hold up a foster pet", async () => {
  await start();
  homePets().petPosList = ['pos_105_hongbao_pet_1', 'pos_106_jiyang_pet_1'];
  const rest = [event(PET_RETURN_RED_BAG, 'b'), event(PET_FOSTER, 'c', { pet_id: '1003' })];
  show(event(PET_RED_BAG, 'a'), ...rest);
  // The red bag takes the first spot. The return gift needs the same kind of spot and is skipped,
  // while the loop goes on to the foster pet.
  expect(pets().map((pet) => pet.petType)).toEqual(['1001', '1003']);
  show(...rest);
  // The gift's pet joins the layer after the foster pet, so the types are sorted before comparing.
  expect(
    pets()
      .map((pet) => pet.petType)
      .sort(),
  ).toEqual(['1003', '2001']);
});

it('shows a pet that had no spot once a new area has brought one', async () => {
  const { game } = await start();
  homePets().petPosList = [];
  show(event(PET_RED_BAG, 'a'));
  expect(pets()).toEqual([]);
  notify('CHOOSE_AREA_LOGIC', { goToNextArea: true, goToNextHouse: false, clear_mask: false });
  game.advance(500);
  expect(pets().length).toBe(1);
});

it('offers a foster request on the bar, and takes it away at its time', async () => {
  const { game, sent } = await start();
  // The delay is 5000 ms, and the two advances add up to 5600, so the timer fires during the
  // second one.
  show(event(PET_FOSTER, 'a', { refresh_time: Now() / 1000 + 5 }));
  game.advance(600);
  tap(homeControl()!.view.btnPetEvent);
  game.advance(5000);
  expect([pets(), sent.map(([name]) => name)]).toEqual([
    [],
    ['SHOW_PET_EVENT', 'HIDE_PET_EVENT', 'REQ_GET_PET_EVENTS'],
  ]);
  // An empty answer makes the bar check its entry again, since the manager kept the request after
  // its pet had gone.
  show();
  expect(homeControl()!.view.btnPetEvent.visible).toBe(false);
});

it('shows a visitor only the red bags that they may still steal from', async () => {
  const { game } = await start();
  game.as('bob');
  enterHome(game, 'bob');
  const robbed = { meta_info: { steal_list: [{ player_id: game.userId, icon: '', coin: 1 }] } };
  // Visitors don't see return gifts, and the steal list of 'b' already names `game.userId`, which
  // leaves 'c'.
  show(event(PET_RETURN_RED_BAG, 'a'), event(PET_RED_BAG, 'b', robbed), event(PET_RED_BAG, 'c'));
  expect(pets().map((pet) => pet.petType)).toEqual(['1001']);
});
