/*
 * Describes two cats as data for the dogs' drawing code. Both spread the same body and ears and
 * add their own colours, face patches and bib, so a change to the shared shape reaches both coats.
 * Outlines are written as strings and turned into points or curves once, when the module loads.
 */
import { curve, half, mirrored, points } from '#content/art/dogs/curve';
import type { Look } from '#content/art/dogs/look';

/** Short curved stripes that run around the body, on both of its sides. */
const stripes = [
  '-120,-150 -84,-140 -78,-132 -120,-138',
  '-120,-118 -76,-108 -70,-100 -120,-104',
  '-120,-84 -68,-76 -62,-68 -120,-70',
  '-120,-52 -70,-46 -66,-38 -120,-38',
  '-34,-152 -22,-152 -24,-122 -29,-116 -33,-122',
  '-9,-152 3,-152 1,-120 -4,-114 -8,-120',
]
  .map(points)
  .flatMap((stripe) => [stripe, mirrored(stripe)])
  .map((stripe) => curve(stripe))
  .join('');

/**
 * The skull lists its right side alone, from 0,-82 at the top to 0,90 at the bottom, both on the
 * middle line. The const assertion keeps 'cat' a literal type instead of a plain string.
 */
const cat = {
  skull: half('0,-82 46,-80 88,-52 110,0 114,34 92,70 44,88 0,90'),
  muzzle: { w: 36, h: 24, y: 50 },
  eyes: 52,
  whiskers: true,
  body: { chest: 56, hips: 82, height: 160, legs: 56, length: 150 },
  tail: 'cat',
} as const;

const ear = {
  root: [70, -56],
  seam: 1,
  points: points('28,-74 62,-116 88,-134 100,-118 92,-26'),
  inner: points('56,-80 78,-110 90,-114 94,-62'),
} as const;

/**
 * Patches marked as a pair are given for the right side, with positive x. The first patch has no
 * such mark because it straddles the middle, from -7 to 7.
 */
const ginger: Look = {
  ...cat,
  ear,
  coat: '#fdb45c',
  pale: '#fff6e6',
  iris: '#7fce4a',
  nose: '#f0788a',
  collar: '#3fcfbb',
  face: [
    { fill: '#e98a35', points: points('-7,-100 7,-100 5,-50 0,-42 -5,-50') },
    { pair: true, fill: '#e98a35', points: points('20,-100 34,-96 26,-58 20,-52 17,-60') },
    { pair: true, fill: '#e98a35', points: points('126,2 96,6 88,11 96,16 126,16') },
    { pair: true, fill: '#e98a35', points: points('126,30 100,30 93,35 100,39 126,44') },
  ],
  marks: { fill: '#e98a35', d: stripes },
  bib: 'smooth',
};

const smoky: Look = {
  ...cat,
  ear,
  coat: '#a9a6bd',
  pale: '#ffffff',
  iris: '#f5b53a',
  nose: '#f0788a',
  collar: '#ff8fb0',
  face: [{ fill: '#ffffff', points: half('0,-50! 9,-14 22,18 52,40 84,52 80,110 0,120') }],
  bib: 'tufts',
};

/** The home cat's two coats. */
export const cats = { ginger, smoky };
