/*
 * Plays whole events against a test server: an item is put into the bag, the board opens its
 * event, buttons are tapped and the clock is advanced by hand. Most tests finish by comparing the
 * server's bag and coins with the client's, after the board has become playable again. A few at
 * the end check how rewards are split, filtered or shown without blocking the board.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { getDonutInfoConfig } from '#config/donuts';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { type Label, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { AdRequest } from '#platform/channels/ads/AdRequest';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetID } from '#player/records/enums';
import { findView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import type { PlayerState } from '#server/State';
import { recordNotifications } from '#testing/notifications';
import { allowPayments, payOrder } from '#testing/payments';
import { type TestGame, testGame } from '#testing/testGame';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import type { Candidate } from '../requests/eventWire';
import { commitNCRet } from '../rewards/commitResult';
import type { BoardScene } from '../scene/BoardScene';
import { GameUIStatus } from '../turn/enums';
import { EventView } from './EventView';
import { SuperRedbagView } from './redBag/SuperRedbagView';
import { splitItems } from './redBag/splitItems';
import { SuperEventView } from './superTrick/SuperEventView';
import { rowButton } from './testing';

let game: TestGame;
// The stage is shared between tests, so views left by one would be found by the next.
afterEach(() => stage.destroyChildren());

const page = () => findView(EventView)!;
/**
 * An event holds the board back, so an idle board means that the event has been handed back.
 */
const isPlaying = () => (getRunningScene() as BoardScene).board!.status === GameUIStatus.IDLE;

/** Enters the board with an item in the bag, and waits until its event takes input. */
async function start(type: number, amount = 1, state: Partial<PlayerState> = {}): Promise<void> {
  // The state is spread last, so a bag given there replaces the one made from the item. The
  // neighbours provide the players to choose from.
  game = await testGame({ star: 60, coin: 0, bag: { [type]: amount }, ...state }, { neighbours: true });
  sdkPlatform()!.payable = () => true;
  game.advance(2500);
  expect(isPlaying()).toBe(false);
}

/** The board goes on, the item is gone, and the client has the server's coins. */
function expectEnded(type: number, coin: number): void {
  game.until(isPlaying);
  // Leaves time for the page's 300 ms fade and for the client to receive the new coins.
  game.advance(1000);
  const { bag } = PlayerProxy.getCurPlayerProxy();
  const [server, client] = [
    [game.player.bag[type] ?? 0, game.player.coin],
    [bag.getItemAmount(type), bag.coin],
  ];
  // Comparing both sides at once also catches a reward that the server gave but the client never
  // synced.
  expect({ server, client }).toEqual({ server: [0, coin], client: [0, coin] });
  expect(findView(EventView)?.visible ?? false).toBe(false);
}

function closeAward(): void {
  game.until(() => findView(CommonGetAwardView)?.visible === true);
  game.advance(1500);
  tap(findView(CommonGetAwardView)!.btnShowoff);
  game.advance(500);
}

/**
 * Returns the server's own record of the player in a row, so a test can change it before the
 * choice or read it afterwards.
 */
function listed(picker: EventView['treat1'], index: number): PlayerState {
  return game.server!.state.player((picker.getChildByName('players').array[index] as Candidate).player_id)!;
}

test('a gift goes to the first player chosen, even if the tab changes before the request leaves', async () => {
  await start(T.GIFT_ITEM);
  const { gift1 } = page();
  const friend = listed(gift1, 1);
  tap(rowButton(gift1, 1));
  game.advance(100);
  // The refresh two frames after the tap has already raised the count, though the request hasn't
  // left yet.
  expect(rowButton(gift1, 1).parent!.getChildByName<Label>('drawCount')!.text).toBe('0:1');
  // A tap on a locked control throws, which proves that a second choice is impossible.
  expect(() => tap(rowButton(gift1, 2))).toThrow();
  tap(gift1.getChildByName('tabs').getChildByName('unionTab'));
  // None of the neighbours is in the player's family, so the tab that replaces the chosen row is
  // empty.
  expect(gift1.getChildByName('emptyNotice').visible).toBe(true);
  game.advance(3000);
  // The giver gets 2000 and the friend 1000. The last value is read from the friend's record on
  // the server, not from the page.
  expect([page().selfGold.text, page().otherGold.text, friend.pet_events[0]?.reward_list[0]?.amount]).toEqual(
    ['+2,000', '+1,000', 1000],
  );
  expect(page().giftOther.getChildByName('box_ava').player_id).toBe(friend.user_id);
  tap(page().btnOK1);
  expectEnded(T.GIFT_ITEM, 2000);
});

