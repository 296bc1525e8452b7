/*
 * Composes the bakery's background and the larger pictures that belong to it: tray, plate and
 * baker. Small helpers return SVG text drawn around their own origin or straight in the scene's
 * coordinates, and the exported functions place and join them into a picture. The order of joining
 * is the depth: the wall comes first, the awning hangs over the shelves, and jars and pin come
 * after the counter they stand on.
 */
import { many, rays, soft } from '../bg/nature';
import { type DonutName, donuts } from '../board/donuts';
import { anchorsOf, SITTING } from '../dogs/anchors';
import { figure } from '../dogs/figure';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import {
  area,
  both,
  box,
  clear,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  picture,
  put,
  shadow,
  solid,
  spot,
  type Tone,
} from '../kit';

const [WIDTH, HEIGHT] = [720, 1560];
/**
 * The y of the counter's top edge, from which the things on it are measured. A jar reaches 50
 * below its origin, so `COUNTER - 48` sets it 2 into the top; at scale 0.8 it reaches 40, hence
 * `COUNTER - 40`.
 */
const COUNTER = 1180;

const treat = (name: DonutName, x: number, y: number, scale = 0.2): string =>
  put(x, y, donuts[name](), { scale });

/**
 * Stripes 40 wide start at every 80, from 0 to 640, which leaves the last 40 of the width bare.
 * Rays and glow share the centre (360, 560).
 */
const wall = (): string =>
  area(box(0, 0, WIDTH, HEIGHT), down('#ffe9cf', '#ffd3b4', '#f7b59a')) +
  many(9, (i) => area(box(i * 80, 0, 40, HEIGHT), P.white, 0.2)) +
  put(360, 560, `<g opacity=".3">${rays('#fffbe2', 16, 900)}</g>`) +
  area(ellipse(360, 560, 420), spot([clear('#fffbe2', 0.9), 10], clear('#fffbe2', 0)));

/**
 * Eight strips of 90 fill the width of 720 exactly, so a change of `WIDTH` needs a new count or
 * strip width. They start above the picture at -20, and their lower edges sag from 120 to 148.
 */
const awning = (): string =>
  many(8, (i) => {
    const x = i * 90;
    const { light, base } = i % 2 ? { light: '#ffffff', base: '#ffe7da' } : P.pink;
    return soft(`M${x} -20H${x + 90}V120Q${x + 45} 176 ${x} 120Z`, down(light, base), 8);
  }) + area(box(0, 0, WIDTH, 40), down(clear('#8d2f50', 0.25), clear('#8d2f50', 0)));

/** A shelf on the wall with what was baked this morning. */
const shelf = (x: number, y: number, names: readonly DonutName[]): string =>
  names.map((name, i) => treat(name, x + 46 + i * 74, y - 34, 0.195)).join('') +
  area(box(x, y + 8, names.length * 74 + 18, 18, 6), clear(P.ink, 0.2)) +
  solid(box(x, y, names.length * 74 + 18, 18, 8), down(P.wood.light, P.wood.dark), { line: 4.5, depth: 5 });

/**
 * The origin is near the shade's lower edge. The cord rises 200 from there, so a lamp hung at y
 * 198 has its cord leave through the top of the picture. The shade is painted after the bulb and
 * leaves the lower half of it showing.
 */
const lamp = (tone: Tone): string =>
  line('M0 -200V-34', 6) +
  area(ellipse(0, 30, 90), spot(clear('#fff3b8', 0.8), clear('#fff3b8', 0))) +
  solid(ellipse(0, 8, 15), '#fffbe0', { line: 4, depth: 3 }) +
  solid('M-46 8Q-42 -40 0 -44Q42 -40 46 8Z', down(tone.light, tone.base, tone.dark), { line: 5, depth: 8 }) +
  gloss('M-30 -6Q-26 -24 -12 -30', 6);

/** A counter with glass jars, icing bags and a rolling pin. */
const counter = (): string =>
  solid(box(-20, COUNTER, WIDTH + 40, 46, 12), down('#ffffff', '#ffe3cf'), { line: 6, depth: 10 }) +
  area(box(0, COUNTER + 46, WIDTH, HEIGHT), down(P.pink.light, P.pink.base, P.pink.dark)) +
  area(box(0, COUNTER + 46, WIDTH, 34), down(clear('#8d2f50', 0.4), clear('#8d2f50', 0))) +
  many(6, (i) =>
    solid(box(18 + i * 120, COUNTER + 92, 84, 420, 22), clear('#ffffff', 0.22), {
      line: 0,
      depth: 0,
      light: 0,
      shade: 0.1,
    }),
  );

/**
 * Scatters without chance, so each build gives the same jar. Rows of four climb by 11, and the
 * multiples of 23 and 67 spread places and turns. Number 5 lands at x 25, y 23, turned by 155. At
 * least one colour is needed, since the index is taken modulo their count.
 */
const sprinkles = (colours: readonly string[]): string =>
  many(26, (i) =>
    put(
      -30 + ((i * 23) % 60),
      34 - Math.floor(i / 4) * 11,
      area(box(-6, -2.5, 12, 5, 2.5), colours[i % colours.length]!),
      {
        turn: (i * 67) % 180,
      },
    ),
  );

