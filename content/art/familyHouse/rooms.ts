/*
 * Draws pieces for the pages of the family's house: a strip of landscape with a path, a rug with
 * sleeping dogs, and a stamp in one colour. They share no state, and each stacks its parts from
 * back to front.
 */
import { dog, banner as framed } from '../banners/pieces';
import { bush, cloud, many, tree } from '../bg/nature';
import { looks } from '../dogs/looks';
import { sleep } from '../dogs/sleep';
import { kennel } from '../icons/places';
import { bone, food, paw } from '../icons/wealth';
import { area, box, centred, clear, down, ellipse, line, P, type Picture, picture, put, solid } from '../kit';

/**
 * The hills and the path have 604 written into them, so they do not follow a change of these
 * sizes.
 */
const [ROAD_WIDTH, ROAD_HEIGHT] = [604, 252];

/** The way from a kennel to the day's rewards, which stand along it. */
export function road(): Picture {
  // The path is two strips: a dark one from 192 to 240 and a sandy one from 196 to 236, which
  // leaves an edge of 4 above and below. The kennel comes last, with its foot at 190, just above
  // the edge.
  return framed(
    ROAD_WIDTH,
    ROAD_HEIGHT,
    down('#8fd8f8', '#e2f7ff'),
    put(120, 40, cloud(), { scale: 0.36 }) +
      put(470, 34, cloud(), { scale: 0.44 }) +
      area('M0 116Q140 74 300 104T604 84V252H0Z', '#a9e08f') +
      put(560, 128, tree(P.green), { scale: 0.5 }) +
      put(300, 116, tree(P.green), { scale: 0.4 }) +
      area('M0 136Q200 112 400 130T604 122V252H0Z', down(P.green.light, P.green.base)) +
      put(180, 138, bush(P.green, P.pink.light), { scale: 0.3 }) +
      put(430, 136, bush(P.green, P.gold.light), { scale: 0.3 }) +
      area('M0 192H604V240H0Z', clear(P.green.dark, 0.4)) +
      area('M0 196H604V236H0Z', down('#ffefc9', '#f3d198')) +
      put(26, 190, kennel(), { scale: 0.62 }),
  );
}

/** Two dogs asleep on the rug, beside their bowl. */
export function rug(): Picture {
  // The boards start at 66, and the space above them stays empty for the dogs to rise into. Both
  // dogs get sleep as their drawing as well as the mood that goes with it. The gold ring sits 1
  // higher than the rug.
  return picture(
    624,
    140,
    area(box(0, 66, 624, 74, 14), down(P.wood.light, P.wood.base)) +
      many(3, (i) => line(`M0 ${88 + i * 20}H624`, 3, P.wood.dark, 0.35)) +
      solid(ellipse(316, 102, 262, 32), down(P.red.light, P.red.base), { line: 4.5, depth: 6 }) +
      line(ellipse(316, 101, 236, 24), 4, P.gold.light) +
      put(66, 92, food(), { scale: 0.7 }) +
      dog(226, 110, looks.samoyed, 0.34, { drawing: sleep, mood: 'asleep' }) +
      dog(416, 112, looks.corgi, 0.34, { drawing: sleep, mood: 'asleep' }) +
      put(560, 104, bone(), { scale: 0.5, turn: -16 }),
  );
}

/** A paw stamp, for a greeting. */
export const stamp = (): Picture =>
  centred(
    230,
    230,
    put(
      0,
      0,
      line(ellipse(0, 0, 98), 12, P.red.base) +
        line(ellipse(0, 0, 82), 4, P.red.base) +
        put(0, 2, paw(P.red.base, 2.5)),
      { turn: -14, opacity: 0.92 },
    ),
  );
