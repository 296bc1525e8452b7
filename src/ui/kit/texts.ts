import { colors } from './colors';
import type { Piece, Props, Text } from './pieces';

const DISPLAY = 'Game Display';

/** The looks of texts, for layouts and for labels that code makes. */
export const textStyles = {
  /** On ribbons. */
  title: { font: DISPLAY, fontSize: 44, color: colors.white, stroke: 9, strokeColor: colors.ink },
  /** Above a part of a page, and names. */
  heading: { font: DISPLAY, fontSize: 32, color: colors.ink },
  body: { fontSize: 26, color: colors.text },
  caption: { fontSize: 22, color: colors.faint },
  /** Amounts on pictures. */
  number: { font: DISPLAY, fontSize: 28, color: colors.white, stroke: 7, strokeColor: colors.ink },
} as const;

export type TextStyleName = keyof typeof textStyles;

/** A text in one of the game's looks. One that is given a width but may not wrap shrinks to it. */
export function label(style: TextStyleName, text: Text, props: Props<'Label'> = {}): Piece {
  const fits = !props.wrap && (props.width !== undefined || props.right !== undefined);
  return {
    type: 'Label',
    props: { ...textStyles[style], ...(fits && { overflow: 'shrink' }), text, ...props },
  };
}
