/*
 * Registers the family battles with the server: the state of new players and worlds, the daily
 * tickets, the settling at the end of a phase, the leaderboard and the request handlers. Most
 * handlers look up the caller's family or battle, which refuses those without one, and leave the
 * work to the neighbouring modules. A fight takes three requests: pk_pre_fight shows the line-ups
 * and checks for a ticket, pk_attack spends it and plays one duel, and pk_fight_result reports on
 * the whole pack. They share the battle's floors and the fighter kept for the player.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { FAMILY_GONE, NO_ADULT_DOG, NO_BATTLE_NOW } from '#config/TextId';
import { FamilyPkMode, FamilyRet } from '#family/enums';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { amountOf, give } from '#server/player/inventory';
import { claimStep } from '#server/player/rewardTrack';
import { Refused, textReason } from '#server/refusals';
import { dayOf } from '#server/time/days';
import { playerHead } from '../../compete/players';
import { playerNamed } from '../../social/players/profiles';
import { requireMember } from '../authority';
import { familyNamed, familyOf, keptFamily, leaderOf, refused, scoreOf } from '../families';
import { fighterOf, isFighting, pkStatusOf, placeOf, requireBattle } from './battles';
import { attack, lineUps, requireTarget, requireTicket } from './fights';
import { houseOf, isBeaten } from './house';
import { peakHandlers } from './peak';
import { battleSeason, isPeak } from './phases';
import { progressOf, trackOf } from './progress';
import { faceOf, familyRecord, memberInfo } from './records';
import { claimFinalReward, settleBattles, waitingResult } from './results';
import { choiceOf, chooseRival } from './rivals';
import { type Floor, newFighter } from './state';

/** Families storm each other's houses with their dogs: three battles a week, and a long one on Sundays. */
export const familyBattles: Feature = {
  newPlayer: () => ({ family_pk: newFighter() }),
  newWorld: () => ({ family_battles: {} }),

  catchUp: fillTickets,

  phaseEnds: { family_battle: settleBattles, peak_family_battle: settleBattles },

  // A family stands on its leaderboard in its leader's place.
  leaderboards: {
    world_family_area_rank: (player, server) => {
      const family = familyOf({ server, player });
      // Members other than the leader report 0, so a family doesn't stand on the board once per
      // member.
      return family && leaderOf(family).user_id === player.user_id ? family.area : 0;
    },
  },
  rankFields: {
    world_family_area_rank: (actor) => {
      const family = familyOf(actor);
      if (!family) return { id: '', name: '', area: 0, score: 0, rank: -1 };
      const { id, name, area } = family;
      // A family without any area has no place, and -1 says so, as it does for a player without a
      // family.
      const rank = area > 0 ? placeOf(actor.server, family) : -1;
      return { id, name, area, score: scoreOf(actor.server, family), rank };
    },
  },

  handlers: {
    ...peakHandlers,

    'family/get_family_detail': ({ family_id }, { server }) => {
      const family = familyNamed(server, text(family_id));
      if (!family) throw refused(FamilyRet.FAMILY_DISMISS, FAMILY_GONE);
      // The house is built from the members' present dogs at full hp, so this page shows no damage
      // from a running battle.
      const member_data = houseOf(server, family).map((floor) => memberInfo(server, floor));
      return { family_data: familyRecord(server, family), member_data, pet_type_list: [] };
    },

    'family_pk/pk_status': (_, session) => ({
      pk_status: pkStatusOf(session.server, requireMember(session).family),
    }),

    'family_pk/pk_mode': (_, { server }) => ({
      mode: isPeak(battleSeason(server)) ? FamilyPkMode.PEAK : FamilyPkMode.NORMAL,
    }),

    'family_pk/daily_notice': (_, session) => {
      const { server, player } = session;
      const family = familyOf(session);
      const today = dayOf(server.time.now());
      // The day is marked only when the notice is due. Asking before the fighting begins therefore
      // doesn't use it up, and a later request on the same day can still get it.
      const isNew = family !== undefined && player.family_pk.notice_day < today && isFighting(server, family);
      if (isNew) player.family_pk.notice_day = today;
      return { ret_code: isNew ? 0 : 1, is_peak: isPeak(battleSeason(server)) ? 1 : 0 };
    },

    'family_pk/family_base': (_, session) => ({
      family_data: familyRecord(session.server, requireMember(session).family),
    }),

    'family_pk/pk_rival_base': (_, session) => {
      const rival = keptFamily(session.server, requireBattle(session).battle.rival);
      if (!rival) throw new Refused(textReason(FAMILY_GONE));
      // The countdown of the page is that of the player's own family.
      const { pk_status, pk_time, result_time } = familyRecord(session.server, requireMember(session).family);
      // The three countdown fields must follow the spread, or the rival's own values would replace
      // them.
      return { family_data: { ...familyRecord(session.server, rival), pk_status, pk_time, result_time } };
    },

    'family_pk/choose_list': (_, session) => choiceOf(session),
    'family_pk/choose_family': ({ family_id }, session) => chooseRival(session, family_id),

    'family_pk/query_pk_progress': (_, session) => progressOf(session, requireBattle(session).battle),

    'family_pk/get_pk_progress_reward': ({ reward_id }, session) => {
      const { battle } = requireBattle(session);
      const { name, phase } = battleSeason(session.server);
      // Once the battle is over, the letter pays what wasn't claimed.
      if (name !== 'family_battle' || phase !== 'FIGHTING') throw new Refused(textReason(NO_BATTLE_NOW));
      // The claim comes first, so that progressOf reads the battle after it.
      const reward_list = claimStep(session, trackOf(session, battle), reward_id);
      return { ...progressOf(session, battle), reward_list };
    },

    'family_pk/pk_member_list': (_, session) => ({
      member_list: requireBattle(session).battle.floors.map((floor) => memberInfo(session.server, floor)),
    }),

    'family_pk/pk_member_info': ({ player_id }, session) => ({
      member_info: memberInfo(session.server, floorOf(session, player_id)),
    }),

    'family_pk/notify_member_info': ({ player_id }, session) => {
      const member_info = memberInfo(session.server, floorOf(session, player_id));
      // The floor goes to the other members as a push. The sender is left out and just gets the
      // empty answer.
      for (const { user_id } of requireMember(session).family.members) {
        if (user_id !== session.player.user_id)
          session.server.push(user_id, 'family_pk/member_info', { member_info });
      }
      return {};
    },

    'family_pk/pk_pre_fight': ({ player_id, type }, session) => {
      const { server, player } = session;
      const target = requireTarget(session, player_id, type);
      // This only checks for a ticket. The first attack on the pack spends it, so opening the page
      // and leaving again is free.
      requireTicket(session, target);
      const { contribution, ...fight } = lineUps(session, target.pack);
      // Tired dogs stay in the line-up, so an empty one means that the player has no adult dog at
      // all.
      if (fight.self_pets.length === 0) throw new Refused(textReason(NO_ADULT_DOG));
      const rival = playerNamed(session, player_id);
      const { gender = 0, month_card_lv = 0 } = playerHead({ server, player: rival });
      return {
        ...fight,
        self_player: { ...faceOf(server, player.user_id), contribution },
        other_player: { ...faceOf(server, rival.user_id), gender, month_card_lv },
      };
    },

    'family_pk/pk_attack': (args, session) => attack(session, args),

    // Once the battle is over, no dog is left to fight.
    'family_pk/get_fight_pets': ({ player_id, type }, session) => {
      const { family } = requireMember(session);
      // requireBattle is called only while the family fights. Otherwise there are no floors, and
      // the request is still answered.
      const floors = isFighting(session.server, family) ? requireBattle(session).battle.floors : [];
      const floor = floors.find((one) => one.player_id === text(player_id));
      const pack = floor?.packs.find((one) => one.type === text(type));
      // An empty pack stands in for one that isn't found, so the player's own dogs are listed
      // against no rivals. Unlike pk_pre_fight, this request needs neither an open floor nor a
      // ticket.
      return lineUps(session, pack ?? { type: '', total_price: 0, dogs: [], killer: '' });
    },

    'family_pk/pk_fight_result': ({ player_id, type }, session) => {
      const { wins: win_cnt, losses: lose_cnt, targets } = fighterOf(session);
      // The key has to match the one that fights.ts stores when the ticket is spent.
      const target = targets.find(({ key }) => key === `${text(player_id)}/${text(type)}`);
      const pack = floorOf(session, player_id).packs.find((one) => one.type === type);
      // Success means that the whole pack is beaten, whoever felled its dogs, and not that the
      // player's last duel was won. The coins are the sum of all the player's duels against this
      // pack. Food isn't counted in it.
      return {
        success: pack !== undefined && isBeaten(pack),
        reward_list: target?.coin ? [{ type: T.COIN, amount: target.coin }] : [],
        history: { win_cnt, lose_cnt },
      };
    },

    'family_pk/battle_result': (_, session) => ({ result: waitingResult(session) }),

    'family_pk/get_final_reward': ({ is_peak }, session) => ({
      reward_list: claimFinalReward(session, whole(is_peak, 0, 1) as 0 | 1) ?? [],
    }),
  },
};

