import type { PicturePath } from '#content/art/paths';
import type { LayoutAnimation } from '#engine';
import {
  arrowButton,
  box,
  button,
  colors,
  image,
  label,
  middle,
  move,
  moved,
  type Piece,
  type Props,
  sparkle,
  sway,
  type Text,
  timeline,
  twinkle,
} from '#ui/kit';

// The layout pieces of the market's pages. `parts/` has the code that fills them.

export const marketAssets = ['game/market.atlas', 'game/getprops.atlas', 'game/icons.atlas'];
export const centred = { left: 10, right: 10, align: 'center' } as const;

/** A short text on a coloured pill, 38 high. */
export function pill(
  colour: 'red' | 'green' | 'purple' | 'dark',
  text: Text,
  props: Props<'Image'>,
  name = 'label',
): Piece {
  return image(
    `game/market/pill_${colour}.png`,
    props,
    label('number', text, { name, fontSize: 22, stroke: 0, ...centred, top: 5 }),
  );
}

export function timeLeft(props: Props<'Image'>): Piece {
  return image(
    'game/market/pill_dark.png',
    { name: 'boxCountdown', width: 170, ...props },
    image('game/icons/clock.png', { x: -8, y: -4, width: 46, height: 46 }),
    label('number', '', { name: 'labTime', fontSize: 22, stroke: 0, ...centred, left: 38, top: 5 }),
  );
}

/** The badges of `iHotSale`, over a tile's top edge. */
export function saleBadges(): Piece[] {
  const place = { width: 96, right: -4, top: -20, rotation: 6, visible: false };
  return [
    pill('purple', { cn: '超值', en: 'Best' }, { name: 'imgValue', ...place }),
    pill('red', { cn: '热卖', en: 'Hot' }, { name: 'imgHot', ...place }),
  ];
}

/** A buy button for each currency, with the former price to its left and the discount on its corner. */
export function priceTag({ width = 220, ...props }: Props<'Box'>): Piece {
  const buy = (name: string, left: number, ...icon: Piece[]): Piece => ({
    ...button('primary', '', { name, size: 'medium', width }),
    child: [
      ...icon,
      label('number', '', {
        name: 'labPrice',
        fontSize: 36,
        strokeColor: '#2f7a2c',
        left,
        right: 24,
        top: 12,
        align: 'center',
      }),
    ],
  });
  return box(
    { name: 'boxPrice', width, height: 76, ...props },
    buy('btnBuy', 24),
    buy('btnBuyGEMS', 64, image('game/icons/diamond.png', { x: 20, y: 10, width: 50, height: 50 })),
    label('number', '', {
      name: 'labPriceold',
      x: -104,
      y: 20,
      width: 96,
      fontSize: 26,
      stroke: 6,
      align: 'center',
    }),
    image('game/common/white.png', {
      name: 'imgLine',
      x: -56,
      y: 36,
      height: 4,
      rotation: -10,
      tint: '#ff4a3d',
      ...middle,
    }),
    image(
      'game/market/sticker.png',
      { name: 'boxOFF', x: width - 14, y: -2, width: 76, height: 76, rotation: 14, ...middle },
      label('number', '', { name: 'labOffNum', fontSize: 22, stroke: 0, ...centred, top: 24 }),
    ),
  );
}

/** The main button of a pop-up: a larger price tag at the bottom of its sheet. */
export const mainPriceTag = (props: Props<'Box'> = {}): Piece =>
  priceTag({ width: 240, centerX: 0, bottom: 26, scaleX: 1.2, scaleY: 1.2, ...middle, ...props });

/** Up to four items side by side. */
export function itemRow(size: number, props: Props<'Box'>): Piece {
  const slots = [1, 2, 3, 4].map((n) =>
    image(
      'game/common/slot.png',
      { name: `boxGoods0${n}`, width: 130, height: 130, scaleX: size / 130, scaleY: size / 130 },
      { type: 'ItemIcon', props: { name: 'imgGold', side: 88, centerX: 0, centerY: -14 } },
      label('number', '', { name: 'goodsNum', fontSize: 32, ...centred, bottom: 10 }),
      image('game/icons/tick.png', {
        name: 'iconDone',
        x: 78,
        y: -10,
        width: 60,
        height: 60,
        visible: false,
      }),
    ),
  );
  return box({ name: 'boxItems', height: size, ...props }, ...slots);
}

