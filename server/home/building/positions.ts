import type { PosEntry } from '#home/data/wire';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { plainLook } from './state';

/** What a step leaves at a position. */
export interface Built {
  step: number;
  level: number;
  cleaned: number;
  added: number;
}

/** The positions that a step changes, by prefix. */
export function changesOf(server: GameServer, step: number): [prefix: string, Built][] {
  const row = server.table('home/sub_task')[step];
  if (!row) return [];
  const prefixes = row.iLogicPos.split(',').filter(Boolean);
  return prefixes.map((prefix) => {
    const piece = row.iPostPos.split(',').find((id) => id.startsWith(`${prefix}_`));
    const level = Number.parseInt(piece?.slice(prefix.length + 1) ?? '0', 10);
    return [
      prefix,
      { step, level, cleaned: Number(row.cType === 'clean'), added: Number(row.cType === 'add') },
    ];
  });
}

/** Every position that the player has built on or cleaned, by prefix. */
export function builtPositions({ server, player }: Actor): Map<string, Built> {
  return new Map(player.home.steps.flatMap((step) => changesOf(server, step)));
}

/** The positions of all houses, so that the client can furnish one that is opened later. */
export function posEntries(actor: Actor): PosEntry[] {
  const { server, player } = actor;
  const built = builtPositions(actor);
  const prefixes = Object.values(server.table('home/all_pos')).flatMap((ofHouse) => ofHouse ?? []);
  return prefixes.map((pos_id) => {
    const { step, level = 0, cleaned = 0, added = 0 } = built.get(pos_id) ?? {};
    const damage_info = player.home.damage[pos_id];
    const damage = damage_info ? { damaged: 1, last_task: step, damage_info } : { damaged: 0 };
    return { pos_id, level, cleaned, added, ...(player.home.looks[pos_id] ?? plainLook()), ...damage };
  });
}
