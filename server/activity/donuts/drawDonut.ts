import type { DonutRarity } from '#config/donuts';
import type { ItemAmount } from '#config/items';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';

/** The chances of each rarity, in percent: for a scribble, and for a perfect ring. */
const CHANCES: Readonly<Record<DonutRarity, readonly [scribble: number, ring: number]>> = {
  R: [90, 5],
  SR: [9, 60],
  SSR: [1, 35],
};

/** Picks the donut that a drawing becomes. The rounder it is, the rarer the donut. */
export function drawDonut(server: GameServer, round: number): number {
  const { random } = server;
  const rarity = random.weighted(Object.keys(CHANCES) as DonutRarity[], (one) => {
    const [scribble, ring] = CHANCES[one];
    return scribble + (ring - scribble) * round;
  });
  const rows = Object.entries(server.table('donut/info'));
  return Number(random.pick(rows.filter(([, row]) => row!.iLevel === rarity))[0]);
}

/** The reward for a donut that is about to join the bag. */
export function rewardOf(server: GameServer, player: PlayerState, type: number): ItemAmount[] {
  const { cReward, cRepeatReward } = server.table('donut/info')[type]!;
  const reward = (player.bag[type] ?? 0) > 0 ? cRepeatReward : cReward;
  const items = reward.split(',').map((pair) => pair.split(':').map(Number) as [number, number]);
  return items.flatMap(([item, amount]) => (amount > 0 ? { type: item, amount } : []));
}
