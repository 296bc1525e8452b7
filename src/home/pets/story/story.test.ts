/*
 * Plays the dog's story in a simulated home, from the box to adoption, the waiting mate and the
 * first puppy. The tests act by taps and notifications, move the game's time on by hand, and then
 * compare the server's record with what the client shows or announces. Several of them write to
 * the server's record directly, which the client learns of only when it asks for the pet again or
 * enters the home anew.
 */
import { expect, it } from 'vitest';
import { ConfProxy } from '#config/ConfProxy';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Node } from '#engine';
import { tap, type } from '#engine/input/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetID, PetStatus, PetInitStatus as S } from '#player/records/homePet';
import { findView } from '#scene/view/openView';
import { adoptPet, recordOf } from '#server/home/pets/pets';
import { guideFlagsDone } from '#server/hud/guides/progress';
import { ShareFeedBackView } from '#share/feedback/ShareFeedBackView';
import { recordNotifications } from '#testing/notifications';
import { enterScene, type TestGame } from '#testing/testGame';
import { enterHome, homeScene, testHome } from '#testing/testHome';
import { homeControl } from '../../controlBar/homeControl';
import { taskButton } from '../../overlay/testing';
import { HomeShareView } from '../../photos/HomeShareView';
import { PetNameView } from '../naming/PetNameView';
import { homePets } from '../requests';
import { lookAt, mapPet } from '../testing';
import { BreedHeart } from './BreedHeart';
import { PetHelpView } from './PetHelpView';

/**
 * The breeding guide is the one left undone among the guides, so that its steps can still run.
 */
const beginner = () => ({ coin: 5000, guide: { ...guideFlagsDone, guide_breed_pet: 0 } });
const stateOf = (game: TestGame) => recordOf(game.player).petInitStatus;

/** Waits for a dialogue, and taps through it. */
function talk(game: TestGame): void {
  // `until` runs the game until a dialogue could be skipped, so a story that doesn't speak fails
  // here and not at a later tap.
  game.until(skipDialogue);
  game.advance(1500);
}

function closeTaskList(game: TestGame): void {
  game.advance(3000);
  notify('TRY_CLOSE_TASK_LIST');
  game.advance(1000);
}

/** Starts in the home with the dog's story in a state. */
async function storyAt(petInitStatus: S): Promise<TestGame> {
  // The home's own opening dialogue has to be out of the way before the state is replaced.
  const game = await testHome(1030101, beginner());
  talk(game);
  // `metTime` is in seconds while the server's clock counts milliseconds. Setting it to now starts
  // the dog's recovery afresh, which the tests that wait for it depend on.
  Object.assign(recordOf(game.player), { petInitStatus, metTime: game.server!.time.now() / 1000 });
  // The record was changed behind the client's back: this fetches it, and entering the home again
  // builds the map from the new state.
  notify('REQ_GET_PET');
  game.advance(200);
  enterHome(game);
  game.advance(1500);
  return game;
}

