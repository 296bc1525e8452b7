import { isSameDog } from '#dogs/model/rules';
import type { PetBreedInfo } from '#dogs/model/wire';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { newPuppy } from './breeding';
import { appraise } from './dogs';

const NEEDED = [
  ...(['name', 'char', 'special_char', 'tag', 'race_ratio', 'evaluate', 'price', 'star'] as const),
  ...(['upgrade_times', 'last_upgrade_time', 'last_mate_time', 'accept_mate'] as const),
];

/** Completes the dogs of older and of edited saves. */
export function repairDogs(server: GameServer): void {
  for (const player of server.state.allPlayers()) {
    for (const dog of player.dogs) {
      if (NEEDED.some((field) => dog[field] === undefined)) complete({ server, player }, dog);
      // Dogs that were named in an earlier version aren't marked yet.
      if (!dog.name.startsWith('{') || isSameDog(dog, player.first_puppy)) dog.is_dear = 1;
    }
  }
}

/** Gives a dog what it lacks, as if it were new. */
function complete(owner: Actor, dog: PetBreedInfo): void {
  Object.assign(dog, { ...newPuppy(owner.server, dog.type, dog.race_ratio ?? 0), ...dog });
  appraise(owner, dog);
}
