/*
 * Draws the characters and the scenery of the events. A look becomes a figure, a pose function
 * turns the figure into an SVG string, and standing sets that string on the floor of a 300 by 340
 * picture. The quiz dogs share one look, so the silhouette and its two answers show the same
 * animal. The house is built from its base line upwards, with negative heights, and then set on
 * the lawn.
 */
import { bush, fence, flower, many, soft, tree } from '../bg/nature';
import { figure } from '../dogs/figure';
import { jump } from '../dogs/jump';
import type { Look, Mood } from '../dogs/look';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { walk } from '../dogs/walk';
import { bone, paw } from '../icons/wealth';
import {
  area,
  box,
  centred,
  down,
  ellipse,
  line,
  P,
  type Picture,
  picture,
  put,
  rounded,
  slant,
  solid,
} from '../kit';
import { mud } from '../named/pieces';

/**
 * Ten corners, mirrored about x = 0, in the coordinates of the face. They are appended after the
 * shiba's own face shapes in a copied look, so looks.shiba stays unmasked.
 */
const MASK = [
  [-132, -20],
  [-52, -26],
  [0, -10],
  [52, -26],
  [132, -20],
  [132, 34],
  [54, 48],
  [0, 24],
  [-54, 48],
  [-132, 34],
] as const;

/** A dog in a bandit's mask. */
const bandit: Look = {
  ...looks.shiba,
  collar: P.purple.base,
  face: [...(looks.shiba.face ?? []), { fill: P.purple.dark, points: MASK }],
};

/** A dog standing on the bottom edge of its box. */
const standing = (svg: string): Picture => picture(300, 340, put(150, 328, svg, { scale: 0.74 }));
const masked = (mood: Mood) => figure(bandit, { mood });

export const prankster = {
  sitting: () => standing(sit(masked('happy'))),
  // Has its own wider, lower box instead of using standing, with the feet 12 above the bottom edge
  // as there.
  running: () => picture(340, 300, put(150, 288, walk(masked('happy'), 0.2), { scale: 0.72 })),
  // The bone is added before standing scales the whole, so its final scale is 2.1 * 0.74, about
  // 1.55.
  withTreat: () => standing(jump(masked('laughing')) + put(0, -110, bone(), { scale: 2.1, turn: 24 })),
  laughing: () =>
    standing(
      jump(masked('laughing')) +
        put(-70, -50, mud(3), { scale: 0.7 }) +
        put(56, -120, mud(5), { scale: 0.55 }),
    ),
};

/**
 * The last stroke is one unit long, so the dot gets its size from the line's width and caps.
 */
const QUESTION = 'M-30 -26Q-28 -56 2 -56Q34 -54 32 -24Q28 -4 2 8V16M2 52V53';

/** The silhouette of a dog whose name is still a secret. */
export function mysteryDog(): Picture {
  const dog = sit(figure(looks.corgi));
  // Its shadow, which isn't opaque, keeps its colour.
  const opaque = (kind: 'fill' | 'stroke') => new RegExp(`${kind}="#\\w{6}"`, 'g');
  // The silhouette is the same dog twice. This lower copy has its six-digit fills and strokes
  // turned to ink; the upper copy is blue without those strokes, so it covers the inner lines and
  // leaves ink showing around the outside. The pattern needs a # with exactly six characters
  // before the quote: other notations, such as gradients or translucent colours, pass through
  // unchanged.
  const outline = dog
    .replace(opaque('fill'), `fill="${P.ink}"`)
    .replace(opaque('stroke'), `stroke="${P.ink}"`);
  const inside = dog.replace(opaque('fill'), `fill="${P.blue.base}"`).replace(opaque('stroke'), '');
  return standing(
    outline + inside + put(0, -180, line(QUESTION, 30) + line(QUESTION, 17, P.gold.light), { scale: 1.25 }),
  );
}

/**
 * The wrong answer keeps the sitting pose of the silhouette and changes the mood; the right one
 * jumps.
 */
export const namedDog = (isRight: boolean): Picture =>
  standing(
    isRight ? jump(figure(looks.corgi, { mood: 'laughing' })) : sit(figure(looks.corgi, { mood: 'sad' })),
  );

/**
 * The sill overlaps the pane by 4 and sticks out 8 on both sides, so it has to come after it.
 */
const pane = (x: number): string =>
  solid(box(x - 32, -140, 64, 70, 12), slant('#fff6c9', '#ffd76e'), { depth: 4 }) +
  line(`M${x} -140V-70M${x - 32} -105H${x + 32}`, 4) +
  solid(box(x - 40, -74, 80, 16, 6), P.wood.base, { line: 5, depth: 3 });

/**
 * Three rows of ten arcs, 36 apart. The middle row is shifted by 22, half a tile, and the rows
 * reach past the eaves at -196 and 196.
 */
const tiles = (): string =>
  many(30, (i) =>
    line(
      `M${-220 + (i % 10) * 44 + (Math.floor(i / 10) % 2) * 22} ${-276 + Math.floor(i / 10) * 36}q22 26 44 0`,
      4,
      P.red.deep,
      0.5,
    ),
  );

/**
 * The chimney comes first so that the roof hides its foot, and the walls come before the roof,
 * which overlaps them by 28 (from -200 to -172).
 */
const house = (): string =>
  solid(box(76, -330, 48, 90, 8), down(P.sand.base, P.sand.dark), { line: 7 }) +
  solid(box(-156, -200, 312, 200, 12), down(P.cream, P.paper), { line: 8, depth: 14 }) +
  solid(
    rounded(
      [
        [-196, -172],
        [-124, -304],
        [124, -304],
        [196, -172],
      ],
      22,
    ),
    down(P.red.light, P.red.base, P.red.dark),
    { line: 8, depth: 12, inside: tiles() },
  ) +
  pane(-96) +
  pane(96) +
  solid('M-40 0V-92A40 40 0 0 1 40 -92V0Z', down(P.teal.base, P.teal.dark), { line: 7, depth: 8 }) +
  put(0, -88, paw(P.cream, 0.8)) +
  area(ellipse(24, -48, 5), P.gold.base);

/** A neighbour's house on its lawn. */
export const cottage = (): Picture =>
  picture(
    680,
    440,
    soft(ellipse(340, 368, 332, 66), down(P.green.light, P.green.base, P.green.dark)) +
      put(110, 340, tree(P.green), { scale: 0.9 }) +
      put(60, 356, fence(7, P.sand), { scale: 0.9 }) +
      area(ellipse(420, 392, 62, 20), P.sand.base) +
      put(420, 364, house()) +
      put(604, 380, bush(P.green, P.pink.light), { scale: 0.7 }) +
      many(6, (i) =>
        put(250 + i * 62, 404 + (i % 2) * 10, flower(i % 2 ? '#ffffff' : P.pink.light), { scale: 0.8 }),
      ),
  );

export const splat = (): Picture => centred(140, 140, put(0, 0, mud(2), { scale: 1.4 }));
