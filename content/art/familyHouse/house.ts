import { bush, cloud, fence, hill, meadow, rays, sun, tree, Way } from '../bg/nature';
import { day } from '../bg/park';
import { area, box, clear, down, P, type Picture, picture, put, solid } from '../kit';

// The house that a family shares. Its front wall is apart from the roof, so that it can hold any page.

const way = new Way(360, 1380, 1600, 130);

/** The garden around the house. Most of it shows above the roof and, on tall screens, below the door. */
export function garden(): Picture {
  const { leaf, lawn, sky, wood } = day;
  return picture(
    720,
    1600,
    area('M0 0H720V1600H0Z', down([sky[0]!, 0], [sky[1]!, 20], [sky[2]!, 34])) +
      put(218, 240, sun(day.light)) +
      put(218, 240, `<g opacity=".2">${rays(day.light, 12, 700)}</g>`) +
      hill(
        [
          [0, 420],
          [180, 380],
          [360, 430],
          [560, 370],
          [720, 410],
        ],
        1600,
        down([day.far.light, 0], [day.far.base, 30]),
      ) +
      put(20, 560, tree(leaf), { scale: 1.5 }) +
      put(704, 560, tree(leaf), { scale: 1.6 }) +
      hill(
        [
          [0, 520],
          [240, 508],
          [480, 508],
          [720, 520],
        ],
        1600,
        down([lawn.light, 0], [lawn.base, 30], [lawn.dark, 100]),
      ) +
      put(-14, 1400, fence(7, wood)) +
      put(496, 1400, fence(7, wood)) +
      area(way.shape(), down('#ffefc9', '#f3d198')) +
      meadow(1420, 1590, 26, clear(lawn.dark, 0.75), ['#ffffff', P.pink.light, P.gold.light], way) +
      put(70, 1470, bush(leaf, P.pink.light)) +
      put(650, 1470, bush(leaf, '#ffffff')),
  );
}

/** The front wall between two posts, of any size. */
export function wall(): Picture {
  const post = (x: number) =>
    solid(box(x, -20, 24, 260, 6), down(P.wood.light, P.wood.base), { line: 4.5, depth: 5 });
  return picture(
    200,
    200,
    `<svg width="200" height="200">${
      area(box(6, -10, 188, 200), P.cream) +
      post(3) +
      post(173) +
      solid(box(-4, 176, 208, 22, 8), down(P.grey.light, P.grey.base), { line: 4.5, depth: 5 })
    }</svg>`,
    '20,32,30,32',
  );
}

/** A cloud that drifts over the house. */
export const drifting = (): Picture => picture(230, 110, put(115, 74, cloud()));