// With two shields one is lost and the home stays whole, for 1500 coins. Without any, a piece of
// furniture breaks, for 2500.
test.each([
  { shields: 2, left: 1, damaged: 0, image: 'gutou', coins: 1500 },
  { shields: 0, left: 0, damaged: 1, image: 'wuzi', coins: 2500 },
])('a trick on a home with $shields shields', async ({ shields, left, damaged, image, coins }) => {
  await start(T.DAMAGE_ITEM);
  const victim = Object.assign(listed(page().treat1, 0), { shield_cnt: shields });
  tap(rowButton(page().treat1, 0));
  game.advance(3500);
  expect([victim.shield_cnt, Object.keys(victim.home.damage).length]).toEqual([left, damaged]);
  expect(page().damageImg.skin).toContain(image);
  // The shield that is left appears as the first sugar icon, and the second stays hidden in both
  // cases.
  expect([page().sugar_bg2.visible, page().sugar_bg3.visible]).toEqual([left > 0, false]);
  tap(page().btnOK2);
  expectEnded(T.DAMAGE_ITEM, coins);
});

test('an event comes after the page that is open, and pop-ups come after the event', async () => {
  game = await testGame({ star: 60, bag: { [T.GIFT_ITEM]: 1 } }, { neighbours: true });
  notify('SHOW_SUPER_REDBAG_HELP', { name: 'Ann' });
  game.advance(3000);
  // Three seconds would be enough for the event to open, but the help page is still in its place.
  expect(findView(EventView)).toBeNull();
  notify('SHOW_SUPER_REDBAG_HELP', undefined);
  game.until(() => page()?.gift.visible);
  const popUp = vi.fn();
  showInTurn(popUp);
  game.advance(3000);
  // The pop-up is queued while the gift is visible and must wait until the player has confirmed
  // the result.
  expect(popUp).not.toHaveBeenCalled();
  tap(rowButton(page().gift1, 0));
  game.advance(4000);
  tap(page().btnOK1);
  game.until(() => popUp.mock.calls.length > 0);
});

test('a refused choice ends the event and keeps the item', async () => {
  await start(T.GIFT_ITEM);
  // Without its offers the server refuses the chosen player, and the failed result ends the event
  // without a tap on a confirm button.
  game.player.turn_events.offers = {};
  tap(rowButton(page().gift1, 0));
  game.until(isPlaying);
  expect([game.player.bag[T.GIFT_ITEM], game.player.coin]).toEqual([1, 0]);
});

test('a super trick can’t be given up after the choice, and the board waits for its extra reward', async () => {
  await start(T.SUPER_DAMAGE_ITEM);
  const view = findView(SuperEventView)!;
  expect(view.title.text).toBe('元宝的超级捣蛋');
  listed(view.treat1, 0).shield_cnt = 1;
  tap(rowButton(view.treat1, 0));
  // The choice has been made, so this tap must not discard the trick: the result still comes, and
  // the coins are paid at the end.
  tap(view.btnClose);
  game.advance(4000);
  tap(view.btnOK2);
  game.advance(3000);
  // Confirming the result isn't enough here. The board stays held until the award page has been
  // closed too.
  expect(isPlaying()).toBe(false);
  closeAward();
  expectEnded(T.SUPER_DAMAGE_ITEM, 4000);
});

test.each([
  ['super trick', T.SUPER_DAMAGE_ITEM, () => findView(SuperEventView)!.btnClose],
  ['super red bag', T.SUPER_RED_BAG, () => findView(SuperRedbagView)!.btnNo],
])('giving up a %s discards it', async (_, type, button) => {
  await start(type);
  tap(button());
  // The item is gone although no coins were paid, unlike after a refused choice, which keeps it.
  expectEnded(type, 0);
});

test.each([
  [true, '+4,000', 4000],
  [false, '+1,000', 1000],
])('a guess that is right: %s', async (isRight, text, coins) => {
  await start(T.GUESS_ITEM);
  const owner = game.server!.state.player(page().dogOwner.getChildByName('box_ava').player_id)!;
  const options = (['box1', 'box2', 'box3'] as const).map((name) => page().option.getChildByName(name));
  // The server's stored name goes through the same checkString as in the event, so that it can
  // equal a label.
  const name = MessageTextTransUitl.checkString(owner.pets[PetID.DEFAULT_DOG]!.petName);
  // For a right guess this finds the label equal to the name, and for a wrong one the first label
  // that differs.
  const chosen = options.find(({ label }) => (label === name) === isRight)!;
  tap(chosen);
  expect(() => tap(options.find((option) => option !== chosen)!)).toThrow();
  game.advance(2000);
  const answer = options.find(({ label }) => label === name)!;
  // The right name is fully visible in both cases; after a wrong guess, revealName has to bring it
  // up.
  expect([page().goldLabel.text, answer.alpha]).toEqual([text, 1]);
  tap(page().guessSureBtn);
  expectEnded(T.GUESS_ITEM, coins);
});

