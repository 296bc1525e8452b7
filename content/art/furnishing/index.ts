/*
 * Draws the pieces for building and furnishing a house, in two sets: small overlay parts and
 * larger pictures for pages. Most helpers return bare SVG in fixed coordinates, and the sets at
 * the end give each its width and height, so a change to a drawing may need a new size there. Gift
 * bodies and lids are separate pictures that share a tone and a band.
 */
import { paw } from '../icons/wealth';
import {
  area,
  artSet,
  box,
  down,
  ellipse,
  gloss,
  line,
  P,
  picture,
  put,
  rounded,
  shadow,
  slant,
  solid,
  star,
  type Tone,
} from '../kit';
import { broom, greenPoint } from './marks';

const lit = (tone: Tone): string => slant(tone.light, tone.base, tone.dark);

/**
 * The ribbon is centred on 130 here and on 140 in giftLid, as the lid's picture is 20 wider. Lid
 * and box line up when their pictures share a middle.
 */
function giftBody(tone: Tone, band: Tone): string {
  // Eight stars in four columns, with every second column 22 lower: the one at 78 has them at 92
  // and 152. The columns leave 104 to 156 free for the ribbon.
  const dots = [38, 78, 182, 222].flatMap((x, i) =>
    [70, 130].map((y) => area(star(x, y + (i % 2) * 22, 11, 6), '#ffffff', 0.35)),
  );
  // The dark strip comes last, so it shades the ribbon as well as the paper, as if the lid cast
  // it.
  const inside =
    dots.join('') +
    area(box(104, 0, 52, 200), down(band.base, band.dark)) +
    area(box(0, 0, 260, 30), tone.deep, 0.45);
  return (
    shadow(130, 186, 120, 12) +
    solid(box(18, 6, 224, 178, 20), down(tone.base, tone.dark), { line: 8, depth: 18, inside })
  );
}

function giftLid(tone: Tone, band: Tone): string {
  // The left loop starts from 0 0, so scaling it by -1 gives the right one, joined at the same
  // point.
  const loop =
    solid('M0 0Q-26 -84 -78 -66Q-108 -36 -66 -2Z', lit(band), { line: 8, depth: 12 }) +
    line('M-20 -12Q-40 -36 -58 -38', 5, band.deep, 0.6);
  const lid = solid(box(6, 78, 268, 64, 18), down(tone.light, tone.base), {
    line: 8,
    depth: 12,
    inside: area(box(112, 70, 56, 90), band.base),
  });
  // The lid covers the foot of both loops, and the knot then covers the place where they meet.
  return (
    put(140, 82, `${loop}<g transform="scale(-1 1)">${loop}</g>`) +
    lid +
    solid(ellipse(140, 76, 22, 19), lit(band), { line: 8, depth: 6 }) +
    gloss('M28 98H60', 8, 0.9)
  );
}

/**
 * Drawn around 0 0 and then moved, so x y is its middle and the scale leaves that in place.
 */
const seal = (x: number, y: number, scale = 1): string =>
  put(
    x,
    y,
    solid(star(0, 0, 54, 46, 12, 7), lit(P.red)) +
      line(ellipse(0, 0, 35), 3, P.red.deep) +
      paw(P.gold.light, 1.15),
    { scale },
  );

/**
 * The fold lines belong to the back, so the flap hides their upper part. The seal comes last, over
 * the tip of the flap.
 */
const envelope = (): string =>
  solid(box(8, 8, 504, 324, 26), down(P.paper, P.sand.base), {
    line: 8,
    depth: 12,
    inside: line('M14 326L206 164M506 326L314 164', 5, P.sand.dark),
  }) +
  solid('M34 8H486Q516 12 498 36L282 200Q260 214 238 200L22 36Q4 12 34 8Z', down('#ffffff', P.cream), {
    line: 7,
    depth: 10,
    shade: 0.12,
  }) +
  line('M62 32L260 180L458 32', 4, P.gold.base) +
  seal(260, 196);

/** A sheet with a gilded border. */
function letter(): string {
  // Two by two gives four stars, each 46 from the nearest edges of the 600 by 900 sheet. They are
  // drawn after the borders to cover the corners.
  const corners = [46, 554].flatMap((x) =>
    [46, 854].map((y) => solid(star(x, y, 20, 9, 4, 3), lit(P.gold), { line: 4, depth: 3 })),
  );
  return (
    solid(box(6, 6, 588, 888, 28), down('#fffdf6', P.cream, P.paper), { line: 8, depth: 12, shade: 0.1 }) +
    line(box(28, 28, 544, 844, 16), 6, P.gold.base) +
    line(box(40, 40, 520, 820, 10), 2, P.gold.dark) +
    corners.join('')
  );
}

