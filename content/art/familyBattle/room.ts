/*
 * Draws the room in which the fight takes place, and the cut-open floors and shutters of a house.
 * The room is stacked from back to front: wall, windows, lamp and bunting, then skirting, floor,
 * ring and light. FLOOR and RING tie these layers together, while a second pair of sizes is shared
 * by storey and shutters.
 */
import { chance, many, sparkle } from '../bg/nature';
import { paw } from '../icons/wealth';
import {
  area,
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
  type Tone,
} from '../kit';
import { bunting } from '../yard/scenery';

const [WIDTH, HEIGHT] = [720, 1560];
/** Where the wall meets the floor, and the middle of the ring. */
const FLOOR = 560;
/**
 * The ring reaches 322 to each side and 138 up and down from here, so it spans 38 to 682 across
 * and starts at 632, below the wall's foot at 560.
 */
const RING = { x: 360, y: 770 };

/** A window with the evening behind it. */
function pane(x: number, y: number): string {
  // The radius of 64 is half the width, which makes the ends round. The same path serves as the
  // sky and as both frame lines, which come last so that they cover the ends of the bars. The
  // stars take x into their seeds, so the two windows ask for different numbers.
  const glass = box(x, y, 128, 150, 64);
  return (
    solid(glass, down('#5d6fc0', '#f3a0a8', '#ffdf9e'), { line: 0, depth: 0, light: 0, shade: 0 }) +
    area(ellipse(x + 92, y + 44, 13), '#fff6d8', 0.9) +
    many(4, (i) =>
      put(x + 24 + chance(i + x) * 80, y + 20 + chance(i + x + 7) * 50, sparkle('#fff6d8'), { scale: 0.5 }),
    ) +
    line(`M${x + 64} ${y}V${y + 150}M${x} ${y + 84}H${x + 128}`, 7, P.wood.light) +
    line(glass, 13, P.wood.dark) +
    line(glass, 7, P.wood.light)
  );
}

/** A lamp that hangs from the ceiling, with its light. */
const lamp = (x: number, y: number): string =>
  area(ellipse(x, y, 150), spot(clear('#ffe39a', 0.6), clear('#ffe39a', 0))) +
  line(`M${x} 0V${y - 18}`, 5, P.wood.deep) +
  solid(`M${x - 25} ${y + 24}H${x + 25}L${x + 15} ${y - 20}H${x - 15}Z`, down('#fffbe0', '#ffd760'), {
    line: 4.5,
    depth: 4,
  });

