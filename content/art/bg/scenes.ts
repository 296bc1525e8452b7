import { figure } from '../dogs/figure';
import { looks } from '../dogs/looks';
import { walk } from '../dogs/walk';
import { paw } from '../icons/wealth';
import { area, box, clear, down, ellipse, P, type Picture, picture, put, spot } from '../kit';
import { many, rays } from './nature';

/**
 * Turns a page background into a scene backdrop: a 1024 square, shown at a scale of 1600 / 1024. The scenery is
 * mirrored on both sides to fill wide screens.
 */
export function backdrop({ w, h, svg }: Picture): Picture {
  const page = `<svg width="${w}" height="${h}">${svg}</svg>`;
  // Overlap by one unit to hide the seam.
  const mirrored = (at: number): string => `<g transform="translate(${at} 0) scale(-1 1)">${page}</g>`;
  const scale = 1024 / h;
  return picture(
    1024,
    1024,
    put((1024 - w * scale) / 2, 0, mirrored(1) + mirrored(2 * w - 1) + page, { scale }),
  );
}

/** The backdrop while the home loads after the login: a walking dog, with room below it for the waiting indicator. */
export function loading(): Picture {
  const side = 1560;
  const [x, y] = [side / 2, 510];
  const dog = walk(figure(looks.shiba, { mood: 'laughing', line: 8 }), 0.2);
  const svg =
    area(box(0, 0, side, side), down('#ffd98a', '#ffb56b', '#ff9a76')) +
    many(132, (i) =>
      put(
        30 + (i % 11) * 150 + (Math.floor(i / 11) % 2) * 75,
        60 + Math.floor(i / 11) * 132,
        paw('#ffffff', 1.7),
        {
          turn: i % 2 ? 18 : -18,
          opacity: 0.16,
        },
      ),
    ) +
    put(x, y, `<g opacity=".35">${rays('#fff6d0', 14, 1350)}</g>`) +
    area(ellipse(x, y, 330), spot([clear('#fffbe2', 0.95), 30], clear('#fffbe2', 0))) +
    area(ellipse(x, y + 112, 170, 20), clear(P.ink, 0.2)) +
    put(x - 10, y + 108, dog, { scale: 0.95 });
  return picture(1024, 1024, put(0, 0, svg, { scale: 1024 / side }));
}
