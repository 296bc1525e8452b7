/*
 * Defines the stops of a tour that shows the reward pages at chosen moments. Each stop first
 * builds a scene with a coin bar and loaded assets, then opens a page by a notification or a
 * direct call, and lastly advances the time to the moment wanted. Awards go through `playAward`,
 * which first waits for their page to appear; the list and the panels just advance 1000 ms.
 */
import { GameFacade, notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { clock, Image, loadOne, type Node } from '#engine';
import { AssetsManager } from '#res/AssetsManager';
import type { UIScene } from '#scene/UIScene';
import { VexaMediator } from '#scene/VexaMediator';
import { findView, openView } from '#scene/view/openView';
import type { TourStops } from '#tools/tour/stops';
import { advance, until } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import { CommonGetAwardView } from './CommonGetAwardView';
import { FlyItemCommand } from './FlyItemCommand';
import { ShowRewardsSet } from './list/ShowRewardsView';
import { GeneralReward2View } from './panels/GeneralReward2View';
import { GeneralReward3View } from './panels/GeneralReward3View';
import { GeneralRewardView } from './panels/GeneralRewardView';

/** Stands in for the bar at the top of the screen that counts coins. */
class CurrencyBar extends VexaMediator<Node & { imgCoin: Node }> {
  static override readonly NAME = 'UserInfoViewMediator';
  /**
   * Field initialisers run after the base constructor, so `view` must already be set there.
   */
  readonly userInfoView = this.view;
}

async function scene(): Promise<UIScene> {
  const scene = await tourScene();
  scene.addBg('game/bg/garden.jpg');
  const bar = Object.assign(new Image('game/common/chip.png'), { width: 190, x: 40, y: 24 });
  const imgCoin = Object.assign(new Image('game/icons/coin.png'), { width: 60, height: 60, x: -10, y: -6 });
  bar.addChild(imgCoin);
  scene.addChild(bar);
  // `addChild` alone doesn't make the coin a member of the bar; `Object.assign` adds the `imgCoin`
  // that the mediator's type demands.
  GameFacade.getInstance().registerMediator(new CurrencyBar(Object.assign(bar, { imgCoin })));
  FlyItemCommand.register();
  // The award page's bundle and both confetti animations are loaded before any stop goes on, so
  // that they aren't still missing when the page opens.
  await new Promise((done) => AssetsManager.loadBundleAssets('CommonGetAward', scene, done));
  await Promise.all(['Left', 'Right'].map((side) => load(`game/ani/lihua${side}.ani`)));
  return scene;
}

const load = (file: string) => new Promise<unknown>((done) => loadOne(file, clock, done));

type Award = Notifications['COMMON_GET_AWARD'];

/** Shows an award as it looks after some time, or after the player has taken it. */
async function award(data: Award['data'], ms: number, more: Partial<Award> = {}, taken = -1): Promise<void> {
  await scene();
  notify('COMMON_GET_AWARD', { data, ...more });
  await playAward(ms, taken);
}

/**
 * Waits for the award page, then advances `ms`. A `taken` of 0 or more also takes the award at
 * `ms` and goes on for that long: 1200 and 1150 advance 2350 in all. The default of -1 leaves the
 * award untaken.
 */
async function playAward(ms: number, taken = -1): Promise<void> {
  const view = await until(() => findView(CommonGetAwardView));
  view.loop4.goto(100);
  if (taken >= 0) clock.once(ms, view, view.onBtnShowoff);
  await advance(ms + Math.max(taken, 0));
}

const three = [
  { type: 10001, amount: 12400 },
  { type: 10005, amount: 60 },
  { type: 10033, amount: 3 },
];
/**
 * Types and amounts are paired by position, so both lists must stay equally long: 10001 gets 50000
 * and 10040 gets 4.
 */
const many = [10001, 10002, 10005, 10004, 10033, 10031, 10029, 10026, 10003, 10040].map((type, i) => ({
  type,
  amount: [50000, 20, 120, 800, 2, 1, 3, 5, 12, 4][i]!,
}));
const coins = [{ type: 10001, amount: 1234567 }];

/**
 * The same three rewards are seen twice: at 420 ms while opening, and at 1200 ms with a caption.
 */
export default {
  'reward/opening': () => award(three, 420),
  'reward/three': () => award(three, 1200, { desc: '1, 2, 3!' }),
  'reward/one': (language) =>
    award(coins, 1200, { desc: language === 'en' ? 'For seven days in a row' : '连续签到七天的奖励' }),
  'reward/many': () => award(many, 1500, { desc: '1, 2, 3!' }),
  'reward/flying': () => award(coins, 1200, { flyAni: true }, 1150),
  'reward/ad': async () => {
    // This award comes by another notification, so it can't use `award`, but its page is found in
    // the same way.
    await scene();
    notify('AD_GET_AWARD', { data: [{ type: 10004, amount: 500 }], rise_ani: true });
    await playAward(1500);
  },
  'reward/list': async (language) => {
    await scene();
    // With `null` as the parent, the list opens at the level of pop-ups. Its ten rewards are
    // enough to scroll.
    if (language === 'en')
      ShowRewardsSet(null, 'From your sold dogs', many, 'All of them have found good homes.');
    else ShowRewardsSet(null, '出售狗狗所得', many, '它们都找到了好人家。');
    await advance(1000);
  },
  'reward/panel/skill': async () => {
    await scene();
    openView(GeneralRewardView);
    await advance(1000);
  },
  'reward/panel/strength': async () => {
    await scene();
    openView(GeneralReward2View);
    await advance(1000);
  },
  'reward/panel/ad': async () => {
    await scene();
    openView(GeneralReward3View);
    await advance(1000);
  },
} satisfies TourStops;
