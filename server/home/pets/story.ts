/*
 * Takes the story dog from its box to adoption, and lets players name it and their other pets. The
 * client asks for a state, and `advance` checks it, writes it to the dog's record and does what
 * comes with it. The order matters: the dog gets its first name in `SAVE_SEEN`, and `ALREADY_GOT`
 * needs a name before the dog is adopted.
 */
import { STORY_NOT_YET } from '#config/TextId';
import { STORY_STEP } from '#home/data/rules';
import { nameProblem } from '#home/pets/rules';
import { PetID, PetInitStatus as S } from '#player/records/enums';
import { text, whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Handlers } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import { toSeconds } from '#server/time/days';
import { adoptPet, ownedPet, PET_NAMES, recordOf } from './pets';

const BAD_NAME = { empty: 100337, long: 100336 } as const;

export const storyHandlers: Handlers = {
  /** A state that has been reached already is answered with the current one, since the client may have missed it. */
  'pet/change_init_status': ({ state, shared }, session) => {
    const dog = recordOf(session.player);
    const isAtOnce = whole(state) === S.ONE_HUNDRED;
    const wanted = isAtOnce ? S.SAVE : whole(state, S.IN_BOX, S.ALREADY_GOT);
    // A reconnect keeps only the newer of two requests, so help also counts for a dog that isn't waiting yet.
    const isHelped = wanted === S.SAVE && (isAtOnce || shared === true);
    // `advance` moves by one state only, so a helped dog in `OUT_BOX` first has to pass
    // `WAITING_SAVE`. Without this step the jump to `SAVE` would be refused.
    if (isHelped && dog.petInitStatus === S.OUT_BOX) advance(session, S.WAITING_SAVE, false);
    if (wanted > dog.petInitStatus) advance(session, wanted, isHelped);
    const { petId, metTime, posID, petInitStatus } = dog;
    return {
      status: isAtOnce && petInitStatus === S.SAVE ? S.ONE_HUNDRED : petInitStatus,
      pet_data: { petId, metTime, posID },
    };
  },

  'pet/change_pet_name': ({ name, pet_id, need_random }, { server, player }) => {
    const dog = recordOf(player);
    const isFirstName = pet_id === PetID.DEFAULT_DOG && dog.petInitStatus === S.SAVE_SEEN;
    const pet = isFirstName ? dog : ownedPet(player, text(pet_id));
    // The name is checked even if `need_random` then replaces it.
    const problem = nameProblem(text(name), constant(server, 'PET_NAME_MAX_LEN', 7));
    if (problem) throw new Refused(textReason(BAD_NAME[problem]));
    pet.petName = need_random ? server.random.pick(PET_NAMES) : name.trim();
    return { pet_id, name: pet.petName };
  },
};

function advance({ server, player }: Actor, state: S, isHelped: boolean): void {
  const dog = recordOf(player);
  const now = toSeconds(server.time.now());
  // A state without an entry here has no condition, as only `false` refuses. An unaided `SAVE`
  // needs the wait to be over: with a `metTime` of 1000 and a constant of 600, it passes from 1600
  // on.
  const conditions: { [K in S]?: boolean } = {
    [S.IN_BOX]: player.home.steps.includes(STORY_STEP.dogFound),
    [S.SAVE]: isHelped || now >= dog.metTime + constant(server, 'PET_SELF_SAVED_TIME', 0),
    [S.ALREADY_GOT]: dog.petName !== '',
  };
  if (state !== dog.petInitStatus + 1 || conditions[state] === false)
    throw new Refused(textReason(STORY_NOT_YET));
  dog.petInitStatus = state;
  // The wait for an unaided `SAVE` is counted from here.
  if (state === S.WAITING_SAVE) dog.metTime = now;
  if (state === S.ALREADY_GOT) adoptPet(player);
}