/** The template of a pack's card in a list. */
export function packCard(props: Props<'Box'>): Piece {
  return box(
    { width: 604, height: 262, visible: false, ...props },
    image('game/market/card_orange.png', { name: 'img_bg' }),
    image('game/market/pack_daily.png', { name: 'imgTitle', x: 12, y: 16, width: 206, height: 185 }),
    label('title', '', { name: 'labMsg', x: 226, y: 14, width: 350, fontSize: 30, stroke: 7 }),
    itemRow(98, { x: 220, y: 56, width: 322 }),
    priceTag({ x: 350, y: 158 }),
    timeLeft({ x: 34, y: 196 }),
  );
}

const SPARKLES = [
  [60, 70],
  [300, 120],
  [530, 96],
  [500, 250],
] as const;

/**
 * A lit stage, 584 by 350, on which an animal presents goods. Its moving nodes take the seven ids from `id`; see
 * `stageMotion`.
 */
export function stage(
  id: number,
  props: Props<'Box'>,
  host: PicturePath,
  goods: PicturePath,
  backdrop: PicturePath = 'game/market/stage/purple.png',
): Piece {
  return box(
    { name: 'boxStage', width: 584, height: 350, ...props },
    image(backdrop, { name: 'imgBg', width: 584, height: 350 }),
    moved(
      id,
      image('game/effect/rays.png', { x: 396, y: 196, width: 330, height: 330, alpha: 0.8, ...middle }),
    ),
    moved(
      id + 1,
      image(host, {
        name: 'imgHost',
        x: 150,
        y: 338,
        scaleX: 0.92,
        scaleY: 0.92,
        anchorX: 0.5,
        anchorY: 1,
      }),
    ),
    moved(id + 2, image(goods, { name: 'imgTitle', x: 396, y: 208, width: 280, height: 252, ...middle })),
    ...SPARKLES.map(([x, y], i) => sparkle(id + 3 + i, x, y)),
  );
}

/** The loop of the stages with these ids. */
export function stageMotion(name: string, ...ids: number[]): LayoutAnimation {
  const nodes = ids.flatMap((id) => [
    [id, { rotation: move(0, [180, 30]) }],
    [id + 1, { rotation: sway(-2, 2) }],
    [id + 2, { y: sway(208, 196) }],
    ...SPARKLES.map((_, i) => [id + 3 + i, twinkle(i)]),
  ]);
  return timeline(name, Object.fromEntries(nodes));
}

/** A line with an icon that names one benefit. */
export function perk(icon: PicturePath, text: Text, props: Props<'Image'>): Piece {
  return image(
    'game/common/plate_gold.png',
    { width: 540, height: 44, centerX: 8, ...props },
    image(icon, { x: -16, y: -8, width: 58, height: 58 }),
    label('heading', text, { fontSize: 24, color: colors.text, left: 54, right: 16, top: 7 }),
  );
}

/** The benefits of the monthly VIP card. The ad-free line and its stand-in share the last place. */
export function vipPerks(props: Props<'Box'>): Piece {
  return box(
    { name: 'boxPerks', width: 584, height: 170, ...props },
    perk(
      'game/icons/strength.png',
      { cn: '体力恢复加快25%起', en: 'Energy refills at least 25% faster' },
      { y: 0 },
    ),
    perk(
      'game/icons/crown.png',
      { cn: '皇冠金币多得10%起', en: 'Crowns pay at least 10% more coins' },
      { y: 52 },
    ),
    perk(
      'game/icons/video.png',
      { cn: '30天免看广告，奖励照拿', en: 'Video rewards without the videos' },
      { name: 'adFree', y: 104 },
    ),
    perk(
      'game/icons/card_vip.png',
      { cn: '30天专属VIP标识', en: 'A VIP badge for 30 days' },
      { name: 'noAdFree', y: 104 },
    ),
  );
}

export function arrow(side: 'left' | 'right', props: Props<'Button'>): Piece {
  const place = side === 'left' ? { name: 'btnLeft', x: 18 } : { name: 'btnRight', x: 586 };
  return arrowButton(side, { size: 64, ...place, ...props });
}
