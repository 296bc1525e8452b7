/*
 * Paints the backgrounds: tall screens for the shop and the halls, and framed scenes for the
 * stalls, the training room and the podium. `wall`, `floor`, `awning` and `bunting` return strings
 * that a scene lists from back to front, and `screen` or `framed` joins them into a picture. A
 * wall has to end at the height where its floor begins, and the floor has to follow it, because
 * the floor's skirting board covers the seam.
 */
import { bush, chance, cloud, fence, many, sparkle, tree } from '../bg/nature';
import { crown, gift, trophy } from '../icons/gifts';
import { bone, foodBag, paw } from '../icons/wealth';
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
  rounded,
  solid,
  spot,
  type Tone,
} from '../kit';

const TONES = [P.red, P.gold, P.teal, P.pink, P.blue];

/** A striped awning with a scalloped edge. */
function awning(x: number, y: number, width: number, height: number, stripes: number, tone: Tone): string {
  // Nine stripes over 720 are 80 wide each. The arc's horizontal radius is half of that, so each
  // scallop is a half ellipse that hangs `step / 2.6`, about 31, below the given height. An odd
  // number of stripes gives both ends the tone's colour.
  const step = width / stripes;
  return many(stripes, (i) =>
    solid(
      `M${x + i * step} ${y}h${step}v${height}a${step / 2} ${step / 2.6} 0 0 1 ${-step} 0Z`,
      i % 2 ? down(P.white, P.paper) : down(tone.light, tone.base),
      {
        line: 4,
        depth: 6,
        shade: 0.12,
      },
    ),
  );
}

function bunting(width: number, y: number, count: number): string {
  // The height of the string at a fraction of its width. It matches the curve drawn below, whose
  // control point lies 60 lower in the middle: both sag by 30 at one half. Changing one without
  // the other would lift the flags off the string.
  const sag = (part: number) => y + 120 * part * (1 - part);
  const flags = many(count, (i) => {
    // The half step keeps the flags off the ends. With 11 flags the first sits at 1/22 of the
    // width and is turned by 10 degrees, the middle one hangs straight and the last is turned by
    // -10, roughly following the string's slope.
    const part = (i + 0.5) / count;
    return put(part * width, sag(part), solid('M-18 0H18L0 38Z', TONES[i % 5]!.base, { line: 3, depth: 3 }), {
      turn: (0.5 - part) * 22,
    });
  });
  return line(`M0 ${y}Q${width / 2} ${y + 60} ${width} ${y}`, 3) + flags;
}

/** Striped wallpaper with a scattered motif. */
function wall({ light, base }: Tone, width: number, height: number, motif = paw(P.white, 1)): string {
  // The extra column fills the right edge. At a width of 720 there are 7 columns, so an even row
  // reaches 720 and an odd row, shifted by 60, reaches 780.
  const columns = Math.ceil(width / 120) + 1;
  const motifs = many(columns * Math.ceil(height / 130), (i) => {
    const row = Math.floor(i / columns);
    return put((i % columns) * 120 + (row % 2) * 60, row * 130 + 40, motif, {
      turn: (i % 2) * 30 - 15,
      opacity: 0.3,
    });
  });
  return (
    area(box(0, 0, width, height), down(mix(light, P.cream, 0.35), mix(light, base, 0.6))) +
    many(columns, (i) => area(box(i * 120, 0, 60, height), P.white, 0.12)) +
    motifs
  );
}

function floor(width: number, top: number, bottom: number): string {
  // The boards fan out towards the viewer: their lower ends lie twice as far apart as the upper
  // ones. At 720 wide that is 144 against 72, with the sixth line upright in the middle.
  const boards = many(11, (i) =>
    line(`M${(i * width) / 10} ${top}L${width / 2 + (i - 5) * width * 0.2} ${bottom}`, 3, P.wood.dark, 0.45),
  );
  // The skirting board reaches from 20 above the floor's edge to 4 below it, and 10 past both
  // sides so that its ends stay out of sight.
  return (
    area(box(0, top, width, bottom - top), down(P.wood.base, P.wood.light)) +
    boards +
    solid(box(-10, top - 20, width + 20, 24), P.cream, { line: 4, depth: 4 })
  );
}

const screen = (...parts: string[]): Picture => picture(720, 1600, parts.join(''));

/** A scene in a rounded frame, as wide as a window's sheet. */
function framed(height: number, ...parts: string[]): Picture {
  // The parts keep the picture's own coordinates, so scenes paint from 0 to 604 and not from the
  // frame's edge at 3.
  const frame = box(3, 3, 598, height - 6, 26);
  return picture(604, height, solid(frame, P.cream, { line: 5, shade: 0.08, inside: parts.join('') }));
}

