import { text } from '#server/check';
import type { Actor } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { toSeconds } from '#server/time/days';
import type { PlayerEntry, Profile } from '#social/model/records';

const NO_SUCH_PLAYER = 62100010;

/** The player that a request names. */
export function playerNamed({ server }: Actor, player_id: unknown): PlayerState {
  const player = server.state.player(text(player_id));
  if (!player) throw new Refused(textReason(NO_SUCH_PLAYER));
  return player;
}

/** Whether either has blocked the other. */
export function areBlocked(a: PlayerState, b: PlayerState): boolean {
  return a.blocked.includes(b.user_id) || b.blocked.includes(a.user_id);
}

/** What everyone may see of a player. A frame that has expired is left out. */
export function profileOf({ server, player }: Actor): Profile {
  const { name, icon, gender, star, city, province, country, month_card_lv, family_id, lsid, title } = player;
  const { avatar_ext_param, expire_date } = player;
  const avatar = expire_date >= toSeconds(server.time.now()) ? player.avatar : '';
  const frame = { avatar, avatar_ext_param, expire_date };
  return {
    name,
    icon,
    gender,
    star,
    city,
    province,
    country,
    month_card_lv,
    family_id,
    lsid,
    title,
    ...frame,
  };
}

/** Another player as the viewer sees them. */
export function entryOf({ server, player: viewer }: Actor, player: PlayerState): PlayerEntry {
  const { user_id: player_id, last_login_time, last_seen_time, init_time } = player;
  const isOnline = server.sessionsOf(player_id).length > 0;
  return {
    ...profileOf({ server, player }),
    player_id,
    is_block: Number(viewer.blocked.includes(player_id)),
    can_steal: Number(player !== viewer && !areBlocked(viewer, player)),
    last_login_time: last_login_time || init_time,
    last_logout_time: isOnline ? 0 : Math.max(last_seen_time, last_login_time, init_time) + 1,
  };
}