it('leads by taps from the box to the first puppy and the yard', async () => {
  const game = await testHome(1020501, beginner());
  tap(homeControl()!.view.btnDoTask);
  game.advance(1000);
  tap(taskButton());
  talk(game);
  tap(lookAt(mapPet()!));
  talk(game);
  tap(findView(PetHelpView)!.btnPetHelp);
  talk(game);
  tap(findView(ShareFeedBackView)!.petShareBox.getChildByName('btnOK'));
  // The rescue is awaited by the server's record, because the dog can be tapped for the next step
  // only in this state.
  game.until(() => stateOf(game) === S.SAVE);
  game.advance(1500);
  tap(mapPet()!);
  talk(game);
  talk(game);

  const naming = findView(PetNameView)!;
  // Pressed before a name is typed; the test then goes on in the same view.
  tap(naming.btnOK);
  type(naming.input, 'Sir Barks-a-Lot the Third');
  tap(naming.btnOK);
  talk(game);
  // The typed name is cut to its first 14 characters, spaces and hyphens included.
  expect(recordOf(game.player)).toMatchObject({ petName: 'Sir Barks-a-Lo', petInitStatus: S.ALREADY_GOT });
  talk(game);

  closeTaskList(game);
  tap(lookAt(mapPet('1003')!));
  game.advance(500);
  // Tapping the mate alone gives no puppy yet, and breeding isn't offered.
  expect([game.player.dogs, homeControl()!.view.breedBox.visible]).toEqual([[], false]);
  // The game was closed meanwhile.
  game.skip(120_000);
  game.advance(3000);
  // After two minutes the mate carries a heart, and the tap has to hit that child and not the pet
  // itself.
  tap(mapPet('1003')!.children.find((child) => child instanceof BreedHeart)!);
  game.advance(5000);
  // The page that shows the puppy has no name to look it up by here, so it is found by its return
  // button.
  tap((homeScene().children.find((page) => 'returnBtn' in page) as Node & { returnBtn: Node }).returnBtn);
  game.advance(1000);
  // The mate has left the map, and two dogs are counted where there were none before.
  expect([game.player.dogs.length, mapPet('1003')]).toEqual([2, undefined]);
  tap(homeControl()!.view.btnBreed);
  enterScene(game);
  expect(homeScene().sceneType).toBe(SceneEnum.PET_BREED_SCENE);
});

it('keeps a dog that comes home to the waiting mate, also once their puppy has been picked up', async () => {
  const game = await testHome(1030101, beginner());
  adoptPet(game.player, PetID.DEFAULT_DOG, 'Rex');
  game.ask('breed_pet/choose_guide_dog', { type: 1003 });
  PlayerProxy.getCurPlayerProxy().guides.guideData.guide_breed_pet = 1;
  // Changes the status on the server and lets the client fetch it, as if the dog had left or come
  // back by itself.
  const movePet = (petStatus: PetStatus) => {
    recordOf(game.player).petStatus = petStatus;
    notify('REQ_GET_PET');
    game.advance(200);
  };
  movePet(PetStatus.OUTHOME);
  enterHome(game);
  game.skip(120_000);
  closeTaskList(game);
  // The mate waits on the map even while the dog is away.
  expect([mapPet(), mapPet('1003')]).toEqual([undefined, expect.anything()]);

  movePet(PetStatus.INHOME);
  tap(lookAt(mapPet('1003')!));
  game.advance(5000);
  tap((homeScene().children.find((page) => 'returnBtn' in page) as Node & { returnBtn: Node }).returnBtn);
  game.advance(1000);
  notify('REQ_GET_PET');
  game.advance(1000);
  // The dog must not only be back but also walk: its position has to differ a second later.
  const { centerPos } = mapPet()!;
  game.advance(1000);
  expect(mapPet()!.centerPos).not.toEqual(centerPos);
});

it('lets a dog that is left to rest recover by itself, and not before', async () => {
  const game = await storyAt(S.OUT_BOX);
  talk(game);
  tap(findView(PetHelpView)!.btnPetIgnore);
  talk(game);
  // With 100 seconds gone the server still refuses the saved state; the 30 seconds after that
  // bring it without any request from the test.
  game.skip(100_000);
  expect(game.ask('pet/change_init_status', { state: S.SAVE })).toHaveProperty('reason');
  game.advance(30_000);
  expect([stateOf(game), homePets().getPetInitStatus()]).toEqual([S.SAVE, S.SAVE]);
});

it('points at the recovered dog only once the photo frame is closed, which moves the map', async () => {
  const game = await storyAt(S.WAITING_SAVE);
  // Opens the photo frame for a restored area, which then stays open while the dog recovers.
  notify('SHARE_REFORM_LOGIC', { reformType: 'area', relatedId: 102 });
  const photo = game.opened(HomeShareView);
  game.skip(120_000);
  game.until(() => stateOf(game) === S.SAVE);
  // Compares the dog's place on the screen and not on the map, since a camera that moved towards
  // it would change only the former.
  const { x, y } = mapPet()!.localToGlobal({ x: 0, y: 0 });
  game.advance(2000);
  expect(mapPet()!.localToGlobal({ x: 0, y: 0 })).toEqual({ x, y });

  // Closing the frame lets the held-back step go on: the map moves to the dog, and a tap on it
  // starts the dialogue.
  tap(photo.btnReformBack);
  game.advance(3000);
  tap(mapPet()!);
  talk(game);
});

