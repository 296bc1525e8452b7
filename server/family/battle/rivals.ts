/*
 * Shows a family its possible rivals and lets it settle on one. chooseRival checks the sender's
 * post, the phase, an earlier choice and the offer, in that order, and changes nothing until all
 * of them pass. It answers with choiceOf, so the sender gets the same view as one who merely asks.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { RIVAL_ALREADY_CHOSEN, RIVAL_CHOICE_OVER, RIVAL_NOT_OFFERED } from '#config/TextId';
import type { FamilyPkChoice } from '#family/battle/wire';
import { FamilyOptionType, FamilyPost } from '#family/enums';
import { text } from '#server/check';
import type { Actor } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import { requireMember, requirePost } from '../authority';
import { familyNamed } from '../families';
import { syncMembers } from '../members';
import { battleOf, candidatesFor, choose } from './battles';
import { difficultyOf, rewardAgainst } from './difficulty';
import { battleSeason } from './phases';
import { familyRecord } from './records';

/** The rivals that the family can choose from, or the one that it has. */
export function choiceOf(actor: Actor): FamilyPkChoice {
  const { server } = actor;
  const { family } = requireMember(actor);
  const battle = battleOf(server, family);
  const chosen = familyNamed(server, battle?.rival ?? '');
  const offered = chosen ? [chosen] : candidatesFor(server, family);
  return {
    choose_list: offered.map((rival) => {
      // Once a battle has a stored difficulty, that one counts, so the reward shown doesn't move
      // when members join or leave the rival.
      const difficulty = battle?.difficulty ?? difficultyOf(server, family, rival);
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
  // The offer is worked out again here, so the id that the client sends counts only if it is among
  // the candidates now.
  const rival = candidatesFor(server, family).find(({ id }) => id === text(family_id));
  if (!rival) throw new Refused(textReason(RIVAL_NOT_OFFERED));
  // The choice must be stored before choiceOf reads the battle, which then lists the chosen rival
  // alone.
  choose(server, family, rival);
  syncMembers(server, family, FamilyOptionType.CHANGE, player);
  return choiceOf(actor);
}
