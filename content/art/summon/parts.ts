import { many } from '../bg/nature';
import { paw } from '../icons/wealth';
import {
  area,
  around,
  blurred,
  centred,
  clear,
  down,
  ellipse,
  hole,
  line,
  P,
  type Picture,
  put,
  solid,
  spot,
  star,
} from '../kit';

/** The bowl's rim, in the middle of both halves. */
const RIM = { rx: 178, ry: 46 };

/** The inside of the bowl, behind the bones. */
export const bowlBack = (): Picture =>
  centred(
    400,
    250,
    put(
      0,
      -50,
      solid(ellipse(0, 0, RIM.rx, RIM.ry), down(P.gold.light, P.gold.dark), { line: 7 }) +
        area(ellipse(0, 5, RIM.rx - 20, RIM.ry - 12), spot('#8a3f5f', '#4b2457')),
    ),
  );

/** The bowl's front, which hides the lower ends of the bones. */
export const bowlFront = (): Picture =>
  centred(
    400,
    250,
    put(
      0,
      -50,
      solid(
        'M-178 0Q-176 128 -84 156H84Q176 128 178 0Q150 44 0 46Q-150 44 -178 0Z',
        down(P.gold.light, P.gold.base, P.gold.dark),
        { line: 7, depth: 20 },
      ) +
        line('M-158 54Q-90 92 0 92Q90 92 158 54', 8, P.gold.deep, 0.5) +
        solid(ellipse(0, 94, 46), down(P.purple.light, P.purple.dark), { line: 5.5, depth: 7 }) +
        put(0, 96, paw('#fff6d0', 1.35)) +
        [-104, 104]
          .map((x) => solid(star(x, 88, 20, 9, 4, 3), down('#ffffff', P.pink.light), { line: 4.5, depth: 3 }))
          .join(''),
    ),
  );

/** A ring of signs, white, to be tinted and turned. */
export const runes = (): Picture =>
  centred(
    400,
    400,
    `<g ${blurred(5)} opacity=".8">${line(ellipse(0, 0, 180), 10, '#ffffff', 0.6)}</g>` +
      line(ellipse(0, 0, 188), 4, '#ffffff') +
      line(ellipse(0, 0, 140), 3, '#ffffff') +
      many(12, (i) => {
        const [x, y] = around(i * 30, 164);
        return put(x, y, i % 2 ? area(star(0, 0, 15, 5, 4, 1), '#ffffff') : paw('#ffffff', 0.72), {
          turn: i * 30,
        });
      }) +
      line(star(0, 0, 140, 140 / Math.sqrt(3), 6, 1), 3, '#ffffff', 0.7),
  );

/** A spiral of light, white, to be tinted and turned. */
export const swirl = (): Picture => {
  const arm = (turn: number, wide: number): string =>
    put(
      0,
      0,
      area(
        `M0 0Q${30 + wide} -80 120 -92Q186 -80 184 0Q150 -62 104 -58Q50 -50 0 0Z`,
        spot([clear('#ffffff', 0.95), 0], [clear('#ffffff', 0.35), 100]),
      ),
      { turn },
    );
  return centred(
    400,
    400,
    area(
      ellipse(0, 0, 190),
      spot(
        ['#ffffff', 0],
        [clear('#ffffff', 0.6), 22],
        [clear('#ffffff', 0.22), 64],
        [clear('#ffffff', 0), 100],
      ),
    ) +
      `<g ${blurred(4)}>${many(6, (i) => arm(i * 60, (i % 2) * 14))}</g>` +
      many(18, (i) => {
        const [x, y] = around(i * 47, 40 + ((i * 37) % 130));
        return area(ellipse(x, y, 2 + (i % 3)), '#ffffff');
      }) +
      area(`${ellipse(0, 0, 188)}${hole(0, 0, 180)}`, clear('#ffffff', 0.5)),
  );
};

/** A column of light that stands on its lower edge, white, to be tinted. */
export const pillar = (): Picture =>
  centred(
    240,
    480,
    `<g ${blurred(9)}>${area('M-64 232L-84 -240H84L64 232Q0 250 -64 232Z', down([clear('#ffffff', 0), 0], [clear('#ffffff', 0.6), 60], ['#ffffff', 100]))}</g>` +
      area('M-26 226L-34 -240H34L26 226Z', down([clear('#ffffff', 0), 10], [clear('#ffffff', 0.9), 100])),
  );
