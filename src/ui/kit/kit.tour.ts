/*
 * Shows the kit's components on three sample pages for the tour. Two layouts, `pieces` and
 * `windows`, are shown as they stand. The third, `rows`, is first reduced to one language and
 * then, once its page is built, filled with sample players and rewards through the same functions
 * that fill ranked rows and reward tracks elsewhere. All three pass through `show`, which loads
 * the pictures, registers the layout and puts the page on the scene.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { Words } from '#content/Words';
import { loadAll, type Node, type PageLayout, useLayouts, View } from '#engine';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import '../components';
import {
  badge,
  bar,
  button,
  checkBox,
  chip,
  divider,
  emptyState,
  genderBadge,
  image,
  input,
  label,
  type Piece,
  panel,
  playerHead,
  playerName,
  popup,
  price,
  rankedRow,
  row,
  slot,
  tabs,
  toggle,
  trackRow,
  trackStep,
} from '../kit';
import { showRankedRow } from '../showRankedRow';
import { showTrackRow, showTrackStep } from '../showRewardTrack';

/**
 * Children are placed on the window's sheet, which is 680 − 56 = 624 wide, so a width of 576
 * leaves 24 on each side. Chinese and English texts are mixed to show both scripts at once.
 */
const pieces = popup({
  width: 680,
  height: 1130,
  title: '全部组件 Kit',
  child: [
    tabs({ width: 576, x: 24, y: 6 }, { label: '今日', selected: true }, '本周', 'All time'),
    label('heading', '标题 Heading 1280', { x: 28, y: 88 }),
    label('caption', '说明文字 Caption 12:30', { right: 28, y: 96 }),
    label('body', '正文：狗狗今天很开心，吃了两份狗粮。Body text wraps at the width that it is given.', {
      x: 28,
      y: 132,
      width: 568,
      wrap: true,
    }),
    panel(
      { x: 20, y: 204, width: 584, height: 252 },
      entry('own', 14, '1', '我的狗狗小白', 'Claim'),
      entry('plain', 128, '2', 'Biscuit the Second', '领取'),
    ),
    slot({ x: 24, y: 470 }, { skin: 'game/icons/coin.png' }, { text: '12,400' }),
    slot({ x: 172, y: 470, rarity: 3 }, { skin: 'game/icons/diamond.png' }, { text: '860' }),
    slot({ x: 320, y: 470, rarity: 4 }, { skin: 'game/icons/gift_purple.png' }, { text: 'x1' }),
    slot({ x: 468, y: 470, rarity: 5 }, { skin: 'game/board/knife_3.png' }, { text: 'x20' }),
    badge({ x: 570, y: 462 }, '9'),
    chip('game/icons/coin.png', { x: 34, y: 620 }, { text: '12.4K' }),
    chip('game/icons/diamond.png', { x: 232, y: 620, width: 140 }, { text: '120' }),
    toggle({ x: 384, y: 614 }),
    toggle({ x: 496, y: 614, selected: true }),
    bar('green', { x: 24, y: 682, width: 280 }, { value: 0.72 }, { text: '72%' }),
    bar('yellow', { x: 318, y: 682, width: 130 }, { value: 0.3 }),
    price('game/icons/diamond.png', { x: 458, y: 680 }, { text: '30' }),
    checkBox({ x: 550, y: 674, selected: true }),
    input({ prompt: '给狗狗起个名字', width: 576 }, { x: 24, y: 736 }),
    divider({ x: 24, y: 812, width: 576 }),
    button('primary', '领取奖励', { x: 24, y: 826, width: 280 }),
    button('secondary', 'Maybe later', { x: 320, y: 826, width: 280 }),
    button('danger', '删除', { x: 24, y: 926, size: 'medium' }),
    button('calm', 'Visit', { x: 227, y: 926, size: 'medium' }),
    button('off', '已领取', { x: 430, y: 926, size: 'medium' }),
  ],
});

/**
 * A sample row put together by hand from single pieces. Its width of 556 is the panel's 584 less
 * 14 on each side. As a function declaration it is hoisted, so `pieces` can call it above.
 */
function entry(look: 'own' | 'plain', y: number, rank: string, name: string, action: string): Piece {
  return row(
    look,
    { x: 14, y, width: 556, height: 108 },
    label('heading', rank, { x: 24, top: 30, width: 40, align: 'center' }),
    playerHead({ x: 78, y: 15, size: 68 }),
    genderBadge({ x: 180, y: 32 }),
    playerName({ text: name, x: 204, y: 17 }),
    image('game/icons/star.png', { x: 164, y: 52, width: 32, height: 32 }),
    label('caption', '12,800', { x: 204, y: 56 }),
    button('primary', action, { right: 20, top: 21, size: 'small', width: 130 }),
  );
}

