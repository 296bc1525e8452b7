/*
 * Paints three banners for the world leaderboards: a podium in a sunny park, a hall of fame at
 * night and a present. The strings are joined from back to front, and the order matters where
 * pieces overlap. In the park the steps are 132 wide but only 118 apart, so the winner's step is
 * painted last to stand in front of its neighbours. In the hall the floor follows the columns and
 * hides their feet. A step's top is also the height at which its dog is placed, so the two numbers
 * have to change together.
 */
import { banner, dog, sparkles, sunburst } from '../banners/pieces';
import { cloud, hill, many, tree } from '../bg/nature';
import type { Look } from '../dogs/look';
import { looks } from '../dogs/looks';
import { crown, gift } from '../icons/gifts';
import { starIcon } from '../icons/wealth';
import {
  across,
  area,
  artSet,
  both,
  box,
  clear,
  down,
  ellipse,
  line,
  P,
  type Picture,
  put,
  solid,
  spot,
  star,
  type Tone,
} from '../kit';

/**
 * The steps are 120 high and start at 154 or lower, so they run past this height and their bottom
 * edge stays out of the picture.
 */
const [WIDTH, HEIGHT] = [612, 214];

/** A block of the podium, its top at the dog's feet. */
const step = (x: number, top: number, place: number, tone: Tone): string =>
  solid(box(x - 66, top, 132, 120, 9), down(tone.light, tone.dark), { line: 5 }) +
  many(place, (i) => area(star(x + (i - (place - 1) / 2) * 26, top + 24, 11, 5.5), P.white, 0.9));

/** A string of pennants between two points on the same height. */
const pennants = (x: number, y: number, width: number): string =>
  line(`M${x} ${y}Q${x + width / 2} ${y + 46} ${x + width} ${y}`, 3, P.wood.dark) +
  many(7, (i) => {
    // A share of the string's width, at the middle of one of seven equal parts. The string is a
    // quadratic curve whose control point hangs 46 below its ends, so at this share it has sunk by
    // 92 * part * (1 - part). The middle pennant, with i = 3, has a share of 0.5 and hangs 23
    // down.
    const part = (i + 0.5) / 7;
    const colour = [P.red, P.gold, P.sky, P.green][i % 4]!.base;
    return put(
      x + width * part,
      y + 92 * part * (1 - part),
      area('M-11 0H11L0 22Z', colour) + area('M0 22L11 0H5Z', P.ink, 0.12),
    );
  });

const balloon = (tone: Tone): string =>
  line('M0 34Q-6 56 2 78', 2.5, P.cream) +
  solid('M0 34Q-28 14 -24 -10Q-18 -32 0 -32Q18 -32 24 -10Q28 14 0 34Z', down(tone.light, tone.dark), {
    line: 4,
    depth: 7,
    light: 0.9,
  });

/** The server's best on their podium, on a sunny day. */
const park = (): Picture =>
  banner(
    WIDTH,
    HEIGHT,
    down('#7fd0f7', '#d7f4ff'),
    put(92, 46, cloud(), { scale: 0.5 }) +
      put(520, 64, cloud(), { scale: 0.6 }) +
      hill(
        [
          [0, 150],
          [200, 128],
          [420, 146],
          [612, 122],
        ],
        HEIGHT,
        '#9ddc7a',
      ) +
      put(64, 168, tree(P.green), { scale: 0.62 }) +
      put(560, 172, tree(P.green), { scale: 0.7 }) +
      hill(
        [
          [0, 186],
          [300, 176],
          [612, 188],
        ],
        HEIGHT,
        '#7cc95e',
      ) +
      pennants(96, 14, 420) +
      put(112, 76, balloon(P.red)) +
      put(498, 70, balloon(P.blue)) +
      step(188, 172, 2, P.steel) +
      step(424, 180, 3, P.wood) +
      step(306, 154, 1, P.gold) +
      dog(188, 172, looks.poodle, 0.33) +
      dog(424, 180, looks.pug, 0.33) +
      dog(306, 154, looks.golden, 0.36) +
      put(306, 30, crown(0.5)),
  );

/**
 * The champion in both the hall and the present, made from the corgi with other colours. The face
 * patches are copied before they are refilled, as changing them in place would recolour the corgi
 * as well. The `!` relies on the corgi having a face, and without one this would fail on loading.
 */
const golden: Look = {
  ...looks.corgi,
  coat: '#f3b233',
  pale: '#ffe08a',
  iris: '#b06a12',
  collar: '#d98c1c',
  face: looks.corgi.face!.map((patch) => ({ ...patch, fill: '#ffe08a' })),
};

/**
 * Hangs from its origin instead of standing on it: the shaft goes from 22 down to 192. The capital
 * is painted last and covers the shaft's upper end.
 */
const column = (): string =>
  solid(box(-17, 22, 34, 170, 3), across('#fff6e3', '#e6cfc0', '#b894a8'), { line: 4.5, depth: 5 }) +
  [-7, 1, 9].map((x) => line(`M${x} 34V182`, 2, '#9c7590', 0.5)).join('') +
  solid(box(-26, 8, 52, 18, 5), down('#fff6e3', '#d9b9b4'), { line: 4.5, depth: 4 });

/** The hall of fame at night: columns, a red carpet and a golden dog. */
const hall = (): Picture =>
  banner(
    WIDTH,
    HEIGHT,
    down('#3a1f66', '#7d3f96'),
    sparkles(WIDTH, 120, 22, P.gold.light) +
      sunburst(306, 96, 180) +
      both(WIDTH, put(60, 4, column()) + put(150, 16, column(), { scale: 0.88 })) +
      area(box(0, 176, WIDTH, 40), down('#5b2f78', '#3f1f57')) +
      area('M236 176H376L432 216H180Z', down(P.red.base, P.red.dark)) +
      line('M236 178L180 216M376 178L432 216', 4, P.gold.base) +
      area(ellipse(306, 172, 90, 16), spot(clear(P.gold.light, 0.8), clear(P.gold.light, 0))) +
      solid('M240 190L250 158H362L372 190Z', down('#fff6e3', '#cfa9b6'), { line: 5 }) +
      dog(306, 160, golden, 0.37) +
      put(306, 30, crown(0.56)) +
      both(WIDTH, put(206, 150, starIcon(), { scale: 0.34, turn: -12 })),
  );

/** The gift that the hall's champion sends to everyone. */
const present = (): Picture =>
  banner(
    480,
    220,
    down('#ffd27a', '#ff9b54'),
    sunburst(240, 120, 180) +
      sparkles(480, 200, 16) +
      dog(150, 204, golden, 0.44) +
      put(310, 140, gift(P.purple), { scale: 1.5, turn: 6 }),
  );

/** The illustrations of the world leaderboards. */
export default artSet({ pictures: { park, hall, present } });
