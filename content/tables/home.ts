/*
 * Flattens the nested plans of houses, areas, tasks and steps into lists whose entries remember
 * where they came from, then keys those lists by id, prefix or position to make the tables. Costs,
 * positions and tickets are worked out once for each step, so the tables that use them agree.
 * Rewards are linked by number: `firstReward` gives a house its block of ids, which the task and
 * grade tables name and `rewardsOf` fills.
 */
import type { Tables } from '#config/Tables';
import type { TextId } from '#config/TextId';
import type { ColorDoBoxUnlockWay } from '#home/tables/colors';
import type { FURNITURE_SET_ID } from '#home/tables/furnitureSets';
import { type Area, conditionId, type House, houses, type Step, stepsOf, tipId } from '../homes';
import { type Amounts, colourTickets, grades, MANSION, MANSION_NEEDS, setTerms, terms } from '../homes/economy';
import { entranceOf, onMap, spotsOf } from '../homes/petSpots';
import { hasColours, SHARE_SET } from '../homes/pieces';
import { maskId, maskPosition, positionsOf } from '../homes/positions';
import { type ItemName, items } from '../items';
import { rewards } from '../rewards';
import type { Written } from '../Words';

/** The home's tables, derived from the plans in `content/homes`. */

type Table<Name extends keyof Tables> = Record<string, Written<NonNullable<Tables[Name][keyof Tables[Name]]>>>;

const BY_TICKETS: ColorDoBoxUnlockWay.useFurnishingTicket = 2;
/** The furniture sets, by the suffix of their positions. */
const SETS: Record<string, (typeof FURNITURE_SET_ID)[keyof typeof FURNITURE_SET_ID]> = { _x: '2019_chunjie', _s: 'share' };

/**
 * Two entries with the same id would leave only the later row. An object also lists whole-number
 * keys in ascending order, whatever the order of the list, which is why `cAreaOrder` stores the
 * order of the areas separately.
 */
const byId = <T extends { id: number }, Row>(list: readonly T[], row: (one: T, index: number) => Row): Record<string, Row> =>
  Object.fromEntries(list.map((one, index) => [one.id, row(one, index)]));
/**
 * Needs prefixes that are unique within the list, as a repeated one keeps only its last row.
 */
const byPrefix = <T extends Step, Row>(list: readonly T[], row: (step: T) => Row): Record<string, Row> =>
  Object.fromEntries(list.map((step) => [step.prefix, row(step)]));
const ids = (list: readonly { id: number }[]): number[] => list.map(({ id }) => id);
/**
 * Swaps item names for item ids, as pairs of id and amount. The cast means that a name missing
 * from `items` fails here at run time.
 */
const typed = (amounts: Amounts) => Object.entries(amounts).map(([name, amount]) => [items[name as ItemName].id, amount]);
/**
 * Writes amounts as text, `id:amount` with commas between the items; no amounts give an empty
 * string.
 */
const pairs = (amounts: Amounts): string =>
  typed(amounts)
    .map((pair) => pair.join(':'))
    .join();

const areas = houses.flatMap((house) => house.areas.map((area) => ({ id: area.id, house, area })));
/**
 * The last task is found by identity, so the comparison has to be with the plan's own object, not
 * with the copy made here.
 */
const tasks = areas.flatMap(({ house, area }) => area.tasks.map((task) => ({ ...task, house, area, isLast: task === area.tasks.at(-1) })));
/**
 * The index is taken after a house's areas are flattened, so the cost counts steps through the
 * whole house and starts again at 1 in the next. If the first area has 12 steps, the second begins
 * with `cost(13)`. Adding or moving a step therefore changes the cost of those after it.
 */
const steps = houses.flatMap((house) =>
  house.areas
    .flatMap((area) =>
      stepsOf(area).map((step) => ({ ...step, house, area, tickets: colourTickets(house, area, step), positions: positionsOf(house, area, step) })),
    )
    .map((step, index) => ({ ...step, cost: terms[house.id]!.cost(index + 1) })),
);

