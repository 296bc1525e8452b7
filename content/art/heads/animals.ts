/*
 * Describes six animal faces as plain data, which the portraits in this folder turn into pictures.
 * Coordinates are centred on the face with y running down, so ears have negative y. Skulls and
 * paired patches are given for the right side only, with x from 0 outwards. The outlines pass
 * through the curve helpers once, when the module loads.
 */
import { curly, half, points } from '#content/art/dogs/curve';
import type { Face } from '#content/art/dogs/look';

/**
 * Four animals share this skull: bunny, bear, koala and tiger. A change here shifts the head under
 * ears and markings that are placed by fixed numbers in each of them.
 */
const round = half('0,-88 52,-80 92,-44 106,4 100,50 60,84 0,92');

const bunny: Face = {
  coat: '#fff7f2',
  pale: '#ffffff',
  iris: '#d8577c',
  nose: '#f0788a',
  skull: round,
  eyes: 50,
  ear: {
    root: [46, -70],
    seam: 1,
    points: points('14,-74 16,-150 44,-196 72,-160 70,-60'),
    inner: points('30,-80 32,-146 45,-170 57,-146 56,-76'),
  },
  muzzle: { w: 34, h: 24, y: 48 },
};

/**
 * The ears take their own fill, the same dark tone as the eye patches, because the coat is white.
 * Keep the two colours equal.
 */
const panda: Face = {
  coat: '#ffffff',
  pale: '#ffffff',
  iris: '#6b4a34',
  skull: half('0,-84 56,-78 100,-40 114,10 102,56 60,84 0,90'),
  eyes: 50,
  face: [{ pair: true, fill: '#4a4350', points: points('26,6 44,-18 70,-14 84,16 74,46 46,44') }],
  ear: {
    root: [76, -56],
    seam: 1,
    fill: '#4a4350',
    points: points('50,-70 62,-108 96,-114 118,-88 106,-44'),
  },
  muzzle: { w: 36, h: 26, y: 50 },
};

/**
 * The pale patch runs out to x 140 and y 120, past the skull's 128 and 94, so that it reaches the
 * edge of the cheeks and chin. Its edge at x 0 lets the two halves meet in the middle.
 */
const fox: Face = {
  coat: '#f47a35',
  pale: '#fff8ee',
  iris: '#7a4a20',
  skull: half('0,-82 46,-76 86,-44 104,0 128,44! 84,68 40,88 0,94'),
  face: [
    { pair: true, fill: '#fff8ee', points: points('140,30 104,14 70,20 36,36 14,30 0,44 0,120 140,110') },
  ],
  ear: {
    root: [66, -54],
    seam: 1,
    points: points('26,-70 58,-132 86,-158 104,-130 96,-20'),
    inner: points('52,-76 74,-124 88,-134 94,-60'),
  },
  muzzle: { w: 32, h: 22, y: 54 },
};

const bear: Face = {
  coat: '#b9774a',
  pale: '#f3d3ab',
  iris: '#6b3a20',
  skull: round,
  ear: {
    root: [72, -60],
    seam: 1,
    points: points('44,-74 60,-110 92,-116 114,-88 100,-44'),
    inner: points('64,-78 74,-98 92,-98 98,-78 88,-58'),
  },
  muzzle: { w: 44, h: 32, y: 52 },
};

/**
 * Just the outer edge of the ear goes through `curly`; the inner patch keeps a smooth outline.
 */
const koala: Face = {
  coat: '#a9b4c6',
  pale: '#cfd7e4',
  iris: '#5a4a44',
  nose: '#4a4350',
  skull: round,
  ear: {
    root: [84, -40],
    seam: 1,
    points: curly(points('60,-66 92,-104 134,-92 146,-48 116,-14 92,-14'), 9, 6),
    inner: points('92,-70 112,-80 126,-62 118,-38 98,-36'),
  },
  muzzle: { w: 34, h: 26, y: 50 },
};

/**
 * The forehead stripe spans x -7 to 7 and so has no `pair`, while the others are given for one
 * side. Stripes at the rim start beyond the skull, at x 120 against 106, so that they run to its
 * edge.
 */
const tiger: Face = {
  coat: '#ffb13d',
  pale: '#fff8ee',
  iris: '#4f9a3f',
  nose: '#f0788a',
  skull: round,
  whiskers: true,
  face: [
    { fill: '#5b3a2c', points: points('-6,-110 6,-110 7,-46 0,-36 -7,-46') },
    { pair: true, fill: '#5b3a2c', points: points('18,-78 48,-74 44,-66 20,-68') },
    { pair: true, fill: '#5b3a2c', points: points('120,-10 84,-4 78,2 86,7 120,8') },
    { pair: true, fill: '#5b3a2c', points: points('120,24 94,26 86,32 94,37 120,40') },
  ],
  ear: {
    root: [74, -60],
    seam: 1,
    points: points('46,-74 62,-110 94,-114 112,-88 98,-44'),
    inner: points('66,-80 76,-98 92,-98 97,-80 88,-60'),
  },
  muzzle: { w: 42, h: 30, y: 52 },
};

/** The animals that players can choose as their avatar. */
export const animals = { bunny, panda, fox, bear, koala, tiger };
