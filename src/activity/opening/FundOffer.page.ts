/*
 * Lays out the offer popup that FundOfferView fills. The name, terms, button text and both item
 * rows are left blank here because they depend on the fund or pass being sold.
 */
import { itemRow, marketAssets } from '#market/kit';
import { button, image, label, popup } from '#ui/kit';

/**
 * The view's base class, `ui.game.openEvent.FundOfferUI`, follows this path, and each `var` below
 * is a field that the view uses.
 */
export const path = 'game/openEvent/FundOffer';
export const bundle = 'OpenServer';
export const assets = marketAssets;

const line = { left: 20, right: 20, align: 'center' } as const;

/** What a fund or the pass brings, and its price. */
export default popup({
  width: 640,
  height: 872,
  colour: 'green',
  closeOnMask: true,
  title: { var: 'labName', text: '' },
  child: [
    image(
      'game/openingPosters/fund.png',
      { x: -2, y: 10, width: 588, height: 210 },
      image('game/market/pack_gems.png', { x: 40, y: 8, width: 206, height: 186 }),
    ),
    label('heading', { cn: '马上得到', en: 'At once' }, { ...line, top: 236, fontSize: 28 }),
    itemRow(110, { var: 'boxNow', y: 276, width: 584 }),
    label('heading', { cn: '达成目标后还能领取', en: 'And step by step' }, { ...line, top: 408, fontSize: 28 }),
    itemRow(110, { var: 'boxLater', y: 448, width: 584 }),
    label('caption', '', { var: 'labTerms', ...line, top: 566, height: 60, valign: 'middle', wrap: true }),
    button('primary', '', { var: 'btnBuy', centerX: 0, y: 632, width: 320, labelStyle: { fontSize: 44 } }),
  ],
});
