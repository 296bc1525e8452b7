/*
 * Plays visits to other yards from tap to result, with the client and the server in one process,
 * and checks both sides: views and notifications on one, the stored state of thief and owner on
 * the other. `visitBob` is the usual start: it creates a second player, goes to his yard through
 * the entry panel, and hands back `spin`, which fixes the random draw, taps a control and lets the
 * result play out. Time moves only by `advance`, `skip` and `until`, so a check must come after
 * enough of it. Faults set through `misbehave` refuse, delay or lose replies, to show that a theft
 * or a like still ends in a consistent state.
 */
import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { type Image, type Label, runForTap } from '#engine';
import { tap } from '#engine/input/testing';
import { homeControl } from '#home/controlBar/homeControl';
import { PlayerProxy } from '#player/PlayerProxy';
import { entryChecks } from '#scene/entryChecks';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import { contentOf } from '#server/dogs/bank/stores';
import { grantDog } from '#server/dogs/kennel/dogs';
import { inTurn } from '#server/faults';
import { give } from '#server/player/inventory';
import { DAY } from '#server/time/days';
import { intercept, recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { enterHome } from '#testing/testHome';
import { testYard, yardHub } from '#testing/testYard';
import { BreedBank } from '../bank/BreedBank';
import { PetVisitorCenterView } from './center/PetVisitorCenterView';
import { StealWheelView } from './center/StealWheelView';
import { PetVisitorView } from './controls/PetVisitorView';
import { PetVisitorEntryView } from './entry/PetVisitorEntryView';
import { PetVisitStealStatus, VisitRecordType } from './enums';
import { PetVisitorFlyTipView } from './likes/PetVisitorFlyTipView';
import { PetVisitorMgr } from './PetVisitorMgr';
import { PetVisitorRecordView } from './records/PetVisitorRecordView';

const { DisableCD, DisableDogprice, Enable } = PetVisitStealStatus;
/**
 * Draws for the first spin of an attempt. A draw wins if it is below the threshold, so 0.2 wins
 * and 0.95 loses, while 0.5 loses the first spin but wins the second.
 */
const [WIN, LOSS] = [0.2, 0.95];

const status = () => PetVisitorMgr.getInstance().getStealStatus();
const bubble = () => findView(PetVisitorCenterView)!.owned[0]!.gold;
/**
 * Null once the wheel has closed, despite the `!`; some tests compare it with null for just that
 * reason.
 */
const wheel = () => findView(StealWheelView)!;

/** Another person with a yard. */
function person(game: TestGame, id: string, grade = 3) {
  const client = game.as(id, { star: 60 });
  // `player` is the object that the server itself holds, so a test can change the owner's bag
  // directly and the next request sees it. The client must exist first, or there is no such state
  // to look up.
  const actor = { server: game.server!, player: game.server!.state.player(id)! };
  grantDog(actor, '1002', grade, { isChosen: true });
  actor.server.catchUp(actor.player);
  // The bound `request` still works as a property of the returned object, where `this` would
  // otherwise be that object and not the client.
  return { ...actor, request: client.request.bind(client) };
}

function openPanel(game: TestGame): PetVisitorEntryView {
  tap(yardHub().boxPetVisitor);
  game.advance(600);
  return findView(PetVisitorEntryView)!;
}

async function visitBob(grade?: number) {
  const game = await testYard();
  // Bob must exist before the button is tapped: with nobody to visit, the panel shows a tip and
  // stays where it is.
  const bob = person(game, 'bob', grade);
  tap(openPanel(game).btnGo);
  game.until(() => findView(PetVisitorView) !== null);
  game.advance(600);
  // Listening starts only after the arrival, so `shown` holds just what the test's own actions
  // bring, each entry as the name followed by its data.
  const shown = intercept('COMMON_GET_AWARD', 'SHOW_TIPS');
  // The default is evaluated on each call, so it taps the bubble of the page that is open at that
  // moment. The draw stays fixed after the spin, until the next call replaces it.
  const spin = (draw: number, control = bubble()) => {
    game.server!.random.next = () => draw;
    tap(control);
    game.advance(8000);
  };
  return { game, bob, shown, spin };
}

it('takes from the owner what the thief wins, records it, and allows no more until the cooldown has ended', async () => {
  const { game, bob, shown, spin } = await visitBob();
  const [coins, stored] = [game.player.coin, contentOf(bob, 'ALL_COIN').amount];
  spin(WIN);
  const gain = game.player.coin - coins;
  const loot = [{ type: T.COIN, amount: gain }, expect.objectContaining({ type: T.DOG_FOOD })];
  expect(gain).toBeGreaterThan(0);
  // The loot has to come out of the owner's store. The margin leaves room for income from the
  // seconds that pass during the spin.
  expect(Math.abs(stored - gain - contentOf(bob, 'ALL_COIN').amount)).toBeLessThan(5);
  expect(shown).toMatchObject([['COMMON_GET_AWARD', { data: loot }]]);
  expect(bob.request('steal_food/pull_visit_record', {})).toMatchObject({
    visit_record: [{ user_id: game.userId, type: VisitRecordType.Stolen, msg_meta: { reward_list: loot } }],
  });

  // Tries again in two ways: by the bubble, and by a direct request that goes past it. Both must
  // end in a tip, without a coin gained.
  spin(WIN);
  notify('REQ_QUERY_STEAL_FOOD', { player_id: 'bob' });
  game.advance(500);
  expect([status(), game.player.coin, shown.slice(1).map(([name]) => name)]).toEqual([
    DisableCD,
    coins + gain,
    ['SHOW_TIPS', 'SHOW_TIPS'],
  ]);
  game.skip(DAY);
  game.advance(2000);
  expect([status(), findView(PetVisitorCenterView)!.boxCenter.visible]).toEqual([Enable, false]);
});

it("leads from the home's bar to a yard, whose owner can be followed and is marked until robbed", async () => {
  const game = await testYard();
  person(game, 'bob');
  enterHome(game);
  game.advance(1500);
  tap(homeControl()!.view.boxNext);
  game.advance(600);
  tap(findView(PetVisitorEntryView)!.btnGo);
  game.until(() => findView(PetVisitorView) !== null);
  game.advance(1000);
  tap(findView(PetVisitorView)!.btnConcern);
  game.advance(500);
  // Asks the server anew on each call, so the same function shows the mark before and after the
  // theft.
  const followed = () => game.ask('profile/get_follow_users', {});
  expect(followed()).toMatchObject({ follow_users: [{ player_id: 'bob', can_steal: 1 }] });
  game.server!.random.next = () => WIN;
  tap(bubble());
  game.advance(8000);
  expect(followed()).toMatchObject({ follow_users: [{ can_steal: 0 }] });
});

it('offers another spin with better odds after a loss', async () => {
  const { game, spin } = await visitBob();
  const { coin } = game.player;
  // The same draw of 0.5 is used twice. It can lose first and win then only if the threshold has
  // risen from at most 0.5 to above it.
  spin(0.5);
  expect([game.player.coin, bubble().visible]).toEqual([coin, false]);
  spin(0.5, wheel().btnGo);
  expect([game.player.coin > coin, wheel(), bubble().visible]).toEqual([true, null, true]);
});

it.each([
  ['giving up', () => tap(wheel().btnVisitorList)],
  ['visiting again', () => notify('REQ_PULL_BACKYARD_SHOW_DATA', { player_id: 'bob' })],
])('starts the cooldown on %s after a loss', async (_, leave) => {
  const { game, spin } = await visitBob();
  spin(LOSS);
  leave();
  game.advance(500);
  expect([status(), findView(PetVisitorCenterView)!.boxCenter.visible]).toEqual([DisableCD, true]);
  // An abandoned attempt counts like a theft: it is closed, and bob's yard is noted for the
  // cooldown although the player has won nothing.
  expect(game.player.outings).toMatchObject({ open_try: null, thefts: [{ owner_id: 'bob' }] });
});

it('waits from the lost spin on, also for a player who has left the game and comes back a day later', async () => {
  const { game, spin } = await visitBob();
  spin(LOSS);
  enterHome(game);
  game.advance(1500);
  tap(homeControl()!.view.boxNext);
  game.advance(600);
  // The attempt is still open during this day. If the cooldown began only when the attempt is
  // closed on the next visit, the status below would be `DisableCD`.
  game.skip(DAY);
  tap(findView(PetVisitorEntryView)!.btnGo);
  game.until(() => findView(PetVisitorView) !== null);
  expect(status()).toBe(Enable);
});

it('lets an alarm bell stop a thief once', async () => {
  const { bob, spin } = await visitBob();
  // A copy, because a theft might change the object in place, and comparing it with itself would
  // then prove nothing.
  const since = { ...bob.player.bank.since };
  // With two bells the test can tell using up one from clearing them all: the count must be 1
  // afterwards.
  bob.player.bag[T.ALARM_BELL] = 2;
  spin(WIN);
  expect([status(), wheel(), bob.player.bank.since]).toEqual([DisableCD, null, since]);
  expect(bob.request('steal_food/update_alarm_bell', {})).toMatchObject({ alarm_bell_count: 1 });
  expect(bob.player.guest_book.visits).toMatchObject([{ type: VisitRecordType.AlarmBellBlocked }]);
});

it('protects players whose dogs differ too much in worth, in both directions', async () => {
  const { game, bob } = await visitBob(10);
  expect(status()).toBe(DisableDogprice);
  // Now bob tries to rob the player. The limit must hold for him too, so the reply carries a
  // reason.
  expect(bob.request('steal_food/query_steal_food', { player_id: game.userId })).toHaveProperty('reason');
});

it('gives the bubbles and the like back when their requests are rejected', async () => {
  const { game, spin } = await visitBob();
  const { btnLike } = findView(PetVisitorView)!;
  // The prefix covers both `query_steal_food` and `query_like`, but leaves the other requests
  // alone.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd.startsWith('query_') ? { kind: 'refuse' } : undefined);
  spin(WIN);
  // The like ignores the draw; `spin` serves here only to tap the button and wait.
  spin(WIN, btnLike);
  expect([bubble().visible, btnLike.mouseEnabled, status()]).toEqual([true, true, Enable]);
});

it('shows a theft whose reply was lost twice', async () => {
  const { game, shown, spin } = await visitBob();
  let losses = 2;
  // The command is compared first, so other requests don't use up the count. It goes 2, 1, 0: two
  // replies are lost and the third gets through.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'query_steal_food' && losses-- > 0 ? { kind: 'loseReply' } : undefined;
  spin(WIN);
  // Leaves time for the repeated requests. The award must then appear exactly once, however often
  // the theft was asked for.
  game.advance(40_000);
  expect([shown.map(([name]) => name), status()]).toEqual([['COMMON_GET_AWARD'], DisableCD]);
});

it('applies a theft only to its own yard when the player has moved on', async () => {
  const { game, spin } = await visitBob();
  person(game, 'eve');
  notify('REQ_PULL_BACKYARD_SHOW_DATA', { player_id: 'eve' });
  // The bubble tapped here still belongs to bob's yard, as eve's has only just been requested. The
  // cooldown must go to bob, so that eve's yard can be robbed on arrival.
  spin(WIN);
  expect([PetVisitorMgr.getInstance().getVisitorID(), status(), bubble().visible]).toEqual([
    'eve',
    Enable,
    true,
  ]);
});

it('goes on to one yard, however often the button is tapped until it has loaded', async () => {
  const { game } = await visitBob();
  person(game, 'eve');
  const visits = recordNotifications('SHOW_PET_VISITOR_VIEW');
  // Taps come at 0, 300 and 600 ms and the first reply at 500 ms, so at least the second tap falls
  // while the first is unanswered.
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 500 });
  for (let taps = 0; taps < 3; taps++) {
    tap(findView(PetVisitorView)!.btnNext);
    game.advance(300);
  }
  game.advance(3000);
  expect([visits.length, PetVisitorMgr.getInstance().getVisitorID()]).toEqual([1, 'eve']);
});

