/*
 * Turns lists and records of drawings into named pictures and groups them into art sets. Heaps are
 * named by position, cards and stages by pack colour, and the animals share one frame. Stages form
 * a PNG set of their own, and the sets from `./seasons` are appended as they are.
 */
import { PACK_COLOURS } from '../../packs';
import { cats } from '../cats/looks';
import { figure, inked } from '../dogs/figure';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { entryIcon } from '../entries/plate';
import { crown, wheel } from '../icons/gifts';
import { home } from '../icons/places';
import { bone, paw } from '../icons/wealth';
import { artSet, centred, P, type Picture, picture, put } from '../kit';
import { awning, card, pill, stage, sticker, tile } from './backdrops';
import { coinPiles, diamondPiles, foodPiles, packs, strengthPiles } from './piles';
import { seasons } from './seasons';

type Pictures = Record<string, () => Picture>;

/**
 * Names count from 1, so the first heap of `coins` is `coins_1`. Reordering a list changes which
 * heap a name shows.
 */
const numbered = (name: string, piles: readonly string[]): Pictures =>
  Object.fromEntries(piles.map((svg, i) => [`${name}_${i + 1}`, () => centred(200, 180, svg)]));

/**
 * Each pack colour must also be a key of `P`. One more colour adds both a card and a stage; the
 * stages pass an empty prefix, so their names are the bare colours.
 */
const inColours = (prefix: string, draw: typeof card): Pictures =>
  Object.fromEntries(PACK_COLOURS.map((colour) => [prefix + colour, () => draw(P[colour])]));

/**
 * The animal's origin sits 8 units above the bottom edge, at 0.6 of its size. `hat` is added
 * outside that scaling, so it is placed in the picture's own coordinates and lies on top.
 */
const host = (svg: string, hat = ''): Picture => picture(260, 310, put(124, 302, svg, { scale: 0.6 }) + hat);
const laughing = (look: keyof typeof looks) => inked(figure(looks[look], { mood: 'laughing' }), 8.5);

/**
 * The keys become part of the picture names: `dog` yields `icon_shop_dog1` and `icon_shop_dog2`.
 * Each emblem is built once and used for both states.
 */
const EMBLEMS = { dog: paw(P.choco.base, 2), furniture: home(), bone: bone(), clothes: wheel() };

/** The tabs of the pop-out market: 1 selected, 2 not. */
const tabIcons: Pictures = Object.fromEntries(
  Object.entries(EMBLEMS).flatMap(([name, emblem]) => [
    [`icon_shop_${name}1`, entryIcon(P.gold, emblem)],
    [`icon_shop_${name}2`, entryIcon(P.grey, emblem, 0.6)],
  ]),
);

/** The shop and its offers: heaps of goods, the animals that present them, and their backgrounds. */
export default [
  artSet({
    name: 'market',
    // As sharp as a phone's screen. At the default scale, every offer would wait for 30 MB of textures.
    scale: 1.25,
    pictures: {
      ...numbered('icon_diamond', diamondPiles),
      ...numbered('coins', coinPiles),
      ...numbered('strength', strengthPiles),
      ...numbered('food', foodPiles),
      ...Object.fromEntries(
        Object.entries(packs).map(([name, svg]) => [
          `pack_${name}`,
          () => centred(280, 252, put(0, 0, svg, { scale: 1.4 })),
        ]),
      ),
      ...inColours('card_', card),
      // Tile names are not always palette keys, since `tile_blue` takes `P.sky`; hence they are
      // listed by hand. The same goes for `pill_dark`, which takes `P.choco`.
      tile_blue: () => tile(P.sky),
      tile_gold: () => tile(P.gold),
      tile_purple: () => tile(P.purple),
      ...tabIcons,
      awning,
      sticker,
      pill_red: () => pill(P.red),
      pill_green: () => pill(P.green),
      pill_purple: () => pill(P.purple),
      pill_dark: () => pill(P.choco),
      corgi: () => host(jump(laughing('corgi'))),
      // The crown's position is tuned to this seated figure in its frame, so it has to move if
      // `host` places or scales animals differently.
      king: () => host(sit(laughing('golden')), put(120, 84, crown(1.05), { turn: -8 })),
      samoyed: () => host(sit(laughing('samoyed'))),
      shiba: () => host(sit(laughing('shiba'))),
      // `laughing` accepts only keys of the dogs' `looks`, so the cat's figure is built here with
      // the same mood and line value. At 0.6, a line of 8.5 comes out about 5 wide.
      cat: () => host(sit(figure(cats.ginger, { mood: 'laughing', line: 8.5 }))),
    },
  }),
  artSet({ name: 'market/stage', files: 'png', pictures: inColours('', (tone) => stage(tone)) }),
  ...seasons,
];
