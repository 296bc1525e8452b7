/*
 * Plays pet events through the real pages against a test server, with simulated time and fixed
 * random draws. `start` supplies a home and two other players, and `openOwn` or `open` brings up
 * the page. The tests then tap buttons, advance the clock past the animations and compare coins,
 * pages and stored events. A few cases skip the page and check server replies or the odds
 * directly.
 */
import { expect, it } from 'vitest';
import { notify } from '#core/GameFacade';
import { press, tap, touch } from '#engine/input/testing';
import { PetInitStatus } from '#player/records/enums';
import { findView } from '#scene/view/openView';
import { askToFoster } from '#server/home/events/foster';
import { sendRedBag } from '#server/home/events/redBags';
import { adoptPet, recordOf } from '#server/home/pets/pets';
import { DAY, HOUR } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { enterHome, testHome } from '#testing/testHome';
import { homeControl } from '../controlBar/homeControl';
import { lookAt, mapPet } from '../pets/testing';
import { PET_EVENT_TYPE, RedBagAnswer } from './enums';
import { PetEventManager } from './PetEventManager';
import { PetEventView } from './page/PetEventView';
import { sendUpdatePetEvent } from './requests';
import { stealOdds } from './rules';
import { bagPets, tapBagPet } from './testing';

const { PET_RED_BAG, PET_RETURN_RED_BAG, PET_FOSTER } = PET_EVENT_TYPE;
/**
 * `stealOdds` lies between 0.2 and 0.9, so a draw of 0 falls below any odds and 0.99 above them.
 */
const [WIN, LOSS] = [0, 0.99];

/**
 * Looks the page up afresh on each call, so it gives null once the page has closed, which several
 * tests expect.
 */
const page = () => findView(PetEventView)!;

async function start() {
  const game = await testHome(1060101);
  const server = game.server!;
  // Eve stays a game of her own because she sends requests; bob is reduced to the pair of server
  // and player that `sendRedBag` takes.
  const [, eve] = [game.as('bob'), game.as('eve')];
  const bob = { server, player: server.state.player('bob')! };
  const draw = (value: number) => Object.assign(server.random, { next: () => value });
  return { game, bob, eve, draw };
}

function open(game: TestGame, tapIt = tapBagPet): void {
  game.advance(1500);
  tapIt();
  game.advance(600);
}

/**
 * The events were put on the server after the home was entered, so they must be fetched before a
 * pet can be tapped.
 */
function openOwn(game: TestGame, tapIt?: () => void): void {
  notify('REQ_GET_PET_EVENTS');
  open(game, tapIt);
}

// The packs of 600 and 400 make 1000 coins. Doubling pays 2000, a theft of 32 leaves 968, and
// restoring the bag brings back 1000.
it.each([
  ['redBagBtn', false, 1000],
  ['redBagBtnDouble', false, 2000],
  ['redBagBtn', true, 968],
  ['redBagOrigin', true, 1000],
] as const)(
  'pays a red bag once with %s (robbed: %s), and thanks its sender',
  async (button, isRobbed, coins) => {
    const { game, bob, eve, draw } = await start();
    const { coin } = game.player;
    for (const pack of [600, 400]) sendRedBag(bob, game.player, pack);
    draw(WIN);
    if (isRobbed)
      eve.request('pet_event/steal_pet_red_bag', { player_id: game.userId, sender_id: 'bob', by_ad: 0 });
    openOwn(game);
    tap(page()[button]);
    // Long enough for the countdown of 800 ms and the closing delay of 1000 ms, as well as the
    // coin sync 700 ms after the reply.
    game.advance(3000);
    expect([game.player.coin - coin, page(), bagPets(), game.player.pet_events]).toEqual([
      coins,
      null,
      [],
      [],
    ]);
    expect(bob.player.pet_events).toMatchObject([{ event_type: PET_RETURN_RED_BAG, player_id: game.userId }]);
  },
);