it('shows what a theft and a like have brought although the player has gone home', async () => {
  const { game, shown } = await visitBob();
  const scene = getRunningScene();
  game.server!.random.next = () => WIN;
  // Both replies take longer than the tap on the way home, so they find their page on its way out
  // or gone.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd.startsWith('query_') ? { kind: 'delayReply', ms: 1500 } : undefined;
  tap(findView(PetVisitorView)!.btnLike);
  tap(bubble());
  tap(findView(PetVisitorView)!.btnReturn);
  // The old scene may still be running after the tap, so the test waits for another scene as well
  // as for the yard's controls.
  game.until(() => getRunningScene() !== scene && !!yardHub());
  game.advance(3000);
  expect(shown.filter(([name]) => name === 'COMMON_GET_AWARD')).toHaveLength(2);
});

it('pays both sides of a like once a day, and leads back to the own yard', async () => {
  const { game, bob, shown, spin } = await visitBob();
  const [{ coin }, scene, page] = [bob.player, getRunningScene(), findView(PetVisitorView)!];
  spin(WIN, page.btnLike);
  expect([page.btnLike.mouseEnabled, shown]).toMatchObject([
    false,
    [['COMMON_GET_AWARD', { data: [{ type: T.DOG_FOOD }] }]],
  ]);
  // The first round stays within the day: the button remains disabled and the repeated like pays
  // nothing. The second comes a day later, when a like counts again.
  for (const wait of [0, DAY]) {
    game.skip(wait);
    game.advance(8000);
    expect(page.btnLike.mouseEnabled).toBe(wait === DAY);
    notify('REQ_QUERY_LIKE', { player_id: 'bob' });
    game.advance(500);
  }
  // Two of the three likes were paid, at 200 coins each.
  expect(bob.player.coin).toBe(coin + 400);
  tap(page.btnReturn);
  game.until(() => getRunningScene() !== scene && !!yardHub());
  expect(findView(PetVisitorCenterView)).toBeNull();
});

