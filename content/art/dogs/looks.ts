/*
 * Holds the measures, colours and outlines of the breeds as plain data for the drawing code. The
 * outlines are built once, when the module loads. Shapes given to `half` start and end at x 0 and
 * list one side only, while `points` takes a complete outline, such as the right ear that is
 * mirrored later. Heights grow downwards, so the top of a head is negative.
 */
import { ellipse } from '#content/art/kit/index';
import { curly, half, points } from './curve';
import type { Look } from './look';

/**
 * The face patch runs past the skull on purpose, to x 130 and y 120 where the skull ends at 112
 * and 94. Cutting it to the head then leaves no strip of coat along the edge. Without `eyes`, the
 * distance from the middle is 49.
 */
const shiba: Look = {
  coat: '#f99b3c',
  pale: '#fff4e0',
  iris: '#8a4a20',
  brows: '#fff4e0',
  collar: '#f4574c',
  skull: half('0,-90 50,-82 90,-48 106,0 112,44 80,78 38,91 0,94'),
  face: [
    { pair: true, fill: '#fff4e0', points: points('130,24 104,22 72,34 40,14 22,10 0,30 0,120 130,110') },
  ],
  ear: {
    root: [66, -60],
    seam: 1,
    points: points('34,-74 60,-126 80,-142 94,-124 94,-26'),
    inner: points('56,-76 74,-114 82,-118 84,-60'),
  },
  muzzle: { w: 44, h: 30, y: 50 },
  body: { chest: 62, hips: 88, height: 175, legs: 62, length: 150 },
  bib: 'smooth',
  tail: 'curl',
};

/**
 * The blaze comes from `half` and already covers both sides, so it needs no `pair`. The low
 * `height` carries through to sitting: 128 for an adult and 128 * 0.64 = 81.92 for a puppy.
 */
const corgi: Look = {
  coat: '#dd8247',
  pale: '#fffaf0',
  iris: '#7a4222',
  collar: '#46aef2',
  skull: half('0,-84 46,-77 82,-44 98,0 114,38! 84,72 40,90 0,94'),
  face: [{ fill: '#fffaf0', points: half('0,-100 15,-70 16,-20 34,16 58,40 84,60 70,110 0,120') }],
  ear: {
    root: [64, -50],
    seam: 1,
    points: points('26,-66 52,-134 86,-164 110,-138 92,-16'),
    inner: points('52,-72 70,-124 88,-138 98,-118 86,-50'),
  },
  muzzle: { w: 42, h: 30, y: 50 },
  body: { chest: 76, hips: 94, height: 128, legs: 30, length: 180 },
  bib: 'tufts',
  tail: 'stub',
};

/**
 * The white face starts at y -46, well below the skull's top at -92, so the forehead keeps the
 * coat colour and the white brows stand out against it.
 */
const husky: Look = {
  coat: '#6f82a0',
  pale: '#ffffff',
  iris: '#5cc6f5',
  brows: '#ffffff',
  collar: '#fb9638',
  skull: half('0,-92 50,-84 86,-50 102,0 122,26! 108,40 108,60! 72,82 34,94 0,97'),
  face: [{ fill: '#ffffff', points: half('0,-46! 12,-14 30,-22 56,-30 78,-10 82,26 130,20 130,120 0,120') }],
  ear: {
    root: [64, -58],
    seam: 1,
    points: points('24,-72 48,-128 68,-156 86,-130 92,-26'),
    inner: points('48,-78 66,-128 76,-112 82,-56'),
  },
  muzzle: { w: 42, h: 31, y: 52 },
  body: { chest: 70, hips: 90, height: 190, legs: 74, length: 160 },
  bib: 'tufts',
  tail: 'brush',
};

/**
 * Skull and ears are curled right here because `curls` affects only the body. Without a `seam` the
 * ears are outlined all the way round, and without a `bib` no chest fur is drawn.
 */
