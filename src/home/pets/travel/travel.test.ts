/*
 * Plays pet travels through the views against a simulated server, from packing to the saved photo,
 * with the area travel, photo sharing and the pet on the map. Tests open the pet page, tap buttons
 * and move time on, then compare the views, the client's bag and the server's player. The last two
 * are separate copies, so a test that checks both also proves that the client was brought up to
 * date. Some tests make the server refuse or lose requests, or send it requests directly, past the
 * buttons.
 */
import { expect, it, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { RedPointType } from '#hud/badges/enums';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetID } from '#player/records/homePet';
import { findView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { adoptPet } from '#server/home/pets/pets';
import type { PlayerState } from '#server/State';
import { HOUR, MINUTE } from '#server/time/days';
import { badgedOn } from '#testing/entryOn';
import { intercept, recordNotifications } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { testHome } from '#testing/testHome';
import { getPetTravelSpecific } from '#util/storage/petTravels';
import { homeControl } from '../../controlBar/homeControl';
import { homeData } from '../../data/homeData';
import { homeMap, taskButton, taskRows } from '../../overlay/testing';
import { HomeShareView } from '../../photos/HomeShareView';
import { PetPhotoShareView } from '../../photos/PetPhotoShareView';
import { getHouseAreaInfo } from '../../tables/houses';
import { PetTravelView } from '../areaTravel/PetTravelView';
import { PetItem } from '../map/PetItem';
import { PetSystemEnterView } from '../page/PetSystemEnterView';
import { mapPet } from '../testing';
import { getUnlockAreaInfo } from './rules';
import { buyButton, petPage } from './testing';

const pet_id = PetID.DEFAULT_DOG;

/**
 * The default 1000 coins pay for the first travel's three conditions, 900 together, and leave 100.
 * A given state replaces the default as a whole, so { star: 135 } alone would not include the 1000
 * coins.
 */
async function openPage(
  state: Partial<PlayerState> = { coin: 1000 },
  pets: PetID[] = [pet_id],
): Promise<TestGame> {
  const game = await testHome(1030101, state);
  // Adopts on the server, so the client learns of the pets through the REQ_GET_PET that follows.
  // The names, such as Pet1001, turn up again in the expected texts.
  for (const id of pets) adoptPet(game.player, id, `Pet${id}`);
  notify('REQ_GET_PET');
  game.advance(1500);
  press(game, homeControl()!.view.petTravelBox);
  return game;
}

/**
 * The default wait is longer than the 600 ms by which the store delays the redraw after a
 * purchase.
 */
function press(game: TestGame, node: Parameters<typeof tap>[0], ms = 1100): void {
  tap(node);
  game.advance(ms);
}

/**
 * Buys all three conditions before leaving, as btnGo is hidden until the packing is done.
 */
function setOff(game: TestGame): void {
  for (const index of [0, 1, 2]) press(game, buyButton(index), 2000);
  press(game, petPage().btnGo);
}

/**
 * skip moves the server's time at once, without running what the device's clock would have done
 * meanwhile. The two seconds of advance then let the views notice.
 */
function wait(game: TestGame, ms: number): void {
  game.skip(ms);
  game.advance(2000);
}

function refuseOnce(game: TestGame, command: string): void {
  const faults = [{ kind: 'refuse' } as const];
  // The command is compared before pop, so other requests don't use up the fault. After the first
  // match the array is empty, and pop gives undefined, which lets the request through.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === command ? faults.pop() : undefined);
}

it('packs, sends the dog off, collects its coins and keeps its photo', async () => {
  const game = await openPage();
  // The star count is copied as a number before the purchases, while the player object itself goes
  // on changing.
  const [page, { star }] = [petPage(), game.player];
  const { bag } = PlayerProxy.getCurPlayerProxy();
  expect([page.btnGo.visible, page.photoEmpty.visible]).toEqual([false, true]);
  setOff(game);
  game.advance(3000);
  // 1000 coins less 900 leave 100, and the three conditions give one star each. The love they add
  // has carried the pet to level 2, with 10 of the next 100.
  expect([bag.coin, bag.star, page.labelLevel.text, page.loveNum.text]).toEqual([
    100,
    star + 3,
    '2',
    '10/100',
  ]);
  expect(page.boxTravel.visible).toBe(true);

  wait(game, 3 * MINUTE);
  press(game, page.btnActivityReceive, 2500);
  // The trip pays 600 on top of the 100 left.
  expect([bag.coin, page.black02.visible]).toEqual([700, false]);

  // Stubbed, so that nothing is really shared and the message can be read from the call.
  const share = vi.spyOn(sdkPlatform()!, 'share').mockReturnValue();
  press(game, page.btnSeePhoto);
  press(game, page.btnShowoff);
  expect(share.mock.calls[0]![0]).toMatchObject({
    title: expect.stringContaining('Pet1001'),
    query: expect.stringMatching(/^share_type=pet_photo&.*&travel_id=1&place_id=101$/),
  });
  press(game, page.btnSavePhoto);
  // Saving the photo ends the trip's cycle: the page is back at packing, and the album has its
  // first photo.
  expect([page.boxPack.visible, page.btnSeePhoto.visible, page.photoList.array.length]).toEqual([
    true,
    false,
    1,
  ]);
});

it('brings at most three emergencies, all different, also when a travel repeats', async () => {
  const game = await openPage();
  // Pretends that an earlier run of travel 1 has used up its three emergencies. Setting off must
  // clear them, or the loop below would find none.
  Object.assign(getPetTravelSpecific(pet_id, 1), { emergencyCnt: 3 });
  setOff(game);
  const page = petPage();
  // A set, so a repeated text would leave its size below 3.
  const news = new Set<string>();
  for (let i = 0; i < 3; i++) {
    wait(game, 18_000);
    news.add(page.labelEmergency.text);
    press(game, page.btnEmergencyChoice2, 100);
    expect(page.labelOutcome.text).not.toBe('');
  }
  // Waits once more for as long as each emergency took, to show that no fourth one comes.
  wait(game, 18_000);
  expect([news.size, page.btnEmergencyChoice2.visible]).toEqual([3, false]);
});

it('shows why a purchase or a reward was refused, and loses nothing', async () => {
  // Exactly the price of the three conditions: had the refused purchase cost anything, the dog
  // couldn't be sent off afterwards.
  const game = await openPage({ coin: 900 });
  const tips = recordNotifications('SHOW_TIPS');
  refuseOnce(game, 'handup_cond');
  press(game, buyButton(0));
  setOff(game);
  wait(game, 3 * MINUTE);
  refuseOnce(game, 'get_travel_reward');
  press(game, petPage().btnActivityReceive);
  // One tip for each refusal. The balance is 0 because all 900 coins went into packing and the
  // refused reward paid nothing; the next tap pays the 600.
  expect([tips.length, game.player.coin]).toEqual([2, 0]);
  press(game, petPage().btnActivityReceive);
  expect(game.player.coin).toBe(600);
});

it.each(['loseRequest', 'loseReply'] as const)(
  'completes a travel, paid once, after %s at each step',
  async (kind) => {
    const game = await openPage();
    const seen = new Set<string>();
    // Spoils the first request of each travel command and lets its repeats pass. It is set after
    // openPage, so the page itself loads undisturbed.
    game.server!.misbehave = ({ cmd, sub_cmd }) => {
      if (cmd !== 'pet_travel' || seen.has(sub_cmd)) return undefined;
      seen.add(sub_cmd);
      return { kind };
    };
    const page = petPage();
    // Thirty seconds leave room for noticing the loss and sending the request again.
    for (const index of [0, 1, 2]) press(game, buyButton(index), 30_000);
    press(game, page.btnGo, 30_000);
    wait(game, 3 * MINUTE);
    game.advance(30_000);
    press(game, page.btnActivityReceive, 30_000);
    // Guards against a test that passes because hardly any command was spoiled.
    expect(seen.size).toBeGreaterThanOrEqual(4);
    // 1000 - 900 + 600 = 700 on the server and in the bag: a purchase charged twice would give
    // less, a reward paid twice more.
    expect([game.player.coin, PlayerProxy.getCurPlayerProxy().bag.coin, page.btnSeePhoto.visible]).toEqual([
      700,
      700,
      true,
    ]);
  },
);

it('charges and pays once, and only for the current travel of an own pet', async () => {
  const game = await openPage();
  // A second player, whose requests go straight to the server, without the checks of the page.
  const bob = game.as('bob', { coin: 1000 });
  const travel = { pet_id, travel_id: 1 };
  const buy = (cond_id: number) => bob.request('pet_travel/handup_cond', { ...travel, cond_id });
  const refused = { reason: expect.any(String) };
  // Refused because bob has no pet yet.
  expect(buy(11)).toMatchObject(refused);
  adoptPet(bob.player);
  // The second 11 is a duplicate and 21 belongs to another travel, so neither may cost anything.
  // Condition 13 is still missing, which is why the departure below is refused.
  for (const id of [11, 11, 12, 21]) buy(id);
  expect(bob.request('pet_travel/start_travel', travel)).toMatchObject(refused);
  buy(13);
  bob.request('pet_travel/start_travel', travel);
  // Asked for too early, while the pet is away, so the balance stays at 1000 - 900 = 100.
  bob.request('pet_travel/get_travel_reward', travel);
  expect(bob.player.coin).toBe(100);
  game.skip(3 * MINUTE);
  // Two requests for the same reward, but the balance grows by 600 once, from 100 to 700.
  for (const _ of [1, 2]) bob.request('pet_travel/get_travel_reward', travel);
  expect(bob.player.coin).toBe(700);
});

it('switches between two pets, except while a reward waits', async () => {
  // Passing undefined keeps the default coins while both pets are adopted.
  const game = await openPage(undefined, Object.values(PetID));
  const frame = findView(PetSystemEnterView)!;
  setOff(game);
  press(game, frame.btnLeft);
  // The second pet is the last on the left, so the arrow turns gray there, and the dog's page is
  // hidden instead of closed.
  expect([petPage().visible, petPage('2001').petName.text, frame.btnLeft.gray]).toEqual([
    false,
    'Pet2001',
    true,
  ]);
  wait(game, 3 * MINUTE);
  press(game, frame.btnRight);
  // Back at the dog, whose reward now waits: the arrow is hidden until the reward has been
  // received.
  expect(frame.btnLeft.visible).toBe(false);
  press(game, petPage().btnActivityReceive);
  expect(frame.btnLeft.visible).toBe(true);
  press(game, frame.btnBack01);
  expect(findView(PetSystemEnterView)).toBeNull();
});

it.each([
  [{}, [0, 1, 1, 1]],
  [{ 111: [1, 2] }, [0, 0, 1, 1]],
  [{ 111: [1], 222: [1, 2, 3] }, [0, 1, 1, 1]],
  [{ 111: [1, 2], 222: [1, 2], 333: [1, 2] }, [0, 0, 0, 0]],
])('with the photos %j the locks are %j', (photos, locks) => {
  // Four places, so an area needs 2 photos to open the next.
  const area = { arrPlace: '1,2,3,4' };
  // In the third case area 111 has 1 photo, and 1 >= 2 fails, so 222 is locked. Its own 3 photos
  // would be enough for 333, but that stays locked too, because one area that falls short closes
  // all after it.
  const info = getUnlockAreaInfo({ 111: area, 222: area, 333: area, 444: area }, photos);
  // Keys that look like integers are listed in ascending order, so the locks come out as 111, 222,
  // 333, 444.
  expect(Object.values(info).map(({ lock }) => lock)).toEqual(locks);
});

it('travels to an open area, whose photo opens the next', async () => {
  const game = await openPage({ coin: 0, star: 135 });
  press(game, petPage().btnAreaTravel);
  const view = findView(PetTravelView)!;
  const tips = recordNotifications('SHOW_TIPS');
  press(game, view.boxR2);
  expect([view.btnGo.gray, tips.length]).toEqual([true, 1]);
  // Asks the server directly, past the gray button: it must keep the locked area shut by itself.
  // The empty area shows that no trip began.
  game.ask('pet_travel/start_area_travel', { pet_id, travel_id: 1, area_id: '222' });
  expect(game.player.area_travels[pet_id]!.area).toBe('');

  press(game, view.boxR1);
  press(game, view.btnGo);
  wait(game, 4 * HOUR);
  press(game, view.btnActivityReceive);
  press(game, view.btnSeePhoto);
  press(game, view.btnSavePhoto);
  // The coins started at 0, so 5000 is the reward alone. One saved photo is enough to take the
  // lock off the second area.
  expect([
    game.player.coin,
    view.pnlPhoto.array.length,
    view.boxR2.getChildByName('iconLock').visible,
  ]).toEqual([5000, 1, false]);
  // A trip needs stars without spending them: 135 are still there, but the next one asks for 140.
  expect([view.labStarNum.text, view.btnGo.gray]).toEqual(['135/140', true]);
});

it('is back on the map as soon as its travel has ended', async () => {
  const game = await openPage();
  setOff(game);
  petPage().closeView();
  game.advance(2000);
  // Read while the dog is away. After the wait the same call finds it on the map again.
  const away = mapPet();
  game.skip(3 * MINUTE);
  // The badge counts down by the device's clock, which doesn't skip.
  game.advance(3 * MINUTE);
  expect([away, mapPet()?.visible]).toEqual([undefined, true]);
});

it('is back on the map as soon as its area travel has ended, and badges lead to the reward', async () => {
  const game = await openPage({ coin: 0, star: 135 });
  press(game, petPage().btnAreaTravel);
  const view = findView(PetTravelView)!;
  press(game, view.boxR1);
  press(game, view.btnGo);
  // A function, so that each expectation looks at the badge anew.
  const hasBadge = () => badgedOn(homeControl()!.view, 'travel') !== undefined;
  press(game, view.btnBack01);
  expect([mapPet(), hasBadge(), petPage().redAreaTravel.visible]).toEqual([undefined, false, false]);
  // Four hours would take the test too long.
  game.player.area_travels[pet_id]!.travel.end_time = game.server!.time.now() / 1000 + 30;
  notify('PULL_RED_POINT_DATA', RedPointType.PET_TRAVEL);
  // Five seconds past the new end, so the return shows without any tap.
  game.advance(35_000);
  expect([mapPet()?.visible, hasBadge(), petPage().redAreaTravel.visible]).toEqual([true, true, true]);
  press(game, petPage().btnAreaTravel);
  press(game, findView(PetTravelView)!.btnActivityReceive);
  expect(hasBadge()).toBe(false);
});

it('is nowhere else while it travels', async () => {
  const game = await openPage();
  expect(!!mapPet()).toBe(true);
  setOff(game);
  expect(!!mapPet()).toBe(false);
  press(game, petPage().btnPhoto);
  // The dog isn't at home, so the button opens no photo view.
  expect(findView(PetPhotoShareView)).toBeNull();
  const second = { pet_id, travel_id: 1, area_id: '111' };
  // The server, too, turns down a second trip while the first lasts.
  expect(game.ask('pet_travel/start_area_travel', second)).toHaveProperty('reason');
  wait(game, 3 * MINUTE);
  press(game, petPage().btnActivityReceive);
  // Taking the reward brings the dog home at once.
  expect(!!mapPet()).toBe(true);
});

it('pays and shows the area reward even if the page closes before the reply', async () => {
  const game = await openPage({ coin: 0, star: 135 });
  press(game, petPage().btnAreaTravel);
  const view = findView(PetTravelView)!;
  press(game, view.boxR1);
  press(game, view.btnGo);
  wait(game, 4 * HOUR);
  const awards = intercept('COMMON_GET_AWARD');
  // tap instead of press, which would let time pass: the view has to be destroyed before the reply
  // arrives.
  tap(view.btnActivityReceive);
  view.destroy();
  game.advance(1000);
  // The player started with no coins, so the whole balance is the amount that the notification
  // must show.
  const coins = game.player.coin;
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ amount: coins }] }]]);
  expect(PlayerProxy.getCurPlayerProxy().bag.coin).toBe(coins);
});

