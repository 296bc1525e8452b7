import { NO_SUCH_PLAYER } from '#config/TextId';
import { text } from '#server/check';
import type { Actor } from '#server/Feature';
import { familyOf, scoreOf } from '#server/family/families';
import type { GameServer } from '#server/GameServer';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { toSeconds } from '#server/time/days';
import type { Profile } from '#social/model/records';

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

/** Everyone else, except where one of the two has blocked the other. */
export function othersThan(server: GameServer, player: PlayerState): PlayerState[] {
  return [...server.state.allPlayers()].filter((other) => other !== player && !areBlocked(player, other));
}

/** What everyone may see of a player. A frame that has expired is left out. */
export function profileOf({ server, player }: Actor): Profile {
  const { name, icon, gender, star, city, province, country, month_card_lv, family_id, lsid, title } = player;
  const { avatar_ext_param, expire_date } = player;
  const avatar = expire_date >= toSeconds(server.time.now()) ? player.avatar : '';
  const frame = { avatar, avatar_ext_param, expire_date };
  const family = familyOf({ server, player });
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
    ...(family && { family_name: family.name, family_score: scoreOf(server, family) }),
    lsid,
    title,
    ...frame,
  };
}

/** The part of a profile that a player's card or message shows. */
export function cardOf(actor: Actor) {
  const { name, icon, gender, star, month_card_lv, avatar, avatar_ext_param } = profileOf(actor);
  return {
    player_id: actor.player.user_id,
    name,
    icon,
    gender,
    star,
    month_card_lv,
    avatar,
    avatar_ext_param,
  };
}
