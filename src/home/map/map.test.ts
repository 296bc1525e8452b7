/*
 * Plays the home map in a test game, whose time moves when a test calls `advance`. A test enters a
 * home at some building step, acts through notifications, requests or touches, lets the animations
 * run, and then reads the furniture, markers, outlines or camera. Waiting times matter: a short
 * one catches a change in progress, a long one lets it settle.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { getSubTaskInfo } from '#config/subTasks';
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { device, getTexture, loader, Node, OutlineShaderSprite, type Point } from '#engine';
import { tap, touch } from '#engine/input/testing';
import { buildUpTo } from '#server/home/building/buildUpTo';
import { damageFurniture } from '#server/home/building/damage';
import { recordNotifications } from '#testing/notifications';
import { enterHome, homeScene, testHome } from '#testing/testHome';
import { sendReqRepairPos } from '../building/repairs';
import { sendRequestDoTask } from '../building/steps';
import { sendReqChooseArea } from '../building/tasks';
import { homeData } from '../data/homeData';
import { getHouseAreaInfo } from '../tables/houses';
import { getHomeTaskPosInfo } from '../tables/positions';

const map = () => homeScene().homeMap!;
const posOf = (step: number) => getSubTaskInfo(step)!.logicPosId[0]!;
/**
 * Gives the full id with its level and colour, such as `pos_101_sofa_1_a`, or undefined where no
 * furniture has been drawn.
 */
const shownAt = (prefix: string) => map().furniture.itemAt(prefix)?.furnitureInfo.posId;
const RICH = { coin: 100_000, star: 60 };
/** Long enough for the farthest furniture to appear. */
const FURNISHED = 6000;

// The device flag and the spies on shared objects outlive a test, so they would change the
// behaviour of the next one.
afterEach(() => {
  device.miniGame = false;
  vi.restoreAllMocks();
});

/** Drags from the middle of the screen by these steps, one per frame. */
function dragBy(...steps: Point[]): void {
  // This one point is moved along, so steps add up: -100 and then 0 give x = 260 twice, and the
  // finger lifts where the last step ended.
  const at = { x: 360, y: 640 };
  touch('down', at);
  for (const { x, y } of steps) touch('move', Object.assign(at, { x: at.x + x, y: at.y + y }));
  touch('up', at);
}

it('shows the current area at once, masks the closed ones, and furnishes the rest later as it then is', async () => {
  const game = await testHome(1020101, RICH);
  const { camera, markers } = map();
  const earlier = posOf(1010102);
  expect(camera.position).toEqual(camera.centredOn(getHouseAreaInfo(102)));
  expect([...markers.masks.keys()]).toEqual([103, 104, 105, 106]);
  // Dirt is shown under the bare prefix, without a level. The earlier area is open but not
  // current, so its furniture is still waiting.
  expect([shownAt(posOf(1020101)), shownAt(earlier)]).toEqual([posOf(1020101), undefined]);

  // The level changes while the late drawing is pending. That drawing looks the position up again,
  // so it must show level 0 and not the look from the first build.
  homeData().updatePos(earlier, { level: 0 });
  // The pause is 800 ms plus 2 ms for each map unit, so 6000 ms reaches furniture up to 2600 units
  // away.
  game.advance(FURNISHED);
  expect([shownAt(earlier), shownAt(posOf(1010101))]).toEqual([`${earlier}_0`, undefined]);
});

