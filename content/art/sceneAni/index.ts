/*
 * Draws the cover for scene changes: a tile of sprinkled glaze, a row of drips for its lower edge
 * in the same colour, and the frames of a running dog. The two glaze pictures repeat without a
 * seam because their shapes continue at the borders. The dog's frames split one cycle into equal
 * phases that stay below 1.
 */
import { sprinkle } from '../board/recipes';
import { WALK_FRAMES } from '../dogs/breeds';
import { figure } from '../dogs/figure';
import { looks } from '../dogs/looks';
import { walk } from '../dogs/walk';
import { area, artSet, box, P, type Picture, picture, put, solid } from '../kit';

const GLAZE = P.pink.base;
const colours = [P.gold.base, P.sky.base, '#ffffff', P.green.base, P.red.base, P.purple.base];

/** Glaze with sprinkles. Tiles seamlessly. */
function glaze(): Picture {
  const size = 360;
  const places = Array.from({ length: 16 }, (_, i) => {
    const [column, row] = [i % 4, Math.floor(i / 4)];
    // Odd and even rows shift in opposite ways, but the step of 90 holds across the tile's border
    // too: 333 is followed by 360 + 63.
    const x = 45 + column * 90 + (row % 2 ? 18 : -18);
    return put(x, 45 + row * 90 + ((i * 7) % 5) * 6 - 12, sprinkle(colours[(i * 5) % 6]!), {
      scale: 1.25,
      turn: i * 73,
    });
  });
  return picture(size, size, area(box(0, 0, size, size), GLAZE) + places.join(''));
}

/** The drops that the glaze runs down in: [width, length] from left to right. */
const drops = [
  [110, 58],
  [80, 18],
  [130, 104],
  [90, 34],
  [120, 78],
  [70, 12],
  [120, 50],
] as const;

/** The bottom edge of the glaze. Tiles seamlessly. */
function drips(): Picture {
  const gap = 13;
  const edge = drops.map(([width, length]) => {
    // Each drop advances by exactly its width, 13 + 2r + 13, and ends at the height where it
    // began, so the widths must add up to the picture's 720.
    const r = width / 2 - gap;
    return `a${gap} ${gap} 0 0 1 ${gap} ${gap}v${length}a${r} ${r} 0 0 0 ${2 * r} 0v${-length}a${gap} ${gap} 0 0 1 ${gap} ${-gap}`;
  });
  // The last drop is repeated before x = 0 and the first after 720, which keeps the outline's
  // sides out of the picture. The -120 must equal the last drop's width.
  const before = `M-120 -60V30${edge.at(-1)}`;
  return picture(720, 208, solid(`${before}${edge.join('')}${edge[0]}V-60Z`, GLAZE, { line: 7, depth: 12 }));
}

const run = (phase: number) => (): Picture =>
  picture(
    392,
    340,
    put(172, 324, walk(figure(looks.shiba, { mood: 'laughing', line: 8 }), phase), { scale: 0.84 }),
  );

/** The cover shown during scene changes. */
export default artSet([
  { name: 'secenani', scale: 1, pictures: { glaze, drips } },
  {
    name: 'secenani/run',
    scale: 1.25,
    pictures: Object.fromEntries(
      Array.from({ length: WALK_FRAMES }, (_, i) => [`run_${i + 1}`, run(i / WALK_FRAMES)]),
    ),
  },
]);