const poodle: Look = {
  coat: '#bd7547',
  pale: '#e6b68c',
  iris: '#6b3a20',
  collar: '#ff8fb0',
  skull: curly(half('0,-112 46,-104 74,-66 78,-20 88,24 74,62 40,82 0,88'), 14, 12),
  folds: 'M-34 -76q8 -14 18 -2M10 -88q10 -12 18 2M-10 -54q8 -12 18 -1',
  ear: {
    root: [78, -46],
    hangs: true,
    fill: '#a4623a',
    points: curly(points('104,-54 138,-10 136,46 108,72 84,46 80,-10'), 9, 11),
  },
  muzzle: { w: 44, h: 32, y: 50 },
  body: { chest: 66, hips: 84, height: 180, legs: 74, length: 130 },
  curls: 7,
  tail: 'pompon',
};

/**
 * The ears have a fill of their own because they hang over the skull; in the coat's colour only
 * their outline would set them apart.
 */
const golden: Look = {
  coat: '#fbcf7c',
  pale: '#fff1d2',
  iris: '#7a4a20',
  collar: '#4fab3f',
  skull: half('0,-92 54,-82 88,-44 96,8 90,56 50,88 0,96'),
  ear: {
    root: [78, -64],
    hangs: true,
    seam: 1,
    fill: '#e9a951',
    points: points('62,-74 100,-76 130,-34 136,30 118,66! 108,54 96,62! 88,10 80,-30'),
  },
  muzzle: { w: 52, h: 36, y: 52 },
  body: { chest: 72, hips: 92, height: 195, legs: 76, length: 170 },
  bib: 'tufts',
  tail: 'flag',
};

/**
 * The only look with a `back`, which makes the sitting pose add a second body part to the side and
 * move the tail to its end. The skull is just 78 wide on each side, so the eyes sit closer: 40
 * plus a half width of 20.5 stays well inside.
 */
const dachshund: Look = {
  coat: '#74452f',
  pale: '#eba75f',
  iris: '#a8602c',
  brows: '#eba75f',
  eyes: 40,
  collar: '#ffc938',
  skull: half('0,-90 42,-82 70,-46 78,0 68,48 42,86 0,98'),
  face: [{ pair: true, fill: '#eba75f', points: points('90,34 66,30 40,32 24,24 0,40 0,120 90,110') }],
  ear: {
    root: [62, -62],
    hangs: true,
    seam: 1,
    fill: '#5b3425',
    points: points('44,-74 84,-74 114,-22 126,48 114,90 90,86 77,28 66,-20'),
  },
  muzzle: { w: 42, h: 38, y: 56 },
  body: { chest: 56, hips: 76, height: 150, legs: 30, length: 205, back: 96 },
  bib: 'smooth',
  tail: 'whip',
};

/**
 * Here `pale` is darker than the coat, which gives a dark muzzle and dark paws. There is no `bib`,
 * so that colour stays off the chest.
 */
const pug: Look = {
  coat: '#f0cf9f',
  pale: '#806055',
  iris: '#7a4a30',
  eyes: 54,
  nose: '#3a2420',
  collar: '#a878ee',
  skull: half('0,-84 58,-80 100,-44 112,6 106,56 64,86 0,90'),
  face: [{ fill: '#c9a27c', points: half('0,-10 30,-4 66,24 70,70 0,100') }],
  folds: 'M-30 -44Q-16 -56 0 -46Q16 -56 30 -44M-18 -28Q0 -38 18 -28',
  ear: {
    root: [74, -64],
    hangs: true,
    seam: 1,
    fill: '#6b4d46',
    points: points('52,-78 98,-84 126,-34 112,2 92,-20 66,-50'),
  },
  muzzle: { w: 58, h: 38, y: 50 },
  body: { chest: 78, hips: 92, height: 150, legs: 50, length: 140 },
  tail: 'screw',
};

/**
 * The green part of this coat is 4a, or 74, which counts as dark, so open eyes get a lighter rim.
 * The ears have no `inner` and stay in the coat's colour.
 */
