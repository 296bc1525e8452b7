/*
 * Draws the landscapes of the chat pages: a meadow, and a sea split into layers so that a bottle
 * can float between them. Each landscape is cut to a rounded frame, and the two sea layers share
 * one frame and one wave shape. The pieces are returned as bare shapes, which the caller wraps in
 * pictures.
 */
import { area, box, clear, clip, down, ellipse, gloss, line, P, put, solid } from '../kit';

const cloud = (x: number, y: number, scale: number): string =>
  put(
    x,
    y,
    area(ellipse(0, 0, 44, 15) + ellipse(-14, -12, 20, 16) + ellipse(14, -9, 17, 14), P.white, 0.85),
    { scale },
  );

const flower = (x: number, y: number, colour: string): string =>
  put(
    x,
    y,
    area(ellipse(-5, 0, 4) + ellipse(5, 0, 4) + ellipse(0, -5, 4) + ellipse(0, 5, 4), colour) +
      area(ellipse(0, 0, 3), P.gold.base),
  );

/** The backdrop of a player's header. It is pale, so that dark text stays readable. */
export function meadow(): string {
  // One shape serves as the sky, the cut and the border. The border is drawn outside the clip,
  // which would otherwise cut away the outer half of its line.
  const frame = box(3, 3, 618, 170, 28);
  const view =
    area(frame, down(P.sky.base, P.sky.light, P.white)) +
    cloud(470, 40, 1) +
    cloud(590, 74, 0.6) +
    area('M0 122Q130 84 300 120T624 104V176H0Z', '#d6f2a8') +
    area('M0 150Q200 124 380 150T624 138V176H0Z', P.green.light) +
    flower(22, 154, P.white) +
    flower(160, 162, P.pink.base) +
    flower(330, 160, P.white) +
    flower(392, 154, P.pink.base);
  return clip(frame, view) + line(frame, 4, P.sand.deep);
}

/**
 * With a margin of 3 on every side this fills the 552 by 226 pictures that the sea and the waves
 * are wrapped in.
 */
const SEA = box(3, 3, 546, 220, 28);
/**
 * Seven waves of 92 make 644 units. The shift must stay between 0 and 92, or the water stops short
 * of the picture's 552. The example of 50 reaches 594.
 */
const swell = (y: number, shift: number): string =>
  `M${-shift} ${y}${'q23 -16 46 0t46 0'.repeat(7)}V226H${-shift}Z`;

export function sea(): string {
  const island =
    area('M410 116Q460 84 520 116Z', P.sand.base) + line('M466 100Q462 76 470 58', 6, P.wood.dark);
  const palm = area(
    'M470 58Q446 40 430 66Q452 54 470 60Q492 54 510 68Q498 38 470 56Q476 34 456 30Z',
    P.green.dark,
  );
  const sky =
    area(SEA, down(P.sky.base, P.sky.light, '#fff3d8')) +
    area(ellipse(84, 62, 30), P.gold.light) +
    cloud(130, 76, 0.8) +
    cloud(370, 40, 0.6);
  // The water comes last and hides the foot of the island, which stands on the same y of 116.
  return clip(SEA, sky + island + palm + area(swell(116, 20), down(P.sky.dark, P.blue.base)));
}

/** The water in front of the bottle. */
export function waves(): string {
  // The far swell lets what lies behind it show through, and the near one is solid. The border is
  // drawn here and not in the sea, so that it also passes over the bottle.
  return (
    clip(SEA, area(swell(164, 50), clear(P.blue.base, 0.8)) + area(swell(196, 8), P.blue.dark)) + line(SEA, 5)
  );
}

export function bottle(): string {
  const glass = 'M-80 -36H22Q44 -36 56 -15H84V15H56Q44 36 22 36H-80Q-94 36 -94 20V-20Q-94 -36 -80 -36Z';
  const letter =
    solid(box(-72, -15, 104, 32, 10), P.cream, { line: 4, depth: 5 }) +
    solid(box(-26, -17, 13, 36, 3), P.red.base, { line: 3, depth: 2 });
  const cork = solid(box(78, -12, 28, 24, 6), P.wood.base, { line: 5, depth: 4 });
  // The cork starts at 78 and the glass ends at 84, so the neck covers the cork's inner end. The
  // letter lies over the tinted glass but under its outline and gloss.
  return put(
    0,
    4,
    cork + area(glass, clear(P.teal.light, 0.9)) + letter + line(glass, 6) + gloss('M-76 -25H10', 6),
    { turn: -22 },
  );
}
