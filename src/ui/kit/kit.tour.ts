import type { Words } from '#content/Words';
import { loadAll, type PageLayout, useLayouts, View } from '#engine';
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
  row,
  slot,
  tabs,
  toggle,
} from '../kit';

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

async function show(layout: PageLayout<Words>): Promise<void> {
  const scene = await tourScene();
  const atlases = ['game/common.atlas', 'game/icons.atlas', 'game/board.atlas'];
  await new Promise((resolve) => loadAll(atlases, scene, resolve));
  useLayouts({ 'game/Kit': layout as never });
  class Page extends View {
    static readonly uiPage = 'game/Kit';
  }
  scene.addChildToCenter(new Page());
}

export default { 'ui/kit': () => show(pieces), 'ui/kit/empty': () => show(windows) } satisfies TourStops;
