/*
 * Lays out an activity's shop: a scrolling list of offers, a message for when there are none, and
 * a line at the bottom for the time until restocking.
 */
import { marketAssets, packCard } from '#market/kit';
import { box, button, emptyState, label, list, popup } from '#ui/kit';

export const path = 'game/operatingActivities/ActivityShop';
export const bundle = 'LittleActivityShop';
export const assets = marketAssets;

/**
 * The template of one cell. Its parts have a name instead of a var because the cell is repeated,
 * and the view finds them by name within each row. The sold-out button ignores the mouse, since it
 * is just a sign.
 */
const offer = box(
  { width: 604, height: 272 },
  packCard({ name: 'boxPack', visible: true }),
  label('number', '', { name: 'labLimit', x: 24, y: 204, width: 190, fontSize: 22, stroke: 5, align: 'center' }),
  button('off', { cn: '今日售罄', en: 'Sold out' }, { name: 'btnsoldOut', size: 'medium', x: 350, y: 158, width: 220, mouseEnabled: false }),
);

/** What an activity sells, restocked every day. */
export default popup({
  width: 690,
  height: 1040,
  colour: 'pink',
  title: { var: 'shopTitle' },
  closeOnMask: true,
  child: [
    list({ var: 'activityItemList', x: 15, width: 604, top: 10, bottom: 64, elasticDistance: 50, elasticBackTime: 150, extraCellOffset: 10 }, offer),
    emptyState({ cn: '今天的商品都卖完啦', en: 'Everything is sold out today' }, { var: 'boxNothing', centerX: 0, centerY: -60 }),
    label('body', '', { var: 'shopTime', left: 10, right: 10, bottom: 14, align: 'center' }),
  ],
});