/** A house's rewards are numbered from here: the task gift, the area gift, then the grades. */
const firstReward = ({ id }: House): number => 14_000 + id * 10;
/**
 * The order must match the numbers used in `home/task` and `home/gradeset`. House 2 has 14020 for
 * a task, 14021 for an area and 14022 for its first grade. A house has ten ids, which leaves room
 * for eight grades before they run into the next house's.
 */
const rewardsOf = (house: House) =>
  [terms[house.id]!.gift, terms[house.id]!.areaGift, ...grades(house).map(({ reward }) => reward)].map(
    (reward, i) => [firstReward(house) + i, reward] as const,
  );

/**
 * A step belongs to a set when its positions include its prefix with that set's suffix. One step
 * can give a part to each set. `index` is the step's place among the steps of all houses, kept
 * from before the filter, and becomes `iImportantLevel`.
 */
const setParts = steps.flatMap((step, index) =>
  Object.entries(SETS)
    .filter(([suffix]) => step.prefix + suffix in step.positions)
    .map(([suffix, setId]) => ({ id: step.prefix + suffix, setId, step, index })),
);

/**
 * Pairs of key and row, so that the spots of all areas can be joined into one table. The area's id
 * in the key keeps spots of the same name in different areas apart.
 */
const petSpots = (house: House, area: Area) =>
  Object.entries(spotsOf(house, area)).map(
    ([name, { scenario, path }]) =>
      [`pos_${area.id}_${name}`, { iHouse: house.id, cScenario: scenario, cPos: path.map((point) => onMap(area, point)) }] as const,
  );

/**
 * In `home/task` the last task of an area pays the area gift in place of the task gift, never
 * both. In `home/sub_task` the type decides the positions: cleaning has only one before, adding
 * only one after, and upgrading goes from `_0` to `_1`. In `home/mansion_open` the first area has
 * 0 for its condition text, because `index &&` stops at index 0.
 */
const building = {
  'home/house': byId(houses, ({ id, areas }) => ({
    cBackground: `home/house${id}.json`,
    cLogoRes: `home/houses/house${id}.png`,
    cAreaOrder: ids(areas),
    cUnlock: terms[id]!.price,
  })) satisfies Table<'home/house'>,
  'home/home': byId(houses, (house) => byId(house.areas, (area) => ids(area.tasks))) satisfies Table<'home/home'>,
  'home/area': byId(areas, ({ area }) => ({
    cAreaPos: onMap(area, area.attached ? [130, 130] : [190, 190]),
    cMaskPos: maskId(area),
    cRegionDesc: area.name,
    iShowSeq: area.id,
  })) satisfies Table<'home/area'>,
  'home/task': byId(tasks, ({ name, steps, house, isLast }) => ({
    arrSubTask: ids(steps),
    cName: name,
    iReward: isLast ? 0 : firstReward(house),
    iBigReward: isLast ? firstReward(house) + 1 : 0,
    iFinishId: 0,
  })) satisfies Table<'home/task'>,
  'home/task_to_area': byId(tasks, ({ house, area }) => ({ iHouse: house.id, iArea: area.id })),
  'home/sub_task': byId(steps, (step) => ({
    cType: step.type,
    iPrePos: { clean: step.prefix, upgrade: `${step.prefix}_0`, add: '' }[step.type],
    iPostPos: step.type === 'clean' ? '' : `${step.prefix}_1`,
    iLogicPos: step.prefix,
    cNeed: pairs(step.cost),
    cReward: pairs({ star: terms[step.house.id]!.starsPerStep }),
    iTips: tipId(step) as TextId,
    cBuff: '',
    cBack: '',
  })) satisfies Table<'home/sub_task'>,
  'home/mansion_open': byId(houses[MANSION - 1]!.areas, (_, index) => ({
    iOpencondition: MANSION_NEEDS[index]!,
    iConditionText: (index && conditionId(MANSION_NEEDS[index]!)) as TextId | 0,
  })) satisfies Table<'home/mansion_open'>,
};

