/** Text colours. Images use the art's palette. */
export const colors = {
  /** Outlines, headings. */
  ink: '#55301f',
  text: '#6a4127',
  /** Secondary text. */
  faint: '#92694a',
  white: '#ffffff',
  cream: '#fff6e3',
  /** Gained, done, allowed. */
  good: '#3a8a2c',
  /** Lost, missing, rejected. */
  bad: '#d2382f',
  /** Prices and rewards on light sheets. */
  gold: '#b8650c',
} as const;
