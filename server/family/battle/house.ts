import { lockedFloors } from '#family/battle/rules';
import { FIGHTERS } from '#family/battle/wire';
import { constant } from '#server/constant';
import type { GameServer } from '#server/GameServer';
import { hash, isNeighbour } from '#server/neighbours/rivals';
import { adultsOf } from '../../dogs/kennel/dogs';
import type { Family } from '../families';
import { playersOf } from '../records';
import type { Floor, Pack } from './state';

const WORTH_PER_POINT = 100;

export const maxHp = (server: GameServer): number => constant(server, 'PK_PET_MAX_HP', 100);

export const fightPoint = (price: number): number => Math.max(1, Math.round(price / WORTH_PER_POINT));

/** A family's members with their dogs, the strongest on the top floor. */
export function houseOf(server: GameServer, family: Family): Floor[] {
  const floors = playersOf(server, family).map((player) => {
    const dogs = adultsOf(player).sort((a, b) => b.price - a.price);
    const kinds = [...new Set(dogs.map(({ type }) => type))].sort();
    const packs = kinds.map((type): Pack => {
      const pack = dogs.filter((dog) => dog.type === type);
      const total_price = pack.reduce((sum, { price }) => sum + price, 0);
      const defenders = pack
        .slice(0, FIGHTERS)
        .map(({ evaluate, tag, level = 0, clothes_id = 0, price }) => ({
          evaluate,
          tag: Number(tag),
          lv: level,
          clothes_id,
          fight_point: fightPoint(price),
          hp: maxHp(server),
        }));
      return { type, total_price, dogs: defenders, killer: '' };
    });
    return { player_id: player.user_id, packs };
  });
  const worth = ({ packs }: Floor) => packs.reduce((sum, { total_price }) => sum + total_price, 0);
  return floors.sort((a, b) => worth(b) - worth(a));
}

export const isBeaten = ({ dogs }: Pack): boolean => dogs.every(({ hp }) => hp === 0);

/** Nobody has begun to fight these dogs. */
const isFresh = (server: GameServer, { dogs }: Pack): boolean => dogs.every(({ hp }) => hp === maxHp(server));

/** How many packs a house has, and how many of them are beaten. */
export function countPacks(floors: readonly Floor[]): { all: number; beaten: number } {
  const packs = floors.flatMap((floor) => floor.packs);
  return { all: packs.length, beaten: packs.filter(isBeaten).length };
}

/** The floors that can be attacked. */
export function openFloors(server: GameServer, floors: readonly Floor[]): Floor[] {
  const beaten = floors.map(({ packs }) => packs.every(isBeaten));
  const locked = lockedFloors(beaten, constant(server, 'PK_FLOOR_ITER', 0));
  return floors.filter((_, i) => !locked[i]);
}

interface Attack {
  attackers: Family;
  floors: Floor[];
  /** When it began, how long the neighbours take, and the time now. All are in milliseconds. */
  since: number;
  lasts: number;
  now: number;
  /** How much of the house they beat without the players' help. */
  share: number;
}

/**
 * Lets the neighbours among the attackers beat what they have beaten by now, each floor once it is open. Dogs that a player
 * has begun to fight are left to them until the neighbours' time is up, so that nobody holds up a peak battle.
 */
export function letNeighboursAttack(server: GameServer, attack: Attack): void {
  const { attackers, floors, since, lasts, now, share } = attack;
  const neighbours = playersOf(server, attackers).filter((player) => isNeighbour(server, player));
  if (neighbours.length === 0) return;
  const chanceOf = (floor: Floor, pack: Pack, what: string) =>
    hash(attackers.id, since, floor.player_id, pack.type, what);
  const isLeft = (pack: Pack) => (now < since + lasts ? isFresh(server, pack) : !isBeaten(pack));
  for (;;) {
    const due = openFloors(server, floors).flatMap((floor) =>
      floor.packs
        .filter((pack) => isLeft(pack) && chanceOf(floor, pack, 'beaten') < share)
        .filter((pack) => since + chanceOf(floor, pack, 'time') * lasts <= now)
        .map((pack) => ({ floor, pack })),
    );
    if (due.length === 0) return;
    for (const { floor, pack } of due) {
      pack.killer = neighbours[Math.floor(chanceOf(floor, pack, 'killer') * neighbours.length)]!.user_id;
      for (const dog of pack.dogs) dog.hp = 0;
    }
  }
}
