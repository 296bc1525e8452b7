/** The colours of letters; pictures have theirs from the art's palette. */
export const colors = {
  /** Outlines, headings. */
  ink: '#55301f',
  text: '#6a4127',
  /** What matters less. */
  faint: '#92694a',
  white: '#ffffff',
  cream: '#fff6e3',
  /** More, done, allowed. */
  good: '#3a8a2c',
  /** Less, missing, refused. */
  bad: '#d2382f',
  /** Prices and rewards on light sheets. */
  gold: '#b8650c',
} as const;
