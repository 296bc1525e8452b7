/*
 * Turns a player into the records that competitor lists and battles send, both built on the social
 * profile, with the battle record adding only the star.
 */
import type { FamilyMark, FightPlayer, PlayerHead } from '#compete/battle/wire';
import type { Actor } from '#server/Feature';
import { profileOf } from '#server/social/players/profiles';

/** A player in a list of competitors. */
export function playerHead(actor: Actor): PlayerHead & FamilyMark {
  const { family_name = '', family_score = 0, ...profile } = profileOf(actor);
  const { name, icon, avatar, avatar_ext_param, gender, month_card_lv } = profile;
  // Without a family name, the family id is sent empty as well.
  const family_id = family_name && profile.family_id;
  const face = { name, icon, avatar, avatar_ext_param, gender, month_card_lv };
  return { player_id: actor.player.user_id, ...face, family_id, family_name, family_score };
}

export function fightPlayer(actor: Actor): FightPlayer {
  return { ...playerHead(actor), star: actor.player.star };
}
