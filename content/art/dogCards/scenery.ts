/*
 * Draws the props and settings around the cards, from the lawn behind a dog to the gift it jumps
 * out of. Single props are built around the origin and handed to `centred`, while the lawn counts
 * from its top left corner and uses `picture`. Some props are made to fit each other, like the
 * ring in its dial or the lid on its box, so their measures should change together.
 */
import { cloud } from '../bg/nature';
import {
  area,
  around,
  both,
  box,
  centred,
  clear,
  down,
  ellipse,
  hole,
  line,
  P,
  type Picture,
  picture,
  put,
  slant,
  solid,
  spot,
  star,
} from '../kit';

const FLAGS = [P.red, P.gold, P.teal, P.pink, P.blue, P.orange];

function flower(x: number, y: number, colour: string): string {
  // Five petals, 72 degrees apart and 6 units from the middle. Their radius of 4.5 makes
  // neighbours overlap but leaves a small gap in the centre, which the golden dot covers.
  const petals = [0, 72, 144, 216, 288].map((angle) => ellipse(...around(angle, 6, x, y), 4.5));
  return area(petals.join(''), colour) + area(ellipse(x, y, 3.5), P.gold.base);
}

function bunting(width: number): string {
  // The same curve as the string drawn below, solved for y, so that the flags hang exactly on it.
  // It gives 8 at both ends and 8 + 104 / 4 = 34 in the middle. Change both formulas together.
  const sag = (x: number) => 8 + 104 * (x / width) * (1 - x / width);
  const flags = Array.from({ length: 11 }, (_, i) => {
    // The half step centres the flags: the sixth of eleven hangs at the middle of the width, where
    // its turn is 0, and the turns to both sides mirror each other.
    const x = ((i + 0.5) * width) / 11;
    const flag = solid('M-15 0H15L0 28Z', FLAGS[i % FLAGS.length]!.base, { line: 3, depth: 3 });
    return put(x, sag(x), flag, { turn: 10 - i * 2 });
  });
  return line(`M0 8Q${width / 2} 60 ${width} 8`, 3) + flags.join('');
}

/** The lawn on which a card shows its dog, with a blanket at `dogX`. */
export function lawn(width: number, height: number, dogX: number): Picture {
  // Fence, hills and grass are all placed from this height, which is 236 for a lawn 340 high.
  const horizon = height - 104;
  // One picket for every 38 units, rounded up: a width of 604 gives 16. Their feet reach 30 below
  // the horizon, where the grass drawn later hides them.
  const pickets = Array.from(
    { length: Math.ceil(width / 38) },
    (_, i) => `M${i * 38 + 6} ${horizon + 30}v-66l12 -13l12 13v66Z`,
  );
  // Listed from back to front. The remainder in the flowers' height scatters them without chance:
  // they stand 0, 29, 12, 41 and 24 units above the lowest one.
  const scene = [
    area(ellipse(dogX, horizon - 40, 230), spot('#fffbd8', '#fffbd800')),
    put(width * 0.62, 96, cloud(), { scale: 0.55, opacity: 0.9 }),
    put(50, 104, cloud(), { scale: 0.4, opacity: 0.8 }),
    area(
      ellipse(width * 0.15, horizon + 10, 190, 84) + ellipse(width * 0.8, horizon + 16, 240, 104),
      '#a9e08c',
    ),
    area(box(0, horizon - 22, width, 10), '#f0dcb8'),
    `<path d="${pickets.join('')}" fill="#fffaf0" stroke="#dcc39c" stroke-width="3" stroke-linejoin="round"/>`,
    area(
      `M0 ${horizon + 14}Q${width / 2} ${horizon - 6} ${width} ${horizon + 14}V${height}H0Z`,
      down('#b4ea72', '#72c44c'),
    ),
    solid(ellipse(dogX, height - 34, 132, 25), down(P.pink.light, P.pink.base), { line: 4, depth: 5 }),
    `<path d="${ellipse(dogX, height - 35, 114, 17)}" fill="none" stroke="#ffffff" stroke-width="3" stroke-dasharray="9 8"/>`,
    ...[0.04, 0.57, 0.68, 0.83, 0.95].map((part, i) =>
      flower(part * width, height - 24 - ((i * 29) % 46), i % 2 ? '#ffffff' : P.pink.light),
    ),
    bunting(width),
  ];
  const sheet = solid(box(3, 3, width - 6, height - 6, 26), down('#8fdcf8', '#e6f9ff'), {
    line: 5,
    shade: 0.08,
    inside: scene.join(''),
  });
  return picture(width, height, sheet);
}