it('shows the reward of a travel even if the page closes before the reply', async () => {
  const game = await openPage();
  setOff(game);
  wait(game, 3 * MINUTE);
  const awards = intercept('COMMON_GET_AWARD');
  tap(petPage().btnActivityReceive);
  // Destroys the whole frame while the request is under way. The reply then announces the 600
  // coins through COMMON_GET_AWARD, as no page is left to show them.
  findView(PetSystemEnterView)!.destroy();
  game.advance(1000);
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ amount: 600 }] }]]);
});

it('shares one photo of the pet at a time, after the shutter', async () => {
  const game = await openPage();
  const capture = vi.spyOn(sdkPlatform()!, 'shareRecAreaWithCurSceneCapture').mockReturnValue();
  press(game, petPage().btnPhoto);
  const { btnShare } = findView(PetPhotoShareView)!;
  // After 300 ms the shutter is still running, so nothing has been captured.
  press(game, btnShare, 300);
  expect(capture).not.toHaveBeenCalled();
  press(game, btnShare);
  // Two taps so far, but a single capture: the second tap came while the first was in progress.
  expect(capture.mock.calls.map((call) => call[3])).toEqual([{ x: 110, y: 440, width: 500, height: 400 }]);
  // Calls the callback that was passed along with the capture, as the host does when a share ends.
  // That frees the button for the next one.
  capture.mock.calls[0]![6]!();
  press(game, btnShare);
  expect(capture).toHaveBeenCalledTimes(2);
  // The host never reports the end of the second share.
  game.advance(5000);
  press(game, btnShare);
  expect(capture).toHaveBeenCalledTimes(3);
});