it('sweeps and builds where steps are done, also when one interrupts the way to another', async () => {
  const game = await testHome(1010101, RICH);
  const sounds = recordNotifications('PLAY_EFFECT');
  const [dirt, furniture] = [posOf(1010101), posOf(1010102)];
  // The camera starts elsewhere, so the first step has a way to go. The second is sent before any
  // time passes and interrupts it.
  map().camera.mapViewMoveToFast({ x: 2000, y: 2000 });
  sendRequestDoTask(1010101);
  sendRequestDoTask(1010102);
  game.advance(FURNISHED);

  const item = map().furniture.itemAt(furniture)!;
  expect([shownAt(dirt), shownAt(furniture)]).toEqual([undefined, `${furniture}_1`]);
  // The build animation must leave the piece in its resting state. The table holds scales in
  // percent, hence the division by 100.
  expect([item.alpha, item.scaleY, item.y]).toEqual([
    1,
    item.furnitureInfo.scaleY / 100,
    item.furnitureInfo.y,
  ]);
  // Comparing the whole filtered list also proves that neither sound plays twice.
  expect(sounds.map(([, name]) => name).filter((name) => name === 'ui_sweep' || name === 'ui_build')).toEqual(
    ['ui_sweep', 'ui_build'],
  );
});

it('ends on the last of several quick previews, with a set over the colour', async () => {
  const game = await testHome(1030101, RICH);
  game.advance(FURNISHED);
  // Needs a position that has a set piece, because the fourth case puts a set on.
  const posId = Object.keys(game.player.home.looks).find(
    (prefix) => game.server!.table('home/set')[`${prefix}_x`],
  )!;
  const wear = (set_id: string) => notify('REQ_SET_POS_SET_LOCAL', { set_info: [{ pos_id: posId, set_id }] });
  // The cases share one home, so each starts from the look that the last one left. In the second,
  // preview 2 asks for `_1_b`, which is still the recorded look while the piece leaves for `_1_a`.
  // Without the check for movement it would be taken as already shown, and the piece would end on
  // `_1_a`.
  const shown = [[1, 2], [1, 2, 0, 2], [1, 0], ['2019_chunjie'], ['']].map((previews) => {
    for (const preview of previews) {
      if (typeof preview === 'string') wear(preview);
      else notify('REQ_SET_POS_COLOR_LOCAL', { posId, color: preview });
      // Shorter than a change of look, so that the next preview comes in the middle of one.
      game.advance(100);
    }
    game.advance(2000);
    return shownAt(posId)!.slice(posId.length);
  });
  expect(shown).toEqual(['_1_b', '_1_b', '_1', '_x', '_1']);
  // Previews are local: neither the colours nor the set that were tried on count as paid for.
  expect(homeData().posInfo.get(posId)).toMatchObject({ paidColor: [0], paidSet: [] });
});

it("shows a neighbour's trick as it happens, until it is repaired", async () => {
  const game = await testHome(1020101, RICH);
  game.advance(FURNISHED);
  const prefix = damageFurniture(game.server!, game.player, game.as('bob').player)!;
  game.advance(100);
  const item = map().furniture.itemAt(prefix)!;
  expect([item.isDamaged(), homeData().needFixPos.get(prefix)?.damageInfo.player_id]).toEqual([true, 'bob']);

  sendReqRepairPos(prefix);
  game.advance(4000);
  // The same item is checked before and after, since a repair fixes the piece in place and doesn't
  // replace it.
  expect([item.isDamaged(), item.children[0]!.visible, homeData().hasNeedRepairPos()]).toEqual([
    false,
    false,
    false,
  ]);
});

it('marks the listed steps, with points and outlines, and keeps a point that stays', async () => {
  await testHome(1010101, RICH);
  const { points } = map().markers;
  const { outlines } = map().outlines;
  const colours: number[][] = [];
  // Kept before the spy replaces it, so that outlines are still really initialised.
  const { init } = OutlineShaderSprite.prototype;
  vi.spyOn(OutlineShaderSprite.prototype, 'init').mockImplementation(function (
    this: OutlineShaderSprite,
    image,
  ) {
    // Read before the real `init` runs, to catch the colour that the outline has at the moment its
    // image arrives.
    colours.push(this.shaderValue.lightColor);
    init.call(this, image);
  });
  const list = (...ids: number[]) =>
    notify(
      'SHOW_GREEN_POINT',
      ids.map((subTaskId) => ({ subTaskId })),
    );
  // The row with id 0 stands for no step and must add no point.
  list(0, 1010101, 1010102);
  const stays = points.get(posOf(1010102));
  list(1010102, 1010103);
  expect([...points.keys()]).toEqual([posOf(1010102), posOf(1010103)]);
  // It has to be the same object: a new point would play its appearance again.
  expect(points.get(posOf(1010102))).toBe(stays);
  expect([...outlines.keys()]).toEqual([...points.keys()]);
  expect(colours, 'black until the next frame').not.toContainEqual([0, 0, 0]);
  // Without this, the check above would also pass if no outline had ever been initialised.
  expect(colours).not.toHaveLength(0);
  notify('HIDE_GREEN_POINT');
  expect([points.size, outlines.size, stays!.destroyed]).toEqual([0, 0, true]);
});