it('returns the panel to idle when there is nobody to visit', async () => {
  const game = await testYard();
  const [panel, shown] = [openPanel(game), intercept('SHOW_TIPS')];
  tap(panel.btnGo);
  game.advance(1500);
  expect([panel.loop.isPlaying, shown.length]).toEqual([true, 1]);
});

it('lists visitors newest first, marks the unseen ones, and leads to their yards', async () => {
  const game = await testYard();
  const like = (id: string) => person(game, id).request('steal_food/query_like', { player_id: game.userId });
  like('bob');
  // Fetching the records marks bob's like as seen. Eve's comes afterwards, so hers alone is new
  // and the badge shows 1.
  notify('REQ_PULL_VISIT_RECORD');
  game.advance(2000);
  like('eve');
  const panel = openPanel(game);
  expect([panel.imgNew.visible, panel.textNew.text]).toEqual([true, '1']);
  tap(panel.btnVisitorList);
  game.advance(600);
  const { records, candidates } = findView(PetVisitorRecordView)!;
  expect(records.array).toMatchObject([
    { user_id: 'eve', isNew: true },
    { user_id: 'bob', isNew: false },
  ]);
  expect(candidates.array).toHaveLength(2);
  // A quick player taps the visitor's head and then the button, so the card is open when the yard comes.
  tap(records.getCell(0)!.getChildByName('box_ava')!);
  game.advance(1000);
  runForTap(() => notify('REQ_PULL_BACKYARD_SHOW_DATA', { player_id: 'eve' }));
  game.until(() => findView(PetVisitorView) !== null);
  game.advance(600);
  const controls = findView(PetVisitorView)!;
  expect(controls.userInfo.player_id).toBe('eve');
  // The player's controls must end up above the centre page, also when a card was open as the yard
  // came.
  expect(controls.zOrder).toBeGreaterThan(findView(PetVisitorCenterView)!.zOrder);
});

