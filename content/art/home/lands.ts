/*
 * Holds the look of each country and draws its ground as square tiles. `groundOf` takes one entry
 * of `lands` and returns two variants of the plain ground, plus a shore and a sea tile if the land
 * has a shore. Tiles are meant to lie next to each other, so what is drawn either keeps clear of
 * the edges or meets itself there.
 */
import { chance, flower, many, sparkle, tuft } from '../bg/nature';
import { area, box, ellipse, line, mix, P, type Picture, picture, put } from '../kit';
import { bush, cypress, fir, palm, rock, starfish, tree } from './furniture';
import type { Thing } from './Sketch';

export const TILE = 320;
/** Tiles overlap, so that no seam shows at any zoom. */
const SIDE = TILE + 4;

/**
 * A thing listed twice counts twice: palms take 2 of the 6 places in the beach's growth, rocks 1.
 */
interface Land {
  readonly colour: string;
  readonly patch: string;
  /** Small marks on the ground. */
  readonly marks: readonly string[];
  /** What grows around the house, each equally often. */
  readonly growth: readonly Thing[];
  /** The row of tiles where the sea begins. */
  readonly shore?: number;
}

const grass = [tuft(P.green.dark), tuft(P.green.light), flower(P.white), tuft(P.green.dark), flower(P.gold.light)];
const ripple = (colour: string): string => line('M-30 0q15 -12 30 0t30 0', 5, colour);

export type LandName = 'meadow' | 'beach' | 'snow' | 'park';

/** The country that a house stands in. */
export const lands: Record<LandName, Land> = {
  meadow: {
    colour: mix(P.green.base, P.green.light, 0.3),
    patch: P.green.light,
    marks: grass,
    growth: [tree(P.green), tree(P.green, P.orange.base), tree(P.gold), bush(), bush(P.pink.base), bush(P.white), rock],
  },
  beach: {
    colour: P.sand.base,
    patch: P.sand.light,
    marks: [ripple(P.sand.dark), area(ellipse(0, 0, 7, 5), P.white)],
    growth: [palm, bush(P.red.light), rock, starfish, palm, starfish],
    shore: 8,
  },
  snow: {
    colour: mix(P.sky.light, P.steel.base, 0.4),
    patch: P.white,
    marks: [ripple(P.sky.base), sparkle()],
    growth: [fir('snow'), fir('snow'), rock],
  },
  park: {
    colour: mix(P.green.base, P.teal.base, 0.2),
    patch: P.green.light,
    marks: grass,
    growth: [cypress, tree(P.pink), bush(P.red.base), bush(P.white), cypress],
  },
};

const tile = (colour: string, svg: string): Picture => picture(SIDE, SIDE, area(box(0, 0, SIDE, SIDE), colour) + svg);
/**
 * Rows are evenly spaced and only x is left to chance: ten marks lie at y 30, 57 and so on to 273.
 * The margin of 30 keeps the marks from being cut off at the edge.
 */
const scatter = (count: number, seed: number, mark: (i: number) => string): string =>
  many(count, (i) => put(30 + chance(i + seed) * 260, 30 + (i * 270) / count, mark(i), { scale: 0.55 }));

/** A land's ground tiles by name. */
export function groundOf(name: LandName): Record<string, Picture> {
  const { colour, patch, marks, shore } = lands[name];
  // The patches fit the tile for the seeds 0 and 1, which put the first one's centre at x 110 and
  // 200. A seed of 2 would put it at 290, and with its radius of 90 it would be cut off.
  const ground = (seed: number) =>
    tile(
      colour,
      area(ellipse(110 + seed * 90, 90, 90, 40) + ellipse(220 - seed * 110, 240, 76, 34), patch, 0.35) +
        scatter(10, seed * 17, (i) => marks[i % marks.length]!),
    );
  // The crest makes one full wave in 320 and ends at the height and slope it started with, so
  // neighbours join. Each wave fills everything down to the bottom, so waves must be drawn from
  // the top one down.
  const wave = (y: number, fill: string) => area(`M0 ${y}q80 -36 160 0t160 0h4V${SIDE}H0Z`, fill);
  const water = {
    shore: tile(colour, wave(70, P.sand.dark) + wave(92, P.white) + wave(110, P.teal.light) + wave(190, P.sky.base) + wave(280, P.sky.dark)),
    sea: tile(
      P.sky.dark,
      scatter(5, 3, () => ripple(P.sky.light)),
    ),
  };
  return { ground0: ground(0), ground1: ground(1), ...(shore ? water : {}) };
}
