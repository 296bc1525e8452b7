import { ROOM, WALL } from '../art/home/surfaces';
import type { Point } from '../art/kit';
import { cottage } from './cottage';
import { lodge } from './lodge';
import { mansion } from './mansion';
import type { AreaPlan, HousePlan, PlotPlan, StepPlan, TaskPlan } from './plan';
import { seaside } from './seaside';

/** The plans with their ids and their places on the map. */
export interface House extends HousePlan {
  readonly id: number;
  readonly areas: readonly Area[];
  /** Its areas and its grounds. */
  readonly plots: readonly Plot[];
}

export interface Plot extends PlotPlan {
  /** The back corner of its floor, on the map. */
  readonly origin: Point;
  /** Whether an upper room rests on its left and on its right wall. */
  readonly carries: readonly [left: boolean, right: boolean];
  /** Whether it is part of the building, rather than lying in front of it. */
  readonly attached: boolean;
}

export interface Area extends Plot, AreaPlan {
  readonly id: number;
  readonly tasks: readonly Task[];
}

export interface Task extends TaskPlan {
  readonly id: number;
  readonly steps: readonly Step[];
}

export interface Step extends StepPlan {
  readonly id: number;
  /** The name of its furniture position. */
  readonly prefix: string;
}

/** The walk between two rows of areas on the ground. */
const GAP = 160;

const childId = (parent: number, index: number): number => parent * 100 + index + 1;

function layOut(house: HousePlan, plot: PlotPlan): Plot {
  const [column, row] = plot.cell;
  const storey = Math.min(row, house.storeys - 1);
  const attached = row === storey;
  const carries = (side: number) => attached && house.areas.some(({ cell }) => cell[0] === column + side && cell[1] === row - 1);
  const origin: Point = [house.at[0] + column * ROOM, house.at[1] + (row * ROOM) / 2 + storey * WALL + (row - storey) * GAP];
  return { ...plot, origin, attached, carries: [carries(-1), carries(1)] };
}

function numbered(house: HousePlan, area: AreaPlan, id: number): Area {
  const tasks = area.tasks.map((task, t) => ({
    ...task,
    id: childId(id, t),
    steps: task.steps.map((step, k) => ({ ...step, id: childId(childId(id, t), k), prefix: `pos_${id}_${step.key}` })),
  }));
  return { ...layOut(house, area), id, name: area.name, tasks };
}

export const houses: readonly House[] = [cottage, seaside, lodge, mansion].map((house, h) => ({
  ...house,
  id: h + 1,
  areas: house.areas.map((area, a) => numbered(house, area, childId(h + 1, a))),
  plots: [...house.areas, ...(house.grounds ?? [])].map((plot) => layOut(house, plot)),
}));

export const stepsOf = (area: Area): Step[] => area.tasks.flatMap((task) => task.steps);

/** The id of the text that asks for an area to be finished. */
export const conditionId = (areaId: number): number => 61_460_000 + areaId;

/** The id of the text that describes a step. */
export const tipId = (step: Step): number => {
  const [house, area, task, index] = String(step.id)
    .match(/^\d|\d\d/g)!
    .map(Number);
  return Number(`6145${house}${area}${task}${index}`);
};
