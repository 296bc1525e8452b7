/*
 * Sets up the family photo page in four states for the tour: empty, half full, full and being
 * edited. `enter` prepares the photo by asking the server directly and opens the page only
 * afterwards, so the page starts with the finished state.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { DogFamilyPhotoView } from './DogFamilyPhotoView';
import type { FamilyPhoto } from './wire';

/**
 * Grades run from 4 to 8 and start over, so neighbouring dogs look different.
 */
const sketch = (_: unknown, i: number) => ({ type: `${1001 + (i % 10)}`, evaluate: 4 + (i % 5) });

/** A player with some dogs in the photo, and some more in the yard. */
async function enter(inPhoto: number, more = 5): Promise<TourGame> {
  const game = await tourGame({ star: 220 });
  const dogs = giveDogs(game, ...Array.from({ length: inPhoto + more }, sketch));
  for (const { type, index } of dogs.slice(0, inPhoto))
    game.ask('dog_family_photo/draw_dog', { pet_type: type, pet_index: index });
  const { status } = game.ask('dog_family_photo/dog_family_photo_data', {}) as unknown as FamilyPhoto;
  // Claims what the score has already earned, so that no reward is still waiting when the page
  // opens. The position in `status` is the index the request expects.
  for (const [index, state] of status.entries())
    if (state === CLAIM_STATE.READY) game.ask('dog_family_photo/get_dog_family_reward', { index });
  notify('SHOW_LITTLE_ACTIVITY_VIEW', 'dog_family_photo');
  await game.opened(DogFamilyPhotoView);
  await game.advance(1000);
  return game;
}

export default {
  'activity/photo': async () => {
    await enter(0);
  },
  'activity/photo/half': async () => {
    await enter(6);
  },
  'activity/photo/full': async () => {
    await enter(12);
  },
  'activity/photo/edit': async () => {
    // With no further dogs in the yard, all nine are in the photo and none can join.
    const game = await enter(9, 0);
    tap(findView(DogFamilyPhotoView)!.btnEdit);
    await game.advance(500);
  },
} satisfies TourStops;
