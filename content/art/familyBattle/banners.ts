/*
 * Builds each picture as one string of SVG, in which parts joined later are painted over earlier
 * ones. The two wide scenes, battle and peak, go through framed at a height of 270 and share the
 * dog and house helpers, which draw around their own foot and are then moved into place. The small
 * marks for a fight are drawn around 0 0 and centred, except pick, which states its own size and
 * grid. Nothing is kept between calls, so the order of the plus signs is what decides depth.
 */
import { chance, cloud, many, rays, sparkle, tree } from '../bg/nature';
import { day } from '../bg/park';
import { figure } from '../dogs/figure';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { crown } from '../icons/gifts';
import { bone, paw } from '../icons/wealth';
import {
  area,
  box,
  centred,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  put,
  rounded,
  shadow,
  solid,
  star,
  type Tone,
} from '../kit';
import { framed } from '../yard/banners';
import { bunting } from '../yard/scenery';

/**
 * Taken from the second parameter of figure, so the moods allowed here follow that function
 * without a second list.
 */
type Mood = NonNullable<Parameters<typeof figure>[1]>['mood'];

/**
 * A sitting dog whose foot is at x y. The outline is divided by the scale because the group scales
 * it again: at 0.3 it is 4.4 / 0.3 = 14.7 units inside, which shows as 4.4, so dogs of different
 * sizes have lines of one width. A flip negates only the horizontal scale. The shadow stays
 * outside the group and sizes itself.
 */
const dog = (
  look: keyof typeof looks,
  x: number,
  y: number,
  scale: number,
  flip = false,
  mood: Mood = 'angry',
) =>
  shadow(x, y, 230 * scale, 20 * scale) +
  `<g transform="translate(${x} ${y}) scale(${flip ? -scale : scale} ${scale})">${sit(figure(looks[look], { mood, line: 4.4 / scale }))}</g>`;

/** A tall house, three floors high. Its foot is at the origin. */
const house = (roof: Tone, wall: Tone): string =>
  solid(box(-66, -172, 132, 172, 6), down(wall.light, wall.base), { line: 5, depth: 8 }) +
  many(6, (i) => {
    // Two columns by three rows: i % 2 picks x from -44 or 8, and the halved index picks y from
    // -156, -102 or -48. Window 3 lands at 8 -102. With a width of 36 the columns lie evenly about
    // the middle of the house.
    const [x, y] = [-44 + (i % 2) * 52, -156 + Math.floor(i / 2) * 54];
    return (
      solid(box(x, y, 36, 34, 8), down('#ffe9a0', '#ffc261'), { line: 4, depth: 3 }) +
      line(`M${x + 18} ${y}v34`, 3)
    );
  }) +
  solid('M-84 -168L0 -232L84 -168Z', down(roof.light, roof.base), { line: 5, depth: 8 }) +
  put(0, -190, paw(P.cream, 0.6));

/**
 * Two bones crossed on a gold burst. Both turn about the same origin, so they cross at its middle,
 * and the outer put moves and scales the group as a whole.
 */
const clash = (x: number, y: number, scale: number): string =>
  put(
    x,
    y,
    area(star(0, 0, 66, 38, 12, 5), P.gold.light, 0.95) +
      put(0, 0, bone(), { turn: 45, scale: 0.9 }) +
      put(0, 0, bone(), { turn: -45, scale: 0.9 }),
    { scale },
  );

/** Two families and their houses. */
export const battle = (): Picture =>
  framed(
    270,
    down(day.sky[0]!, day.sky[1]!, day.sky[2]!),
    put(282, 150, rays(day.light, 16, 380), { opacity: 0.34 }) +
      put(200, 50, cloud(), { scale: 0.4 }) +
      put(390, 66, cloud(), { scale: 0.34 }) +
      area('M0 206Q282 168 564 206V280H0Z', down(day.lawn.light, day.lawn.base)) +
      put(196, 206, tree(day.leaf), { scale: 0.5 }) +
      put(370, 206, tree(day.leaf), { scale: 0.5 }) +
      put(86, 222, house(P.blue, P.sand)) +
      put(478, 222, house(P.red, P.pink)) +
      bunting(150, 414, 40, 20) +
      dog('collie', 128, 246, 0.3, true) +
      dog('shiba', 204, 256, 0.36, true) +
      dog('husky', 436, 246, 0.3) +
      dog('corgi', 360, 256, 0.36) +
      clash(282, 128, 0.92),
  );

/** The best family on top of the ladder of houses. */
export const peak = (): Picture =>
  framed(
    270,
    down('#43388f', '#8456b4', '#f0849a', '#ffd08a'),
    many(26, (i) =>
      put(chance(i) * 564, chance(i + 40) * 120, sparkle('#fff6d8'), { scale: 0.4 + chance(i + 9) * 0.6 }),
    ) +
      put(282, 110, rays('#ffe9b0', 16, 420), { opacity: 0.4 }) +
      put(64, 262, house(P.purple, P.sky), { scale: 0.62 }) +
      put(160, 266, house(P.teal, P.sand), { scale: 0.8 }) +
      put(404, 266, house(P.orange, P.sand), { scale: 0.8 }) +
      put(500, 262, house(P.blue, P.pink), { scale: 0.62 }) +
      solid(
        rounded(
          [
            [196, 290],
            [222, 168],
            [342, 168],
            [368, 290],
          ],
          14,
        ),
        down(P.gold.light, P.gold.dark),
        { line: 5, depth: 12 },
      ) +
      put(282, 226, paw(P.cream, 1.5)) +
      dog('samoyed', 282, 174, 0.36, false, 'laughing') +
      put(282, 30, crown(0.62), { turn: -4 }) +
      put(70, 262, cloud('#ffe3dd', '#e7a8cb'), { scale: 0.7 }) +
      put(490, 266, cloud('#ffe3dd', '#e7a8cb'), { scale: 0.74 }),
  );

/** Stands between two families. */
export const versus = (): Picture =>
  centred(
    110,
    110,
    area(star(0, 0, 54, 36, 12, 5), P.orange.base) +
      area(star(0, 0, 46, 30, 12, 4), P.gold.light) +
      put(0, 0, bone(), { turn: 45, scale: 0.66 }) +
      put(0, 0, bone(), { turn: -45, scale: 0.66 }),
  );

/** Marks the dog that attacks next. */
export function pick(): Picture {
  // The wider line reaches 5 units beyond this path on each side, which just fills 180 by 216. The
  // lighter line of 6 on top leaves a dark rim of 2 on both sides. A wider line needs a deeper
  // inset.
  const frame = box(5, 5, 170, 206, 32);
  return {
    w: 180,
    h: 216,
    svg: line(frame, 10, P.gold.deep) + line(frame, 6, '#fff2a8') + gloss('M28 12H92', 4),
    grid: '50,50,50,50',
  };
}

/** A blow lands. */
export const impact = (): Picture =>
  centred(
    240,
    240,
    area(star(0, 0, 118, 52, 11, 4), P.orange.base) +
      area(star(0, 0, 96, 44, 11, 4), P.gold.light) +
      area(star(0, 0, 62, 30, 11, 4), '#ffffff') +
      area(ellipse(0, 0, 16), '#ffffff'),
  );
