/** Four shades of one colour: lit, base, shaded, and the deep edge below a button. */
export interface Tone {
  readonly light: string;
  readonly base: string;
  readonly dark: string;
  readonly deep: string;
}

const tone = (light: string, base: string, dark: string, deep: string): Tone => ({ light, base, dark, deep });

/** The game's palette. Drawings take their colours from here and vary them with `shade` and `mix`. */
export const P = {
  /** Every outline: a warm, dark brown, never black. */
  ink: '#55301f',
  white: '#ffffff',
  cream: '#fff6e3',
  paper: '#fdeccb',
  blush: '#ff9aa8',
  eye: '#3a1f14',

  red: tone('#ff8d77', '#f4574c', '#d03a3d', '#a62a34'),
  orange: tone('#ffc06b', '#fb9638', '#e0722a', '#b8521f'),
  gold: tone('#ffe784', '#ffc938', '#f0992a', '#c56d1c'),
  green: tone('#b9ec72', '#7dd04f', '#4fab3f', '#348433'),
  teal: tone('#8eeedb', '#3fcfbb', '#22a399', '#177c7a'),
  sky: tone('#d8f5ff', '#93dcf8', '#58b8e8', '#3390cb'),
  blue: tone('#8ad6ff', '#46aef2', '#2c83d6', '#2163ad'),
  purple: tone('#d9b1ff', '#a878ee', '#7f51cd', '#5f39a4'),
  pink: tone('#ffc6d5', '#ff8fb0', '#ea5d8b', '#bf3f6d'),
  choco: tone('#c07b4c', '#8d4f2f', '#6b3822', '#4b2417'),
  dough: tone('#ffd595', '#f2b364', '#d98c42', '#b06a2d'),
  wood: tone('#eebb7f', '#d59657', '#b0713b', '#87512a'),
  sand: tone('#fff3d8', '#f6dcae', '#dfb983', '#b98f5f'),
  grey: tone('#f1ebe2', '#cfc5b8', '#a89c8e', '#80756a'),
  steel: tone('#f7fcff', '#d9e8f2', '#a8c1d4', '#7793ab'),
} as const;

const channels = (colour: string): number[] =>
  [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));

/** The colour between two others; `part` 0 is the first, 1 the second. */
export function mix(from: string, to: string, part: number): string {
  const end = channels(to);
  const mixed = channels(from).map((value, i) => Math.round(value + (end[i]! - value) * part));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** Lightens a colour (above 0, towards warm white) or darkens it (below 0, towards warm plum). */
export const shade = (colour: string, amount: number): string =>
  amount < 0 ? mix(colour, '#5a2038', -amount) : mix(colour, '#fffbe8', amount);

/** A colour with an opacity from 0 to 1. */
export const clear = (colour: string, opacity: number): string =>
  colour +
  Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0');

/** A tone made from any one colour, for coats, glazes and the like. */
export const toneOf = (colour: string): Tone =>
  tone(shade(colour, 0.4), colour, shade(colour, -0.22), shade(colour, -0.45));