it("keeps the player's dog in the photo frame, not a guest, and nothing opens by itself meanwhile", async () => {
  const game = await openPage();
  const { camera, petLayer } = homeMap();
  const dog = mapPet()!;
  // Another dog with the same pet id and place, so the id alone can't tell the two apart.
  const guest = petLayer.addChild(new PetItem(pet_id, dog.petPosId));
  // The guest came first.
  petLayer.addChild(dog);
  guest.pose(guest.petAniState);
  // Puts the guest far from the dog, so that framing the wrong one would show in the camera's
  // position.
  guest.moveToPos({ x: 0, y: 0 });
  dog.pose(dog.petAniState);
  const shown = vi.fn();
  press(game, petPage().btnPhoto);
  showInTurn(shown);
  // A copy, since the camera's own position object may change with the move below.
  const framed = { ...camera.position };
  // Centres on the dog on purpose: if the photo view had framed it already, the position stays the
  // same.
  camera.mapViewMoveToFast(camera.centredOn(dog.centerPos));
  game.advance(2000);
  expect(framed).toEqual(camera.position);
  // The queued popup waits while the photo view is open, and is shown once after it closes.
  expect(shown).not.toHaveBeenCalled();
  press(game, findView(PetPhotoShareView)!.btnClose);
  game.advance(1000);
  expect(shown).toHaveBeenCalledOnce();
});

