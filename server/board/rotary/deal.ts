import type { Box } from '#board/requests/wire';
import { ShootItemType } from '#board/turn/enums';
import type { DonutRow } from '#config/donuts';
import type { ItemAmount } from '#config/items';
import type { GameServer } from '#server/GameServer';
import type { Random } from '#server/Random';
import type { PlayerState } from '#server/State';
import type { Dealt } from './pace';

/** A player's wheel. A finished one has `reward` set, and is kept until the next is dealt. */
export interface DealtBox extends Omit<Box, 'cost_times'>, Dealt {
  reward?: readonly ItemAmount[];
}

/** The probability that a position holds fruit instead of a crown. A wheel has only one kind of fruit. */
const FRUIT_CHANCE = 0.2;
const FRUITS = 6;
/** Wheels per round: an easy one, three at the player's level, and a harder one. */
const ROUND = 5;

/** Deals the next wheel. Its difficulty follows the player's form, and its donut differs from the last one. */
export function deal(server: GameServer, player: PlayerState): DealtBox {
  const level = levelOf(server, player);
  const [type, donut] = server.random.pick(donutsFor(server, player, level));
  player.wheels++;
  player.box = { ...dealDonut(server.random, Number(type), donut), dealt_at: server.time.now() };
  return player.box;
}

/** The donuts of a level that may come next. Those that the player keeps off the board come only if there is no other. */
function donutsFor(server: GameServer, player: PlayerState, level: number): [string, DonutRow][] {
  const last = String(player.box?.type);
  const donuts = Object.entries(server.table('donut/info')) as [string, DonutRow][];
  const possible = donuts.filter(
    ([type, { iHard, iHandmade }]) =>
      iHard === level && type !== last && (!iHandmade || (player.bag[Number(type)] ?? 0) > 0),
  );
  const picked = possible.filter(([type]) => !player.donuts.unpicked.includes(Number(type)));
  return picked.length > 0 ? picked : possible;
}

function levelOf(server: GameServer, { wheels, form }: PlayerState): number {
  const reached = 1 + Math.floor(form / ROUND);
  const place = wheels % ROUND;
  if (place === 0) return server.random.int(1, reached);
  return Math.min(place === ROUND - 1 ? reached + 1 : reached, highestLevel(server));
}

export function dealDonut(random: Random, type: number, donut: DonutRow): DealtBox {
  const scheme_type = random.int(
    1,
    Object.keys(donut).filter((column) => column.startsWith('cScheme')).length,
  );
  const fruit = random.int(1, FRUITS);
  const [, places] = donut[`cScheme${scheme_type}`]!;
  return {
    type,
    scheme_type,
    itemtype_list: places.map(() => (random.chance(FRUIT_CHANCE) ? fruit : ShootItemType.CROWN)),
    knife: places.length + donut.iSpareKnife,
    knife_list: [],
    use_tili: 0,
  };
}

/**
 * The player's form after a wheel: +1 if it was cleared, -2 if not, with `ROUND` points to a level. Players therefore
 * settle at the level where they clear about two wheels in three.
 */
export function formAfter(server: GameServer, form: number, isCleared: boolean): number {
  return Math.max(0, Math.min(isCleared ? form + 1 : form - 2, highestLevel(server) * ROUND - 1));
}

function highestLevel(server: GameServer): number {
  return Math.max(...Object.values(server.table('donut/info')).map((donut) => donut!.iHard));
}
