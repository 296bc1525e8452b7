import type { Actor, Handlers } from '#server/Feature';
import { rewardItems } from '#server/player/inventory';
import { perkTier } from '#server/player/rankPerks';
import { DAY, HOUR, toSeconds } from '#server/time/days';
import { HALLS } from './hall';

/** Offline players keep their frame this long. */
const FRAME_SECONDS = (2 * DAY) / 1000;
/** Players who are online ask again this often. */
const REFRESH_SECONDS = HOUR / 1000;

export const frameHandlers: Handlers = {
  'redis_rank_reward/query_avatar': (_, session) => {
    wearRankFrame(session);
    const { avatar, avatar_ext_param, expire_date } = session.player;
    const refresh = toSeconds(session.server.time.now()) + REFRESH_SECONDS;
    return { avatar, avatar_ext_param, expire_date: Math.min(expire_date, refresh) };
  },
};

/** Puts the frame of a player's best perk tier on them, unless they wear one of the hall of fame. */
export function wearRankFrame(actor: Actor): void {
  const { server, player } = actor;
  const now = toSeconds(server.time.now());
  if (Number(player.avatar) in player.fame_frames && player.expire_date > now) return;
  const tiers = HALLS.map((type) => ({ type, tier: perkTier(actor, type) })).filter(({ tier }) => tier >= 0);
  const [best] = tiers.sort((a, b) => a.tier - b.tier);
  if (!best) return;
  const row = server.table('rank/reward')[best.type]![0]![best.tier]!;
  const avatar = String(rewardItems(server, row.iID)[0]!.type);
  Object.assign(player, { avatar, avatar_ext_param: 0, expire_date: now + FRAME_SECONDS });
}
