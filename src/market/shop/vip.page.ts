/*
 * Describes the shop popup as data: a tab bar, four boxes in the same place, and templates for the
 * goods list. Pieces with a var are used as fields of the view, and those with a name are looked
 * up as children of their box, so both are part of the contract with the tab classes. The numbers
 * given to stages and sparkles tie those pieces to the animations at the end.
 */
import { box, button, chip, divider, image, label, type Piece, popup, ribbon, sparkle, tabs, timeline, twinkle } from '#ui/kit';
import { arrow, centred, itemRow, mainPriceTag, marketAssets, packCard, perk, pill, saleBadges, stage, stageMotion, vipPerks } from '../kit';
import { weekCardButtons, weekCardFace } from '../weekCard/layout';

export const path = 'game/shop/vip';
export const bundle = 'Market';
export const assets = [...marketAssets, 'game/shop.atlas'];

/**
 * First numbers of the animated pieces. The sparkles take 30 to 47, so further animated pieces
 * need numbers outside that range.
 */
const [VIP_STAGE, CARD_STAGE, LIGHTS] = [10, 20, 30];
/**
 * Shared by the four tab boxes, which lie on top of each other; showBox makes one of them visible.
 */
const TAB = { x: 15, y: 148, width: 604, height: 866 };
/**
 * The distance from one tile to the next, used for both diamonds and list goods: three tiles begin
 * at 0, 205 and 410.
 */
const TILE_STEP = 205;
/**
 * Positions of the sparkles within a diamond tile. Their number also sets how many animation
 * numbers each tile takes.
 */
const LIGHT_PLACES = [
  [52, 120],
  [140, 96],
  [112, 178],
] as const;

/**
 * The VIP and the week card box both contain tabKinds with btnTab01 and btnTab02. The equal names
 * don't clash, because each tab class searches its own box.
 */
const kinds = (first: Parameters<typeof tabs>[1], second: Parameters<typeof tabs>[1]): Piece[] => [
  tabs({ name: 'tabKinds', width: 440, centerX: 0 }, first, second),
];
const arrows = [arrow('left', { y: 250 }), arrow('right', { y: 250 })];

const vip = box(
  { var: 'boxVip', ...TAB },
  ...kinds({ name: 'btnTab01', label: { cn: 'VIP月卡', en: 'VIP Card' } }, { name: 'btnTab02', label: { cn: '繁育月卡', en: 'Breeder’s Card' } }),
  stage(VIP_STAGE, { centerX: 0, y: 76 }, 'game/market/king.png', 'game/market/pack_vip.png'),
  pill('red', { cn: '30天尊享特权', en: '30 days of perks' }, { name: 'title', width: 290, x: 284, y: 96 }),
  pill('green', '', { name: 'boxTime', width: 290, x: 284, y: 96 }),
  itemRow(124, { left: 0, right: 0, y: 432 }),
  vipPerks({ centerX: 0, y: 566 }),
  box(
    { name: 'boxBreedPerks', width: 584, height: 170, centerX: 0, y: 566 },
    perk('game/icons/clock.png', { cn: '狗狗银行多存12小时收益', en: 'The dog bank saves up 12 hours longer' }, { y: 0 }),
    perk('game/icons/food.png', { cn: '钻石、金币和狗粮立即到账', en: 'Diamonds, coins and food right away' }, { y: 52 }),
    perk('game/icons/calendar.png', { cn: '续费时天数自动累加', en: 'Renew at any time: the days add up' }, { y: 104 }),
  ),
  mainPriceTag({ bottom: 10 }),
  ...arrows,
);

/**
 * Places six tiers in two rows of three. For i = 4 this gives gems5 at x = 1 * 205 = 205 and y =
 * 12 + 1 * 428 = 440, in purple, with the sparkles 42, 43 and 44.
 */
function diamondTier(i: number): Piece {
  return image(
    i < 3 ? 'game/market/tile_blue.png' : 'game/market/tile_purple.png',
    { name: `gems${i + 1}`, x: (i % 3) * TILE_STEP, y: 12 + Math.floor(i / 3) * 428, height: 410 },
    label('number', '', { name: 'labName', fontSize: 26, stroke: 6, ...centred, top: 26 }),
    image(`game/market/icon_diamond_${(i + 1) as 1}.png`, { name: 'iconDiamond', width: 180, height: 162, centerX: 0, top: 56 }),
    ...LIGHT_PLACES.map(([x, y], n) => sparkle(LIGHTS + i * LIGHT_PLACES.length + n, x, y)),
    label('title', '', { name: 'diamondNum', fontSize: 40, ...centred, top: 210 }),
    pill('red', '', { name: 'imgOfferbg', width: 96, x: 92, y: 176, rotation: -8 }),
    pill('dark', '', { name: 'imgOfferbg2', width: 166, centerX: 0, top: 266 }),
    button('primary', '', { name: 'btnBuy', size: 'medium', width: 166, centerX: 0, bottom: 18 }),
    ...saleBadges(),
  );
}