it('shares a finished area from the task list, once', async () => {
  const game = await testHome(1030101);
  const share = vi.spyOn(sdkPlatform()!, 'share').mockReturnValue();
  // Puts a finished area straight into the client's data, so that no tasks have to be played
  // first.
  Object.assign(homeData().shares, { areaShare: true, taskId: 10205 });
  press(game, homeControl()!.view.btnDoTask);
  press(game, taskButton(taskRows().length - 1));
  const { camera } = homeMap();
  // Opening the share brings the camera to the finished area, number 102.
  expect(camera.position).toEqual(camera.centredOn(getHouseAreaInfo(102)));
  const reopened = intercept('TRY_OPEN_TASK_LIST');
  press(game, findView(HomeShareView)!.btnReformDone);
  expect(share.mock.calls[0]![0].imagePath).toContain('home_share/1/101.jpg');
  // Sharing uses up the offer and asks once for the task list to open again.
  expect([homeData().shares.areaShare, reopened.length]).toEqual([false, 1]);
});

it('returns from the area travel to the pet that was shown there', async () => {
  const game = await openPage(undefined, Object.values(PetID));
  press(game, petPage().btnAreaTravel);
  const view = findView(PetTravelView)!;
  press(game, view.btnLeft);
  press(game, view.btnBack01);
  // The cat was chosen in the area travel, so the frame comes back with the cat's page and hasn't
  // built the dog's.
  expect([...findView(PetSystemEnterView)!.petSystemViewMap.keys()]).toEqual([PetID.DEFAULT_CAT]);
});

