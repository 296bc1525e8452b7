/*
 * Manages a photo with a fixed number of places, where each dog is worth points by its evaluation.
 * Adding, replacing or removing a dog changes the season's score by the difference in points, and
 * the score unlocks tiers of rewards. Handlers reach the photo through photoOf, which starts an
 * empty one when the round has changed. Only dogs that would raise the score are accepted.
 */
import { tierScores } from '#activity/familyPhoto/rules';
import type { FamilyPhoto } from '#activity/familyPhoto/wire';
import { DOG_IN_PHOTO, FAMILY_PHOTO, NOT_IN_PHOTO } from '#config/TextId';
import { isSameDog } from '#dogs/model/rules';
import type { DogKey, PetBreedInfo } from '#dogs/model/wire';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { addPoints } from '#server/neighbours/rivals';
import { claimStep, trackStates } from '#server/player/rewardTrack';
import { Refused, textReason } from '#server/refusals';
import { adultsOf, dogOf } from '../../dogs/kennel/dogs';
import { type LittleActivity, roundOf } from '../framework/LittleActivity';
import { scoreTrack } from '../framework/tiers';

declare module '#server/State' {
  interface PlayerState {
    /** The dogs in the photo by their place, as they were when they joined. */
    family_photo: { round: number; dogs: Record<string, PetBreedInfo> };
  }
}

const SEASON = 'family_photo';

const activity: LittleActivity = {
  season: SEASON,
  par: 140,
  title: FAMILY_PHOTO,
  tiers: (server) => {
    const tiers = server.table('dog_family_photo/reward_info');
    // One reward per row, and the extra reward after them. tierScores must not give more than one
    // score beyond the rows, or the last tier would have no reward.
    const rewards = [...tiers.map(({ iRewardIDList }) => iRewardIDList[0]!), extraReward(server)];
    return tierScores(tiers).map((needed, i) => ({ needed, reward: rewards[i]! }));
  },
};

/** Players fill a group photo with their best dogs. Every round begins with an empty one. */
export const familyPhoto: Feature = {
  newPlayer: () => ({ family_photo: { round: 0, dogs: {} } }),

  littleActivities: { dog_family_photo: activity },

  handlers: {
    'dog_family_photo/dog_family_photo_data': (_, session) => recordOf(session),

    'dog_family_photo/draw_dog': ({ pet_type, pet_index }, session) => {
      const dog = dogOf(session.player, { type: pet_type, index: pet_index });
      // This compares objects, not keys, so dogOf and adultsOf have to return the same object for
      // a dog. The check runs against all candidates, not just those that recordOf shows.
      if (!candidates(session).includes(dog)) throw new Refused(textReason(DOG_IN_PHOTO));
      const dogs = photoOf(session);
      const place = freePlace(session) ?? lowestPlace(session);
      // The points are settled while the old dog is still in its place. A dog worth 30 that
      // replaces one worth 10 adds 20, and in a free place it adds the full 30.
      score(session, pointsFor(session, dog) - pointsFor(session, dogs[place]));
      // A copy keeps the evaluation from this moment, so a later change to the dog does not alter
      // the points that its removal takes back.
      dogs[place] = structuredClone(dog);
      return recordOf(session);
    },

    'dog_family_photo/remove_dog': ({ pet_type, pet_index }, session) => {
      const dogs = photoOf(session);
      // The key is looked up in the photo itself, not among the player's dogs.
      const place = placeOf(dogs, { type: text(pet_type), index: whole(pet_index) });
      if (place === undefined) throw new Refused(textReason(NOT_IN_PHOTO));
      score(session, -pointsFor(session, dogs[place]));
      delete dogs[place];
      return recordOf(session);
    },

    'dog_family_photo/get_dog_family_reward': ({ index }, session) => ({
      index: whole(index),
      reward_list: claimStep(session, scoreTrack(session, activity), index),
    }),
  },
};

function recordOf(session: Actor): FamilyPhoto {
  const { server } = session;
  const dogs = photoOf(session);
  const track = scoreTrack(session, activity);
  return {
    score: track.count,
    status: trackStates(track),
    reward_ids: server.table('dog_family_photo/reward_info').map(({ iRewardIDList }) => iRewardIDList[0]!),
    extra_reward: extraReward(server),
    dog_list_for_show: candidates(session).slice(0, argsOf(server).FAMILY_PHOTO_DOG_READY_NUM_MAX),
    dog_photos: { ...dogs },
  };
}

const argsOf = (server: GameServer) => server.table('dog_family_photo/args');
const extraReward = (server: GameServer): number => argsOf(server).FAMILY_PHOTO_EXTRA_REWARD;
const score = ({ server, player }: Actor, points: number) => addPoints(server, player, SEASON, points);

/** The photo of the current round. */
function photoOf({ server, player }: Actor): Record<string, PetBreedInfo> {
  // The round is compared on access, so nothing has to run when a round ends. The object returned
  // is the saved one, and the handlers write to it directly.
  const { number } = roundOf(server, activity);
  if (player.family_photo.round !== number) player.family_photo = { round: number, dogs: {} };
  return player.family_photo.dogs;
}

const placeOf = (dogs: Record<string, PetBreedInfo>, key: DogKey): string | undefined =>
  Object.keys(dogs).find((place) => isSameDog(dogs[place], key));

/**
 * An empty place and an evaluation without a row both count as 0.
 */
const pointsFor = ({ server }: Actor, dog: PetBreedInfo | undefined): number =>
  dog ? (server.table('dog_family_photo/evaluate_score_map')[dog.evaluate]?.iScore ?? 0) : 0;

function freePlace(actor: Actor): string | undefined {
  const dogs = photoOf(actor);
  const places = Array.from({ length: argsOf(actor.server).FAMILY_PHOTO_DOG_NUM_MAX }, (_, i) => `${i}`);
  return places.find((place) => !dogs[place]);
}

/** Where the dog with the fewest points is. */
function lowestPlace(actor: Actor): string {
  // The photo must hold at least one dog, since reduce without a start value throws on an empty
  // list. Callers therefore ask freePlace first. Among equals, the earliest place is kept.
  const dogs = photoOf(actor);
  const pointsAt = (place: string) => pointsFor(actor, dogs[place]);
  return Object.keys(dogs).reduce((least, place) => (pointsAt(place) < pointsAt(least) ? place : least));
}

/** The adults that would raise the score, the most valuable first. */
function candidates(actor: Actor): PetBreedInfo[] {
  const dogs = photoOf(actor);
  // With a free place, any dog worth more than 0 will do. In a full photo it must beat the
  // weakest: if that has 20 points, another with 20 is turned down.
  const least = freePlace(actor) === undefined ? pointsFor(actor, dogs[lowestPlace(actor)]) : 0;
  return adultsOf(actor.player)
    .filter((dog) => placeOf(dogs, dog) === undefined && pointsFor(actor, dog) > least)
    .sort((a, b) => b.price - a.price);
}