/**
 * The sprinkles go between the glass and its outline, so the outline and the gloss lie over them.
 * The lid overlaps the glass by 6 and hides its upper edge.
 */
const jar = (...colours: string[]): string =>
  shadow(0, 50, 46, 8) +
  area(box(-42, -50, 84, 100, 20), clear('#ffffff', 0.55)) +
  sprinkles(colours) +
  line(box(-42, -50, 84, 100, 20), 5) +
  gloss('M-28 -30V20', 7) +
  solid(box(-46, -68, 92, 24, 9), down(P.red.light, P.red.base), { line: 5, depth: 5 });

const pin = (): string =>
  solid(box(-118, -9, 236, 18, 9), P.red.base, { line: 5, depth: 5 }) +
  solid(box(-84, -20, 168, 40, 18), down(P.wood.light, P.wood.base, P.wood.dark), { line: 5, depth: 8 });

/** The bakery where donuts are drawn. The middle stays calm: the pages lie over it. */
export const bakery = (): Picture =>
  picture(
    WIDTH,
    HEIGHT,
    wall() +
      shelf(14, 380, ['strawberry', 'honey']) +
      shelf(540, 380, ['ocean', 'rose']) +
      shelf(14, 560, ['matcha', 'panda']) +
      shelf(540, 560, ['hearts', 'puppy']) +
      awning() +
      both(WIDTH, put(226, 198, lamp(P.teal))) +
      counter() +
      put(92, COUNTER - 48, jar(P.pink.base, P.gold.base, P.sky.base)) +
      put(186, COUNTER - 40, jar(P.green.base, '#ffffff', P.purple.base), { scale: 0.8 }) +
      put(560, COUNTER - 18, pin(), { turn: -4 }),
  );

/** The sheet of baking paper on its tray, on which a donut is drawn: 640 square. */
export function tray(): Picture {
  // Round caps add 2.5 to both ends of a dash, so the dashes of 4 look 9 long with gaps of 12.
  const ring = (r: number): string =>
    `<circle cx="320" cy="320" r="${r}" fill="none" stroke="#e3b98c" stroke-opacity=".55" stroke-width="5" stroke-dasharray="4 17" stroke-linecap="round"/>`;
  return picture(
    640,
    640,
    area(box(6, 16, 628, 620, 60), clear(P.ink, 0.3)) +
      solid(box(6, 4, 628, 622, 60), down(P.steel.base, P.steel.dark), { line: 7, depth: 14, light: 0.9 }) +
      solid(box(30, 28, 580, 574, 34), down('#fffdf6', '#fff1d9'), { line: 4, depth: 6, light: 0 }) +
      many(6, (i) => line(`M${60 + i * 104} 44V588`, 2, '#f1d9b4', 0.35)) +
      ring(212) +
      ring(74),
  );
}

/** A plate for the finished donut. */
export const plate = (): Picture =>
  picture(
    460,
    150,
    area(ellipse(230, 92, 216, 48), clear(P.ink, 0.28)) +
      solid(ellipse(230, 74, 218, 54), down('#ffffff', '#f3dccb'), { line: 6, depth: 12 }) +
      line(ellipse(230, 66, 168, 34), 4, P.pink.base, 0.7) +
      area(ellipse(230, 66, 150, 28), '#ffffff', 0.8),
  );

/** The baker: a dog with a tall hat. */
export function baker(): Picture {
  // The hat's place, width and tilt are looked up by this id, while the dog below is chosen by its
  // look. Nothing here ties the two together, so change them together.
  const { hat } = anchorsOf('1001');
  const half = hat.width / 2;
  // Drawn with the middle of its brim at the origin and built from half the hat's width, so the
  // puffs and the band follow a wider or narrower head.
  const toque =
    solid(
      `M${-half} 0V-46Q${-half - 34} -60 ${-half - 14} -92Q${-half + 8} -118 ${-half + 34} -104Q0 -136 ${half - 34} -104Q${half - 8} -118 ${half + 14} -92Q${half + 34} -60 ${half} -46V0Z`,
      down('#ffffff', '#f3e4dc'),
      { line: 6, depth: 10 },
    ) +
    solid(box(-half - 4, -26, hat.width + 8, 32, 12), down('#ffffff', P.pink.light), { line: 6, depth: 6 }) +
    line(`M${-half * 0.4} -44V-66M${half * 0.4} -44V-66`, 4, P.grey.dark);
  const dog = put(SITTING.x, SITTING.ground, sit(figure(looks.shiba, { mood: 'laughing', line: 8 })), {
    scale: SITTING.scale,
  });
  // The picture is 70 taller than the sitting dog and everything moves down by as much, which
  // makes room for the hat. The hat is put outside the dog's scaling, as its anchor is in picture
  // units.
  return picture(
    SITTING.w,
    SITTING.h + 70,
    put(0, 70, dog + put(hat.x, hat.y + 6, toque, { turn: hat.turn })),
  );
}
