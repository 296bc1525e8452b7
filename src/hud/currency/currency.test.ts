/*
 * Checks the currency bar through its labels, its children and the notifications it sends. Before
 * each test a fresh scene, player and bar are built, with 1,200,000 coins and 20 stars, and the
 * expected figures below start from these. Time passes only when a test advances the clock, so the
 * amounts advanced decide whether coins and stars are still flying or have landed. The last test
 * runs a whole game instead and waits until the bar shows the expected amounts.
 */
import { beforeEach, expect, it } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { GameFacade, notify } from '#core/GameFacade';
import { clock, type Node, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { ShopCommand } from '#market/shop/ShopCommand';
import { PlayerProxy } from '#player/PlayerProxy';
import { sceneClasses } from '#scene/sceneClasses';
import type { UIScene } from '#scene/UIScene';
import { getMediator } from '#scene/VexaMediator';
import { intercept, recordNotifications } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import { UserInfoView } from './UserInfoView';
import { UserInfoViewMediator } from './UserInfoViewMediator';

let scene: UIScene;
let player: PlayerProxy;
let bar: UserInfoView;

/**
 * Looks the mediator up anew on each call, because a new bar brings its own. Once the bar is
 * destroyed this gives null, in spite of the `!`.
 */
const live = () => getMediator<UserInfoViewMediator>(UserInfoViewMediator.NAME)!;

function addBar(): UserInfoView {
  const view = new UserInfoView();
  scene.addChildToTopLeft(view);
  clock.advance(40);
  return view;
}

beforeEach(() => {
  // The stage is shared by all the tests, so the previous test's bar must go before a new one is
  // added.
  stage.destroyChildren();
  scene = testScene();
  useTables({
    'home/sub_task': { 1010101: { cReward: `${T.STAR}:3`, iPostPos: '', iPrePos: '', iLogicPos: '' } },
    'global/args_uncommon': { STAR_FOR_MARKET_OPEN: 10 },
  });
  // The mediator reads the current player as it starts, so the player is registered and given
  // amounts before the bar is added.
  player = new PlayerProxy();
  GameFacade.getInstance().registerProxy(player);
  player.bag.updateCoin(1_200_000);
  player.bag.updateStar(20);
  bar = addBar();
});

it('shows a scene’s counters in order, and is replaced by the next bar', () => {
  const shown = () =>
    bar.num.children.filter(({ visible }) => visible).map((counter) => [counter.childName, counter.x]);
  // Star and coin share position 1, so they keep the order of the counters' list, star first. The
  // 0 hides the dog food. The row starts at 40 and leaves gaps of 30.
  bar.showCounters({ iShowStar: 1, iShowCoin: 1, iShowDogFood: 0, iShowDiamond: 2 });
  const [star, coin] = ['star', 'coin'].map((name) => bar.num.getChildByName(name)!.width);
  expect(shown()).toEqual([
    ['star', 40],
    ['coin', 40 + star! + 30],
    ['diamond', 40 + star! + 30 + coin! + 30],
  ]);
  // Counters are chosen by the scene's name, so the test scene poses as `HomeScene`, whose usual
  // row hides the diamonds. The entry is cleared right after the bar has read it, to keep it from
  // other tests.
  sceneClasses.set(scene.sceneType, { NAME: 'HomeScene' } as never);
  const next = addBar();
  sceneClasses.clear();
  expect([bar.destroyed, live().userInfoView === next]).toEqual([true, true]);
  bar = next;
  expect(shown().map(([name]) => name)).toEqual(['star', 'dogfood', 'coin']);
  bar.destroy();
  expect(live()).toBe(null);
});

it('counts up to the server’s figure plus the board’s coins, and waits for coins in flight', () => {
  expect(bar.coinTextLaebl.text).toBe('1,200,000');
  player.bag.addCoins(50);
  expect(bar.coinsValue).toBe(1_200_050);
  // The board's 50 coins are dropped as the server's figure takes over; otherwise they would count
  // twice.
  player.bag.resetVirtualCoins();
  player.bag.updateCoin(1_200_100, true);
  // Holds back 60 coins that are still in flight: 1,200,100 - 60 gives 1,200,040 until `landed`
  // releases them. Each wait of 600 ms outlasts the 500 ms of counting.
  const landed = bar.coins.differ(-60);
  clock.advance(600);
  expect(bar.coinTextLaebl.text).toBe('1,200,040');
  landed();
  clock.advance(600);
  expect(bar.coinTextLaebl.text).toBe('1,200,100');
});

// The server's 22 already includes the two stars that fly. After 2000 ms they have landed, so the
// label reads 22 and must not rise to 24. After 300 ms they are in the air, so it stays at 20 even
// when the 22 arrives.
it.each([
  ['after they have landed', 2000, '22'],
  ['while they fly', 300, '20'],
])('stars are counted once, with the server’s figure %s', (_, answerAfter, inTheAir) => {
  const heard = recordNotifications('UPDATE_PROGRESS_BAR');
  notify('UPDATE_STAR', { doAni: true, star: 2 });
  clock.advance(answerAfter);
  expect(bar.starTextLabel.text).toBe(answerAfter < 1000 ? '20' : inTheAir);
  player.bag.updateStar(22);
  expect(bar.starTextLabel.text).toBe(inTheAir);
  clock.advance(3000);
  // Whichever came first, the figure ends at 22 and the progress is redrawn exactly once.
  expect([bar.starTextLabel.text, player.bag.star, heard.length]).toEqual(['22', 22, 1]);
});

it('the stars of a home task fly and are counted; other flights can be purely visual', () => {
  notify('UPDATE_STAR_AFTER_TASK_DONE', 1010101);
  notify('UPDATE_STAR', { doAni: true, star: 5, needAdd: false });
  expect(bar.children.filter((child) => 'starFlyAni3' in child)).toHaveLength(2);
  clock.advance(4000);
  // The task pays 3 stars, so 20 becomes 23. The other five add nothing because of `needAdd:
  // false`, and both flights have left the bar by now.
  expect([player.star, bar.children.filter((child) => 'starFlyAni3' in child)]).toEqual([23, []]);
});

it('each amount leads to the shop that sells it, where there is one', () => {
  // The buttons only send `GO_TO_SHOP`; this command turns it into the notifications that are
  // listened for.
  ShopCommand.register();
  const heard = intercept('DIRECT_TO_GOOD_TITLE', 'SHOW_MARKET_VIEW');
  bar.showCounters({ iShowDogFood: 1, iShowCoin: 2, iShowDiamond: 3 });
  const hasPlus = () => bar.add_gold_btn.getChildByName('img_add').visible;
  expect(hasPlus()).toBe(false);
  player.views.updateViewData({ market: { visible: 1 } });
  expect(hasPlus()).toBe(true);
  const press = () => {
    for (const button of [bar.add_dogfood_btn, bar.add_gold_btn, bar.add_gems_btn]) tap(button as Node);
    // Longer than the buttons' pause of 500 ms, so the next round of presses isn't swallowed.
    clock.advance(1000);
  };
  press();
  expect(heard).toEqual([]);
  // The first round led nowhere although the plus signs were showing. With some diamonds, two of
  // the three buttons lead to a shop.
  player.bag.updateDimaond(5);
  press();
  expect(heard).toEqual([
    ['DIRECT_TO_GOOD_TITLE', 3],
    ['DIRECT_TO_GOOD_TITLE', 4],
  ]);
});

it('sends coins in waves, and shows a shield for each one that the player has', () => {
  const heard = recordNotifications('FLY_COIN');
  // No waves, so this adds nothing to the count. The notification then brings three waves of two,
  // and the single wave below brings two more: 6, then 8.
  live().playFlyCoinAni(0);
  notify('PLAY_FLY_COIN_ANI');
  clock.advance(400);
  expect(heard).toHaveLength(6);
  live().playFlyCoinAni(1);
  clock.advance(400);
  expect(heard).toHaveLength(8);
  player.bag.syncProp([{ type: T.SUGAR, amount: 2 }]);
  const marks = [1, 2, 3].map(
    (i) => bar.star.getChildByName(`sugar${i}`)!.getChildByName('sugarImg')!.visible,
  );
  expect(marks).toEqual([true, true, false]);
});

it('made-up gift messages appear only while the server enables them', () => {
  const tables = {
    'name/c_random_name': { 1: { a: 'Ann' }, 2: { a: 'Ben' } },
    'week_card/args': { FAKE_MESSAGE_TIME_RANGE_0: 1, FAKE_MESSAGE_TIME_RANGE_1: 1 },
    [GameLanguage.confName]: {
      200471: '{data.sender} {data.receiver}',
      101199: '{data.sender} {data.receiver}',
    },
  };
  const heard = recordNotifications('TRIGGER_ROLLSCREEN_MSG');
  // The names and texts are all there but the switch is missing, so the silence that follows is
  // due to the switch alone.
  useTables(tables as never);
  addBar();
  clock.advance(120_000);
  expect(heard).toEqual([]);
  useTables({ ...tables, 'module_switch/switch_info_simple': { WEEK_CARD_SEND_OPEN: 1 } } as never);
  // Messages start along with a bar, so a new one is needed after the tables change.
  addBar();
  clock.advance(130_000);
  expect(heard).toHaveLength(2);
  notify('STOP_PLAY_ROLL_SCREEN_MSG');
  clock.advance(120_000);
  expect(heard).toHaveLength(2);
});

it('the first scene shows the server’s amounts and later gains', async () => {
  const game = await testGame({ star: 3, coin: 1500, dogfood_cnt: 20 });
  game.advance(50);
  const shown = () => [live().userInfoView.coinTextLaebl.text, live().userInfoView.labDogFood.text];
  game.until(() => shown().join() === '1,500,20');
  expect(live().userInfoView.num.getChildByName('diamond')!.visible).toBe(false);
  // Changes the game's stored player, which the bar sees only after a sync. Coins rise while dog
  // food falls, so both directions are covered.
  Object.assign(game.player, { coin: 2600, dogfood_cnt: 10 });
  notify('REQ_SYNC_BASIC_INFO');
  game.until(() => shown().join() === '2,600,10');
});
