/*
 * Lays out the collection as a pink popup, with the progress above a single list of donuts.
 */
import { box, popup } from '#ui/kit';
import { collected, donutList } from './layout';

export const path = 'game/main/Turntable2';
export const bundle = 'DonutBase';

/**
 * The list below repeats this number as 620, so change both together.
 */
const WIDTH = 620;

/** Every kind of donut, as a page of its own. */
export default popup({
  width: WIDTH + 56,
  height: 1000,
  colour: 'pink',
  title: { cn: '甜甜圈图鉴', en: 'Donut Collection' },
  props: { var: 'main' },
  child: [
    box({ width: WIDTH, height: 84 }, ...collected(WIDTH)),
    donutList({ var: 'listMyDonut', x: 0, top: 92, bottom: 8, width: 620, gapX: 0 }, false),
  ],
});
