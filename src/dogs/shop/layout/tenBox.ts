/*
 * Lays out the ten draw panel and its animations. The lights and the dogs are built from the same
 * places, so a light and a dog with the same index share a spot, and all lights lie beneath all
 * dogs. The timelines are played by TenDraw: the gift drops in, swings while idle, flashes for
 * each dog, gives way to the buttons and finally fades with the panel.
 */
import { swing } from '#content/ani/kit/swing';
import { dogTile } from '#dogs/kit';
import { box, button, dimmer, image, middle, move, moved, NIGHT, type Piece, timeline } from '#ui/kit';
import { tenButton } from './buttons';

/**
 * Each number ties a piece to its tracks in the timelines below, so both must use the same one.
 */
const [PANEL, GIFT, WHITE, PURPLE, RAINBOW, BUTTONS] = [30, 31, 32, 33, 34, 35];
const GIFT_AT = { x: 360, y: 1060, ...middle };

/** Rows of three, four and three. */
const places = [3, 4, 3].flatMap((count, row) =>
  Array.from({ length: count }, (_, i) => ({ x: 360 + (i - (count - 1) / 2) * 172, y: 330 + row * 226 })),
);

/**
 * Stays transparent until the opening with its number plays.
 */
const flash = (compId: number, skin: 'glow' | 'glow_purple' | 'rays'): Piece =>
  moved(compId, image(`game/effect/${skin}.png`, { ...GIFT_AT, width: 520, height: 520, alpha: 0 }));

/** The ten draw's results, over the dimmed shop. */
export const tenBox: Piece = moved(
  PANEL,
  box(
    { var: 'tenBox', width: 720, height: 1280, visible: false },
    dimmer({ ...NIGHT, var: 'imgBlack02', alpha: 0.96 }),
    flash(WHITE, 'glow'),
    flash(PURPLE, 'glow_purple'),
    flash(RAINBOW, 'rays'),
    moved(GIFT, image('game/dogShop/gift.png', { var: 'gift', ...GIFT_AT })),
    box({ var: 'boxLights' }, ...places.map((place) => image('game/effect/glow.png', { ...place, ...middle, width: 340, height: 340 }))),
    box({ var: 'boxDogs', mouseThrough: true }, ...places.map((place) => dogTile({ ...place, ...middle }))),
    moved(
      BUTTONS,
      box(
        { var: 'tenPriceBox', y: 1060, width: 720, height: 128 },
        button('primary', { cn: '确定', en: 'OK' }, { var: 'btnConfirm', x: 36, width: 310, height: 128 }),
        tenButton({ cn: '再抽十只', en: 'Draw 10 more' }, { var: 'btnAgain', x: 374 }),
      ),
    ),
  ),
);

/**
 * The gift is squashed, stretched and back to its size within 30 frames, while the light behind it
 * grows from 0.4 to 1.5 and fades out.
 */
function opening(name: string, light: number) {
  const size = move(0.4, [30, 1.5, 'quadOut']);
  return timeline(name, {
    [GIFT]: { scaleX: move(1, [8, 1.18], [18, 0.9], [30, 1]), scaleY: move(1, [8, 0.8], [18, 1.15], [30, 1]) },
    [light]: { scaleX: size, scaleY: size, alpha: move(0, [8, 1], [30, 0]) },
  });
}

/**
 * The opening also sets the panel and the gift back to full alpha, because tenbox_close and
 * tenbox_over have faded them out in an earlier draw.
 */
export const tenBoxTimelines = [
  timeline('tenbox_open', { [PANEL]: { alpha: move(0, [8, 1]) }, [GIFT]: { y: move(200, [32, GIFT_AT.y, 'bounceOut']), alpha: move(1, [1, 1]) } }),
  timeline('tenbox_daiji', { [GIFT]: { rotation: swing(0, 5, 1, 30) } }),
  opening('tenbox_bai', WHITE),
  opening('tenbox_zi', PURPLE),
  opening('tenbox_caihong', RAINBOW),
  timeline('tenbox_over', { [GIFT]: { alpha: move(1, [10, 0]) }, [BUTTONS]: { alpha: move(0, [12, 1]) } }),
  timeline('tenbox_close', { [PANEL]: { alpha: move(1, [10, 0]) } }),
];