/**
 * One tile of a goods row, hidden until showTile fills it. For i = 2 it is good3 at x = 410.
 */
function listGood(i: number): Piece {
  const buy = button('primary', '', {
    name: 'btnBuyGEMS',
    size: 'small',
    width: 156,
    centerX: 0,
    bottom: 16,
    labelStyle: { left: 50, fontSize: 28 },
  });
  // The icon is a child of its own because showTile replaces the button's label with the bare
  // price.
  buy.child = [image('game/icons/diamond.png', { x: 16, y: 6, width: 40, height: 40 })];
  return image(
    'game/market/tile_gold.png',
    { name: `good${i + 1}`, x: i * TILE_STEP, y: 10, height: 264, visible: false },
    image('game/market/coins_1.png', { name: 'imgGold', width: 164, height: 148, centerX: 0, top: 12 }),
    label('title', '', { name: 'goodsNum', fontSize: 34, stroke: 8, ...centred, top: 146 }),
    buy,
    ...saleBadges(),
  );
}

const weekCards = box(
  { var: 'boxWeekCard', ...TAB },
  ...kinds({ name: 'btnTab01', label: { cn: '猫咪周卡', en: 'Cat Card' } }, { name: 'btnTab02', label: { cn: '狗狗周卡', en: 'Dog Card' } }),
  weekCardFace(CARD_STAGE, { centerX: 0, y: 76 }),
  weekCardButtons({ bottom: 20 }),
  ...arrows,
);

/**
 * Patterns for the goods tab, which hands them to its stack and fills the nodes it gets back. The
 * row and the title are hidden here, so the patterns themselves don't appear in the shop. Child
 * names such as good1, goodsNum and label must match the lookups there.
 */
const templates = [
  packCard({ var: 'boxPack' }),
  box({ var: 'boxList', width: 604, height: 286, visible: false }, listGood(0), listGood(1), listGood(2)),
  box(
    { var: 'boxTitle', width: 604, height: 56, visible: false },
    divider({ left: 0, width: 190, top: 24 }),
    divider({ right: 0, width: 190, top: 24 }),
    label('heading', '', { name: 'label', left: 196, right: 196, top: 8, align: 'center' }),
  ),
];

/**
 * One twinkle for each sparkle: 6 * 3 = 18 entries, numbered 30 to 47 in the same way as in
 * diamondTier. The 6 has to agree with the number of tiers placed in boxGems.
 */
const lights = Array.from({ length: 6 * LIGHT_PLACES.length }, (_, i) => [LIGHTS + i, twinkle(i)]);

/** The shop: VIP cards, diamonds, week cards and goods, under an awning. */
export default popup({
  width: 690,
  height: 1090,
  props: { centerY: 46 },
  close: { top: -44, right: -6 },
  child: [
    tabs(
      { var: 'boxTabs', width: 604, x: 15, y: 70 },
      { var: 'btnVip', label: 'VIP' },
      { var: 'btnDiamond', label: { cn: '钻石', en: 'Diamonds' } },
      { var: 'btnWeekCard', label: { cn: '周卡', en: 'Cards' } },
      { var: 'btnGoods', label: { cn: '道具', en: 'Goods' } },
    ),
    tabs({ var: 'singleGoodTab', width: 604, x: 15, y: 70 }, { label: { cn: '道具', en: 'Goods' }, selected: true }),
    vip,
    box({ var: 'boxGems', ...TAB }, ...[0, 1, 2, 3, 4, 5].map(diamondTier)),
    weekCards,
    { type: 'Panel', props: { var: 'boxGoods', ...TAB, width: 612, elasticDistance: 100 } },
    ...templates,
  ],
  over: [
    image('game/market/awning.png', { centerX: 0, top: -34 }),
    ribbon({ cn: '汪汪商店', en: 'Shop' }, { var: 'imgTitle', skin: 'game/common/ribbon_gold.png', width: 440, centerX: 0, top: -74 }),
    chip('game/icons/diamond.png', { width: 190, centerX: 0, top: 28 }, { var: 'labDiamonds' }),
  ],
  animations: [stageMotion('loop_star', VIP_STAGE, CARD_STAGE), timeline('loop_gems', Object.fromEntries(lights))],
});