it.each([
  [PET_RED_BAG, 'redBagBtn', 'closeRedbagBtn'],
  [PET_RETURN_RED_BAG, 'returnRedbagBtn', 'closeReturnBtn'],
] as const)('shows the coins of a %s to a player who is quick to close it', async (kind, button, closer) => {
  const { game, bob } = await start();
  sendRedBag(bob, game.player, 600, kind);
  openOwn(game);
  // The delay leaves a gap between click and reply in which the closer is tapped. If it weren't
  // held, the page would close before any coins flew.
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 500 });
  const flights = intercept('FLY_COIN');
  tap(page()[button]);
  tap(page()[closer]);
  game.advance(3000);
  expect([flights.length > 0, page()]).toEqual([true, null]);
});

it("seats one guest at a time beside the player's own pets in a house with a single room", async () => {
  const game = await testHome(2010101, { star: 60 });
  const { server, player } = game;
  // Neither a dressed dog nor the waiting cat walks about.
  adoptPet(player).clothes = 1001000;
  for (const name of ['bob', 'eve'])
    sendRedBag({ server: server!, player: game.as(name).player }, player, 100);
  enterHome(game);
  game.advance(1500);
  for (const guests of [2, 1]) {
    // Both bags are stored, but one guest at a time is on the map; the second appears after the
    // first has been answered.
    expect([player.pet_events.length, bagPets().length]).toEqual([guests, 1]);
    for (const own of ['1001', '2001']) {
      press(lookAt(mapPet(own)!));
      // Cancelling ends the touch without turning it into a tap on the pet.
      touch('cancel', { x: 0, y: 0 });
    }
    tapBagPet();
    game.advance(600);
    tap(page().redBagBtn);
    game.advance(3000);
  }
});

it("doesn't pay out a bag's page on the late reply about another bag", async () => {
  const { game, bob } = await start();
  sendRedBag(bob, game.player, 600);
  sendRedBag({ ...bob, player: game.server!.state.player('eve')! }, game.player, 400);
  openOwn(game);
  const other = PetEventManager.getInstance().allEvent[PET_RED_BAG]![1]!;
  // Sent past the page and without held controls, so the open page hears a reply about an event
  // that it doesn't show.
  sendUpdatePetEvent(other, RedBagAnswer.OPEN, []);
  game.advance(3000);
  // Had the page acted on that reply, it would have closed by now and there would be no button to
  // tap.
  tap(page().redBagBtn);
  game.advance(3000);
  expect(game.player.pet_events).toEqual([]);
});

it('flies no coins for a rejected answer, and lets the player try again', async () => {
  const { game, bob } = await start();
  const { coin } = game.player;
  sendRedBag(bob, game.player, 300, PET_RETURN_RED_BAG);
  openOwn(game);
  const flights = intercept('FLY_COIN');
  // The check at the start of the second round proves that the refusal in the first flew no coins.
  for (const fault of [{ kind: 'refuse' } as const, undefined]) {
    expect(flights).toEqual([]);
    // Limited to the answer itself, so the reload that follows a refusal still succeeds.
    game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'update_pet_event' ? fault : undefined);
    tap(page().returnRedbagBtn);
    game.advance(1000);
  }
  // The two flights are the two bursts of a gift without a rank wrapping. Bob's empty list shows
  // that a thank-you gift isn't answered with another.
  expect([game.player.coin - coin, flights.length, page(), bob.player.pet_events]).toEqual([
    300,
    2,
    null,
    [],
  ]);
});

// Agreeing to the end pays 3000 and leaves the event at status 0, adopted. Refusing later on pays
// nothing and removes the event.
it.each([
  [['disagreeBtn', 'doneBtn', 'doneBtn'], 3000, [0]],
  [['doneBtn', 'disagreeBtn'], 0, []],
] as const)('follows the foster story through %s', async (answers, reward, statuses) => {
  const { game, bob } = await start();
  const { coin } = game.player;
  askToFoster({ ...bob, player: game.player }, bob.player);
  openOwn(game, () => tap(homeControl()!.view.btnPetEvent));
  for (const answer of answers) {
    tap(page()[answer]);
    game.advance(1000);
  }
  tap(page().allrightBtn);
  expect([game.player.coin - coin, game.player.pet_events.map((event) => event.event_status)]).toEqual([
    reward,
    statuses,
  ]);
  game.skip(DAY);
  // Nothing is tapped here; the call just fetches the events again, a day later.
  openOwn(game, () => {});
  expect(game.player.pet_events).toEqual([]);
});

