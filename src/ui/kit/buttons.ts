import type { PicturePath } from '#content/art/paths';
import { image, type Piece, type Props, type Text, withSkin } from './pieces';
import { label, textStyles } from './texts';

/** The colours of each button role. */
const COLOURS = {
  /** The page's main action. */
  primary: ['green', '#2f7a2c'],
  /** Another action, or one that plays an ad or costs money. */
  secondary: ['yellow', '#a85c10'],
  /** Gives something up permanently. */
  danger: ['red', '#a02833'],
  /** Declines or goes back. */
  calm: ['blue', '#1f66b0'],
  /** Unavailable: already done, or still locked. */
  off: ['grey', '#80756a'],
} as const;
export type ButtonLook = keyof typeof COLOURS;

/** For each size: the suffix of the image name and the label's placement. */
const SIZES = {
  large: ['', { fontSize: 36, stroke: 7, left: 26, right: 26, bottom: 10 }],
  medium: ['_m', { fontSize: 30, stroke: 6, left: 20, right: 20, bottom: 8 }],
  small: ['_s', { fontSize: 24, stroke: 5, left: 14, right: 14, bottom: 6 }],
} as const;
export type ButtonSize = keyof typeof SIZES;

/** A text button of any width. Its size sets the height: 96, 76 or 58. */
export function button(
  look: ButtonLook,
  text: Text,
  { size = 'large', ...props }: Props<'Button'> & { size?: ButtonSize } = {},
): Piece {
  const [colour, strokeColor] = COLOURS[look];
  const [tail, letters] = SIZES[size];
  const labelStyle = { ...textStyles.number, ...letters, strokeColor, ...props.labelStyle };
  const own = { ...withSkin(`game/common/btn_${colour}${tail}.png`, props), labelStyle };
  return { type: 'Button', props: { ...own, ...(text !== '' && { label: text }) } };
}

/** For each size: the place of an ad button's icon, and where its label begins. */
const AD_ICONS = {
  large: [{ x: 22, y: 10, width: 64, height: 64 }, { left: 92 }],
  medium: [
    { x: 14, y: 8, width: 50, height: 50 },
    { left: 62, right: 12 },
  ],
} as const;

/** A button that plays an ad. Pass its child `iconWatch` to `applyAdIconSwitch`. */
export function adButton(
  look: ButtonLook,
  text: Text,
  { size = 'large', ...props }: Props<'Button'> & { size?: keyof typeof AD_ICONS },
): Piece {
  const [place, labelStyle] = AD_ICONS[size];
  const icon = image('game/icons/video.png', { name: 'iconWatch', ...place });
  return { ...button(look, text, { size, labelStyle, ...props }), child: [icon] };
}

/** A round button that turns a page, anchored at its centre. */
export function arrowButton(
  side: 'left' | 'right',
  { size = 68, ...props }: Props<'Button'> & { size?: number },
): Piece {
  const place = { width: size, height: size, anchorX: 0.5, anchorY: 0.5 };
  const mirrored = side === 'right' && { x: size, scaleX: -1 };
  return {
    type: 'Button',
    props: { ...place, ...props },
    child: [image('game/common/btn_back.png', { width: size, height: size, ...mirrored })],
  };
}

/** An icon with its caption, at the bottom of a screen. */
export function roundButton(
  icon: PicturePath,
  caption: Text,
  size: number,
  props: Props<'Button'>,
  ...more: Piece[]
): Piece {
  return {
    type: 'Button',
    props: { width: size, height: size + 4, bottom: 12, ...props },
    child: [
      image(icon, { name: 'icon', width: size, height: size }),
      ...more,
      label('number', caption, {
        name: 'caption',
        fontSize: 24,
        stroke: 6,
        left: -12,
        right: -12,
        bottom: 0,
        align: 'center',
      }),
    ],
  };
}
