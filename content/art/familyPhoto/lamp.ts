import { area, box, clear, down, ellipse, gloss, line, P, rounded, solid, spot } from '../kit';

/** A studio lamp on its stand, which shines to the right. */
export const softbox = (): string =>
  line('M0 20V210M-34 214L0 176L34 214', 9, '#4a4560') +
  area(ellipse(40, 10, 130), spot(clear('#fff6d0', 0.75), clear('#fff6d0', 0))) +
  solid(
    rounded(
      [
        [-34, -40],
        [34, -64],
        [52, 54],
        [-24, 44],
      ],
      8,
    ),
    down('#5d5878', '#35314e'),
    { line: 5, depth: 6 },
  ) +
  solid(
    rounded(
      [
        [10, -58],
        [46, -68],
        [66, 56],
        [26, 50],
      ],
      6,
    ),
    down('#ffffff', '#fff0c0'),
    { line: 4.5, depth: 4 },
  ) +
  gloss('M38 -50L50 30', 5) +
  area(box(-44, -6, 16, 22, 5), P.ink);
