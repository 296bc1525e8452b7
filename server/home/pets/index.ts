import { areaOfPos } from '#home/data/rules';
import { PetID, PetStatus } from '#player/records/enums';
import type { HomePets } from '#player/records/homePet';
import type { Actor, Feature } from '#server/Feature';
import { LADDER } from '#server/gates/ladder';
import type { PlayerState } from '#server/State';
import { areaTravel } from './areaTravel';
import { meals } from './meals';
import { patting } from './patting';
import { adoptPet, PET_NAMES, recordOf } from './pets';
import { storyHandlers } from './story';
import { travel } from './travel';
import { isAway } from './trips';

declare module '#server/State' {
  interface PlayerState {
    /** The home's pets, by id. */
    pets: HomePets;
  }
}

/** The home's dog and cat. */
const pets: Feature = {
  newPlayer: () => ({ pets: {} }),
  handlers: {
    'pet/get_pets': (_, session) => {
      recordOf(session.player);
      return { pet: whereabouts(session), pet_pos_list: spotsOf(session) };
    },
    ...storyHandlers,
  },

  neighbours: {
    homePets: ({ server, player }) => {
      if (player.star >= LADDER.pet) adoptPet(player, PetID.DEFAULT_DOG, server.random.pick(PET_NAMES));
    },
  },
};

export const petFeatures: readonly Feature[] = [pets, meals, patting, travel, areaTravel];

/** The pets' records. Those on a travel aren't at home. */
function whereabouts(actor: Actor): PlayerState['pets'] {
  const { pets } = actor.player;
  const away = Object.values(pets).filter((pet) => pet && isAway(actor, pet.petId));
  return {
    ...pets,
    ...Object.fromEntries(away.map((pet) => [pet!.petId, { ...pet!, petStatus: PetStatus.OUTHOME }])),
  };
}

/** The spots of the open areas. A house's first area always counts, so that the pets follow into a new or a visited house. */
export function spotsOf({ server, player }: Actor): string[] {
  const isOpen = (areaId: number) => areaId % 100 === 1 || player.home.areas.includes(areaId);
  return Object.keys(server.table('home/pet_pos')).filter((id) => isOpen(areaOfPos(id)));
}
