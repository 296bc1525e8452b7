/*
 * Registers the drawings of the knife board in three art sets: small pieces, the donut wheels and
 * the opening wheel. Picture names are derived from the keys of donuts and fruits or from the
 * position of a knife, so renaming or reordering those changes the names that are produced. The
 * sets hold functions, and a picture is made when its function is called.
 */
import { crown } from '../icons/gifts';
import { area, artSet, blurred, centred, clear, ellipse, hole, P, type Picture, picture, spot } from '../kit';
import { crumb } from './crumbs';
import { type DonutName, donuts } from './donuts';
import { bone, candy, chef, classic, flame, ice, royal, star8 } from './knives';
import { donutLight } from './ring';
import { clash, fruits, giftItem, guessItem, hub, impact, juice, rope, trickItem } from './things';

type Drawings = Record<string, () => Picture>;

/**
 * Turns a list of names into entries of picture name and drawing function. The drawing is wrapped,
 * so nothing is drawn here. If two names gave the same key, the later one would win.
 */
const each = <T extends string>(
  names: readonly T[],
  name: (of: T) => string,
  drawing: (of: T) => Picture,
): Drawings => Object.fromEntries(names.map((of) => [name(of), () => drawing(of)]));

/**
 * Object.keys() returns plain strings, so the cast restores the key type that the lookups below
 * need.
 */
const donutNames = Object.keys(donuts) as DonutName[];
const fruitNames = Object.keys(fruits) as (keyof typeof fruits)[];
/**
 * Looked up with the keys of fruits, so a new fruit also needs a colour here.
 */
const juices = {
  apple: P.red.light,
  orange: P.orange.base,
  strawberry: P.red.base,
  grape: P.purple.base,
  banana: P.gold.base,
  watermelon: '#ff6f73',
};
/**
 * The position sets the picture name: classic is knife_1 and star8 is knife_8. Inserting a knife
 * in the middle would rename those after it. The strings are built once, when the module loads.
 */
const knives = [classic(), chef(), royal(), ice(), bone(), candy(), flame(), star8()];

/** A ring of light, to be tinted and grown around a donut. */
const glow = (): Picture =>
  centred(440, 440, `<path d="${ellipse(0, 0, 192)}${hole(0, 0, 172)}" fill="#fff3b0" ${blurred(9)}/>`);

/** The knife board: rim items, knives and debris. */
const board = artSet({
  pictures: {
    ...Object.fromEntries(
      ([0, 1, 2] as const).flatMap((size) =>
        donutNames.map((name) => [`crumb_${name}_${size + 1}`, () => crumb(name, size)]),
      ),
    ),
    donut_light: () => centred(360, 360, donutLight()),
    // Uses picture() with coordinates from the corner, so the ellipse is placed at 180, 30, the
    // middle of 360 by 60.
    donut_shadow: () =>
      picture(360, 60, area(ellipse(180, 30, 170, 26), spot(clear(P.ink, 0.34), clear(P.ink, 0)))),
    glow,
    ...each(
      fruitNames,
      (name) => `fruit_${name}`,
      (name) => centred(84, 84, fruits[name]()),
    ),
    ...each(
      fruitNames,
      (name) => `juice_${name}`,
      (name) => centred(110, 110, juice(juices[name])),
    ),
    ...Object.fromEntries(knives.map((knife, i) => [`knife_${i + 1}`, () => centred(44, 104, knife)])),
    crown: () => centred(96, 76, `<g transform="translate(0 4)">${crown()}</g>`),
    item_gift: () => centred(84, 84, giftItem()),
    item_trick: () => centred(88, 88, trickItem()),
    item_guess: () => centred(84, 84, guessItem()),
    impact: () => centred(120, 120, impact()),
    clash: () => centred(120, 120, clash()),
    hub: () => centred(96, 96, hub()),
    // Copies the centred picture and adds a grid to it, which the other pictures here do not set.
    rope: () => ({ ...centred(24, 90, rope()), grid: '8,0,8,0' }),
  },
});

/** The donut wheels. Only one is visible at a time, so each is a separate file. */
const turning = artSet({
  name: 'donut',
  files: 'png',
  pictures: each(
    donutNames,
    (name) => name,
    (name) => centred(360, 360, donuts[name]()),
  ),
});

/** The wheel that every turn starts with. */
const wheel = artSet({
  name: 'main',
  files: 'png',
  pictures: { img_turntable: () => centred(360, 360, donuts.strawberry()) },
});

export default [board, turning, wheel];
