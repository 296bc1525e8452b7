/*
 * Sets laughing dogs, some of them crowned, on a cushion, beside a board and on a podium. The
 * crowned dog is the laughing one with a crown laid over it, so a change to the laughing dog
 * reaches all three pictures. The default export holds two sets, because the invitation needs its
 * own name, file type and scale.
 */
import { many, sparkle } from '../bg/nature';
import { figure } from '../dogs/figure';
import type { Look } from '../dogs/look';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { invitation } from '../home_share/invitation';
import { crown } from '../icons/gifts';
import {
  area,
  artSet,
  box,
  clear,
  down,
  ellipse,
  line,
  P,
  type Picture,
  picture,
  put,
  shadow,
  solid,
  spot,
  star,
  type Tone,
} from '../kit';

const laughing = (look: Look) => sit(figure(look, { mood: 'laughing', line: 7 }));

/** A dog with a crown, its origin between its paws. */
const crowned = (look: Look): string => laughing(look) + put(2, -352, crown(), { scale: 1.25, turn: -6 });

/**
 * The top edge lies 38 above the origin. A dog put close to the origin, as in king with 416
 * against 414, therefore sits in the middle of the cushion and not on its back edge.
 */
const cushion = (): string =>
  solid('M-190 6Q-170 -34 0 -38Q170 -34 190 6Q170 44 0 46Q-170 44 -190 6Z', down(P.red.light, P.red.dark), {
    line: 7,
  }) +
  line('M-160 14Q0 46 160 14', 6, P.gold.base) +
  [-190, 190].map((x) => solid(ellipse(x, 8, 15), P.gold.base, { line: 5 })).join('');

/** The result box's dog, on a royal cushion. */
const king = (): Picture =>
  picture(
    520,
    470,
    many(4, (i) => put([70, 120, 410, 466][i]!, [240, 110, 96, 226][i]!, sparkle(), { scale: 1.6 })) +
      put(260, 414, cushion()) +
      put(260, 416, crowned(looks.corgi)),
  );

/** The dog beside the board. */
const watcher = (): Picture =>
  picture(220, 270, shadow(110, 254, 80) + put(110, 256, crowned(looks.corgi), { scale: 0.6 }));

/**
 * The foot of a step is fixed at y 196 and its top rises with the height. For a height of 54 the
 * top is at 142 and the dog stands at 145, so its paws overlap the step by 3.
 */
const step = (x: number, height: number, tone: Tone, dog: string): string =>
  solid(box(x - 72, 196 - height, 144, height, 10), down(tone.light, tone.dark), { line: 5 }) +
  area(star(x, 197 - height / 2, 11, 5), P.white, 0.85) +
  put(x, 199 - height, dog, { scale: 0.35 });

/**
 * The centres are 144 apart, which is also a step's width, so the edges meet at 218 and 362. The
 * winner's step comes last and lies over its neighbours' outlines.
 */
const podium = (): Picture =>
  picture(
    580,
    200,
    area(ellipse(290, 110, 290, 110), spot(clear(P.gold.light, 0.9), clear(P.gold.light, 0))) +
      step(146, 40, P.steel, laughing(looks.shiba)) +
      step(434, 30, P.wood, laughing(looks.husky)) +
      step(290, 54, P.gold, crowned(looks.corgi)),
  );

/** The crown challenge's illustrations, and its image for the host's share sheet. */
export default [
  artSet({ pictures: { king, watcher, podium } }),
  artSet({
    name: 'crown',
    files: 'jpg',
    scale: 1,
    pictures: { '00001': () => invitation(looks.corgi, P.purple, crown()) },
  }),
];
