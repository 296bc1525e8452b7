/*
 * Draws the evening park in festive dress and five event posters of one size. Each scene is a
 * string of SVG joined from back to front, so the order of the terms decides what covers what:
 * light and sparkles first, then the ground, then the things that stand on it. The scenes of the
 * posters are put together while the module loads, and only the banner around them is made on each
 * call; the festival is drawn entirely when its picture is asked for.
 */
import { banner, dog, sparkles, sunburst } from '../banners/pieces';
import { many } from '../bg/nature';
import { evening, park } from '../bg/park';
import { backdrop } from '../bg/scenes';
import { looks } from '../dogs/looks';
import { balloons, tent } from '../entries/emblems';
import { crown, gift, trophy } from '../icons/gifts';
import { rocket } from '../icons/signs';
import { coin, diamond, food } from '../icons/wealth';
import { area, around, artSet, box, down, ellipse, line, P, type Picture, picture, put, solid } from '../kit';
import { coinPiles, diamondPiles, packs } from '../market/piles';

/**
 * The size of every poster. The ground paths below repeat 648 and 232 as plain numbers, so they
 * have to change together with these.
 */
const [WIDTH, HEIGHT] = [648, 232];
const FLAGS = [P.red, P.gold, P.teal, P.purple, P.pink];

const firework = (x: number, y: number, size: number, colour: string): string =>
  put(
    x,
    y,
    many(14, (i) => {
      // Both ends of a ray use the same angle, so it points straight out from the centre. At size
      // 90 it runs from 31.5 to 90, and the dot on its end reaches 96.
      const [ax, ay] = around((i * 360) / 14, size * 0.35);
      const [bx, by] = around((i * 360) / 14, size);
      return line(`M${ax} ${ay}L${bx} ${by}`, 6, colour, 0.85) + area(ellipse(bx, by, 6), P.cream);
    }),
  );

/** A string of pennants that hangs between the two sides. */
const garland = (y: number, sag: number, width = 720): string =>
  line(`M-10 ${y}Q${width / 2} ${y + 2 * sag} ${width + 10} ${y}`, 5, P.choco.base) +
  many(12, (i) => {
    // The middle of each twelfth, from 0.042 to 0.958, which keeps the pennants off the very ends
    // of the cord.
    const t = (i + 0.5) / 12;
    // The height is that of the cord's curve at t: its control point lies 2 * sag below the ends,
    // so the middle hangs by sag. With y 96 and sag 60, the first pennant is at x 30 and y 105.6,
    // and the sixth at y 155.6.
    return put(
      t * width,
      y + 4 * sag * t * (1 - t),
      solid('M-22 0H22L0 44Z', FLAGS[i % FLAGS.length]!.base, { line: 4, depth: 5 }),
    );
  });

/** The evening park, decorated for the player. */
const festival = (): Picture => {
  // The decorations are placed by fixed numbers, not by w and h, so a park of another size would
  // need them moved.
  const { w, h, svg } = park(evening);
  return picture(
    w,
    h,
    svg +
      firework(150, 330, 90, P.gold.light) +
      firework(560, 250, 110, P.pink.light) +
      firework(380, 440, 70, P.teal.light) +
      garland(96, 60) +
      garland(210, 40) +
      put(90, 900, balloons(), { scale: 2.4 }) +
      put(640, 860, balloons(), { scale: 2 }) +
      put(604, 1452, tent(), { scale: 1.7 }),
  );
};

const poster = (sky: string, scene: string) => (): Picture => banner(WIDTH, HEIGHT, sky, scene);
/**
 * Shared by fund and promotion. It has to be declared before them, because their scenes read it
 * while the module loads. The curve's crest is at y 182.
 */
const lawn = area('M0 196Q324 168 648 196V232H0Z', down(P.green.light, P.green.base));

/** A podium whose left step is free for the dog that the page shows. */
const contest = poster(
  down(P.purple.deep, P.purple.base, P.pink.light),
  sparkles(WIDTH, 150, 18, '#ffe9a8') +
    put(112, 120, sunburst(0, 0, 140)) +
    area(box(0, 194, WIDTH, 40), down(P.red.base, P.red.deep)) +
    solid(box(22, 186, 180, 60, 14), down(P.gold.light, P.gold.dark), { line: 5, depth: 7 }) +
    put(598, 166, trophy(), { scale: 0.9 }) +
    put(46, 44, crown(0.5), { turn: -14 }),
);

const fund = poster(
  down(P.sky.base, P.sky.light, P.cream),
  put(112, 130, sunburst(0, 0, 150)) +
    sparkles(WIDTH, 120, 14, '#ffffff') +
    lawn +
    put(576, 150, diamondPiles[4]!, { scale: 0.66 }) +
    put(478, 196, coin(), { scale: 0.5, turn: -10 }),
);

/**
 * The T in the ground path mirrors the control point before it, so the wave that rises on the left
 * dips once before it climbs to y 150 at the right edge, below the crown.
 */
const pass = poster(
  down(P.blue.deep, P.blue.base, P.purple.light),
  put(570, 120, sunburst(0, 0, 130)) +
    sparkles(WIDTH, 170, 16, '#fff0b0') +
    area('M0 232L0 208Q160 150 330 190T648 150V232Z', down(P.purple.base, P.purple.deep)) +
    put(566, 112, crown(1.5)) +
    put(500, 182, coin(), { scale: 0.5 }) +
    put(632, 190, diamond(), { scale: 0.5 }),
);

const promotion = poster(
  down(P.teal.dark, P.teal.base, '#fff2c0'),
  put(130, 110, sunburst(0, 0, 150)) +
    sparkles(WIDTH, 140, 16, '#ffffff') +
    lawn +
    put(150, 96, rocket(), { scale: 1.7, turn: 12 }) +
    dog(60, 216, looks.corgi, 0.32) +
    dog(246, 216, looks.poodle, 0.32) +
    put(600, 184, food(), { scale: 0.8 }),
);

const shop = poster(
  down(P.red.dark, P.orange.base, P.gold.light),
  put(116, 120, sunburst(0, 0, 150)) +
    sparkles(WIDTH, 150, 16, '#fff6d0') +
    area('M0 200Q324 178 648 200V232H0Z', down(P.red.base, P.red.deep)) +
    put(124, 126, packs.value, { scale: 0.94 }) +
    put(232, 186, coinPiles[0]!, { scale: 0.4 }) +
    put(30, 192, gift(P.blue, P.gold), { scale: 0.56, turn: -10 }),
);

/** The opening events: the festival behind their page, and a poster for each kind of event. */
export default [
  artSet({ name: 'opening', files: 'jpg', scale: 1.75, pictures: { festival: () => backdrop(festival()) } }),
  artSet({
    name: 'openingPosters',
    pictures: { contest, fund, pass, promotion, shop },
  }),
];
