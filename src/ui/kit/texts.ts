import { colors } from './colors';
import type { Piece, Props, Text } from './pieces';

const DISPLAY = 'Game Display';

/** Text styles, for layouts and for labels created in code. */
export const textStyles = {
  /** On ribbons. */
  title: { font: DISPLAY, fontSize: 44, color: colors.white, stroke: 9, strokeColor: colors.ink },
  /** Section headings and names. */
  heading: { font: DISPLAY, fontSize: 32, color: colors.ink },
  body: { fontSize: 26, color: colors.text },
  caption: { fontSize: 22, color: colors.faint },
  /** Amounts drawn over images. */
  number: { font: DISPLAY, fontSize: 28, color: colors.white, stroke: 7, strokeColor: colors.ink },
} as const;

/** Text styles of selected and unselected tabs. */
export const tabTexts = {
  on: { color: colors.white, stroke: 6, strokeColor: '#b04c14' },
  off: { color: '#8f4a22', stroke: 1, strokeColor: '#8f4a22' },
} as const;

export type TextStyleName = keyof typeof textStyles;

/** A label in one of the game's styles. A single line with a width shrinks to fit and is centred vertically. */
export function label(style: TextStyleName, text: Text, props: Props<'Label'> = {}): Piece {
  const look = { ...textStyles[style], text, ...props };
  const fits = !props.wrap && (props.width !== undefined || props.right !== undefined);
  if (!fits) return { type: 'Label', props: look };
  const line = { height: Math.round(look.fontSize * 1.2), valign: 'middle', overflow: 'shrink' } as const;
  return { type: 'Label', props: { ...line, ...look } };
}

/** Normalises a text or label properties to label properties. */
export function asLabel(text: Text | Props<'Label'>): Props<'Label'> {
  return typeof text === 'string' || 'cn' in text ? { text } : text;
}
