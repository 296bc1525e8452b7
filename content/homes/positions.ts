import type { TaskPosRow } from '#home/tables/positions';
import type { Sketch } from '../art/home/Sketch';
import { MASK_SCALE } from '../art/home/shell';
import { ROOM } from '../art/home/surfaces';
import type { Area, House, Step } from '.';
import { maskName, piecesOf } from './pieces';
import { tapShapeOf } from './tapShape';

/** The depths that one row of areas takes: flat things, then standing furniture, then the mask. */
const DEPTHS = 390;
const FLAT = 2;
const STANDING = 10;

/** The kinds of animation with which furniture arrives or leaves. */
const TAG = { standing: 1, flat: 3, dirt: 5 };

export const maskId = (area: Area): string => `mask_${area.id}`;

/** The middle of a drawing's lower edge, on the map. */
const footOf = ({ origin: [x, y] }: Area, { bounds }: Sketch): TaskPosRow['cPos'] => [x + bounds.x + bounds.w / 2, y + bounds.y + bounds.h];

/** The position rows of a step's furniture, by id. */
export function positionsOf(house: House, area: Area, step: Step): Record<string, TaskPosRow> {
  const pieces = piecesOf(house, area, step);
  const [foot] = pieces[0]!.sketch.footprints;
  const kind = step.type === 'clean' ? 'dirt' : foot ? 'standing' : 'flat';
  const inRow = foot ? STANDING + Math.round((foot[0] + foot[1] + (foot[2] + foot[3]) / 2) * 0.45) : FLAT;
  // Dirt lies below everything: its large image would otherwise take the taps meant for the rooms above.
  const depth = kind === 'dirt' ? 1 : area.cell[1] * DEPTHS + inRow;
  return Object.fromEntries(
    pieces.map(({ suffix, folder, name, sketch }): [string, TaskPosRow] => [
      step.prefix + suffix,
      {
        cPos: footOf(area, sketch),
        cAniPos: [50, 100],
        cScale: [100, 100],
        iDepth: depth,
        cRes: `home/${folder}/${name}.png`,
        iTag: TAG[kind],
        arrTap: tapShapeOf(sketch),
      },
    ]),
  );
}

export const maskPosition = (house: House, area: Area): TaskPosRow => ({
  cPos: [area.origin[0], area.origin[1] + ROOM],
  cAniPos: [50, 100],
  cScale: [100 / MASK_SCALE, 100 / MASK_SCALE],
  iDepth: (area.cell[1] + 1) * DEPTHS - 1,
  cRes: `home/map${house.id}/${maskName(area)}.png`,
});