it('counts down in the list until a robbed yard can be robbed again', async () => {
  const { game, spin } = await visitBob();
  spin(WIN);
  tap(findView(PetVisitorView)!.btnAttention);
  game.advance(1000);
  const list = findView(PetVisitorRecordView)!;
  const time = getChildEx<Label>(list.candidates.getCell(0)!, 'CDtime')!;
  // About nine seconds have passed since the tap on the bubble. The 23 hours show that the
  // cooldown is a day here and not the default of `STEAL_WAITING_HOURS`; the seconds are left
  // open.
  expect([time.visible, time.text]).toEqual([true, expect.stringMatching(/^23:59:/)]);
  game.skip(DAY);
  game.advance(1000);
  expect(time.visible).toBe(false);
});

it('lets eleven of the likes fly by, and sums the rewards of all, once', async () => {
  const game = await testYard();
  // Thirteen likes at 200 coins make the 2600 below, so those without a flying tip are in the sum
  // too.
  for (let i = 0; i < 13; i++)
    person(game, `fan${i}`).request('steal_food/query_like', { player_id: game.userId });
  const shown = intercept('COMMON_GET_AWARD');
  notify('REQ_UNREAD_RECORD_CHECK');
  game.advance(2000);
  expect(findView(PetVisitorFlyTipView)!.flyTipPool.some((tip) => tip.isFlying)).toBe(true);
  // Asks again while the tips are still flying. A visit is reported once, so this must bring
  // neither a second award nor a second sum.
  notify('REQ_UNREAD_RECORD_CHECK');
  game.advance(45_000);
  expect([findView(PetVisitorFlyTipView), shown]).toMatchObject([
    null,
    [
      [
        'COMMON_GET_AWARD',
        { data: [{ type: T.COIN, amount: 2600 }], desc: '邻居们给你的院子点了赞！奖励已到账' },
      ],
    ],
  ]);
});