// The ad multiplies 1200 by 5 to 6000 and clears the count of refusals. Taking the plain 1200
// raises the count from 3 to 4.
test.each([
  { button: 'btnEvent', coins: 6000, refusals: 0 },
  { button: 'btnGold', coins: 1200, refusals: 4 },
] as const)('ad coins claimed with $button', async ({ button, coins, refusals }) => {
  await start(T.AD_COIN, 1200, { refuse_ad_cnt: 3 });
  sdkPlatform()!.watchAD = (_, success) => success?.();
  expect([page().goldText.text, page().fanbei.text, page().eventGold.text]).toEqual(['+1200', '5', '+6,000']);
  tap(page()[button]);
  // Either claim locks the other button, so the coins can't be collected twice.
  expect(() => tap(page().btnGold)).toThrow();
  closeAward();
  expectEnded(T.AD_COIN, coins);
  expect(PlayerProxy.getCurPlayerProxy().records.refuse_ad_cnt).toBe(refusals);
});

test('ad coins can’t be collected without the ad while it loads, but the host has only seconds for that', async () => {
  await start(T.AD_COIN, 1200);
  // This request is never answered, which stands for an ad that keeps loading.
  sdkPlatform()!.watchAD = (_, ...callbacks) => void new AdRequest(...callbacks);
  tap(page().btnEvent);
  tap(page().btnGold);
  game.advance(10_000);
  // The tap on the plain claim had no effect, as the coins are still in the bag after ten seconds.
  expect(game.player.bag[T.AD_COIN]).toBe(1200);
  // Sixteen seconds in all is past the host's limit, so the plain claim works again.
  game.advance(6000);
  tap(page().btnGold);
  closeAward();
  expectEnded(T.AD_COIN, 1200);
});

test('a failed share leaves the offer open, and a denied claim closes it with the coins still in the bag', async () => {
  await start(T.SHARE_COIN, 1200);
  // No share is set up for this test, so it fails, and the offer must still take the tap below.
  tap(page().btnEvent);
  game.advance(1000);
  // Only the use of items is denied; all other requests are answered as usual.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'use_item' ? { kind: 'control', ctrl: { type: 'sys', sub_type: 'cmd_denied' } } : undefined;
  tap(page().btnGold);
  game.until(isPlaying);
  expect([game.player.bag[T.SHARE_COIN], game.player.coin]).toEqual([1200, 0]);
});

function buy(): void {
  allowPayments(game);
  tap(page().superGet);
  payOrder(game);
}

// The same item pays 200 for free or 200,000 by purchase.
test.each([
  ['free', () => tap(page().commonGet), 200],
  ['paid', buy, 200_000],
])('thousand gold, %s, ends once', async (_, claim, coins) => {
  await start(T.THOUSAND_COIN);
  // Recorded from before the claim, so a second ending would be counted. The paid way could cause
  // one, as both the payment and the used item are reported.
  const ends = recordNotifications('EVENT_COMMIT_REWARD_SHOWONE');
  expect([page().commonGet.label, page().superGet.getChildByName('label2').text]).toEqual([
    '领取200金币',
    '领取200,000金币',
  ]);
  claim();
  game.advance(3000);
  expectEnded(T.THOUSAND_COIN, coins);
  expect(ends).toHaveLength(1);
});

test('a super red bag is shared, and pays even if the share is never answered', async () => {
  await start(T.SUPER_RED_BAG);
  const links: string[] = [];
  // Keeps the query but never reports back, so the reward can't depend on an answer.
  sdkPlatform()!.do_channel_share = (_at, _title, query) => void links.push(query);
  const view = findView(SuperRedbagView)!;
  tap(view.btnOpen);
  // Once the bag is open, it can't be given up.
  expect(() => tap(view.btnNo)).toThrow();
  game.advance(1000);
  expect(links).toEqual([`user_id=${game.userId}&share_box_id=1&share_type=help_super_redbag`]);
  tap(view.btnDone);
  closeAward();
  expectEnded(T.SUPER_RED_BAG, 6000);
});

