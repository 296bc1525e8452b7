import { constant } from '../constant';
import type { GameServer } from '../GameServer';
import type { PlayerState } from '../State';

const MINUTE = 60;

/** Brings a player's strength up to date: below the limit, one point regenerates every few minutes. */
export function regenerate(server: GameServer, player: PlayerState): void {
  // The countdown starts when a full player spends the first point.
  if (player.strength >= limitOf(server)) player.strength_time = server.time.now() / 1000;
  const points = regained(server, player);
  if (points <= 0) return;
  player.strength = strengthNow(server, player);
  player.strength_time += points * secondsPerPoint(server, player);
}

/** A player's strength now. Unlike `regenerate`, it changes nothing. */
export function strengthNow(server: GameServer, player: PlayerState): number {
  return Math.max(player.strength, Math.min(limitOf(server), player.strength + regained(server, player)));
}

const limitOf = (server: GameServer): number => constant(server, 'PHYSICAL_RECOVERY_UPPER_LIMIT', 30);

const regained = (server: GameServer, player: PlayerState): number =>
  Math.floor((server.time.now() / 1000 - player.strength_time) / secondsPerPoint(server, player));

export function secondsPerPoint(server: GameServer, player: PlayerState): number {
  const isVip = player.vip_end_time > server.time.now() / 1000;
  const percent = isVip ? (server.table('buff/vip_ap_rate_buff')[player.month_card_lv]?.iPercent ?? 0) : 0;
  return (constant(server, 'PHYSICAL_RECOVERY_RATE', 5) * MINUTE * 100) / (100 + percent);
}
