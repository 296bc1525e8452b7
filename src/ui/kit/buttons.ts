import { type Piece, type Props, type Text, withSkin } from './pieces';
import { textStyles } from './texts';

/** What a button is for, and the colour that says so. */
const COLOURS = {
  /** The one thing that the page wants pressed. */
  primary: ['green', '#2f7a2c'],
  secondary: ['yellow', '#a85c10'],
  danger: ['red', '#a02833'],
  calm: ['blue', '#1f66b0'],
  /** Not now: done already, or still locked. */
  off: ['grey', '#80756a'],
} as const;
export type ButtonLook = keyof typeof COLOURS;

/** The tail of the picture's name, and how the label sits on the key's face. */
const SIZES = {
  large: ['', { fontSize: 36, stroke: 7, left: 26, right: 26, bottom: 10 }],
  medium: ['_m', { fontSize: 30, stroke: 6, left: 20, right: 20, bottom: 8 }],
  small: ['_s', { fontSize: 24, stroke: 5, left: 14, right: 14, bottom: 6 }],
} as const;
export type ButtonSize = keyof typeof SIZES;

/** A key with a text. Its width is free, its height belongs to its size: 96, 76 or 58. */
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