it.each([
  ['btnPetHelp', 0],
  ['btnPetIgnore', 120_000],
] as const)('ends by itself after %s where sharing and naming are switched off', async (button, wait) => {
  const game = await storyAt(S.OUT_BOX);
  const switches = { DOG_SAVING_SHARE_OPEN: 0, SKIP_CHANGE_NAME_OPEN: 1 };
  const table = 'module_switch/switch_info_simple';
  // The other switches are spread in first, as the table is replaced as a whole.
  ConfProxy.getCurConfProxy()!.setGeneralConfig(table, { ...getGeneralConfig(table), ...switches }, false);
  talk(game);
  const sent = recordNotifications(
    'SHARE_FEED_BACK',
    'PET_SEND_HELP',
    'PET_IGNORE_HELP',
    'SHOW_PET_NAME_VIEW',
  );
  tap(findView(PetHelpView)![button]);
  game.advance(500);
  game.skip(wait);
  talk(game);
  talk(game);
  // Either answer leads to adoption with no tap on the dog, and none of the four recorded
  // notifications is sent.
  expect([stateOf(game), findView(PetHelpView), sent]).toEqual([S.ALREADY_GOT, null, []]);
  expect(homePets().getPetName()).not.toBe('');
});

it('stores an immediate rescue as saved, and skips no state otherwise', async () => {
  const game = await storyAt(S.WAITING_SAVE);
  // The server accepts neither a jump from waiting to adopted nor a name for a dog that isn't
  // saved yet.
  expect(game.ask('pet/change_init_status', { state: S.ALREADY_GOT })).toHaveProperty('reason');
  expect(game.ask('pet/change_pet_name', { name: 'Rex', pet_id: '1001', need_random: false })).toHaveProperty(
    'reason',
  );
  const states = recordNotifications('PET_UPDATE_INIT');
  // ONE_HUNDRED is only what the client asks for; the state announced afterwards is SAVE, and it
  // is announced once.
  notify('REQ_PET_INIT_CHANGE', S.ONE_HUNDRED);
  game.advance(200);
  expect(states).toEqual([['PET_UPDATE_INIT', S.SAVE]]);
});

it('goes on where the dog is by now, if it was helped while the player was away', async () => {
  const game = await storyAt(S.WAITING_SAVE);
  recordOf(game.player).petInitStatus = S.SAVE;
  enterHome(game);
  game.advance(1500);
  // Recording starts after the home is entered, so that the one notification counted comes from
  // the tap.
  const saved = recordNotifications('PET_BE_SAVED');
  tap(mapPet()!);
  expect(saved).toHaveLength(1);
});

it('asks for no second name, if the dog was adopted while the player was away', async () => {
  const game = await storyAt(S.SAVE_SEEN);
  adoptPet(game.player, PetID.DEFAULT_DOG, 'Rex');
  enterHome(game);
  const asked = recordNotifications('PET_NAME_IT');
  game.advance(3000);
  expect(asked).toEqual([]);
});

it('goes on at the next tap after a request has failed', async () => {
  const game = await storyAt(S.IN_BOX);
  talk(game);
  // Refuses this one command and lets the others through, so the home keeps working around the
  // failure.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'change_init_status' ? { kind: 'refuse' } : undefined;
  tap(mapPet()!);
  game.advance(1500);
  // A refused request must leave the state as it was, or the second tap would start from the wrong
  // step.
  expect(stateOf(game)).toBe(S.IN_BOX);
  game.server!.misbehave = () => undefined;
  tap(mapPet()!);
  game.advance(1500);
  expect(stateOf(game)).toBe(S.OUT_BOX);
});