it('brings the listed steps into sight, but leaves a camera that sees them where it is', async () => {
  const game = await testHome(1010101, RICH);
  const { camera } = map();
  const list = () => {
    notify('HIDE_GREEN_POINT');
    notify('SHOW_GREEN_POINT', [...homeData().shownTask!.subTask.values()]);
    game.advance(3000);
  };
  camera.mapViewMoveToFast({ x: 2000, y: 2000 });
  list();
  // A copy, so that it keeps these numbers if the camera changes its position object in place.
  const found = { ...camera.position };
  expect(camera.isInSight(getHomeTaskPosInfo(posOf(1010101))!)).toBe(true);
  // A shift of 40 units keeps the step in sight. If listing it moved the camera anyway, the shift
  // would be lost.
  camera.mapViewMoveToFast({ x: found.x + 40, y: found.y });
  list();
  expect(camera.position).toEqual({ x: found.x + 40, y: found.y });
});

it('reports taps on furniture, but not a drag that starts there', async () => {
  const game = await testHome(1010102, RICH);
  game.advance(FURNISHED);
  const item = map().furniture.itemAt(posOf(1010102))!;
  const clicks = recordNotifications('FURNITURE_CLICKED');
  const { x, y } = item.localToGlobal({ x: item.width / 2, y: item.height / 2 });
  touch('down', { x, y });
  // Furniture listens with `strict`, so 12 pixels are enough to make this a drag and not a tap.
  touch('move', { x: x + 12, y });
  touch('up', { x: x + 12, y });
  // Lets the camera come to rest after the drag, before the piece is tapped where it then is.
  game.advance(2000);
  tap(item);
  expect(clicks.map(([, clicked]) => clicked === item)).toEqual([true]);
});

it('takes a long drag from the button that it started on, but not a sloppy tap', async () => {
  const game = await testHome(1020101, RICH);
  game.advance(FURNISHED);
  // It surrounds the point (360, 640) where drags start. Even the drag of 80 ends at x = 440,
  // inside its right edge at 460, so length decides and not leaving the button.
  const button = map().addChild(new Node().pos(260, 540).size(200, 200));
  const clicked: number[] = [];
  for (const x of [20, 80]) {
    // The listener of the previous round has to go, or it would report the second drag too.
    button.offAll().onClick(button, () => clicked.push(x));
    dragBy({ x, y: 0 });
  }
  expect(clicked).toEqual([20]);
});

it('loads only the looks that are shown, and releases them with the home', async () => {
  const game = await testHome(1020501, RICH);
  const looks = ['_1', '_1_a'].map((look) => `game/${getHomeTaskPosInfo(`pos_101_sofa${look}`)!.res}`);
  const loaded = () => looks.map((path) => getTexture(path) !== null);
  // The sofa is shown at level 1 in its first colour; the texture of the other colour must not
  // have been requested.
  expect(loaded()).toEqual([true, false]);
  notify('SWITCH_SCENE', { from: SceneEnum.HOME_SCENE, to: SceneEnum.GAME_SCENE });
  game.advance(1000);
  expect(loaded()).toEqual([false, false]);
});

