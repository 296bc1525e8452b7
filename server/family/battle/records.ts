/*
 * Builds the records in which clients see a battle: a family with its leader, score and times, and
 * a floor of a house with its packs of dogs. Nothing is stored here, and each call works its
 * record out anew. Players who can't be found get blank or zero values, so a battle can still be
 * shown after they are gone.
 */
import type { FamilyPkFamilyData, FamilyPkMemberInfo, FamilyPkPetInfo } from '#family/battle/wire';
import { FamilyPkStatus as Status } from '#family/enums';
import type { GameServer } from '#server/GameServer';
import { toSeconds } from '#server/time/days';
import { seasonAt } from '#server/time/seasons';
import { playerHead } from '../../compete/players';
import { type Family, leaderOf, scoreOf } from '../families';
import { pkStatusOf, placeOf } from './battles';
import { isBeaten, maxHp } from './house';
import { battleSeason, fightingStart } from './phases';
import type { Floor, Pack } from './state';

/** A family as battles show it. A rival stays one if everybody has left it since. */
export function familyRecord(server: GameServer, family: Family): FamilyPkFamilyData {
  // leaderOf counts on there being a leader, so a family without members must not reach it.
  const leader = family.members.length > 0 ? server.state.player(leaderOf(family).user_id) : undefined;
  const { icon = '', name = '', star = 0 } = leader ?? {};
  const pk_status = pkStatusOf(server, family);
  return {
    family_id: family.id,
    name: family.name,
    leader_info: { icon, name, star },
    score: scoreOf(server, family),
    area: family.area,
    pk_rank: placeOf(server, family),
    pk_status,
    ...times(server, pk_status),
  };
}

function times(server: GameServer, status: Status): Pick<FamilyPkFamilyData, 'pk_time' | 'result_time'> {
  const season = battleSeason(server);
  const begins = fightingStart(season);
  // While families prepare, phaseEnd is when the preparation ends. The end of the fighting
  // therefore comes from the season as it is at the moment when the fighting starts.
  const ends = season.phase === 'PREPARE' ? seasonAt(season.name, begins).phaseEnd : season.phaseEnd;
  // A family that doesn't take part in this peak battle waits for the next one.
  const next =
    status === Status.PEAK_BATTLE_NO_JOINING ? seasonAt(season.name, season.next).phaseEnd : begins;
  return { pk_time: toSeconds(next), result_time: toSeconds(ends) };
}

/** A floor of a house as clients show it. */
export function memberInfo(server: GameServer, { player_id, packs }: Floor): FamilyPkMemberInfo {
  return {
    player: { ...faceOf(server, player_id), star: server.state.player(player_id)?.star ?? 0 },
    pet_list: Object.fromEntries(packs.map((pack) => [pack.type, petInfo(server, pack)])),
  };
}

/**
 * Needs a pack with at least one dog, as Math.max of nothing is -Infinity. Health is summed over
 * the dogs: two with 30 and 50 left give an hp of 80. The first dog lends its clothes, and killer
 * is left out until there is one.
 */
function petInfo(server: GameServer, pack: Pack): FamilyPkPetInfo {
  const { type, dogs, total_price, killer } = pack;
  const [best] = dogs;
  return {
    type,
    total_price,
    count: dogs.length,
    max_evaluate: Math.max(...dogs.map(({ evaluate }) => evaluate)),
    hp: dogs.reduce((sum, { hp }) => sum + hp, 0),
    max_hp: dogs.length * maxHp(server),
    clothes_id: best?.clothes_id ?? 0,
    is_died: isBeaten(pack) ? 1 : 0,
    ...(killer && { killer: faceOf(server, killer) }),
  };
}

export function faceOf(server: GameServer, player_id: string) {
  const player = server.state.player(player_id);
  if (!player) return { player_id, name: '', icon: '', avatar: '', avatar_ext_param: 0 };
  const { name, icon, avatar, avatar_ext_param } = playerHead({ server, player });
  return { player_id, name, icon, avatar, avatar_ext_param };
}
