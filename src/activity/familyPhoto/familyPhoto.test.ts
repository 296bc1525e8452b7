/*
 * Plays the family photo through its real page against a test server: joining, leaving, a lost
 * reply, rewards and replacement. `enter` builds a fresh game and opens the page, `join` and
 * `closeAward` act as the player would, and the tests then read the signs on the page. Time moves
 * only through `game.advance`, so each step that waits for a reply or an animation needs one.
 */
import { afterEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { type Handler, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { enterActivity } from '../framework/testing';
import { DogFamilyPhotoView } from './DogFamilyPhotoView';

/**
 * Both are set by `enter` and used by the helpers, so a test has to call `enter` before anything
 * else.
 */
let game: TestGame;
let awards: ReturnType<typeof intercept>;
afterEach(() => stage.destroyChildren());

/** A player with one dog for each grade, who opens the photo. */
async function enter(...grades: number[]): Promise<DogFamilyPhotoView> {
  game = await testGame({ star: 220 });
  // The types run from 1001 to 1010 and then repeat, so the eleventh dog is 1001 again.
  giveDogs(game, ...grades.map((evaluate, i): DogSketch => ({ type: `${1001 + (i % 10)}`, evaluate })));
  // Starts before the page opens, so that no award goes unnoticed.
  awards = intercept('COMMON_GET_AWARD');
  enterActivity(game, 'dog_family_photo');
  return findView(DogFamilyPhotoView)!;
}

/** Lets the selected dog join the photo. A hasty player taps twice. */
function join(view: DogFamilyPhotoView): void {
  tap(view.btnAdd);
  tap(view.btnAdd);
  game.advance(1500);
}

const signs = (view: DogFamilyPhotoView) => ({ score: view.dog_score.text, dogs: view.photoNumText.text });

function closeAward(): unknown {
  // Takes the oldest award and runs its callback, as closing the award would. Without one, the
  // amount is undefined.
  const [, award] = (awards.shift() ?? []) as [string?, { data: { amount: number }[]; callback?: Handler }?];
  award?.callback?.run();
  game.advance(1000);
  return award?.data[0]?.amount;
}

test('dogs join the photo, the most valuable first, and leave it again', async () => {
  const view = await enter(3, 8, 5);
  join(view);
  // The dog of grade 8 went first and brings 24 points.
  expect(signs(view)).toEqual({ score: '24/50', dogs: '1/12' });
  expect(view.studio.placeBox(0)).toMatchObject({ visible: true, alpha: 1 });
  join(view);
  join(view);
  expect([signs(view), view.btnAdd.visible, view.nothing_can_draw.visible]).toEqual([
    { score: '46/50', dogs: '3/12' },
    false,
    true,
  ]);
  tap(view.btnEdit);
  game.advance(500);
  tap(view.studio.placeBox(0)!.getChildByName('btnDelete')!);
  game.advance(1000);
  // Place 0 held the dog of grade 8, so 46 - 24 leaves 22.
  expect(signs(view)).toEqual({ score: '22/50', dogs: '2/12' });
  // Leaving the photo doesn't take the dog from the player.
  expect(game.player.dogs.length).toBe(3);
});

test('a dog whose reply is lost is in the photo all the same', async () => {
  const view = await enter(3, 8);
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'draw_dog' ? { kind: 'loseReply' } : undefined);
  tap(view.btnAdd);
  // Long enough for the request to be given up as lost before the server behaves again.
  game.advance(40_000);
  game.server!.misbehave = () => undefined;
  game.advance(5000);
  expect(signs(view)).toEqual({ score: '24/50', dogs: '1/12' });
});

test('each reward that the score reaches is paid once, one after the other', async () => {
  const view = await enter(10, 10, 10);
  for (const _ of [1, 2, 3]) join(view);
  // Three dogs of grade 10 at 35 points each.
  expect(view.dog_score.text).toBe('105/150');
  expect([closeAward(), closeAward(), closeAward()]).toEqual([1000, 20, undefined]);
  // Opening the page again must not pay the same rewards twice.
  view.destroy();
  notify('SHOW_LITTLE_ACTIVITY_VIEW', 'dog_family_photo');
  game.advance(2000);
  expect(closeAward()).toBeUndefined();
});

test('in a full photo a better dog takes the place of the weakest', async () => {
  const view = await enter(...Array.from({ length: 12 }, () => 2), 9, 1);
  for (let i = 0; i < 12; i++) join(view);
  // The dog of grade 9 and eleven of grade 2 are in; one of grade 2 and the one of grade 1 are
  // left over.
  expect(signs(view)).toEqual({ score: '95/100', dogs: '12/12' });
  giveDogs(game, { type: '1001', evaluate: 10 });
  notify('GET_DOG_FAMILY_PHOTO_DATA');
  game.advance(1000);
  expect(view.btnAdd.label).toBe('替换');
  join(view);
  // The newcomer brings 35 and a dog of grade 2 takes its 6 along: 95 + 35 - 6 = 124. The button
  // goes because no dog left would improve the photo.
  expect([signs(view), view.btnAdd.visible]).toEqual([{ score: '124/150', dogs: '12/12' }, false]);
});
