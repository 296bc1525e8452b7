/*
 * Lays out the popup for a single offer: a stage for the goods, a message, the items, the price
 * and a button that leads to the full shop.
 */
import { centred, itemRow, mainPriceTag, marketAssets, stage, stageMotion } from '#market/kit';
import { button, image, label, popup } from '#ui/kit';

export const path = 'game/operatingActivities/ActivityGift';
export const bundle = 'LittleActivityPopSale';
export const assets = marketAssets;

/**
 * Goes to both the stage and its motion, which have to agree on it.
 */
const STAGE = 10;

const shop = button(
  'secondary',
  { cn: '更多商品', en: 'More goods' },
  { var: 'btnShop', size: 'medium', width: 290, centerX: 0, bottom: 12, labelStyle: { left: 84 } },
);
// The icon ends at 14 + 62 = 76, just before the label's left edge at 84.
shop.child = [image('game/icons/shop.png', { x: 14, y: 4, width: 62, height: 62 })];

/** One of an activity's goods, offered when the player runs short. */
export default popup({
  width: 660,
  height: 900,
  colour: 'pink',
  title: { var: 'labTitle' },
  child: [
    stage(STAGE, { var: 'boxStage', centerX: 0, top: 6 }, 'game/market/corgi.png', 'game/market/pack_value.png'),
    label('heading', '', { var: 'labMsg', ...centred, top: 366, fontSize: 30 }),
    itemRow(140, { var: 'boxItems', left: 0, right: 0, top: 414 }),
    mainPriceTag({ var: 'boxPrice', bottom: 118 }),
    shop,
  ],
  animations: [stageMotion('loopLight', STAGE)],
});