it('tells the owner of a like although the reply comes after that of a later request', async () => {
  const game = await testYard();
  person(game, 'bob').request('steal_food/query_like', { player_id: game.userId });
  const isSlow = inTurn({ kind: 'delayReply', ms: 1000 });
  game.server!.misbehave = (frame) => (frame.sub_cmd === 'unread_record_check' ? isSlow(frame) : undefined);
  // The yard's check asks for unread records first and for the bells right after, so the bells'
  // reply overtakes the delayed one.
  entryChecks.yard.CHECK_STEAL_FOOD!(() => {});
  game.advance(3000);
  expect(findView(PetVisitorFlyTipView)).not.toBeNull();
});

it('counts at once what visitors leave and take while the owner is in the yard', async () => {
  const game = await testYard(undefined, { bag: { [T.ALARM_BELL]: 1 } });
  const [bob, carl] = [person(game, 'bob'), person(game, 'carl')];
  game.advance(1000);
  bob.request('steal_food/query_like', { player_id: game.userId });
  // The owner's one bell stops bob, whatever the draw. It has to be used up first, or carl's theft
  // would be blocked in his place.
  bob.request('steal_food/query_steal_food', { player_id: game.userId });
  game.server!.random.next = () => WIN;
  carl.request('steal_food/query_steal_food', { player_id: game.userId });
  game.skip(0);
  game.advance(2000);
  const { bag, alarm_bell } = PlayerProxy.getCurPlayerProxy();
  const owner = { server: game.server!, player: game.player };
  // What the server has left after carl's theft. The client's own reckoning must agree although
  // the test sends no request for the owner.
  const stored = contentOf(owner, 'ALL_COIN').amount;
  expect([bag.coin, alarm_bell]).toEqual([game.player.coin, 0]);
  expect(Math.abs(BreedBank.getInstance().getBankCoin() - stored)).toBeLessThan(5);
});

it('counts the coins of a like although the owner is elsewhere, with a full guest book', async () => {
  const visit = { user_id: 'ann', type: VisitRecordType.Like, timestamp: 0, items: [] };
  // Tags run from 1 to 50 and all are announced, so the old likes bring nothing more, and a change
  // in coins can come only from bob's.
  const visits = Array.from({ length: 50 }, (_, i) => ({ ...visit, tag: i + 1 }));
  const game = await testGame({ star: 60, guest_book: { visits, announced_tag: 50, read_tag: 0 } });
  const owner = { server: game.server!, player: game.player };
  grantDog(owner, '1001', 3, { isChosen: true });
  game.advance(1000);
  person(game, 'bob').request('steal_food/query_like', { player_id: game.userId });
  game.skip(0);
  game.advance(2000);
  expect(PlayerProxy.getCurPlayerProxy().bag.coin).toBe(1200);
});

it('shows the bells on entering the yard, and lets neighbours come by over time', async () => {
  const game = await testYard(
    undefined,
    { bag: { [T.ALARM_BELL]: 2 }, next_guest_time: 0 },
    { neighbours: true },
  );
  expect([PlayerProxy.getCurPlayerProxy().alarm_bell, game.player.guest_book.visits]).toEqual([2, []]);
  game.skip(DAY);
  notify('REQ_SYNC_ALARM_BELL');
  game.advance(500);
  // Counts different visitors, so one neighbour who comes again and again would not pass.
  expect(new Set(game.player.guest_book.visits.map(({ user_id }) => user_id)).size).toBeGreaterThan(1);
});

it('lights a lamp in the home for each bell, also for one just won', async () => {
  const game = await testGame({ star: 40, bag: { [T.ALARM_BELL]: 1 } }, { asShipped: true });
  const lamps = [1, 2, 3].map((i) => getChildEx<Image>(homeControl()!.view.breedBox, `Alarm${i}`)!);
  const lit = () => lamps.filter(({ skin }) => skin.endsWith('lamp1.png')).length;
  const before = lit();
  // Changes the server's side only; the client learns of the new bell through the sync that
  // follows.
  give(game.server!, game.player, [{ type: T.ALARM_BELL, amount: 1 }]);
  notify('REQ_SYNC_PROP', [T.ALARM_BELL]);
  game.advance(500);
  expect([before, lit()]).toEqual([1, 2]);
});