/** A living room whose furniture has made way for a ring. */
export function room(): Picture {
  const planks = many(9, (i) => {
    // The gaps widen by 24 each time, so the boards seem to come nearer: lines fall at 560, 598,
    // 660 and so on to 1536.
    const y = FLOOR + 26 * i + 12 * i ** 2;
    return line(`M0 ${y}H${WIDTH}`, 3 + i * 0.3, P.wood.deep, 0.26);
  });
  const seams = many(22, (i) => {
    // Nine lines leave eight gaps, so the row stays between 0 and 7.
    const row = i % 8;
    // Must stay the same formula as for the planks, or the seams will leave their boards.
    const from = FLOOR + 26 * row + 12 * row ** 2;
    const x = chance(i + 4) * WIDTH;
    // The length is the gap to the next line, 38 + 24 * row. In row 1 a seam starts at 598, runs
    // 62 and ends on the line at 660.
    return line(`M${x} ${from}v${38 + row * 24}`, 3, P.wood.deep, 0.22);
  });
  // The paws on the wallpaper step through 13 columns and 4 rows at once. As these share no
  // factor, the 26 paws land on different spots: 0 and 13 share a column but sit a row apart. The
  // paw in the ring is squashed to 0.45 of its height so that it lies flat.
  return picture(
    WIDTH,
    HEIGHT,
    area(box(0, 0, WIDTH, FLOOR), down('#7f5fb4', '#b983c9')) +
      many(15, (i) => area(box(i * 50, 0, 25, FLOOR), '#ffffff', 0.06)) +
      many(26, (i) => put(28 + (i % 13) * 55, 60 + (i % 4) * 118, paw('#ffffff', 0.46), { opacity: 0.09 })) +
      pane(66, 200) +
      pane(526, 200) +
      lamp(360, 318) +
      bunting(20, 700, 186, 34) +
      area(box(0, FLOOR - 74, WIDTH, 74), down(P.wood.light, P.wood.base)) +
      many(12, (i) => line(`M${i * 62 + 20} ${FLOOR - 70}v64`, 3, P.wood.dark, 0.4)) +
      solid(box(-10, FLOOR - 88, WIDTH + 20, 20, 6), P.wood.light, { line: 4.5, depth: 4 }) +
      area(
        box(0, FLOOR, WIDTH, HEIGHT - FLOOR),
        down(mix(P.wood.light, P.sand.base, 0.4), P.wood.base, P.wood.dark),
      ) +
      planks +
      seams +
      shadow(RING.x, RING.y + 14, 330, 142, 0.3) +
      solid(ellipse(RING.x, RING.y, 322, 138), down(P.red.light, P.red.base), { line: 6, depth: 16 }) +
      line(ellipse(RING.x, RING.y - 2, 292, 120), 8, P.gold.light) +
      area(ellipse(RING.x, RING.y - 2, 262, 104), down('#ffd7a0', '#ff9f7a'), 0.9) +
      `<g transform="translate(${RING.x} ${RING.y + 4}) scale(1 .45)">${paw(P.red.base, 4)}</g>` +
      area(ellipse(RING.x, RING.y - 60, 330, 220), spot(clear('#fff3c4', 0.5), clear('#fff3c4', 0))),
  );
}

/**
 * Shared by storey and shutters, which also use the same box, so that the shutters match a storey
 * exactly.
 */
const [FLOOR_WIDTH, FLOOR_HEIGHT] = [616, 176];

/** A floor of a rival's house, cut open. */
export function storey(paper: Tone): Picture {
  // The stripes run to 140 and the boards start at 136, so the boards must come after them to
  // cover their ends. The tinted panel on the left is 150 wide, just under the 160 that ends the
  // grid below.
  const inside =
    area(
      box(0, 0, FLOOR_WIDTH, FLOOR_HEIGHT),
      down(mix(paper.light, '#ffffff', 0.55), mix(paper.light, '#ffffff', 0.25)),
    ) +
    many(16, (i) => area(box(i * 40, 0, 20, 140), paper.base, 0.12)) +
    area(box(0, 136, FLOOR_WIDTH, 40), down(P.wood.light, P.wood.base)) +
    line(`M0 136H${FLOOR_WIDTH}`, 5, P.wood.dark, 0.6) +
    area(box(0, 8, 150, 130), paper.base, 0.22);
  return picture(
    FLOOR_WIDTH,
    FLOOR_HEIGHT,
    solid(box(3, 3, FLOOR_WIDTH - 6, FLOOR_HEIGHT - 8, 16), paper.light, {
      line: 5.5,
      depth: 6,
      shade: 0.12,
      inside,
    }),
    '30,30,50,160',
  );
}

/** The shutters of a floor that can't be attacked yet. */
export function shutters(): Picture {
  // The inset of 3 leaves room for the outline, half of whose 5.5 lies outside the box.
  return picture(
    FLOOR_WIDTH,
    FLOOR_HEIGHT,
    solid(box(3, 3, FLOOR_WIDTH - 6, FLOOR_HEIGHT - 8, 16), down('#8b7bb8', '#5f5390'), {
      line: 5.5,
      depth: 8,
      inside: many(9, (i) => line(`M0 ${22 + i * 19}H${FLOOR_WIDTH}`, 5, '#3f3568', 0.35)),
    }),
    '30,30,30,30',
  );
}
