import { cloud, hill, many, near, rays, tuft } from '../bg/nature';
import { day } from '../bg/park';
import { donuts } from '../board/donuts';
import { classic, ice, royal } from '../board/knives';
import { figure } from '../dogs/figure';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { area, around, clear, down, ellipse, P, type Picture, picture, put, spot, star } from '../kit';

type Breed = keyof typeof looks;

const seated = (
  breed: Breed,
  x: number,
  y: number,
  scale: number,
  mood: 'happy' | 'laughing' = 'happy',
): string => put(x, y, sit(figure(looks[breed], { mood, line: 6.5 / scale })), { scale });

const leaping = (
  breed: Breed,
  x: number,
  y: number,
  scale: number,
  turn: number,
  mirrored = false,
): string => {
  const dog = jump(figure(looks[breed], { mood: 'laughing', line: 6.5 / scale }));
  return put(x, y, mirrored ? `<g transform="scale(-1 1)">${dog}</g>` : dog, { scale, turn });
};

/** A knife stuck in the donut's rim at an angle. */
const stuck = (knife: string, angle: number, radius: number): string => {
  const [x, y] = around(angle, radius);
  return put(x, y, knife, { turn: angle + 180, scale: 1.55 });
};

const confetti = (): string => {
  const colours = [P.red.base, P.gold.base, P.blue.base, P.green.base, P.pink.base, '#ffffff'];
  return many(34, (i) => {
    const [x, y] = around(i * 137.5, 250 + ((i * 47) % 190));
    return put(
      360 + x * 0.95,
      640 + y,
      area(i % 3 ? 'M-8 -5Q0 -10 8 -5V5Q0 0 -8 5Z' : star(0, 0, 10, 5, 5, 2), colours[i % 6]!),
      { turn: i * 53 },
    );
  });
};

/** The game's poster, free for the title above and for the buttons below. */
export function cover(): Picture {
  const { leaf, lawn } = day;
  const svg =
    area('M0 0H720V1560H0Z', down(['#3aa5ea', 0], ['#7fd4fa', 34], ['#ffe9b8', 62])) +
    put(360, 650, `<g opacity=".5">${rays('#ffffff', 16, 1150)}</g>`) +
    area(ellipse(360, 650, 460), spot([clear('#fffbd8', 0.95), 25], clear('#fffbd8', 0))) +
    put(90, 470, cloud(), { scale: 1.05 }) +
    put(650, 400, cloud(), { scale: 0.9 }) +
    put(20, 820, cloud(), { scale: 0.9 }) +
    put(700, 800, cloud(), { scale: 1 }) +
    confetti() +
    hill(
      [
        [0, 1010],
        [180, 960],
        [400, 990],
        [580, 950],
        [720, 990],
      ],
      1560,
      down([day.middle.light, 0], [day.middle.base, 24]),
    ) +
    leaping('corgi', 92, 800, 0.62, -12) +
    leaping('husky', 630, 800, 0.62, 12, true) +
    put(
      360,
      690,
      area(ellipse(0, 16, 216), clear('#8b4a26', 0.18)) +
        stuck(classic(), 33, 236) +
        stuck(ice(), 327, 236) +
        stuck(royal(), 56, 238) +
        stuck(classic(P.purple), 304, 238) +
        put(0, 0, donuts.strawberry(), { scale: 1.16, turn: -8 }),
    ) +
    hill(
      [
        [0, 1090],
        [200, 1060],
        [420, 1066],
        [720, 1096],
      ],
      1560,
      down([lawn.light, 0], [lawn.base, 34], [lawn.dark, 100]),
      16,
    ) +
    seated('samoyed', 104, 1112, 0.62) +
    seated('collie', 612, 1112, 0.6) +
    seated('poodle', 242, 1140, 0.58, 'laughing') +
    seated('golden', 482, 1140, 0.57, 'laughing') +
    seated('shiba', 364, 1176, 0.78, 'laughing') +
    many(22, (i) =>
      put((i * 151) % 720, 1200 + ((i * 97) % 330), tuft(lawn.dark), {
        scale: 0.9 + (i % 3) * 0.2,
        opacity: 0.7,
      }),
    ) +
    put(16, 1560, near(leaf), { scale: 1.5 }) +
    put(708, 1560, near(leaf), { scale: 1.5 });
  return picture(720, 1560, svg);
}
