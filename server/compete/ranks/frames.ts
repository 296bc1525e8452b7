import type { Actor, Handlers } from '#server/Feature';
import { NEWCOMER_FRAME } from '#server/player/dress';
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

/** Makes a player wear the frame of their best perk tier, or none, unless they have won another in a competition. */
export function wearRankFrame(actor: Actor): void {
  const { server, player } = actor;
  const now = toSeconds(server.time.now());
  const tiers = HALLS.flatMap((type) => {
    const own = perkTier(actor, type);
    const rows = server.table('rank/reward')[type]?.[0] ?? [];
    return rows.map(({ iID }, tier) => ({ tier, own, frame: rewardItems(server, iID)[0]!.type }));
  });
  const isRankFrame = tiers.some(({ frame }) => frame === Number(player.avatar));
  const isLesser = isRankFrame || Number(player.avatar) === NEWCOMER_FRAME;
  const [best] = tiers.filter(({ tier, own }) => tier === own).sort((a, b) => a.tier - b.tier);
  if (!best && isRankFrame) player.expire_date = Math.min(player.expire_date, now);
  if (!best || (player.avatar && player.expire_date > now && !isLesser)) return;
  Object.assign(player, {
    avatar: String(best.frame),
    avatar_ext_param: 0,
    expire_date: now + FRAME_SECONDS,
  });
}