const collie: Look = {
  coat: '#474a66',
  pale: '#ffffff',
  iris: '#9a6234',
  collar: '#f4574c',
  skull: half('0,-90 48,-83 84,-48 98,0 118,36! 100,48 98,72! 62,86 0,96'),
  face: [{ fill: '#ffffff', points: half('0,-110 13,-70 14,-20 30,14 60,34 90,60 70,110 0,120') }],
  ear: { root: [64, -58], seam: 1, points: points('26,-72 50,-122 84,-130 128,-86! 100,-80 92,-26') },
  muzzle: { w: 42, h: 31, y: 52 },
  body: { chest: 68, hips: 88, height: 190, legs: 72, length: 165 },
  bib: 'tufts',
  tail: 'brush',
};

/**
 * Joins the spots into one path, so that they are filled together as a single area. Each is a
 * little flat: a radius of 10 gives a half height of 8.2.
 */
const spots = (...list: [x: number, y: number, r: number][]): string =>
  list.map(([x, y, r]) => ellipse(x, y, r, r * 0.82)).join('');

/**
 * The face spots are listed singly, without `pair`, so the two sides differ. The body spots are
 * measured from the ground and do not shrink with age: on a sitting puppy the trunk ends at about
 * -143, so the spot at -158 falls outside and is not seen.
 */
const dalmatian: Look = {
  coat: '#fffdf9',
  pale: '#ffffff',
  iris: '#6b4a34',
  eyes: 45,
  collar: '#f4574c',
  skull: half('0,-92 50,-82 82,-46 90,4 82,52 48,88 0,96'),
  face: [
    '-40,-60 -28,-68 -14,-62 -16,-52 -30,-50',
    '26,-56 36,-62 44,-54 36,-46 26,-48',
    '0,-80 9,-84 16,-78 8,-72',
    '-2,-36 4,-40 9,-34 2,-29',
    '-66,-22 -58,-28 -54,-20 -60,-14',
    '60,-26 67,-30 71,-23 64,-18',
    '-60,58 -50,54 -46,62 -54,68',
  ].map((text) => ({ fill: '#4d4452', points: points(text) })),
  ear: {
    root: [72, -64],
    hangs: true,
    seam: 1,
    fill: '#4d4452',
    points: points('54,-76 92,-78 122,-34 126,24 104,50 90,14 76,-30'),
  },
  muzzle: { w: 44, h: 34, y: 54 },
  body: { chest: 60, hips: 80, height: 205, legs: 84, length: 155 },
  marks: {
    fill: '#4d4452',
    d: spots(
      [-104, -150, 10],
      [-72, -126, 12],
      [-40, -140, 10],
      [-8, -158, 8],
      [26, -112, 9],
      [60, -150, 10],
      [94, -120, 11],
      [-96, -92, 9],
      [-56, -88, 9],
      [-20, -108, 7],
      [48, -84, 11],
      [84, -76, 8],
      [-78, -42, 10],
      [-34, -56, 8],
      [14, -62, 7],
      [64, -40, 10],
      [-50, -14, 8],
      [28, -22, 7],
      [88, -22, 8],
    ),
  },
  tail: 'whip',
};

/**
 * Head and body are curled separately, by `curly` here and by `curls` later, so dropping one would
 * leave a smooth part next to a fluffy one. The hips are the widest of these looks: 104, or 89.44
 * for a puppy.
 */
const samoyed: Look = {
  coat: '#fffaf2',
  pale: '#ffffff',
  iris: '#6b3f28',
  collar: '#46aef2',
  skull: curly(half('0,-92 52,-84 92,-48 108,4 108,46 76,82 0,98'), 13, 11),
  ear: {
    root: [66, -60],
    seam: 1,
    points: points('36,-80 62,-124 82,-134 100,-116 96,-40'),
    inner: points('60,-84 76,-112 86,-110 88,-70'),
  },
  muzzle: { w: 44, h: 31, y: 52 },
  body: { chest: 84, hips: 104, height: 185, legs: 62, length: 165 },
  curls: 7,
  bib: 'tufts',
  tail: 'plume',
};

/**
 * Breeds refer to their look by these keys, so renaming one means changing the breeds that use it.
 */
export const looks = { shiba, corgi, husky, poodle, golden, dachshund, pug, collie, dalmatian, samoyed };
