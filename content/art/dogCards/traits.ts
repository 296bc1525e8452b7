/*
 * Draws the small pictures that describe a dog's traits: family-coloured tiles and labels, plates
 * of stars for the levels, an icon for each trait and outlines for free places. The helpers return
 * SVG strings or whole pictures, and the art set at the end gathers them under names built from
 * list positions. Reordering `FAMILIES` or `ICONS` therefore puts other drawings under existing
 * names. The entries are functions, so nothing is drawn until an entry is called.
 */
import { plate } from '../common/buttons';
import { TRAIT_LEVELS, TRAITS } from '../dogs/breeds';
import { crown } from '../icons/gifts';
import { heart } from '../icons/signs';
import { food, inspiration, paw, strength } from '../icons/wealth';
import {
  area,
  artSet,
  box,
  centred,
  clear,
  down,
  ellipse,
  gloss,
  line,
  mix,
  P,
  type Picture,
  picture,
  put,
  slant,
  solid,
  spot,
  star,
  type Tone,
} from '../kit';

/** The colours of weaknesses, plain traits and strengths. */
const FAMILIES: readonly Tone[] = [P.steel, P.teal, P.gold];
const lit = ({ light, base, dark }: Tone) => slant(light, base, dark);

/**
 * The grip comes first so that the horn covers its upper end, and the cream mouth comes last to
 * close the horn's wide side.
 */
const megaphone = (): string =>
  put(
    -4,
    2,
    solid(box(-22, 6, 14, 28, 5), P.choco.base, { line: 5, depth: 3 }) +
      solid('M-34 -11L-14 -12L18 -30V30L-14 12L-34 11Q-41 0 -34 -11Z', lit(P.red), { depth: 6 }) +
      solid(ellipse(18, 0, 9, 30), P.cream, { line: 5, depth: 3 }) +
      line('M35 -17L42 -22M37 0H46M35 17L42 22', 5),
    { turn: -12 },
  );

const blushingDrop = (): string =>
  solid('M0 -40Q34 2 29 19Q22 40 0 40Q-22 40 -29 19Q-34 2 0 -40Z', lit(P.sky), { depth: 7 }) +
  line('M-17 6L-9 11L-17 15M17 6L9 11L17 15M-5 25Q0 21 5 25', 4) +
  area(ellipse(-19, 23, 5, 3.5) + ellipse(19, 23, 5, 3.5), P.blush) +
  gloss('M-13 -8Q-9 -17 -4 -22', 5);

const ball = (): string =>
  solid(ellipse(0, 0, 35), slant('#f4ff8a', '#cbe83c', P.green.dark), {
    inside: line('M-32 -24Q-4 -4 -24 34M32 24Q4 4 24 -34', 6, '#ffffff'),
  });

function clover(): string {
  const leaf = solid('M0 0Q-26 -16 -20 -30Q-12 -42 0 -31Q12 -42 20 -30Q26 -16 0 0Z', lit(P.green), {
    line: 5,
    depth: 5,
  });
  // The wide stroke is drawn first and the green one on top of it, which leaves an outline of 4
  // units on either side. The leaves follow and hide the stem's upper end. Each leaf has its tip
  // at its own origin, so the four turned copies meet in one point.
  const stem = 'M0 0Q4 28 16 41';
  return (
    line(stem, 12) +
    line(stem, 4, P.green.dark) +
    [45, 135, 225, 315].map((turn) => put(0, -4, leaf, { turn })).join('')
  );
}

/** In the order of `TRAITS`. */
const ICONS = [food, megaphone, blushingDrop, ball, heart, inspiration, strength, clover, crown];

/**
 * Spans 3 to 129, so half of the 5 wide outline fits inside the 132 wide picture. The shadow sits
 * 6 lower and ends at 135, which is why the tile's picture is 138 high.
 */
const TILE = box(3, 3, 126, 126, 30);

const tile = ({ light, base, dark }: Tone): Picture =>
  picture(
    132,
    138,
    put(0, 6, area(TILE, clear(P.ink, 0.2))) +
      solid(TILE, down(light, base, dark), { line: 5, depth: 7, light: 0.8 }) +
      area(box(12, 12, 108, 106, 22), spot(['#ffffff', 20], mix(light, '#ffffff', 0.35))),
  );

/** A dashed outline with a faint paw: a free place. */
const freePlace = (w: number, h: number, outline: string): Picture =>
  picture(
    w,
    h,
    `<path d="${outline}" fill="${clear(P.sand.dark, 0.25)}" stroke="${P.sand.dark}" stroke-width="4" stroke-dasharray="12 9"/>` +
      put(w / 2, h / 2, paw(P.sand.dark, 2), { opacity: 0.5 }),
  );

export const emptyCard = (): Picture => freePlace(160, 196, box(6, 6, 148, 180, 26));

/** White, so that it can be tinted. */
const BLANK: Tone = { light: '#ffffff', base: '#f4f4f4', dark: '#d6d6d6', deep: '#a8a8a8' };

/** The mark of a shared kind: a paw on a disc, tinted by code. */
const kindMark = (): Picture =>
  centred(
    48,
    48,
    solid(ellipse(0, 0, 20, 20), down(BLANK.light, BLANK.dark), { line: 4, depth: 4 }) +
      put(0, 1, paw(clear(P.ink, 0.75), 0.62)),
  );

/** One star for each level, on a dark pill. */
function levelPlate(tone: Tone, level: number): Picture {
  // Level 1 gives 32 and level 6 gives 122, just inside the 128 wide picture. A seventh level
  // would need 140 and be cut off.
  const width = 14 + level * 18;
  // Centres the row on the origin: two stars stand at -9 and 9, three at -18, 0 and 18.
  const stars = Array.from({ length: level }, (_, i) => star((i - (level - 1) / 2) * 18, 0.5, 10, 5, 5, 1.5));
  return centred(
    128,
    30,
    area(box(-width / 2, -13, width, 26, 13), P.ink) + area(stars.join(''), tone.light),
  );
}

/**
 * Families count from 0 but traits from 1, so `icon_odds_2` is the megaphone. A trait added
 * without an entry in `ICONS` would throw when its picture is drawn.
 */
export const traits = artSet({
  name: 'commonDog/trait',
  pictures: Object.fromEntries([
    ['icon_trait_7', () => freePlace(132, 138, TILE)],
    ['icon_label_tint', () => plate(BLANK)],
    ['icon_kind_tint', kindMark],
    ...TRAITS.map((_, i) => [`icon_odds_${i + 1}`, () => centred(96, 96, ICONS[i]!())]),
    ...FAMILIES.flatMap((tone, family) => [
      [`icon_trait_${family}`, () => tile(tone)],
      [`icon_label_${family}`, () => plate(family === 0 ? P.grey : tone)],
      ...TRAIT_LEVELS.map((level) => [`icon_level_${family}_${level}`, () => levelPlate(tone, level)]),
    ]),
  ]) as Record<string, () => Picture>,
});