it.each([
  [[LOSS, WIN], 120],
  [[LOSS, LOSS, LOSS], 0],
])('lets a visitor try for a red bag until they win or run out of tries: %s', async (draws, gain) => {
  const { game, bob, draw } = await start();
  const { coin } = game.player;
  sendRedBag({ ...bob, player: game.server!.state.player('eve')! }, bob.player, 1000);
  enterHome(game, 'bob');
  open(game);
  for (const [i, value] of draws.entries()) {
    draw(value);
    // The first try is free, and later ones use the button that the page swaps in after a loss.
    tap(i === 0 ? page().stealRedbagBtn : page().stealAgainBtn);
    game.advance(3000);
    // The winning sector is centred on 9 o'clock, which is the needle's rotation 270.
    const offCentre = Math.abs(((page().wheel.getChildByName('needle').rotation - 90) % 360) - 180);
    // The sector spans 180 times the odds to either side of its centre. At rotation 1350 the
    // distance is 0; with odds of 0.5, anything under 90 lies inside.
    expect(offCentre < 180 * stealOdds(bob.player.pet_events[0]!, game.userId, 5)).toBe(value === WIN);
  }
  // After the last try the closing delay of 1100 ms is still running, as the spin took 2500 of the
  // 3000 ms.
  game.advance(2000);
  expect([game.player.coin - coin, page(), bagPets()]).toEqual([gain, null, []]);
});

it('rejects a second free try, a try after a success, and a try at the own bag', async () => {
  const { game, bob, eve, draw } = await start();
  sendRedBag(bob, game.player, 1000);
  sendRedBag(bob, game.server!.state.player('eve')!, 1000);
  // In order: a free try that loses, a second free one, an ad try that wins, another after the
  // win, and eve at her own bag. A lost try is still accepted, so the first gives false.
  const tries = [
    [game.userId, 0, LOSS],
    [game.userId, 0, WIN],
    [game.userId, 1, WIN],
    [game.userId, 1, WIN],
    ['eve', 0, WIN],
  ] as const;
  const rejected = tries.map(([player_id, by_ad, value]) => {
    draw(value);
    return 'reason' in eve.request('pet_event/steal_pet_red_bag', { player_id, sender_id: 'bob', by_ad });
  });
  expect(rejected).toEqual([false, true, false, true, true]);
});

it.each([
  [[1, 0], 3, 0, 0.3],
  [[1, 0], 3, 1, 0.5],
  [[0, 0], 6, 4, 0.9],
])('gives packs robbed %s times of %s, after %s tries, odds of %s', (thefts, limit, cnt, odds) => {
  // With a limit of 3, packs robbed once and not at all leave 5 thefts: 0.2 + 2 * 0.05 = 0.3, and
  // one earlier try adds 0.2. The last row leaves 12, counted as 7, and its 0.2 + 4 * 0.2 is
  // capped at 0.9.
  const meta_info = {
    redbag_steal_stat: Object.fromEntries(thefts.map((steal_cnt, i) => [i, { steal_cnt }])),
    user_steal_stat: { me: { cnt, cur_steal_index: 0, last_steal_index: -1 } },
  };
  expect(stealOdds({ reward_list: [], meta_info }, 'me', limit)).toBeCloseTo(odds);
});

it('lets neighbours send red bags, ask for fostering and thank for a bag', async () => {
  const game = await testGame({ star: 60 }, { neighbours: true });
  const server = game.server!;
  // Asks the server first, so that due events are there to read, and sorts so that their order
  // doesn't matter.
  const kinds = () => {
    game.ask('pet_event/get_pet_events', { player_id: game.userId });
    return game.player.pet_events.map(({ event_type }) => event_type).sort();
  };
  game.player.home.areas.push(106);
  sendRedBag({ server, player: game.player }, server.state.player('neighbour12')!, 1000);
  expect(kinds()).toEqual([]);
  game.skip(3 * HOUR);
  // With the pet still in its box no foster request comes; it appears after the adoption below.
  recordOf(game.player).petInitStatus = PetInitStatus.IN_BOX;
  expect(kinds()).toEqual([PET_RED_BAG, PET_RETURN_RED_BAG]);
  adoptPet(game.player);
  expect(kinds()).toEqual([PET_FOSTER, PET_RED_BAG, PET_RETURN_RED_BAG]);
});
