import { notify } from '#core/GameFacade';
import type { PetBreedInfo } from '#dogs/model/wire';
import { addDog, newAdult, newPuppy } from '#server/dogs/kennel/dogs';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';

/** An adult if it has a grade (`evaluate`), otherwise a puppy. Any further fields overwrite those of the new dog. */
export type DogSketch = Partial<PetBreedInfo> & { type: string };

/**
 * Gives dogs to the player of a test or a tour stop, or to `game.as('bob')`, without changing their stars. The client
 * has them once the game has advanced.
 */
export function giveDogs(
  { server, player }: { server: GameServer | null | undefined; player: PlayerState },
  ...sketches: DogSketch[]
): PetBreedInfo[] {
  const { star } = player;
  const dogs = sketches.map(({ type, evaluate, ...fields }) => {
    const dog = evaluate
      ? newAdult(server!, type, evaluate)
      : newPuppy(server!, type, fields.race_ratio ?? 6000);
    return Object.assign(addDog({ server: server!, player }, dog, { isChosen: true }).dog, fields);
  });
  player.star = star;
  notify('REQ_GET_PET_BREED_INFO');
  return dogs;
}