/**
 * In `home/color_unlock_need` the first colour gets an empty price and each other colour the
 * step's full tickets. In `home/gradeset` the reward starts at 2 past the house's first, after the
 * task and area gifts. A set without parts gets an empty string in `home/set_map`.
 */
const furniture = {
  'home/all_pos': byId(houses, (house) => house.areas.flatMap(stepsOf).map(({ prefix }) => prefix)),
  'home/task_pos': Object.fromEntries([
    ...steps.flatMap(({ positions }) => Object.entries(positions)),
    ...areas.map(({ house, area }) => [maskId(area), maskPosition(house, area)] as const),
  ]),
  'home/pos_kind': byPrefix(
    steps.filter(({ type }) => type !== 'add'),
    ({ type }) => (type === 'clean' ? { iClean: 1 as const } : { iZero: 1 as const }),
  ) satisfies Table<'home/pos_kind'>,
  'home/pos_effect': {},
  'home/color_pos': byPrefix(steps.filter(hasColours), ({ cost }) => ({ iPrice: cost.coin ?? 0 })) satisfies Table<'home/color_pos'>,
  'home/color_unlock_need': byPrefix(
    steps.filter((step) => hasColours(step) && step.tickets),
    ({ colours, tickets }) => ({
      iULType: BY_TICKETS,
      arrPrice: colours.map((_, colour) => Object.fromEntries(colour ? typed(tickets!) : [])),
    }),
  ) satisfies Table<'home/color_unlock_need'>,
  'home/set': Object.fromEntries(
    setParts.map(({ id, setId, index, step: { house, area, prefix } }) => [
      id,
      {
        cSetId: setId,
        iLogicPos: prefix,
        cArea: area.id,
        cCostType: items.furniture_ticket.id,
        cCostAmount: setTerms(house).tickets,
        iImportantLevel: index,
        cGetStar: setTerms(house).stars,
        cAttachPos: '',
      },
    ]),
  ) satisfies Table<'home/set'>,
  'home/set_map': Object.fromEntries(
    Object.values(SETS).map((set) => [set, setParts.flatMap(({ id, setId }) => (setId === set ? [id] : [])).join()]),
  ),
  'furniture_share/info': byPrefix(
    steps.filter(({ prefix }) => SHARE_SET.includes(prefix)),
    ({ id }) => ({ iSubTaskArr: [id] }),
  ) satisfies Table<'furniture_share/info'>,
  'home/gradeset': Object.fromEntries(
    areas.map(({ house, area }) => [
      `${house.id}_${area.id}`,
      grades(house).map(({ share }, i) => ({ iGrade: share * terms[house.id]!.score, iReward: firstReward(house) + 2 + i })),
    ]),
  ) satisfies Table<'home/gradeset'>,
};

/**
 * The guide's names are put together in the same form as the keys from `petSpots`, so a house's
 * entrance area needs spots called `breed_pet_1` and `breed_pet_2` for them to be found in
 * `home/pet_pos`.
 */
const pets = {
  'home/pet_pos': Object.fromEntries(areas.flatMap(({ house, area }) => petSpots(house, area))) satisfies Table<'home/pet_pos'>,
  'breed_pet/args': Object.fromEntries(
    houses.map((house) => [`GUIDE_PET_CUSTOM_POS_${house.id}`, [1, 2].map((dog) => `pos_${entranceOf(house).id}_breed_pet_${dog}`)]),
  ),
};

/**
 * The spread joins whole tables, not their rows: a table name used in two groups would keep only
 * the later group's rows.
 */
export default { ...building, ...furniture, ...pets, ...rewards(Object.fromEntries(houses.flatMap(rewardsOf))) };
