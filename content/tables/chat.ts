/*
 * Builds the stickers of three chat themes and the looks of five chat bubbles.
 */
import type { Tables } from '#config/Tables';
import { dress } from '../dress';

const STICKERS = [1, 2, 3, 4, 5, 6, 7, 8];

/**
 * Theme 2 and sticker 3 give the code `[a002-003]` and the picture `emotion/a002_003.png`. The
 * zeros are fixed, so both numbers must stay below 10.
 */
const theme = (n: number) =>
  Object.fromEntries(
    STICKERS.map((i) => [`[a00${n}-00${i}]`, { isValid: 1, showUrl: `emotion/a00${n}_00${i}.png` }]),
  );

/**
 * Keyed by the item's id, while the pictures use its name.
 */
const bubble = (name: keyof typeof dress, colour: string) => ({
  [dress[name].id]: {
    cOwnBubble: `dress/${name}_own.png`,
    cOtherBubble: `dress/${name}.png`,
    cOwnStateColor: colour,
    cOtherStateColor: colour,
  },
});

export default {
  // The home's dog, its cat, and a theme for private chats.
  'chat/emotion': { 1001: theme(1), 2001: theme(2), 10002: theme(3) } satisfies Tables['chat/emotion'],

  'package_sale/package_sale_bubble': {
    ...bubble('bubble_paw', '#2f6d22'),
    ...bubble('bubble_bone', '#1f5f96'),
    ...bubble('bubble_heart', '#a82f5c'),
    ...bubble('bubble_star', '#55329a'),
    ...bubble('bubble_crown', '#96520c'),
  } satisfies Tables['package_sale/package_sale_bubble'],
};
