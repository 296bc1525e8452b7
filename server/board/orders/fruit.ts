import type { ShootItemType } from '#board/turn/enums';
import type { GameServer } from '#server/GameServer';
import { give } from '#server/player/inventory';
import type { PlayerState } from '#server/State';

/** Puts the fruit among a wheel's hit rim items into the bag. Each counts twice at double cost. */
export function collectFruit(
  server: GameServer,
  player: PlayerState,
  hit: readonly ShootItemType[],
  costTimes: number,
): void {
  const fruits = hit.flatMap((kind) => server.table('donut/fruit')[kind] ?? []);
  give(
    server,
    player,
    fruits.map(({ iItem }) => ({ type: iItem, amount: costTimes })),
  );
}
