/*
 * Spends bones in two ways: on a new dog whose grade follows from the type of bone, or on raising
 * an adult dog by one grade. Both requests finish their checks before they pay, and pay before
 * they change the kennel. Apart from them, a hook finishes an achievement once enough adults have
 * the required grade.
 */
import {
  ADVANCED_GRADES,
  type AdvancedGrade,
  advanceTerms,
  type BoneType,
  GOLD_SUMMON_ACHIEVE,
  hasLevelFor,
  SUMMON_BONES,
  SUMMONED_GRADES,
  summonedKinds,
} from '#compete/summons/rules';
import { SummonState } from '#compete/summons/wire';
import { DOG_NOT_READY, NO_SUCH_SUMMON } from '#config/TextId';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { DOG_ITEM_OFFSET, isAdult } from '#dogs/model/rules';
import { whole } from '#server/check';
import { constant } from '#server/constant';
import { adultsOf, dogOf, grantDog, placesPerKind, promoteDog } from '#server/dogs/kennel/dogs';
import { unlockedKinds } from '#server/dogs/unlock/index';
import type { Feature } from '#server/Feature';
import { finishAchieve } from '#server/player/achievements';
import { amountOf, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';

/** Bones summon new dogs, or raise a player's own dog by one grade. */
export const summons: Feature = {
  gates: { summon_dog: true },

  gradeReached: ({ server, player }) => {
    // Only adults at exactly this grade count, not those above it.
    const isMet = adultsOf(player).filter(({ evaluate }) => evaluate === Grade.SSSS).length;
    if (isMet >= constant(server, 'CALL_5S_OPEN_NEEDED_4S_NUM', 2))
      finishAchieve(server, player, GOLD_SUMMON_ACHIEVE);
  },

  handlers: {
    'crown_tournament/exchange_tournament_reward': ({ bone_type }, session) => {
      const { server, player } = session;
      const type = whole(bone_type) as BoneType;
      const grade = SUMMONED_GRADES[type];
      // The cast above checks nothing; this lookup is what turns away items that summon no dog,
      // such as coins.
      if (!grade) throw new Refused(textReason(NO_SUCH_SUMMON));
      // Too few bones is an ordinary reply with its own state, not a refusal, and nothing is paid.
      if (amountOf(server, player, type) < SUMMON_BONES)
        return { state: SummonState.BONES_SHORT, reward: [] };
      pay(server, player, [{ type, amount: SUMMON_BONES }]);
      const kinds = summonedKinds(unlockedKinds(player), player.dogs, placesPerKind(session));
      const { dog } = grantDog(session, server.random.pick(kinds), grade, { isChosen: true });
      return {
        state: SummonState.SUMMONED,
        reward: [{ type: DOG_ITEM_OFFSET + Number(dog.type), amount: 1, attr: dog }],
      };
    },

    'breed_pet/pet_advanced': ({ summon_type, pet_type, pet_index }, session) => {
      const { server, player } = session;
      const grade = whole(summon_type) as AdvancedGrade;
      const dog = dogOf(player, { type: pet_type, index: pet_index });
      const terms = advanceTerms(server.table('global/args'), grade);
      // The request names the grade to reach, so the dog must be exactly one below it: for grade
      // 9, its evaluate must be 8.
      const isReady = isAdult(dog) && dog.evaluate === grade - 1 && hasLevelFor(terms, dog);
      if (!ADVANCED_GRADES.includes(grade) || !isReady) throw new Refused(textReason(DOG_NOT_READY));
      pay(server, player, [{ type: terms.boneType, amount: terms.bones }]);
      promoteDog(session, dog);
      return { ret_code: 0, pet_type, pet_index, new_pet_info: dog };
    },
  },
};