const windows = popup({
  width: 640,
  height: 560,
  colour: 'blue',
  title: 'A rather long title of a page',
  child: [emptyState('这里还什么都没有，去认识一些新朋友吧！', { centerX: 0, centerY: -20 })],
});

/**
 * Centres a row on the 624 wide sheet: 20 + 584 + 20.
 */
const ROW = { width: 584, x: 20 };

/**
 * The `var` names are the members by which `showRows` finds the rows, so rename them in both
 * places. Ranked rows are 108 high and start 112 apart, which leaves gaps of 4.
 */
const rows = popup({
  width: 680,
  height: 1130,
  title: { cn: '排行和奖励', en: 'Ranks & Rewards' },
  child: [
    rankedRow({ ...ROW, var: 'plain', y: 10, score: 'game/icons/star.png' }),
    rankedRow({ ...ROW, var: 'badged', y: 122, score: 'game/icons/coin.png', badge: true }),
    rankedRow({ ...ROW, var: 'rewarded', y: 234, score: 'game/icons/trophy.png', rewards: 2 }),
    rankedRow({ ...ROW, var: 'full', y: 346, score: 'game/icons/trophy.png', badge: true, rewards: 1 }),
    ...[0, 1, 2].map((i) => trackRow({ ...ROW, var: `track${i}`, y: 480 + i * 122 })),
    ...[0, 1, 2, 3].map((i) => trackStep({ var: `step${i}`, x: 50 + i * 138, y: 880 })),
  ],
});

/**
 * Returns a copy with one language's texts, leaving the shared `rows` untouched for the next call.
 * `JSON.parse` passes every value to `choose`, which swaps an object for its entry under
 * `language`: with 'en', the title becomes 'Ranks & Rewards'. Values without such an entry, plain
 * strings and numbers among them, stay as they are.
 */
function inLanguage(layout: PageLayout<Words>, language: string): PageLayout<Words> {
  const choose = (_: string, value: unknown) =>
    (value as Record<string, string> | undefined)?.[language] ?? value;
  return JSON.parse(JSON.stringify(layout), choose);
}

async function showRows(language: string): Promise<void> {
  const page = await show(inLanguage(rows, language));
  const title = language === 'en' ? 'Feed the dogs five times' : '给狗狗喂食五次';
  const name = language === 'en' ? 'Biscuit the Second' : '饼干饼干饼干饼干';
  const player = { player_id: 'ann', name, gender: 2, rank: 0 };
  const badge = { icon: 'game/icons/shield.png', text: 'Lv.12' };
  const rewards = [
    { type: T.COIN, amount: 12_000 },
    { type: T.DIAMOND_ITEM_TYPE, amount: 60 },
  ];
  // The four rows vary rank (0, 12, 107 and -1), score and extras. A badge or rewards are passed
  // just to rows whose layout made room for them.
  showRankedRow(page.plain!, player, 480);
  showRankedRow(page.badged!, { ...player, rank: 12, month_card_lv: 3 }, 1_234_567, { badge });
  showRankedRow(page.rewarded!, { ...player, player_id: '', rank: 107 }, 35, { rewards });
  showRankedRow(page.full!, { ...player, rank: -1 }, 0, { badge, rewards });
  for (const state of [0, 1, 2]) {
    const track = { title, rewards, state };
    // The counts run 4, 5 and 6 against 5 needed: below, at and past the goal.
    showTrackRow(page[`track${state}`]!, track, { count: state + 4, needed: 5 });
    showTrackStep(page[`step${state}`]!, { ...track, title: '12,000' });
  }
  // The loop fills steps 0 to 2. This fourth one shows a single reward, since `slice(1)` drops the
  // coins.
  showTrackStep(page.step3!, { title: '100', rewards: rewards.slice(1), state: 0 });
}

/**
 * Order matters here: the atlases are awaited so that the pictures are loaded before the page is
 * built, and the layout is registered under 'game/Kit' before `new Page()`, whose `uiPage` refers
 * to it. Each call registers its own layout under that same name. The cast lets callers reach
 * nodes by their `var` names, which the class doesn't declare.
 */
async function show(layout: PageLayout<Words>): Promise<View & Record<string, Node>> {
  const scene = await tourScene();
  const atlases = ['game/common.atlas', 'game/icons.atlas', 'game/board.atlas'];
  await new Promise((resolve) => loadAll(atlases, scene, resolve));
  useLayouts({ 'game/Kit': layout });
  class Page extends View {
    static readonly uiPage = 'game/Kit';
  }
  const page = new Page() as unknown as View & Record<string, Node>;
  scene.addChildToCenter(page);
  return page;
}

/**
 * `void` drops the page that `show` returns, so these stops resolve to nothing. Just `showRows`
 * takes the language.
 */
export default {
  'ui/kit': async () => void (await show(pieces)),
  'ui/kit/empty': async () => void (await show(windows)),
  'ui/kit/rows': showRows,
} satisfies TourStops;
