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

/** On tabs: the one that is chosen, and the others. */
export const tabTexts = {
  on: { color: colors.white, stroke: 6, strokeColor: '#b04c14' },
  off: { color: '#8f4a22', stroke: 1, strokeColor: '#8f4a22' },
} as const;

export type TextStyleName = keyof typeof textStyles;

/** A text in one of the game's looks. One line with a width shrinks to it, and stays in the middle of its height. */
export function label(style: TextStyleName, text: Text, props: Props<'Label'> = {}): Piece {
  const look = { ...textStyles[style], text, ...props };
  const fits = !props.wrap && (props.width !== undefined || props.right !== undefined);
  if (!fits) return { type: 'Label', props: look };
  const line = { height: Math.round(look.fontSize * 1.2), valign: 'middle', overflow: 'shrink' } as const;
  return { type: 'Label', props: { ...line, ...look } };
}

/** What a text alone means where the properties of its label may be given too. */
export function asLabel(text: Text | Props<'Label'>): Props<'Label'> {
  return typeof text === 'string' || 'cn' in text ? { text } : text;
}
