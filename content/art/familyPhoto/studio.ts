import { many } from '../bg/nature';
import {
  area,
  both,
  box,
  clear,
  down,
  ellipse,
  line,
  mix,
  P,
  type Picture,
  picture,
  put,
  shadow,
  solid,
  spot,
} from '../kit';
import { softbox } from './lamp';

const [WIDTH, HEIGHT] = [720, 1560];
const FLOOR = 930;

const wall = (): string =>
  area(box(0, 0, WIDTH, HEIGHT), down('#3f8f93', '#58b0ab', '#7cc9bb')) +
  many(9, (i) => area(box(i * 80, 0, 40, FLOOR), '#ffffff', 0.06)) +
  area(box(0, FLOOR - 36, WIDTH, 36), down('#f7e7cf', '#dcb98f'));

const floor = (): string =>
  area(box(0, FLOOR, WIDTH, HEIGHT - FLOOR), down('#d99a62', '#b97745', '#8f5733')) +
  many(7, (i) =>
    line(`M${(i - 3) * 60 + 360} ${FLOOR}L${(i - 3) * 190 + 360} ${HEIGHT}`, 4, '#7a4528', 0.35),
  ) +
  many(5, (i) => line(`M0 ${FLOOR + 30 + i * i * 26}H${WIDTH}`, 3, '#7a4528', 0.22));

/** The paper that hangs from its roll and runs out over the floor. */
const paper = (): string =>
  shadow(360, 1086, 350, 30) +
  solid(
    'M70 470H650V900Q650 990 712 1060Q716 1078 690 1080H30Q4 1078 8 1060Q70 990 70 900Z',
    down('#ffe9d2', '#ffd7bb', '#fbc3a4'),
    { line: 5, depth: 8 },
  ) +
  area(ellipse(360, 700, 270, 230), spot(clear('#ffffff', 0.85), clear('#ffffff', 0))) +
  solid(box(44, 448, 632, 34, 17), down(P.wood.light, P.wood.dark), { line: 5, depth: 6 });

/** A wooden step, from the height of its top to its foot. */
const step = (reach: number, top: number, foot: number): string =>
  solid(box(360 - reach, top - 22, 2 * reach, foot - top + 22, 16), down(P.wood.base, P.wood.dark), {
    line: 5,
    depth: 8,
  }) + area(box(360 - reach + 7, top - 15, 2 * reach - 14, 26, 10), mix(P.wood.light, '#ffffff', 0.25));

/** Steps for three rows of dogs before a paper backdrop, between two lamps. */
export const studio = (): Picture =>
  picture(
    WIDTH,
    HEIGHT,
    wall() +
      floor() +
      paper() +
      step(200, 764, 880) +
      step(262, 870, 960) +
      both(WIDTH, put(106, 596, softbox(), { scale: 0.92 })),
  );
