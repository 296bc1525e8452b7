/*
 * Draws the knife counter's two icons, the strength dial with its separate ring, and two coloured
 * flashes. Shapes are built around the origin and centred on their canvas, so pieces that belong
 * together line up by their centres.
 */
import { classic } from '../board/knives';
import {
  area,
  artSet,
  blurred,
  centred,
  clear,
  down,
  ellipse,
  gloss,
  hole,
  line,
  P,
  put,
  slant,
  solid,
  spot,
} from '../kit';

/** The shape shared by the icons of remaining and thrown knives. */
const SILHOUETTE =
  'M0 -47Q13 -32 11.500 2H17.500V13H9L10 41Q10 47 0 47Q-10 47 -10 41L-9 13H-17.500V2H-11.500Q-13 -32 0 -47Z';
/**
 * Shared by both knife icons so that they match in size: the 94-high silhouette becomes about 53,
 * inside a canvas of 60.
 */
const SMALL = { scale: 0.56 };

const gone = (): string =>
  put(0, 0, area(SILHOUETTE, clear(P.ink, 0.45)) + line(SILHOUETTE, 5, clear(P.ink, 0.35)), SMALL);

/**
 * The last shape is a dark groove between radius 30 and 40, made by a hole in a disc.
 */
const disc = (): string =>
  area(ellipse(0, 3, 45), clear(P.ink, 0.25)) +
  solid(ellipse(0, 0, 43), slant('#7b5443', '#4d3128'), { line: 5, depth: 5, shade: 0.3, light: 0.35 }) +
  area(ellipse(0, 0, 40) + hole(0, 0, 30), clear('#2c1712', 0.55));

/**
 * Runs from 30.5 to 39.5, so it fits the groove of `disc` with 0.5 to spare on each side. Change
 * the two together.
 */
const ring = (): string =>
  area(ellipse(0, 0, 39.5) + hole(0, 0, 30.5), down(P.gold.light, P.gold.base, P.orange.base)) +
  gloss('M-31 -16A35 35 0 0 1 -12 -33', 3.5, 0.8);

/** A streak of light along a knife's path. */
const flash = (colour: string): string =>
  `<path d="M0 -200Q26 0 0 200Q-26 0 0 -200Z" fill="${clear(colour, 0.75)}" ${blurred(8)}/>` +
  area('M0 -190Q13 0 0 190Q-13 0 0 -190Z', spot('#ffffff', ['#ffffff', 70], clear(colour, 0.6)));

/** The knife board's HUD. */
export default artSet({
  pictures: {
    knife: () => centred(26, 60, put(0, 0, classic(), SMALL)),
    knife_gone: () => centred(26, 60, gone()),
    strength: () => centred(96, 100, disc()),
    strength_ring: () => centred(80, 80, ring()),
    flash_gold: () => centred(80, 420, flash(P.gold.base)),
    flash_green: () => centred(80, 420, flash(P.green.base)),
  },
});
