/*
 * Describes two shop pages: gifts that are sold for diamonds in a grid, and the daily packages,
 * where tabs choose what the one set of slots, prices and buy button below them shows. Fixed texts
 * are given here in both languages, and the changing ones stay empty until the page fills them. A
 * gift's buy button keeps the look of an ordinary button, but its children are replaced by a
 * diamond icon and a number, so code that fills it must look for `icon` and `text`.
 */
import { itemRow } from '#market/kit';
import { bar, box, button, chip, colors, image, label, list, type Piece, panel, row, slot } from '#ui/kit';

/**
 * The other measures are fitted to this width by hand. Two gifts of 320 with a gap of 8 fill it
 * exactly, and the four tabs, 152 wide and 158 apart, run from 10 to 10 + 3 * 158 + 152 = 636. A
 * new width needs new numbers there as well.
 */
const WIDTH = 648;
/**
 * Sets margins instead of a width, so the text stretches with whatever holds it: 300 in a gift of
 * 320, 132 in a tab of 152, and 628 in the full panel. Each user adds its own `top`, and must not
 * give an `x` or a `width` besides, as these would compete with the margins.
 */
const centred = { left: 10, right: 10, align: 'center' } as const;

/** A gift of the fast promotion: its items, and its price in diamonds. */
const gift = (): Piece =>
  row(
    'plain',
    { width: 320, height: 190 },
    itemRow(100, { y: 14, width: 320 }),
    label('caption', '', { name: 'note', x: 214, y: 24, width: 98, height: 70, fontSize: 20, valign: 'middle', wrap: true }),
    {
      ...button('secondary', '', { name: 'btnBuy', centerX: 0, y: 120, width: 190, size: 'small' }),
      child: [
        image('game/icons/diamond.png', { name: 'icon', x: 20, y: 4, width: 42, height: 42 }),
        label('number', '', { name: 'text', left: 60, right: 20, top: 8, fontSize: 28, align: 'center' }),
      ],
    } as Piece,
    label('caption', { cn: '已购买', en: 'Bought' }, { name: 'got', ...centred, top: 134, color: colors.good }),
  );

/** The fast promotion: six gifts for diamonds, and two shortcuts to the yard. */
export const promotion = (): Piece =>
  box(
    { var: 'boxShop', width: WIDTH, height: 930 },
    image(
      'game/openingPosters/promotion.png',
      {},
      label('title', { cn: '快速成长', en: 'Quick Boost' }, { x: 320, y: 24, width: 300, fontSize: 42 }),
      label(
        'number',
        { cn: '狗狗、服装和训练，一步到位\n每份限购一次', en: 'Dogs, outfits and training at a special price, once each' },
        { x: 322, y: 82, width: 290, height: 60, fontSize: 21, stroke: 5, wrap: true },
      ),
      chip('game/icons/clock.png', { x: 334, y: 154, width: 220 }, { var: 'labPromotionTime' }),
    ),
    list({ var: 'listGifts', y: 246, width: WIDTH, height: 590, columns: 2, gapX: 8, gapY: 6 }, gift()),
    button('primary', { cn: '抽服装', en: 'Win outfits' }, { var: 'btnClothes', x: 20, y: 848, width: 290, size: 'medium' }),
    button('primary', { cn: '训练狗狗', en: 'Train dogs' }, { var: 'btnTrain', x: 338, y: 848, width: 290, size: 'medium' }),
  );

/** One of the four packages: a tab that shows how much it saves. */
const pack = (number: number): Piece => ({
  type: 'Button',
  props: { var: `discount${number}`, x: 10 + (number - 1) * 158, y: 14, width: 152, height: 112 },
  child: [
    image('game/openEvent/btn_kfhd_dabaogou_tab1.png', { name: 'plate', width: 152, height: 104 }),
    label('number', '', { name: 'title', ...centred, top: 12, fontSize: 24, stroke: 5 }),
    label('number', '', { name: 'Num', ...centred, top: 44, fontSize: 36 }),
    image('game/icons/tick.png', { name: 'got', x: 104, y: -10, width: 52, height: 52 }),
  ],
});

/** The super shop: one of four packages a day, and the extra reward for several of them. */
export const superShop = (): Piece =>
  box(
    { var: 'boxShopPacks', width: WIDTH, height: 930 },
    image(
      'game/openingPosters/shop.png',
      {},
      label('title', { cn: '每日超级礼包', en: 'Daily Super Packs' }, { x: 270, y: 20, width: 360, fontSize: 38 }),
      label('number', '', { var: 'labExtra', x: 274, y: 76, width: 350, fontSize: 22, stroke: 5 }),
      slot({ var: 'boxExtra', x: 272, y: 110, scaleX: 0.78, scaleY: 0.78 }, {}, { fontSize: 30 }),
      bar('green', { x: 384, y: 142, width: 230 }, { var: 'barExtra' }, { var: 'labExtraNum' }),
    ),
    panel(
      { y: 250, width: WIDTH, height: 560 },
      ...[1, 2, 3, 4].map(pack),
      row(
        'gold',
        { x: 10, y: 150, width: WIDTH - 20, height: 210 },
        ...[1, 2, 3, 4].map((place) => slot({ var: `boxPack${place}`, x: 22 + (place - 1) * 150, y: 34 }, {}, { fontSize: 30 })),
      ),
      label('caption', '', { var: 'labOldPrice', ...centred, top: 384, fontSize: 26 }),
      button('secondary', '', { var: 'btnBuyPack', centerX: 0, y: 424, width: 340, labelStyle: { fontSize: 42 } }),
      label('caption', '', { var: 'labPackNote', ...centred, top: 522 }),
    ),
    chip('game/icons/clock.png', { centerX: 0, y: 836, width: 220 }, { var: 'labTime' }),
    label('caption', { cn: '每天限购一份，零点上新', en: 'One pack a day. New ones come at midnight' }, { ...centred, top: 892 }),
  );
