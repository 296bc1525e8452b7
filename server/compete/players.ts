import type { FamilyMark, FightPlayer, PlayerHead } from '#compete/battle/wire';
import type { Actor } from '#server/Feature';
import { profileOf } from '#server/social/players/profiles';

/** A player in a list of competitors. */
export function playerHead(actor: Actor): PlayerHead & FamilyMark {
  const {
    name,
    icon,
    avatar,
    avatar_ext_param,
    family_id,
    family_name = '',
    family_score = 0,
  } = profileOf(actor);
  const family = { family_id: family_name && family_id, family_name, family_score };
  return { player_id: actor.player.user_id, name, icon, avatar, avatar_ext_param, ...family };
}

export function fightPlayer(actor: Actor): FightPlayer {
  return { ...playerHead(actor), star: actor.player.star };
}