it('lets the cat travel and be photographed on its own, while the dog stays at home', async () => {
  const game = await openPage(undefined, Object.values(PetID));
  const [cat, frame] = [PetID.DEFAULT_CAT, findView(PetSystemEnterView)!];
  press(game, frame.btnLeft);
  const page = petPage(cat);
  // Reaches the cells through the cat's page, because buyButton looks at the dog's.
  for (const index of [0, 1, 2])
    press(game, page.activityList.getCell(index)!.getChildByName('btnDo')!, 2000);
  press(game, page.btnGo);
  // The dog stays on the map while the cat is gone, so each pet's absence follows its own travel.
  expect([!!mapPet(), !!mapPet(cat), page.labelOutText.text]).toEqual([
    true,
    false,
    expect.stringContaining('Pet2001'),
  ]);
  wait(game, 3 * MINUTE);
  press(game, page.btnActivityReceive, 2500);
  press(game, page.btnSeePhoto);
  // While the postcard is open the arrow to the other pet is hidden, and it returns once the photo
  // is saved.
  expect([page.imgPhoto.skin, frame.btnRight.visible]).toEqual([expect.stringContaining('cat'), false]);
  press(game, page.btnSavePhoto);
  expect([page.photoList.array.length, !!mapPet(cat), frame.btnRight.visible]).toEqual([1, true, true]);
  press(game, page.btnPhoto);
  const { camera } = homeMap();
  const framed = { ...camera.position };
  // Centring on the cat must leave the camera where the photo view put it, which shows that the
  // cat was framed and not the dog.
  camera.mapViewMoveToFast(camera.centredOn(mapPet(cat)!.centerPos));
  expect(framed).toEqual(camera.position);
});
