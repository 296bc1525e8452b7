import { constant } from '../constant';
import type { GameServer } from '../GameServer';
import type { PlayerState } from '../State';

const MINUTE = 60;

/** Brings a player's strength up to date: below the limit, one point regenerates every few minutes. */
export function regenerate(server: GameServer, player: PlayerState): void {
  const now = server.time.now() / 1000;
  const limit = constant(server, 'PHYSICAL_RECOVERY_UPPER_LIMIT', 30);
  // The countdown starts when a full player spends the first point.
  if (player.strength >= limit) player.strength_time = now;
  const period = secondsPerPoint(server, player);
  const points = Math.floor((now - player.strength_time) / period);
  if (points <= 0) return;
  player.strength = Math.min(limit, player.strength + points);
  player.strength_time += points * period;
}

/** A player's strength now. Unlike `regenerate`, it changes nothing. */
export function strengthNow(server: GameServer, player: PlayerState): number {
  const { strength, strength_time } = player;
  const limit = constant(server, 'PHYSICAL_RECOVERY_UPPER_LIMIT', 30);
  if (strength >= limit) return strength;
  const passed = server.time.now() / 1000 - strength_time;
  return Math.min(limit, strength + Math.max(0, Math.floor(passed / secondsPerPoint(server, player))));
}

export function secondsPerPoint(server: GameServer, player: PlayerState): number {
  const name = 'buff/vip_ap_rate_buff';
  const isVip = player.vip_end_time > server.time.now() / 1000 && server.tables.has(name);
  const percent = isVip ? (server.table(name)[player.month_card_lv]?.iPercent ?? 0) : 0;
  return (constant(server, 'PHYSICAL_RECOVERY_RATE', 5) * MINUTE * 100) / (100 + percent);
}
