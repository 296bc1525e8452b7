import { cloud, hill, many, near, rays, tuft } from '../bg/nature';
import { day } from '../bg/park';
import { area, clear, down, ellipse, type Picture, picture, put, spot } from '../kit';

/** The sky and the meadow of the login page, on which everyone else moves. */
export function cover(): Picture {
  const { leaf, lawn } = day;
  const svg =
    area('M0 0H720V1560H0Z', down(['#3aa5ea', 0], ['#7fd4fa', 34], ['#ffe9b8', 62])) +
    put(360, 650, `<g opacity=".5">${rays('#ffffff', 16, 1150)}</g>`) +
    area(ellipse(360, 650, 460), spot([clear('#fffbd8', 0.95), 25], clear('#fffbd8', 0))) +
    put(20, 820, cloud(), { scale: 0.9 }) +
    put(700, 800, cloud(), { scale: 1 }) +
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

/** A cloud that drifts by. */
export const driftingCloud = (): Picture => picture(230, 110, put(115, 70, cloud()));
