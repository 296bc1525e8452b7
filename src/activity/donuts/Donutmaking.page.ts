/*
 * Describes the bakery's main page as data: title and back button, a row of figures, two tabs over
 * one panel, and the draw button at the bottom. Each `var` is the name by which the view class
 * reaches a node, so renaming one means changing that class as well. The two lists share one
 * place, and the layout starts with the collection visible and the player's own donuts hidden.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, chip, emptyState, image, panel, ribbon, tabs } from '#ui/kit';
import { collected, donutList, inspiration } from './layout';

export const path = 'game/main/Donutmaking';
export const bundle = 'DonutBase';
/**
 * No node here shows the bakery picture; the scene uses it as its background.
 */
export const assets = ['game/icons.atlas', 'game/donutBakery/bakery.jpg'];

/**
 * Centred on a page 720 wide, this leaves a margin of 24 on either side.
 */
const WIDTH = 672;
/**
 * Spread into both lists, so that changing tabs does not shift the frame.
 */
const lists = { x: 16, top: 12, bottom: 20 } as const;

/** The bakery: the player's donuts, the collection, and the way to the baking paper. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    ribbon({ cn: '甜甜圈工坊', en: 'Donut Bakery' }, { width: 480, centerX: 0, top: 54 }),
    box(
      { var: 'btnBack', x: 16, top: 64, width: 78, height: 78 },
      { type: 'Button', props: { var: 'back', skin: 'game/common/btn_back.png', width: 78, height: 78 } },
    ),
    panel(
      { var: 'boxNumInfo', width: WIDTH, height: 84, centerX: 0, top: 170 },
      chip('game/entries/donut.png', { x: 24, y: 18, width: 132 }, { var: 'labelHave' }),
      ...collected(WIDTH, 176),
    ),
    tabs(
      { width: 480, centerX: 0, top: 264 },
      { var: 'tabLeft', label: { cn: '我的甜甜圈', en: 'My donuts' } },
      { var: 'tabRight', label: { cn: '图鉴', en: 'Collection' } },
    ),
    panel(
      { width: WIDTH, centerX: 0, top: 338, bottom: 208 },
      donutList({ var: 'listMyDonut', ...lists, visible: false }),
      donutList({ var: 'listCollectDonut', ...lists }),
      emptyState(
        { cn: '还没有甜甜圈，动手画一个吧！', en: 'No donuts yet. Draw your first one!' },
        { var: 'boxNone', centerX: 0, centerY: -20, visible: false },
      ),
    ),
    image('game/main_mengwu/baker.png', { width: 152, height: 208, left: 30, bottom: 8 }),
    inspiration('labelInspiration', { centerX: 60, bottom: 132 }),
    button('primary', { cn: '画一个甜甜圈', en: 'Draw a donut' }, { var: 'btnMake', width: 380, centerX: 60, bottom: 24 }),
  ],
} satisfies PageLayout<Words>;
