import { project } from '../art/home/Sketch';
import type { Point } from '../art/kit';
import type { Area, House } from '.';

/** Pets are drawn above all furniture, so they keep to the two front edges of a floor, which every area leaves free. */

interface Spot {
  readonly scenario: number[];
  /** Points of the floor. */
  readonly path: readonly Point[];
}

const FOSTER_REQUEST = 1;
const RED_BAG = 2;
const OWN_PET = 3;
const FOSTERED = 4;

const LEFT: Point = [220, 355];
const FRONT: Point = [355, 355];
const RIGHT: Point = [355, 220];

const EVERYWHERE: Record<string, Spot> = {
  // One for the dog and one for the cat, who don't walk through each other.
  pet_1: { scenario: [OWN_PET], path: [LEFT, FRONT] },
  pet_2: { scenario: [OWN_PET], path: [RIGHT, [355, 310]] },
  hongbao_pet_1: { scenario: [RED_BAG], path: [RIGHT] },
  hongbao_pet_2: { scenario: [RED_BAG], path: [[280, 355]] },
  jiyang_pet_2: { scenario: [FOSTERED], path: [RIGHT, FRONT, LEFT, FRONT] },
};

/** Where the breeding guide's two dogs meet, and the way on which a visiting pet runs off. */
const AT_THE_DOOR: Record<string, Spot> = {
  breed_pet_1: { scenario: [], path: [LEFT, [340, 355]] },
  breed_pet_2: { scenario: [], path: [[355, 250]] },
  taopao_pet_1: { scenario: [], path: [FRONT, [355, 1000]] },
};

/** The frontmost area on the middle line of a house. */
export const entranceOf = (house: House): Area =>
  house.areas.filter(({ cell }) => cell[0] === 0).reduce((front, area) => (area.cell[1] > front.cell[1] ? area : front));

/** The pet spots of an area by the last part of their ids. */
export const spotsOf = (house: House, area: Area): Record<string, Spot> => ({
  ...EVERYWHERE,
  ...(area === entranceOf(house) && AT_THE_DOOR),
  ...(area === house.areas.at(-1) && { jiyang_pet_1: { scenario: [FOSTER_REQUEST], path: [FRONT] } }),
});

export function onMap({ origin }: Area, [x, y]: Point): Point {
  const [dx, dy] = project(x, y);
  return [origin[0] + dx, Math.round(origin[1] + dy)];
}
