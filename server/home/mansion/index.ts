/*
 * Takes a player from the invitation to a mansion through its areas. `home.mansion_opens` holds
 * the opening time, with 0 for no invitation, and `home.mansions` holds a task id by house, from
 * which the other steps find the current area. Marking the mansion open opens its first area and
 * gives the gift. `nextAreas` then decides about each further area, both for what the client is
 * shown and for what it may choose.
 */
import type { Rows } from '#config/Tables';
import { areaOfTask, houseOfArea } from '#home/data/rules';
import type { MansionAreas } from '#home/mansion/wire';
import { whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { give } from '#server/player/inventory';
import type { PlayerState } from '#server/State';
import { toSeconds } from '#server/time/days';
import {
  areasOf,
  closedAreas,
  closesArea,
  isAreaFinished,
  lastHouse,
  nextTask,
  openArea,
  taskEntry,
} from '../building/progress';
import { refusal } from '../building/texts';

declare module '#config/Tables' {
  interface Tables {
    /** The reward for opening a mansion, by house. */
    'home/mansion_gift': Rows<number>;
  }
}

/** The house beyond the ordinary ones: it comes by invitation, and its areas open one by one on conditions. */
export const mansion: Feature = {
  handlers: {
    'home/show_mansion_letter': (_, { player }) => {
      const { home } = player;
      // The invitation ends as soon as the player has a mansion, though `mansion_opens` stays set.
      const isInvited = home.mansion_opens > 0 && newestMansion(player) === undefined;
      const isNew = isInvited && !home.seen.letter;
      if (isNew) home.seen.letter = true;
      // `mansion_letter` is 0 just for the request that first finds the invitation, and 1 before
      // and after it.
      return {
        mansion_letter: Number(!isNew),
        invitation_icon_visible: Number(isInvited),
        open_countdown: home.mansion_opens,
      };
    },

    'home/mark_mansion_open': (_, session) => {
      const { server, player } = session;
      const { mansion_opens } = player.home;
      const hasStars = starsReached(player) >= constant(server, 'HAOZHAI_OPEN_STAR', 300);
      // The mansion's id follows that of the last ordinary house. If no areas exist for it,
      // `firstArea` is undefined and the request is refused below.
      const mansion_id = lastHouse(server) + 1;
      const [firstArea] = areasOf(server, mansion_id);
      // Keeps the gift from being given a second time.
      if (player.home.mansions[mansion_id]) throw refusal('claimed');
      // Enough stars replace the wait, but not the invitation. With an opening time of 1000 and
      // 300 stars needed, a player with 300 gets in at 900, and one with 299 has to wait until
      // 1000.
      if (!firstArea || !mansion_opens || (!hasStars && toSeconds(server.time.now()) < mansion_opens))
        throw refusal('mansionLocked');
      const task_info = openArea(session, firstArea);
      const item_list = give(server, player, server.table('home/mansion_gift')[mansion_id] ?? []);
      return { mansion_open_info: { mansion_id, task_id: task_info[0]!.task_id }, task_info, item_list };
    },

    'home/query_mansion_area': ({ mansion_id }, session) => nextAreas(session, whole(mansion_id)),

    'home/choose_mansion_area': ({ area_id }, session) => {
      const mansion_id = houseOfArea(whole(area_id));
      const current = taskIn(session.player, mansion_id);
      // Choosing the area that is already under way returns its current task and opens nothing, so
      // a repeated request gets an answer instead of a refusal.
      if (areaOfTask(current) === area_id) return { mansion_id, task_info: [taskEntry(session, current)] };
      const { options, passed } = nextAreas(session, mansion_id);
      // The same test as in the query, since the client's choice may not be one that it was
      // offered.
      if (!passed || !options.includes(area_id)) throw refusal('areaLocked');
      return { mansion_id, task_info: openArea(session, area_id) };
    },

    'home/next_mansion_task': ({ mansion_id }, session) => ({
      task_info: nextTask(session, taskIn(session.player, whole(mansion_id))),
    }),

    'home/check_mansion_icon': (_, session) => {
      const houseId = newestMansion(session.player);
      // `taskIn` would refuse a player without a mansion, but the icon needs a plain answer.
      if (!houseId) return { visible: 0, passed: 0 };
      const { options, passed } = nextAreas(session, houseId);
      return { visible: Number(options.length > 0), passed };
    },

    'home/first_enter_guide': (_, { player: { home } }) => {
      // Shown once, when the house in `last_house` is a mansion.
      const isDue = !home.seen.mansion && home.mansions[home.last_house] !== undefined;
      if (isDue) home.seen.mansion = true;
      return { first_enter_guide: Number(isDue) };
    },
  },
};

function newestMansion({ home }: PlayerState): number | undefined {
  // Whole-number keys come in ascending order, so the last is the highest house id, whatever the
  // order of opening. Without mansions it is undefined.
  return Object.keys(home.mansions).map(Number).at(-1);
}

function taskIn({ home }: PlayerState, houseId: number): number {
  const taskId = home.mansions[houseId];
  if (!taskId) throw refusal('mansionLocked');
  return taskId;
}

/** The next area, once the current one is done, and whether the area that it depends on is finished. */
function nextAreas(actor: Actor, houseId: number): MansionAreas {
  // Empty while the current area still has tasks, and also when no closed area is left. Otherwise
  // only the first closed area is on offer.
  const [next] = closesArea(actor, taskIn(actor.player, houseId)) ? closedAreas(actor, houseId) : [];
  if (!next) return { options: [], passed: 0 };
  const condition = actor.server.table('home/mansion_open')[next]?.iOpencondition;
  // An area without a condition passes at once. One whose condition isn't met is still listed,
  // with `passed` 0, so the client can show it as locked.
  return { options: [next], passed: Number(!condition || isAreaFinished(actor, condition)) };
}