/** A member's floor, also if the family has already gone on to the next house. */
function floorOf(actor: Actor, player_id: unknown): Floor {
  // Felling the last dog may move the family on, and the result of that fight is still asked for
  // afterwards. The current floors come first, so they win if a player is in both lists.
  const { floors, lastFloors = [] } = requireBattle(actor).battle;
  const floor = [...floors, ...lastFloors].find((one) => one.player_id === text(player_id));
  if (!floor) throw new Refused(textReason(NO_BATTLE_NOW));
  return floor;
}

/** A member has at least the day's free tickets. */
function fillTickets(actor: Actor): void {
  const { server, player } = actor;
  const today = dayOf(server.time.now());
  // Without a family the day isn't marked, so a player who joins one later that day still gets the
  // tickets at the next catch-up.
  if (player.family_pk.ticket_day === today || !familyOf(actor)) return;
  player.family_pk.ticket_day = today;
  // Tickets are topped up, not added. With 5 a day, a player holding 3 gets 2, and one holding 7
  // keeps them and gets none. The day counts as filled either way, so tickets spent later aren't
  // replaced until the next day.
  const missing = server.table('family_pk/args').DAILY_TICKETS - amountOf(server, player, T.FAMILY_PK_TICKET);
  if (missing > 0) give(server, player, [{ type: T.FAMILY_PK_TICKET, amount: missing }]);
}