// Ann is shown at once because nothing else is open. Bob and Cy wait, and Cy, who came last, goes
// first.
test('helps with a red bag wait for the visible one, the newest first', async () => {
  game = await testGame({ star: 60 });
  for (const name of ['Ann', 'Bob', 'Cy'])
    notify('SHOW_SUPER_REDBAG_HELP', { name, reward_list: [{ type: T.COIN, amount: 5 }] });
  const names = [1, 2, 3].map(() => {
    game.advance(1000);
    const view = findView(SuperRedbagView)!;
    tap(view.btnOk);
    return view.playerInfo2.getChildByName('name').text;
  });
  closeAward();
  expect([names, findView(SuperRedbagView)]).toEqual([['Ann', 'Cy', 'Bob'], null]);
});

// Only the first item is divided in these cases, over the slots that the others leave free. 1000
// beside one other item gets four slots of 250. 1001 alone is rounded up to 201 a slot, which
// leaves 197 for the fifth. An amount of 2 fills two slots at most, an amount of 0 gets none, and
// with six items the first is dropped.
test.each([
  [
    [1000, 10],
    [250, 250, 250, 250, 10],
  ],
  [[1001], [201, 201, 201, 201, 197]],
  [
    [2, 10, 1],
    [1, 1, 10, 1],
  ],
  [[0, 7], [7]],
  [
    [9, 1, 2, 3, 4, 5],
    [1, 2, 3, 4, 5],
  ],
])('a reward of %j fills five slots as %j', (amounts, shown) => {
  // The index serves as the type, so the first amount in each row has type 0.
  const reward = amounts.map((amount, type) => ({ type, amount }));
  expect(splitItems(reward, 5).map(({ amount }) => amount)).toEqual(shown);
});

test('the level board presents won strength, but not the wheel’s refund', async () => {
  game = await testGame({ star: 60 });
  const sent = recordNotifications('EVENT_COMMIT_REWARD');
  // The amounts 3, 2 and 1 tell the two strength items apart, and the last one is the refund that
  // must be left out.
  const [won, coins, refund] = [T.STRENGTH, T.COIN, T.STRENGTH].map((type, i) => ({ type, amount: 3 - i }));
  commitNCRet({ reward_list: [won!, coins!, refund!] });
  expect(sent[0]![1]).toMatchObject({ reward_list: [won, coins] });
});

test('a won donut turns into its stars, without a page', async () => {
  game = await testGame({ star: 60 });
  game.until(isPlaying);
  const types = Object.keys(getDonutInfoConfig()).map(Number);
  const [common, rare] = [types[0]!, types.at(-1)!];
  const sent = recordNotifications('UPDATE_STAR');
  for (const type of [common, rare]) {
    notify('SHOW_OTHER_EVENT', { type, amount: 1 });
    game.advance(100);
  }
  // Two donuts are shown but one update is sent, since a donut whose reward has no stars sends
  // none. The page exists but stays hidden.
  expect([sent, page().visible]).toEqual([[['UPDATE_STAR', { doAni: true, star: 1 }]], false]);
});

test('a won item plays over the running board, and the next one cuts off its fade', async () => {
  game = await testGame({ star: 60 });
  game.until(isPlaying);
  const sent = recordNotifications('ADD_STRENGTH_FEED_BACK', 'EVENT_COMMIT_REWARD_SHOWONE');
  notify('SHOW_OTHER_EVENT', { type: T.STRENGTH, amount: 5 });
  // Plain coins don't open a box, so the strength animation goes on undisturbed.
  notify('SHOW_OTHER_EVENT', { type: T.COIN, amount: 500 });
  game.advance(100);
  expect([page().donut.visible, page().strengthAmt.text]).toEqual([true, '体力+5']);
  // An item's box doesn't block, so the board below still takes this tap.
  tap((getRunningScene() as BoardScene).board!);
  game.until(() => page().alpha < 1);
  // The type arrives as text here and must still find its box. Opening it resets the page, which
  // stops the fade and brings alpha back to 1.
  notify('SHOW_OTHER_EVENT', { type: '62001' as never, amount: 1 });
  game.advance(500);
  expect([page().visible, page().alpha, page().donut.visible, page().boxAlarm.visible]).toEqual([
    true,
    1,
    false,
    true,
  ]);
  // This type has no animation, so the page is hidden at once. The strength feedback was sent
  // once, and no item handed the board back, because it was never held.
  notify('SHOW_OTHER_EVENT', { type: T.DIAMOND_ITEM_TYPE, amount: 1 });
  expect([page().visible, sent]).toEqual([false, [['ADD_STRENGTH_FEED_BACK']]]);
});
