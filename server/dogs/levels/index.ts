import { CANT_LEVEL_UP_NOW, DOG_AT_TOP_LEVEL, LEVEL_CONDITIONS_UNMET } from '#config/TextId';
import {
  earnsLevels,
  type Judgement,
  judgeDog,
  min_level_up_evaluate,
  upgrade_level_state,
} from '#dogs/levels/rules';
import type { LevelSystemState } from '#dogs/levels/wire';
import type { PetBreedInfo } from '#dogs/model/wire';
import { GuideTaskStatus } from '#hud/guide/enums';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { payDiamonds } from '#server/market/goods/purchases';
import { amountOf, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { adultsOf, appraise, dogOf } from '../kennel/dogs';
import { withRank } from '../ranks/index';

declare module '#server/State' {
  interface PlayerState {
    /** Whether dog levels have been opened. They never close again. */
    pet_levels_open: boolean;
  }
}

const [CLOSED, FOR_DIAMONDS, OPEN] = [0, 1, 2] as const;
const LEVEL_GUIDE = 10036;

/** Dog levels. They open with a good enough kennel, or earlier for diamonds once the player has a dog to train. */
export const levels: Feature = {
  newPlayer: () => ({ pet_levels_open: false }),

  gates: { pet_level: true },

  handlers: {
    'breed_pet/pet_level_system_info': (_, session) => {
      const state = stateOf(session);
      if (state === OPEN) open(session);
      return { state };
    },

    'breed_pet/open_pet_level_system': (_, session) => {
      if (stateOf(session) !== FOR_DIAMONDS) throw new Refused(textReason(CANT_LEVEL_UP_NOW));
      payDiamonds(session, session.server.table('pet_level/args').PET_LEVEL_OPEN_COST_DIAMOND);
      open(session);
      return {};
    },

    'breed_pet/has_pet_level_guide': (_, session) => ({
      has_guide: Number(stateOf(session) === OPEN && !session.player.guide_task[LEVEL_GUIDE]),
    }),

    'breed_pet/has_pet_level_float_icon': (_, session) => ({
      dogs: adultsOf(session.player)
        .filter((dog) => judge(session, dog).state === upgrade_level_state.can_upgrade)
        .map(({ type, index }) => ({ type, index })),
    }),

    // The request names the dog's current level, so that a second tap doesn't buy another.
    'breed_pet/upgrade_pet_level': ({ level, ...key }, session) => {
      const dog = dogOf(session.player, key);
      if (stateOf(session) !== OPEN || whole(level) !== (dog.level ?? 0))
        throw new Refused(textReason(CANT_LEVEL_UP_NOW));
      const { state, costs } = judge(session, dog);
      if (state === upgrade_level_state.max_level) throw new Refused(textReason(DOG_AT_TOP_LEVEL));
      if (state === upgrade_level_state.cond_not_enough)
        throw new Refused(textReason(LEVEL_CONDITIONS_UNMET));
      pay(session.server, session.player, costs);
      const prev_pet_info = withRank(session, dog);
      dog.level = level + 1;
      appraise(session, dog);
      return { pet_info: withRank(session, dog), prev_pet_info };
    },
  },
};

function stateOf({ server, player }: Actor): LevelSystemState {
  const adults = adultsOf(player);
  if (player.pet_levels_open || earnsLevels(server.table('pet_level/args'), adults)) return OPEN;
  return adults.some(({ evaluate }) => evaluate >= min_level_up_evaluate) ? FOR_DIAMONDS : CLOSED;
}

export const hasLevels = (actor: Actor): boolean => stateOf(actor) === OPEN;

/** Whether the player has a dog that can be trained, though they may still have to pay for the trainer. */
export const canTrain = (actor: Actor): boolean => stateOf(actor) !== CLOSED;

/** A player who has found their way in needs no guide any more. */
function open({ player }: Actor): void {
  player.pet_levels_open = true;
  player.guide_task[LEVEL_GUIDE] = { status: GuideTaskStatus.FINISH };
}

function judge({ server, player }: Actor, dog: PetBreedInfo): Judgement {
  const tables = {
    steps: server.table('pet_level/upgrade'),
    grades: server.table('pet_level/evaluate_coef'),
  };
  return judgeDog(tables, dog, adultsOf(player), (type) => amountOf(server, player, type));
}