it('downloads furniture again that has failed to load', async () => {
  const game = await testHome(1020501, RICH);
  game.advance(FURNISHED);
  const sofa = map().furniture.itemAt('pos_101_sofa')!;
  // Completes every request at once with null, as a failed download does.
  const offline = vi.spyOn(loader, 'request').mockImplementation((_, __, { complete }) => complete(null));
  notify('REQ_SET_POS_COLOR_LOCAL', { posId: 'pos_101_sofa', color: 1, extData: { doAni: false } });
  game.advance(3000);
  // From here on loading works again, so the next attempt of the piece itself can succeed.
  offline.mockRestore();
  expect(sofa.isMissing).toBe(true);
  game.advance(4000);
  expect([sofa.isMissing, sofa.isLoaded, shownAt('pos_101_sofa')]).toEqual([false, true, 'pos_101_sofa_1_a']);
});

it('lets a tap through the empty corners of an image', async () => {
  const game = await testHome(1020101, RICH);
  game.advance(FURNISHED);
  const sofa = map().furniture.itemAt('pos_101_sofa')!;
  const { width, height } = sofa;
  // Both corners lie within the rectangle of the image, so hits must depend on its pixels.
  expect([
    sofa.covers(2, 2),
    sofa.covers(width - 2, height - 2),
    sofa.covers(width * 0.3, height * 0.6),
  ]).toEqual([false, false, true]);
});

it('shows a visitor the area being built while the usual view is locked', async () => {
  const game = await testHome();
  buildUpTo({ server: game.server!, player: game.as('bob').player }, 3010101);
  const { camera } = enterHome(game, 'bob').homeMap!;
  // The usual view of house 3 is nearest to an area that is still locked, so the camera falls back
  // to the current area, 301.
  expect(camera.position).toEqual(camera.centredOn(getHouseAreaInfo(301)));
});

it('unmasks a chosen area that the player had been led to look at', async () => {
  const game = await testHome(1020101, RICH);
  // Area 102 gets no mask from the first build at this step, so the test adds one itself.
  map().markers.createAreaMask(102, getHomeTaskPosInfo('mask_102')!);
  sendReqChooseArea(102);
  game.advance(100);
  // The entry goes at once, while the image itself is still fading.
  expect(map().markers.masks.has(102)).toBe(false);
});

// Moving the finger left moves the camera right. A flick glides on: 10 of the 160 units come from
// the drag and 150 from the glide, against 65 in a mini-game host. A drag that rests has no speed
// at the end, so it stops at 1100.
it.each([
  { what: 'a tap', from: 1000, steps: [-4], to: 1004 },
  { what: 'a drag that rests', from: 1000, steps: [-100, 0], to: 1100 },
  { what: 'a flick', from: 1000, steps: [-10], to: 1160 },
  { what: 'a flick in a mini-game host', from: 1000, steps: [-10], to: 1075, miniGame: true },
  { what: 'a flick beyond the far edge', from: 2000, steps: [-50], to: 2000 },
  { what: 'a short flick away from the near edge', from: 0, steps: [-7, -3], to: 0 },
])('moves the camera after $what', async ({ from, steps, to, miniGame = false }) => {
  const game = await testHome(1020101, RICH);
  const { camera, tiledmap } = map();
  game.advance(2000);
  device.miniGame = miniGame;
  camera.mapViewMoveToFast({ x: from, y: 1000 });
  dragBy(...steps.map((x) => ({ x, y: 0 })));
  game.advance(1100);
  expect(camera.position).toEqual({ x: to, y: 1000 });
  // The map moves against the camera, by the scaled distance.
  expect(tiledmap.x).toBeCloseTo(-to * camera.scale);
});

it('ignores a press during an animated move, also when it is released afterwards', async () => {
  const game = await testHome(1020101, RICH);
  const { camera } = map();
  const target = camera.centredOn(getHomeTaskPosInfo(`${posOf(1010102)}_1`)!);
  game.advance(2000);
  camera.mapViewMoveToAni(target);
  touch('down', { x: 360, y: 640 });
  // The move has ended by now, but the finger is still down. The press began during it, so what
  // follows must not drag the camera off its target.
  game.advance(3000);
  touch('move', { x: 100, y: 400 });
  touch('up', { x: 100, y: 400 });
  game.advance(1100);
  expect(camera.position).toEqual(target);
});
