/*
 * Draws the images of the social hub: a wide header with a dog and a cat behind a fence, two
 * speech bubbles, and a few plain backgrounds. The header is painted from back to front as one
 * string, clipped to a rounded frame and then outlined. The bubbles share one outline and differ
 * only in the small icon inside.
 */
import { cloud } from '../bg/nature';
import { cats } from '../cats/looks';
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { heart } from '../icons/signs';
import { bone, starIcon } from '../icons/wealth';
import { area, artSet, box, centred, clear, clip, down, ellipse, line, P, picture, put, solid } from '../kit';

const [W, H] = [636, 196];

/**
 * The foot reaches y = 200, below the header's height of 196, so clipping hides its lower outline.
 * Pickets are 34 wide and placed 42 apart, which leaves gaps of 8.
 */
const picket = (x: number): string =>
  solid(`M${x} 200V170L${x + 17} 156L${x + 34} 170V200Z`, down(P.white, P.sand.base), { line: 4, depth: 5 });
/**
 * Centred on x and y, with two short strokes for the toes. The header draws these after the
 * pickets so that the paws lie over the fence.
 */
const paw = (x: number, y: number, fill: string): string =>
  solid(ellipse(x, y, 14, 11), fill, { line: 3.5, depth: 4 }) +
  line(`M${x - 4} ${y + 3}v7M${x + 4} ${y + 3}v7`, 2.5);

/** A dog and a cat look over a garden fence. The left is left free for the player's card. */
function header(): string {
  const frame = box(2, 2, W - 4, H - 4, 26);
  const scene = [
    area(frame, down(P.sky.base, P.sky.light, '#fffbe8')),
    put(372, 40, cloud(), { scale: 0.4 }),
    put(600, 84, cloud(), { scale: 0.32 }),
    area('M0 150Q110 116 250 144T636 118V196H0Z', P.green.light),
    area('M0 178Q200 148 390 170T636 160V196H0Z', P.green.base),
    put(462, 112, head(figure(looks.shiba, { mood: 'laughing', line: 10 }), 0.6), { scale: 0.42, turn: 6 }),
    put(572, 120, head(figure(cats.ginger, { line: 11 }), -0.6), { scale: 0.37, turn: -8 }),
    solid(box(384, 178, 260, 14, 4), P.sand.base, { line: 4, depth: 4 }),
    ...[392, 434, 476, 518, 560, 602].map(picket),
    ...[424, 500].map((x) => paw(x, 160, looks.shiba.pale)),
    ...[538, 606].map((x) => paw(x, 162, cats.ginger.pale)),
  ].join('');
  // The outline is added outside the clip; within it, the outer half of the stroke would be cut
  // away.
  return clip(frame, scene) + line(frame, 4, P.sand.deep);
}

/**
 * Returns a function, as the picture table expects. The icon is raised by 4 to sit in the bubble's
 * body, since the tail takes up the space below y = 15.
 */
const speech = (content: string) => () =>
  centred(
    64,
    56,
    solid(
      'M-14 -24H14Q29 -24 29 -9V0Q29 15 14 15H7L0 25L-7 15H-14Q-29 15 -29 0V-9Q-29 -24 -14 -24Z',
      P.white,
      { line: 3.5, depth: 4 },
    ) + put(0, -4, content, { scale: 0.34 }),
  );

/** The social hub's own images. */
export default artSet({
  pictures: {
    header: () => picture(W, H, header()),
    bark: speech(bone(P.gold.light, P.gold.base)),
    purr: speech(heart()),
    pill: () => {
      // One path serves both fill and outline, so the two can't drift apart.
      const d = box(2, 2, 92, 42, 21);
      return picture(96, 46, area(d, down(P.white, P.cream)) + line(d, 3, P.sand.deep), '22,24,22,24');
    },
    stars: () =>
      picture(
        76,
        28,
        area(box(4, 2, 70, 24, 12), clear(P.ink, 0.72)) + put(14, 13, starIcon(), { scale: 0.28 }),
      ),
    cushion: () =>
      centred(
        104,
        100,
        solid(box(-49, -47, 98, 94, 28), down(P.pink.light, P.pink.base), { line: 4, depth: 7 }),
      ),
  },
});
