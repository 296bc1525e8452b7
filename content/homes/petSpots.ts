import { project } from '../art/home/Sketch';
import type { Point } from '../art/kit';
import type { Area, House } from '.';

interface Spot {
  readonly scenario: number[];
  /** Points of the floor. */
  readonly path: readonly Point[];
}

const FOSTER_REQUEST = 1;
const RED_BAG = 2;
const OWN_PET = 3;
const FOSTERED = 4;

/**
 * Pets are drawn above all furniture, so they keep to the two front edges of a floor, which every area leaves free. There is
 * room for three: a guest, who sits at the left end, and the player's own two, who don't walk through each other.
 */
const GUEST: Point = [192, 355];
const LEFT: Point = [265, 355];
const FRONT: Point = [355, 355];
const RIGHT: Point = [355, 220];

const EVERYWHERE: Record<string, Spot> = {
  pet_1: { scenario: [OWN_PET], path: [LEFT, FRONT] },
  pet_2: { scenario: [OWN_PET], path: [RIGHT, [355, 310]] },
  jiyang_pet_2: { scenario: [FOSTERED], path: [RIGHT, FRONT, LEFT, FRONT] },
};

/** The dog is found at the door, and later meets its mate there: the left side is theirs. A visiting pet runs off from here. */
const AT_THE_DOOR: Record<string, Spot> = {
  pet_1: { scenario: [], path: [LEFT, FRONT] },
  breed_pet_1: { scenario: [], path: [FRONT, LEFT] },
  breed_pet_2: { scenario: [], path: [GUEST] },
  taopao_pet_1: { scenario: [], path: [FRONT, [355, 1000]] },
};
const FOSTER_GUEST: Record<string, Spot> = { jiyang_pet_1: { scenario: [FOSTER_REQUEST], path: [GUEST] } };
const RED_BAG_GUEST: Record<string, Spot> = { hongbao_pet_1: { scenario: [RED_BAG], path: [GUEST] } };

/** The frontmost area on the middle line of a house. */
export const entranceOf = (house: House): Area =>
  house.areas.filter(({ cell }) => cell[0] === 0).reduce((front, area) => (area.cell[1] > front.cell[1] ? area : front));

/** The pet spots of an area by the last part of their ids. */
export function spotsOf(house: House, area: Area): Record<string, Spot> {
  const isEntrance = area === entranceOf(house);
  const isLast = area === house.areas.at(-1);
  return { ...EVERYWHERE, ...(isEntrance && AT_THE_DOOR), ...(isLast ? FOSTER_GUEST : !isEntrance && RED_BAG_GUEST) };
}

export function onMap({ origin }: Area, [x, y]: Point): Point {
  const [dx, dy] = project(x, y);
  return [origin[0] + dx, Math.round(origin[1] + dy)];
}
