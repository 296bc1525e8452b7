import { NO_PUPPY_WAITING } from '#config/TextId';
import { PetQualificationScoreType } from '#dogs/model/enums';
import type { PetBreedInfo } from '#dogs/model/wire';
import type { GuideDogInfo } from '#dogs/story/GuideDog';
import { whole } from '#server/check';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { toSeconds } from '#server/time/days';
import { addDog, grantDog, newPuppy } from '../kennel/dogs';

declare module '#server/State' {
  interface PlayerState {
    /** The type is empty until the player has chosen. */
    guide_dog: GuideDogInfo;
  }
}

const PUPPY_PURITY = 5200;
const MOST_TRIES = 100;

/** The kinds that court the home's dog. The player lets one of them in. */
const ADMIRERS = ['1003', '1004'];

/**
 * The tutorial's first mating. It leaves the player a puppy, and the other admirer to mate it with later: an adult that isn't
 * one of its parents.
 */
export const guideDog: Feature = {
  newPlayer: () => ({ guide_dog: { type: '', start_time: 0 } }),

  handlers: {
    'breed_pet/choose_guide_dog': ({ type }, { server, player }) => {
      if (stageOf(player) === 0) {
        player.guide_dog = {
          type: String(whole(type, 1003, 1004)),
          start_time: toSeconds(server.time.now()),
        };
        player.guide.guide_breed_pet = 1;
      }
      return waitingDog(player);
    },

    'breed_pet/query_guide_dog': (_, { player }) => waitingDog(player),

    'breed_pet/pick_guide_dog': (_, session) => {
      const { server, player } = session;
      const { type, start_time } = waitingDog(player);
      const birth = start_time + 60 * server.table('breed_pet/args').GUIDE_DOG_BREED_TIME;
      if (toSeconds(server.time.now()) < birth) throw new Refused(textReason(NO_PUPPY_WAITING));
      const { dog } = addDog(session, likeablePuppy(server, type), { isChosen: true });
      const rival = ADMIRERS.find((kind) => kind !== type)!;
      const { dog: mate } = grantDog(session, rival, PetQualificationScoreType.B, { isChosen: true });
      dog.is_dear = mate.is_dear = 1;
      player.first_puppy = { type: dog.type, index: dog.index };
      player.guide.guide_breed_pet = 2;
      return { new_pet: { ownerId: player.user_id, breedInfo: dog } };
    },
  },
};

/** A puppy without bad traits, so that the tutorial's first meal raises its worth. */
function likeablePuppy(server: GameServer, type: string): PetBreedInfo {
  const traits = server.table('breed_pet/pet_char');
  const isLikeable = ({ char }: PetBreedInfo) => char.every((trait) => traits[trait.type]!.iCharDevi > 0);
  let puppy = newPuppy(server, type, PUPPY_PURITY);
  for (let tries = 0; tries < MOST_TRIES && !isLikeable(puppy); tries++)
    puppy = newPuppy(server, type, PUPPY_PURITY);
  return puppy;
}

function stageOf(player: PlayerState): number {
  return player.guide.guide_breed_pet ?? 0;
}

function waitingDog(player: PlayerState): GuideDogInfo {
  if (stageOf(player) !== 1) throw new Refused(textReason(NO_PUPPY_WAITING));
  return player.guide_dog;
}
