/*
 * Lays out the window that lists the gifts on offer, with a note for when there are none and a
 * button to the shop. `boxPack` is the pattern that the view hands to its card stack for each
 * gift, and its height also decides how far the window shrinks.
 */
import { button, emptyState, image, popup } from '#ui/kit';
import { marketAssets, packCard } from '../kit';

export const path = 'game/shop/Package_interface';
export const bundle = 'Market';
export const assets = marketAssets;

const shop = button(
  'secondary',
  { cn: '逛逛商店', en: 'Visit the shop' },
  { var: 'btnShop', width: 400, centerX: 0, bottom: 10, labelStyle: { left: 100 } },
);
// The picture ends at 18 + 76 = 94, just before the label's left edge at 100. The view finds it by
// the name `labShop` to change its skin.
shop.child = [image('game/shop/img_title05.png', { name: 'labShop', x: 18, y: 4, width: 76, height: 76 })];

/** The gifts that are on offer. */
export default popup({
  width: 690,
  height: 1040,
  colour: 'pink',
  title: { cn: '限时特惠', en: 'Flash Sales' },
  close: { var: 'btnBack' },
  child: [
    { type: 'Panel', props: { var: 'flash_sale_gift_panel', x: 15, width: 612, top: 10, bottom: 116, elasticDistance: 100 } },
    packCard({ var: 'boxPack' }),
    emptyState({ cn: '暂时没有特惠礼包', en: 'Nothing is on sale right now' }, { var: 'boxNothing', centerX: 0, centerY: -60 }),
    shop,
  ],
});
