import type { AreaRow, HouseRow } from '#config/home/houses';
import type { TaskPosRow } from '#config/home/positions';
import type { SubTaskRow } from '#config/home/subTasks';
import type { HouseTaskRow } from '#config/home/tasks';
import { type House, houses } from '../homes';
import { items } from '../items';
import { rewards } from '../rewards';
import type { Written } from '../Words';

const STEP_TIP = 61400001;
/** Every step costs a little more than the one before. */
const FIRST_STEP_COINS = 500;
const GROWTH = 1.12;

type Table<R> = Record<string, Written<R>>;

const tables = {
  'home/house': {} as Table<HouseRow>,
  'home/home': {} as Record<string, Record<string, number[]>>,
  'home/area': {} as Table<AreaRow>,
  'home/task': {} as Table<HouseTaskRow>,
  'home/task_to_area': {} as Record<string, { iHouse: number; iArea: number }>,
  'home/sub_task': {} as Table<SubTaskRow>,
  'home/task_pos': {} as Table<TaskPosRow>,
  'home/all_pos': {} as Record<string, string[]>,
};

let steps = 0;
for (const [id, house] of Object.entries(houses)) addHouse(Number(id), house);

function addHouse(houseId: number, { price, areas }: House): void {
  const areaIds = areas.map((_, index) => houseId * 100 + index + 1);
  const art = `home/house${houseId}`;
  tables['home/house'][houseId] = {
    cBackground: `${art}/map.json`,
    cLogoRes: `${art}/logo.png`,
    cAreaOrder: areaIds,
    cUnlock: price,
  };
  tables['home/home'][houseId] = {};
  tables['home/all_pos'][houseId] = [];
  areas.forEach((area, index) => {
    addArea(houseId, areaIds[index]!, index + 1, area);
  });
}

function addArea(
  houseId: number,
  areaId: number,
  place: number,
  { name, at, tasks }: House['areas'][0],
): void {
  tables['home/area'][areaId] = { cAreaPos: at, cMaskPos: '', cRegionDesc: name, iShowSeq: place };
  const taskIds = tasks.map((_, index) => areaId * 100 + index + 1);
  tables['home/home'][houseId]![areaId] = taskIds;
  tasks.forEach(({ name, builds, reward = 0 }, index) => {
    const taskId = taskIds[index]!;
    const arrSubTask = builds.map((_, step) => taskId * 100 + step + 1);
    tables['home/task'][taskId] = { arrSubTask, cName: name, iReward: reward, iBigReward: 0, iFinishId: 0 };
    tables['home/task_to_area'][taskId] = { iHouse: houseId, iArea: areaId };
    builds.forEach((thing, step) => {
      const prefix = `pos_${areaId}_${thing}`;
      tables['home/all_pos'][houseId]!.push(prefix);
      addFurniture(prefix, `home/house${houseId}/${thing}`, [at[0] + (step - 1) * 130, at[1] + index * 110]);
      addStep(arrSubTask[step]!, prefix);
    });
  });
}

/** Adds a piece of furniture: its ruined state, and the versions that the player builds. */
function addFurniture(prefix: string, art: string, cPos: readonly [number, number]): void {
  for (const level of [0, 1]) {
    tables['home/task_pos'][`${prefix}_${level}`] = {
      cPos,
      cAniPos: [50, 100],
      cScale: [100, 100],
      iDepth: cPos[1],
      cRes: `${art}_${level}.png`,
    };
  }
}

function addStep(subTaskId: number, prefix: string): void {
  const coins = Math.round((FIRST_STEP_COINS * GROWTH ** steps++) / 100) * 100;
  tables['home/sub_task'][subTaskId] = {
    cType: 'build',
    iPostPos: `${prefix}_1`,
    iPrePos: `${prefix}_0`,
    iLogicPos: prefix,
    cNeed: `${items.coin.id}:${coins}`,
    cReward: `${items.star.id}:1`,
    iTips: STEP_TIP,
    cBuff: '',
    cBack: '',
  };
}

export default {
  ...tables,
  ...rewards({ 3101: { coin: 2000, strength: 5 }, 3102: { coin: 5000, strength: 10, dog_food: 10 } }),
};
