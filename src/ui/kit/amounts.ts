import type { PicturePath } from '#content/art/paths';
import { box, image, type Piece, type Props, type Text } from './pieces';
import { asLabel, label } from './texts';

/** The slot images, by item rarity. */
const SLOTS = ['slot', 'slot_1', 'slot_2', 'slot_3', 'slot_4', 'slot_5', 'slot_6'] as const;

/** A slot with an item and its amount. The children are named `imgItem` and `labelNum` by default. */
export function slot(
  { rarity = 0, ...props }: Props<'Image'> & { rarity?: 0 | 1 | 2 | 3 | 4 | 5 | 6 } = {},
  icon: Props<'ItemIcon'> = {},
  amount: Props<'Label'> = {},
): Piece {
  return image(
    `game/common/${SLOTS[rarity]}.png`,
    props,
    { type: 'ItemIcon', props: { name: 'imgItem', side: 80, centerX: 0, centerY: -12, ...icon } },
    label('number', '', {
      name: 'labelNum',
      fontSize: 26,
      left: 8,
      right: 18,
      bottom: 16,
      align: 'right',
      ...amount,
    }),
  );
}

/** An amount on a dark pill with an icon over its left end, 48 high. */
export function chip(
  icon: PicturePath,
  { width = 170, ...props }: Props<'Image'> = {},
  amount: Props<'Label'> = {},
): Piece {
  const place = { left: 50, right: 16, top: 2, height: 42, align: 'center', valign: 'middle' } as const;
  return image(
    'game/common/chip.png',
    { width, ...props },
    image(icon, { width: 60, height: 60, left: -10, centerY: 0 }),
    label('number', '', { stroke: 0, fontSize: 28, ...place, ...amount }),
  );
}

/** An icon and an amount beside it, as on prices. */
export function price(icon: PicturePath, props: Props<'Box'>, amount: Props<'Label'>): Piece {
  const text = label('number', '', { x: 48, height: 44, valign: 'middle', ...amount });
  return box({ height: 44, ...props }, image(icon, { width: 44, height: 44 }), text);
}

/** A red notification dot, with a number if `count` is given. */
export function badge(props: Props<'Image'> = {}, count?: Text | Props<'Label'>): Piece {
  const place = { left: 4, right: 4, top: 2, height: 38, align: 'center', valign: 'middle' } as const;
  const look = { fontSize: 24, stroke: 0, ...place };
  const child = count === undefined ? [] : [label('number', '', { ...look, ...asLabel(count) })];
  return image('game/common/badge.png', props, ...child);
}

const FILLS = {
  green: 'bar_green',
  yellow: 'bar_yellow',
  blue: 'bar_blue',
  red: 'bar_red',
  pink: 'bar_pink',
} as const;

/** A progress bar in its track, 40 high, with `text` on top. */
export function bar(
  fill: keyof typeof FILLS,
  { width = 300, ...props }: Props<'Image'>,
  value: Props<'ProgressBar'> = {},
  text?: Props<'Label'>,
): Piece {
  const filling = image(`game/common/${FILLS[fill]}.png`, { left: 6, right: 6, top: 6, height: 28 });
  const letters = { left: 20, right: 20, top: -1, height: 40, align: 'center', valign: 'middle' } as const;
  return image(
    'game/common/bar.png',
    { width, ...props },
    { type: 'ProgressBar', props: { ...filling.props, ...value } } as Piece,
    ...(text ? [label('number', '', { fontSize: 24, stroke: 6, ...letters, ...text })] : []),
  );
}
