/*
 * Answers the requests about whole houses: showing a home, unlocking the next house, remembering
 * the last one visited, and paying a finished house's daily profit. Progress is worked out from
 * the finished steps in `player.home.steps` and the tables. Handlers that change something check
 * first and throw a refusal before they touch the player. The query for profits and the claim
 * share `housesWithProfit`, so they agree on what is due.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { Rows } from '#config/Tables';
import { houseOfTask, SECOND_HOUSE } from '#home/data/rules';
import type { HomeInfo } from '#home/data/wire';
import { text, whole } from '#server/check';
import type { Actor, Handlers } from '#server/Feature';
import { give, pay } from '#server/player/inventory';
import { dayOf } from '#server/time/days';
import { posEntries } from './positions';
import {
  areasOf,
  isHouseFinished,
  isTaskClosed,
  lastHouse,
  ownedHouses,
  stepsOf,
  taskEntry,
  tasksOf,
} from './progress';
import { refusal } from './texts';

/**
 * Merges into the shared `Tables` interface, which gives `server.table('home/day_reward')` its
 * type.
 */
declare module '#config/Tables' {
  interface Tables {
    /** The reward that a finished house pays once a day, by house. */
    'home/day_reward': Rows<number>;
  }
}

export const houseHandlers: Handlers = {
  'home/get_home_info': ({ player_id }, { server }) => {
    // The home can be another player's, so it is looked up by the requested id and not taken from
    // the session.
    const player = server.state.player(text(player_id));
    if (!player) throw refusal('noHome');
    return homeInfo({ server, player });
  },

  'home/unlock_house': ({ house_id }, session) => {
    const { server, player } = session;
    const { houses } = player.home;
    // The request names the house that the player has finished, not the one to buy: `house_id` 1
    // unlocks house 2.
    const next = whole(house_id) + 1;
    // A second tap on the button buys nothing more.
    if (houses.includes(next)) return { house_open_info: houses };
    const row = server.table('home/house')[next];
    // Houses open strictly in sequence, so only the newest one can lead to the next.
    if (!row || house_id !== houses.at(-1) || next > lastHouse(server)) throw refusal('houseLocked');
    if (!isHouseFinished(session, house_id) || !isTaskClosed(session, player.cur_task))
      throw refusal('houseOpen');
    // Payment comes before the house is added, so if `pay` throws, the house stays locked.
    pay(server, player, [{ type: ITEM_PROP_TYPE.COIN, amount: row.cUnlock }]);
    houses.push(next);
    return { house_open_info: houses };
  },

  'home/mark_last_house': ({ house_id }, { player }) => {
    if (!ownedHouses(player).includes(whole(house_id))) throw refusal('houseLocked');
    player.home.last_house = house_id;
    // The map tells the story of the second house to a player who stands in it.
    if (house_id === SECOND_HOUSE) player.home.seen.second_house = true;
    return {};
  },

  'home/query_house_progress': ({ house_id }, { server, player }) => {
    const tasks = areasOf(server, whole(house_id)).flatMap((areaId) => tasksOf(server, areaId));
    const steps = tasks.flatMap((taskId) => stepsOf(server, taskId));
    const done = steps.filter((step) => player.home.steps.includes(step));
    // Despite their names, both counts are of steps, not of tasks.
    return { finished_task_cnt: done.length, total_task_cnt: steps.length };
  },

  'home/query_day_reward': (_, session) => ({ house_list: housesWithProfit(session).map(String) }),

  'home/get_day_reward': ({ house_id }, session) => {
    const { server, player } = session;
    if (!isHouseFinished(session, whole(house_id))) throw refusal('houseOpen');
    // Also refuses a finished house that has no row in the reward table, which is why the lookup
    // below can do without a check.
    if (!housesWithProfit(session).includes(house_id)) throw refusal('claimed');
    player.home.profit_days[house_id] = dayOf(server.time.now());
    return { reward_list: give(server, player, server.table('home/day_reward')[house_id]!) };
  },

  'home/query_2nd_house_dialog': (_, { player: { home } }) => ({
    is_show: Number(home.seen.second_house || !home.houses.includes(SECOND_HOUSE)),
  }),

  'home/mark_2nd_house_dialog': (_, { player }) => {
    player.home.seen.second_house = true;
    return {};
  },
};

function homeInfo(owner: Actor): HomeInfo {
  const { user_id, cur_task, home } = owner.player;
  // A mansion's entry can be undefined; only those with a task are sent.
  const mansionTasks = Object.values(home.mansions).filter((taskId) => taskId !== undefined);
  // The last entry decides the client's current area, so it is that of the house which will be shown.
  const tasks = home.houses.includes(home.last_house)
    ? [...mansionTasks, cur_task]
    : [cur_task, ...mansionTasks];
  // Task 40101 belongs to mansion 4, so it is listed in `mansion_data` under 4. `last_house_id` is
  // left out while `last_house` is 0.
  return {
    player_id: user_id,
    task_id: cur_task,
    task_info: tasks.map((taskId) => taskEntry(owner, taskId)),
    pos_info: posEntries(owner),
    area_info: Object.fromEntries(home.areas.map((areaId) => [areaId, { open: 1 }])),
    house_open_info: home.houses,
    mansion_data: Object.fromEntries(
      mansionTasks.map((task_id) => [houseOfTask(task_id), { mansion_id: houseOfTask(task_id), task_id }]),
    ),
    ...(home.last_house > 0 && { last_house_id: home.last_house }),
  };
}

/**
 * The houses whose profit can be claimed now, as numbers: the claim looks for a numeric id, and
 * only the query's reply turns them into strings. A house that has never paid has no day on
 * record, which differs from today and so counts as due.
 */
function housesWithProfit(actor: Actor): number[] {
  const { server, player } = actor;
  const today = dayOf(server.time.now());
  return ownedHouses(player).filter(
    (id) =>
      server.table('home/day_reward')[id] &&
      player.home.profit_days[id] !== today &&
      isHouseFinished(actor, id),
  );
}