/** The inside of the dog shop. */
export function shopFloor(): Picture {
  const goods = [foodBag(P.green), gift(P.blue), foodBag(P.red), bone(), gift(P.pink), foodBag(P.blue)];
  // Takes three goods starting at `first`, so the racks at 0 and 3 use up all six. The planks run
  // 20 past the picture's outer edges.
  const rack = (x: number, first: number) =>
    many(
      3,
      (i) =>
        put(x, 590 + i * 140, goods[first + i]!, { scale: 0.85 }) +
        solid(box(x - 76, 628 + i * 140, 152, 18, 7), P.wood.base, { line: 4, depth: 4 }),
    );
  return screen(
    wall(P.teal, 720, 1020),
    area(ellipse(360, 780, 380), spot('#fffbe8', '#fffbe800')),
    rack(56, 0) + rack(664, 3),
    floor(720, 1020, 1600),
    solid(ellipse(360, 1100, 320, 70), down(P.red.light, P.red.base), { line: 6 }),
    line(ellipse(360, 1100, 290, 54), 5, P.gold.light),
    awning(0, -10, 720, 300, 9, P.red),
  );
}

/** The handbook's halls, grander with each grade. */
export const hall = (tone: Tone, motif: string) => (): Picture =>
  screen(
    wall(tone, 720, 1400, motif),
    floor(720, 1400, 1600),
    many(2, (i) => solid(box(i * 700 - 16, -20, 52, 1430, 8), down(tone.base, tone.dark), { line: 5 })),
    bunting(720, 20, 11) + bunting(720, 150, 11),
  );

/**
 * The order sets the image numbers. The motifs are built once, when the module loads, but a hall
 * is drawn only when its function is called.
 */
export const HALLS = [
  hall(P.sand, paw(P.wood.base, 1)),
  hall(P.green, paw(P.white, 1)),
  hall(P.sky, put(0, 0, bone(), { scale: 0.5 })),
  hall(P.purple, put(0, 0, sparkle(), { scale: 2.2 })),
  hall(P.gold, crown(0.55)),
];

/** A market stall on a meadow. */
export const stall = (tone: Tone) => (): Picture =>
  framed(
    330,
    area(box(0, 0, 604, 330), down(P.sky.base, P.sky.light)),
    put(60, 60, cloud(), { scale: 0.45 }) + put(560, 40, cloud(), { scale: 0.35 }),
    put(40, 270, tree(P.green), { scale: 0.6 }) + put(470, 262, fence(4, P.sand), { scale: 0.6 }),
    area('M0 262Q302 236 604 262V330H0Z', down('#b4ea72', '#72c44c')),
    solid(box(130, 60, 344, 230), down(tone.dark, tone.light), { line: 4 }),
    area(ellipse(302, 190, 150, 110), spot('#fffbe8', '#fffbe800')),
    many(2, (i) => solid(box(118 + i * 348, 60, 20, 240, 4), P.wood.base, { line: 4, depth: 4 })),
    solid(box(104, 280, 396, 60, 10), down(P.wood.light, P.wood.dark), { line: 5 }),
    awning(100, 14, 404, 40, 9, tone),
    put(570, 320, bush(P.green, tone.light), { scale: 0.6 }),
  );

/** The room in which dogs train for their levels. */
export const gym = (): Picture =>
  framed(
    400,
    wall(P.sky, 604, 290),
    bunting(604, 8, 11),
    floor(604, 290, 400),
    area(ellipse(170, 220, 190), spot('#fffbe8', '#fffbe800')),
    solid(ellipse(170, 352, 140, 30), down(P.green.light, P.green.base), { line: 5 }),
    put(550, 330, trophy(), { scale: 0.8 }) + put(440, 356, bone(), { scale: 0.7, turn: 30 }),
  );

/** A podium in a burst of light, for a dog on offer. */
export const showcase = (tone: Tone) => (): Picture =>
  framed(
    380,
    area(box(0, 0, 604, 380), down(tone.dark, tone.base)),
    many(12, (i) =>
      put(
        302,
        220,
        area(
          rounded(
            [
              [0, 0],
              [-50, -420],
              [50, -420],
            ],
            1,
          ),
          clear(tone.light, 0.4),
        ),
        { turn: i * 30 },
      ),
    ),
    area(ellipse(302, 210, 220), spot('#fffbe8', '#fffbe800')),
    many(16, (i) => put(chance(i) * 604, chance(i + 30) * 300, sparkle(), { scale: 0.6 + chance(i + 5) })),
    solid(box(162, 336, 280, 60), down(P.gold.base, P.gold.deep), { line: 5 }),
    solid(ellipse(302, 336, 140, 24), down(P.white, P.gold.light), { line: 5, shade: 0.1 }),
  );
