import { dirt } from '../art/home/dirt';
import { lantern, teddy } from '../art/home/furniture';
import { at } from '../art/home/place';
import { type Look, Sketch, type Thing } from '../art/home/Sketch';
import { wallsOf } from '../art/home/shell';
import { ROOM } from '../art/home/surfaces';
import { type Area, type House, type Step, stepsOf } from '.';
import { C } from './plan';

/** One look of a furniture position. */
export interface Piece {
  /** What follows the position's name in its id. */
  readonly suffix: '' | '_0' | '_1' | '_1_a' | '_1_b' | '_x' | '_s';
  /** The folder under `game/home/`, and the image's name in it. */
  readonly folder: string;
  readonly name: string;
  readonly sketch: Sketch;
}

const COLOUR_SUFFIXES = ['_1', '_1_a', '_1_b'] as const;
/** The last house whose coloured furniture is also sold in the festival set. */
const LAST_FESTIVAL_HOUSE = 2;
/** The positions of the set that sharing unlocks. */
export const SHARE_SET = ['pos_103_fridge', 'pos_105_bed', 'pos_201_sofa'];

export const hasColours = (step: Step): boolean => step.colours.length > 1;
export const colourSteps = (area: Area): Step[] => stepsOf(area).filter(hasColours);

/** The atlas of a house's dirt and worn furniture. */
export const wornAtlas = (house: House): string => `worn${house.id}`;

/** Every look of a step's furniture: worn, new, in its other colours and in its sets. */
export function piecesOf(house: House, area: Area, step: Step): Piece[] {
  if (step.type === 'clean') {
    const name = area.walls ? 'huichen' : 'huichen_yard';
    return [{ suffix: '', folder: wornAtlas(house), name, sketch: new Sketch({ ...house.look, worn: true }, dirt(!!area.walls)) }];
  }
  const piece = (suffix: Piece['suffix'], look: Partial<Look>, ...more: Thing[]): Piece => ({
    suffix,
    folder: look.worn ? wornAtlas(house) : `house${house.id}`,
    name: `${area.id}_${step.key}${suffix}`,
    sketch: new Sketch({ ...house.look, main: step.colours[0]!, ...look }, ...step.things, ...more),
  });
  const pieces = step.colours.map((main, i) => piece(COLOUR_SUFFIXES[i]!, { main }));
  const [x, y, w, d] = pieces[0]!.sketch.footprints.at(-1) ?? [0, 0, 0, 0];
  const beside = (thing: Thing): Thing[] => (w ? [at(Math.min(x + w + 8, ROOM - 12), Math.min(y + d + 8, ROOM - 12), thing)] : []);
  if (step.type === 'upgrade') pieces.push(piece('_0', { worn: true }));
  if (hasColours(step) && house.id <= LAST_FESTIVAL_HOUSE)
    pieces.push(piece('_x', { main: C.wine, trim: C.gold, wood: C.brick, motif: 'festival' }, ...beside(lantern)));
  if (SHARE_SET.includes(step.prefix)) pieces.push(piece('_s', { main: C.rose, trim: C.pink, wood: C.cream, motif: 'hearts' }, ...beside(teddy)));
  return pieces;
}

/** Areas with the same walls share a mask. */
export const maskName = (area: Area): string => `mask${wallsOf(area).map(Number).join('')}`;