/** A signpost that points to the other houses. */
function signpost(): string {
  const board = rounded(
    [
      [8, 22],
      [118, 22],
      [152, 66],
      [118, 110],
      [8, 110],
    ],
    12,
  );
  // The outline starts at the top of the roof and mirrors about x 70, the middle of the post.
  const house = rounded(
    [
      [70, 36],
      [102, 66],
      [92, 66],
      [92, 96],
      [48, 96],
      [48, 66],
      [38, 66],
    ],
    4,
  );
  // The house is one shape in cream. Its red roof and its door are only areas laid inside it, the
  // red one reaching down to 72, a little below the eaves at 66.
  return (
    shadow(70, 176, 44, 8) +
    solid(box(58, 8, 24, 170, 9), lit(P.wood), { depth: 6 }) +
    solid(board, lit(P.gold)) +
    solid(house, P.cream, {
      line: 5,
      depth: 3,
      inside: area(box(30, 30, 80, 36), P.red.base) + area(box(63, 75, 14, 24, 5), P.choco.base),
    })
  );
}

/** A striped barrier in front of a building site. */
function barrier(): string {
  // Each stripe is 40 wide with a gap of 40, and leans 40 to the left on its way down. They start
  // above the board and end below it, so their slanted ends do not show.
  const stripes = [0, 1, 2, 3, 4, 5].map((i) => area(`M${i * 80} 20h40l-40 70h-40Z`, P.red.base)).join('');
  // The legs stand evenly about 210, the middle of the picture, and come before the board, which
  // hides where they pass behind it.
  const legs = [60, 336].map((x) => solid(box(x, 10, 24, 140, 8), lit(P.wood), { depth: 5 })).join('');
  return shadow(210, 150, 190, 9) + legs + solid(box(8, 28, 404, 56, 12), P.cream, { inside: stripes });
}

/** An open diary in which a seedling grows. */
function diary(): string {
  // The side is -1 for left or 1 for right and mirrors the page about the spine: the outer edge
  // falls at -84 or 84. The leaves use the same trick.
  const page = (side: number) => `M0 -20Q${side * 40} -46 ${side * 84} -30V40Q${side * 40} 26 0 50Z`;
  const writing = [-12, 4, 20].map((y) => line(`M16 ${y}Q42 ${y - 14} 70 ${y - 8}`, 3, P.sand.dark)).join('');
  const leaf = (side: number) =>
    solid(`M0 -44Q${side * 6} -78 ${side * 42} -74Q${side * 40} -42 0 -44Z`, lit(P.green), {
      line: 5,
      depth: 5,
    });
  // The stem is drawn twice, 12 wide and then 4 in green, which leaves an outline of 4 on each
  // side. The leaves follow so that they cover its top.
  return (
    solid(box(-94, -26, 188, 82, 12), lit(P.teal)) +
    solid(page(-1), P.cream, { line: 5, depth: 5 }) +
    solid(page(1), P.cream, { line: 5, depth: 5, inside: writing }) +
    put(-42, 4, paw(P.pink.base, 0.8)) +
    line('M0 -16V-48', 12) +
    line('M0 -16V-48', 4, P.green.base) +
    leaf(-1) +
    leaf(1)
  );
}

/** What the building overlay shows. The gift boxes are those of a task, an area and a house. */
const overlay = artSet({
  pictures: {
    // The number ties a box to its lid: gift_0 and lid_0 are both green, 1 is red and 2 is purple.
    // Keep the tones of each pair equal.
    gift_0: () => picture(260, 200, giftBody(P.green, P.gold)),
    gift_1: () => picture(260, 200, giftBody(P.red, P.gold)),
    gift_2: () => picture(260, 200, giftBody(P.purple, P.gold)),
    lid_0: () => picture(280, 150, giftLid(P.green, P.gold)),
    lid_1: () => picture(280, 150, giftLid(P.red, P.gold)),
    lid_2: () => picture(280, 150, giftLid(P.purple, P.gold)),
    signpost: () => picture(160, 190, signpost()),
    green_point: () => picture(64, 84, greenPoint()),
    broom: () => picture(120, 224, broom()),
  },
});

const housePages = artSet({
  name: 'housePages',
  files: 'png',
  pictures: {
    envelope: () => picture(520, 340, envelope()),
    letter: () => picture(600, 900, letter()),
    // The diary is drawn around its spine, so it has to be moved into the picture; the other pages
    // already count from the top left corner.
    diary: () => picture(200, 150, put(100, 86, diary())),
    barrier: () => picture(420, 164, barrier()),
  },
});

export default [overlay, housePages];
