import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { RIVAL_ALREADY_CHOSEN, RIVAL_CHOICE_OVER, RIVAL_NOT_OFFERED } from '#config/TextId';
import type { FamilyPkChoice } from '#family/battle/wire';
import { FamilyOptionType, FamilyPost } from '#family/enums';
import { text } from '#server/check';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { Refused, textReason } from '#server/refusals';
import { requireMember, requirePost } from '../authority';
import { type Family, familyNamed, scoreOf } from '../families';
import { syncMembers } from '../members';
import { battleOf, candidatesFor, choose } from './battles';
import { battleSeason } from './phases';
import { familyRecord } from './records';

const EQUAL = 2.5;

/** How hard a rival is, from 0.5 to 5 in halves. One as good as the family itself is in the middle. */
export function difficultyOf(server: GameServer, family: Family, rival: Family): number {
  const ratio = scoreOf(server, rival) / Math.max(1, scoreOf(server, family));
  return Math.min(5, Math.max(0.5, Math.round(2 * EQUAL * ratio) / 2));
}

/** How many coins each member gets for beating a rival completely. */
export function rewardAgainst(server: GameServer, difficulty: number): number {
  const { RIVAL_COIN, DIFFICULTY_COIN } = server.table('family_pk/args');
  return RIVAL_COIN + DIFFICULTY_COIN * difficulty;
}

/** The rivals that the family can choose from, or the one that it has. */
export function choiceOf(actor: Actor): FamilyPkChoice {
  const { server } = actor;
  const { family } = requireMember(actor);
  const chosen = familyNamed(server, battleOf(server, family)?.rival ?? '');
  const offered = chosen ? [chosen] : candidatesFor(server, family);
  return {
    choose_list: offered.map((rival) => {
      const difficulty = difficultyOf(server, family, rival);
      return {
        status: rival === chosen ? 1 : 0,
        family_data: familyRecord(server, rival),
        reward_list: [{ type: T.COIN, amount: rewardAgainst(server, difficulty) }],
        difficulty,
      };
    }),
  };
}

/** Leaders choose the rival, once, before the fighting begins. */
export function chooseRival(actor: Actor, family_id: unknown): FamilyPkChoice {
  const { server, player } = actor;
  const { family } = requirePost(actor, FamilyPost.VICE_LEADER);
  const { name, phase } = battleSeason(server);
  if (name !== 'family_battle' || phase !== 'PREPARE') throw new Refused(textReason(RIVAL_CHOICE_OVER));
  if (battleOf(server, family)) throw new Refused(textReason(RIVAL_ALREADY_CHOSEN));
  const rival = candidatesFor(server, family).find(({ id }) => id === text(family_id));
  if (!rival) throw new Refused(textReason(RIVAL_NOT_OFFERED));
  choose(server, family, rival);
  syncMembers(server, family, FamilyOptionType.CHANGE, player);
  return choiceOf(actor);
}
