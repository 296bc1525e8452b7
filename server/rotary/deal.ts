import type { Box } from '#board/requests/wire';
import { ShootItemType } from '#board/turn/enums';
import type { DonutRow } from '#config/donuts';
import type { ItemAmount } from '#config/items';
import type { GameServer } from '../GameServer';
import type { PlayerState } from '../State';

/** A player's wheel. Once it is finished it has its reward, and is kept until the next one is dealt. */
export interface DealtBox extends Omit<Box, 'cost_times'> {
  reward?: readonly ItemAmount[];
}

/** How often a place has fruit in place of a crown. All fruit of a wheel is of one kind. */
const FRUIT_CHANCE = 0.2;
const FRUITS = 6;
/** How often a wheel is gentler than the player could do: to breathe, and to see them all again. */
const REST_CHANCE = 0.25;
/** So many cleared wheels lead to the next level. */
const CLEARS_PER_LEVEL = 4;

/** Deals the next wheel: as hard as the player has lately shown that he can, and another donut than the last one. */
export function deal(server: GameServer, { form, box: last }: PlayerState): DealtBox {
  const reached = 1 + Math.floor(form / CLEARS_PER_LEVEL);
  const level = Math.random() < REST_CHANCE ? oneTo(reached) : reached;
  const donuts = Object.entries(server.table('donut/info')) as [string, DonutRow][];
  const fitting = donuts.filter(([type, { iLevel }]) => iLevel === level && Number(type) !== last?.type);
  const [type, donut] = fitting[oneTo(fitting.length) - 1]!;
  return dealDonut(Number(type), donut);
}

export function dealDonut(type: number, donut: DonutRow): DealtBox {
  const scheme_type = oneTo(Object.keys(donut).filter((column) => column.startsWith('cScheme')).length);
  const fruit = oneTo(FRUITS);
  const [, places] = donut[`cScheme${scheme_type}`]!;
  return {
    type,
    scheme_type,
    itemtype_list: places.map(() => (Math.random() < FRUIT_CHANCE ? fruit : ShootItemType.CROWN)),
    knife: donut.iKnife,
    knife_list: [],
    use_tili: 0,
  };
}

/** A wheel that isn't cleared takes back what two have brought: so each player clears about two of three. */
export function formAfter(server: GameServer, form: number, isCleared: boolean): number {
  const highest = Math.max(...Object.values(server.table('donut/info')).map((donut) => donut!.iLevel));
  return Math.max(0, Math.min(isCleared ? form + 1 : form - 2, highest * CLEARS_PER_LEVEL - 1));
}

function oneTo(count: number): number {
  return 1 + Math.floor(Math.random() * count);
}
