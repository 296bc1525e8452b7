import { NOTHING_TO_SHARE } from '#config/TextId';
import type { FirstShareOffer } from '#dogs/firstShare/wire';
import { PetQualificationScoreType } from '#dogs/model/enums';
import { whole } from '#server/check';
import type { Feature } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { grantDog } from '../kennel/dogs';

type Stage = 'none' | 'offered' | 'shared' | 'done';

declare module '#server/State' {
  interface PlayerState {
    first_share: FirstShareOffer & { stage: Stage };
  }
}

/** A player who shares their first dog of grade S or better gets another like it. The offer is made once. */
export const firstShare: Feature = {
  newPlayer: () => ({ first_share: { stage: 'none', type: '', evaluate: 0 } }),

  adultAdded: ({ player }, { type, evaluate }) => {
    if (player.first_share.stage !== 'none' || evaluate < PetQualificationScoreType.S) return;
    player.first_share = { stage: 'offered', type, evaluate };
  },

  handlers: {
    'breed_pet_share/try_first_pet_share': (_, { player }) => {
      const { type, evaluate } = shareAt(player, 'offered');
      return { type, evaluate };
    },

    // A choice may arrive again, when the player returns to the game twice. Only the first counts.
    'breed_pet_share/first_pet_share_option': ({ choose_share }, { player: { first_share } }) => {
      if (first_share.stage === 'offered') first_share.stage = whole(choose_share, 0, 1) ? 'shared' : 'done';
      return {};
    },

    'breed_pet_share/try_get_first_share_pet': (_, session) => {
      const share = shareAt(session.player, 'shared');
      share.stage = 'done';
      return {
        new_pet: {
          ownerId: session.player.user_id,
          breedInfo: grantDog(session, share.type, share.evaluate, { isChosen: true }).dog,
        },
      };
    },
  },
};

function shareAt({ first_share }: PlayerState, stage: Stage): PlayerState['first_share'] {
  if (first_share.stage !== stage) throw new Refused(textReason(NOTHING_TO_SHARE));
  return first_share;
}