/** The dial of a purity ring, and the ring that fills it. */
export const dial = (): Picture =>
  centred(
    140,
    140,
    solid(ellipse(0, 0, 66), P.sand.dark, { line: 5, shade: 0, light: 0 }) +
      solid(ellipse(0, 0, 45), P.cream, { line: 4, depth: 4, shade: 0.08 }),
  );

/**
 * Fits between the outlines of `dial`: 66 less half of 5 is 63.5, and 45 plus half of 4 is 47.
 * Both pictures measure 140, so their centres match when one lies on the other.
 */
export const ring = (): Picture =>
  centred(140, 140, area(ellipse(0, 0, 63.5) + hole(0, 0, 47), slant('#ff9ec4', P.pink.dark, P.purple.base)));

/** The wheel that picks the trait to raise. Its quarters are centred on the top, right, bottom and left. */
export function turntable(): Picture {
  // The order of the colours decides their place: pink on top, then sky, gold and green. Each
  // wedge reaches 150 to the side and 150 up, which is a distance of about 212, the radius of its
  // arc.
  const quarters = [P.pink, P.sky, P.gold, P.green].map(({ light, base }, i) =>
    put(
      0,
      0,
      `<path d="M0 0L-150 -150A212 212 0 0 1 150 -150Z" fill="${down(base, light)}" stroke="${P.ink}" stroke-width="5"/>`,
      { turn: i * 90 },
    ),
  );
  // Sixteen bulbs at 22.5 degrees close the circle, and their even number keeps the two colours
  // alternating all the way round. They sit at 229, between the wedges' 212 and the rim's 248.
  const bulbs = Array.from({ length: 16 }, (_, i) =>
    solid(ellipse(...around(i * 22.5, 229), 8), i % 2 ? P.white : P.gold.light, { line: 3, depth: 2 }),
  );
  // Covers the point where the four wedges meet, so it has to be drawn after them.
  const hub = solid(ellipse(0, 0, 44), slant(P.gold.light, P.gold.dark)) + area(star(0, 1, 27, 14), P.white);
  return centred(
    510,
    510,
    solid(ellipse(0, 0, 248), slant(P.red.light, P.red.dark), { line: 8 }) +
      quarters.join('') +
      bulbs.join('') +
      hub,
  );
}

/**
 * The tip points down. The large arc flag takes the curve the long way over the top; without it
 * the head would be a shallow cap.
 */
export const needle = (): Picture =>
  centred(
    72,
    92,
    solid('M0 40L-26 -6A29 29 0 1 1 26 -6Z', slant(P.gold.light, P.gold.base, P.gold.dark)) +
      area(ellipse(0, -15, 10), P.red.base),
  );

/** The stand on which a grown dog is presented. */
export const podium = (): Picture =>
  centred(
    440,
    130,
    area(ellipse(0, 34, 214, 28), clear('#1b0a24', 0.35)) +
      solid('M-190 -22V14A190 36 0 0 0 190 14V-22Z', down(P.red.base, P.red.deep), {
        inside: [-140, -70, 0, 70, 140]
          .map((x) => area(star(x, 32 - (x * x) / 1700, 11, 5.5), P.gold.light))
          .join(''),
      }) +
      solid(ellipse(0, -22, 190, 36), spot('#fffbe0', P.gold.base), { shade: 0.1 }),
  );

/** The two halves of the gift that a new dog jumps out of. */
export const giftBox = (): Picture =>
  centred(
    300,
    230,
    solid(box(-136, -104, 272, 208, 22), slant(P.purple.light, P.purple.base, P.purple.dark), {
      line: 8,
      depth: 16,
      inside:
        area([-92, 92].flatMap((x) => [-30, 50].map((y) => star(x, y, 19, 10))).join(''), '#ffffff', 0.6) +
        solid(box(-30, -120, 60, 240), down(P.gold.light, P.gold.dark), { line: 5 }),
    }),
  );

/**
 * The lid is 312 wide on a box of 272, so it stands out by 20 on each side, and its band is 68
 * wide against 60.
 */
export function giftLid(): Picture {
  const loop = solid('M0 0Q-40 -96 -96 -66Q-124 -14 0 0Z', slant(P.gold.light, P.gold.base, P.gold.dark), {
    line: 7,
  });
  const lid = solid(box(-156, 0, 312, 72, 20), slant(P.purple.light, P.purple.base), {
    line: 8,
    inside: solid(box(-34, -10, 68, 92), P.gold.base, { line: 5 }),
  });
  // A width of 0 makes `both` mirror the loop about the origin. The loops lie behind the lid, and
  // the knot comes last to cover the place where they meet.
  return centred(
    330,
    180,
    put(0, 6, `${both(0, loop)}${lid}${solid(ellipse(0, -6, 26, 22), P.gold.base, { line: 7 })}`),
  );
}
