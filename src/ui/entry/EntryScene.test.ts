/*
 * Runs a small scene through the real scene switch and checks what happens between entering and
 * being entered: cover, loading, waiting indicator, timeout and diary page. `GardenScene` and a
 * stage listener write to `steps`, so the order of the hooks can be compared as one list. Time
 * passes only through the clock, and the durations in the tests come from the scene's timeouts and
 * the cover's animations. Two device flags choose the path: `pc` stands in for cached files here,
 * and a low performance level delays the removal of the cover.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, device, loader, type Node, release, stage, useHost, useLayouts } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { takeErrors } from '#engine/host/headless.setup';
import { SceneCommand } from '#scene/SceneCommand';
import { sceneClasses } from '#scene/sceneClasses';
import { recordNotifications } from '#testing/notifications';
import { testScene } from '#testing/testScene';
import { StartTipLoading } from '../waiting/StartTipLoading';
import { TipLoading } from '../waiting/TipLoading';
import { EntryScene } from './EntryScene';
import { homeDiary } from './homeDiary';
import { LoginDaysUI, SecenAniUI } from './pages';

let steps: string[];
const ear = {};

class GardenScene extends EntryScene {
  static readonly NAME = 'GardenScene';
  override readonly sceneType = SceneEnum.HOME_SCENE;
  protected override readonly group = 'HOME_BASE';

  /**
   * The background must exist before `super.init()`, which may show it immediately when no cover
   * is needed.
   */
  override init(): void {
    this.createDefaultSceneBg('bg/garden.jpg');
    super.init();
  }
  protected override createFirstViews(): void {
    steps.push('views');
  }
  protected override onPrepairFinishAniCompelete(): void {
    super.onPrepairFinishAniCompelete();
    steps.push('finished');
  }
}

const enter = () =>
  notify('SWITCH_SCENE', {
    from: SceneEnum.NONE,
    to: SceneEnum.HOME_SCENE,
    data: { houseUserId: 'ann', isOwnHouse: true },
  });
/**
 * Gives undefined when the scene has no such view, despite the cast.
 */
const find = <T extends Node>(Page: new () => T) =>
  getRunningScene()!.views.find((view) => view instanceof Page) as T;

beforeAll(() => {
  testScene();
  SceneCommand.register();
  sceneClasses.set(SceneEnum.HOME_SCENE, GardenScene);
});
beforeEach(() => {
  steps = [];
  // Marks the diary as shown, so that a scene gets the ordinary cover unless a test says
  // otherwise.
  homeDiary.showed = 1;
  stage.once('SCENE_ENTERED', ear, () => steps.push('entered'));
});
afterEach(() => {
  // Drops the listener if the scene was never entered; otherwise it would write to the next test's
  // steps.
  release(ear);
  device.isPerformanceLevelLow = false;
  device.pc = false;
});

it('prompts the player to log in again when its files fail to load', () => {
  const received = recordNotifications('SHOW_MSG');
  // A host without files makes every load fail. `back` restores the previous one.
  const back = useHost(headlessFiles({}));
  device.pc = true;
  enter();
  // Failed loads are retried silently until the timeout of 135 seconds: nothing is heard at 134,
  // and the prompt comes by 136.
  clock.advance(134_000, 500);
  expect([received, steps]).toEqual([[], []]);
  clock.advance(2000);
  back();
  expect(received).toEqual([['SHOW_MSG', expect.objectContaining({ key: 'scene_failed' })]]);
});

it('shows the waiting indicator when the screen stays empty, until the scene is ready', () => {
  const { maxLoader } = loader;
  // Needed before the loader is stopped below, or the indicator itself would lack its images.
  StartTipLoading(); // loads its images
  clock.advance(100);
  loader.maxLoader = 0; // a slow network
  device.pc = true;
  enter();
  clock.advance(900);
  expect(find(TipLoading)).toBeUndefined();
  clock.advance(200);
  expect(find(TipLoading)).toBeDefined();
  loader.maxLoader = maxLoader;
  // Restoring the limit doesn't start the queued loads by itself in this test; this call sets them
  // going.
  loader.next();
  clock.advance(1000);
  expect([steps, find(TipLoading)]).toEqual([['views', 'finished', 'entered'], undefined]);
});

it('enters immediately when all files are cached', () => {
  device.pc = true;
  enter();
  clock.advance(200);
  expect([steps, find(SecenAniUI)]).toEqual([['views', 'finished', 'entered'], undefined]);
  // `createDefaultSceneBg` hides the background, so this proves that the path without a cover
  // reveals it too.
  expect(getRunningScene()!.views[0]!.visible).toBe(true);
});

it('covers the scene while it loads, and removes the cover when it is ready', () => {
  device.isPerformanceLevelLow = true;
  enter();
  clock.advance(200);
  const page = find(SecenAniUI);
  expect([page.startani.isPlaying, page.tipsBox.visible, steps]).toEqual([true, false, []]);
  // The opening animation takes 18 frames at 30 per second, 600 ms. Only when it completes is the
  // group loaded and are the views built, after which the closing animation starts.
  clock.advance(700);
  expect([page.endani.isPlaying, steps]).toEqual([true, ['views']]);
  clock.advance(700);
  expect([steps, page.destroyed]).toEqual([['views', 'finished', 'entered'], false]);
  // On a low-end device the cover outlives the scene's entry by 4 seconds.
  clock.advance(4000);
  expect(page.destroyed).toBe(true);
});

it('builds nothing more when the player leaves before the cover has loaded', () => {
  const continued = vi.spyOn(GardenScene.prototype, 'onPrepairStarAniCompelete' as never);
  device.isPerformanceLevelLow = true;
  enter();
  // The second switch replaces the first scene while its cover is still loading. Only the second
  // may continue, hence one call.
  enter();
  expect(continued).not.toHaveBeenCalled();
  clock.advance(1000);
  expect(continued).toHaveBeenCalledOnce();
});

it('prompts the player to log in again when the scene fails to build', () => {
  const received = recordNotifications('SHOW_MSG');
  device.isPerformanceLevelLow = true;
  enter();
  // The hooks report through `push`, so it serves to break one: 'views' passes, 'finished' throws.
  // The error comes before `finished` clears the timeout, so the player still gets the prompt.
  vi.spyOn(steps, 'push')
    .mockReturnValueOnce(1)
    .mockImplementationOnce(() => {
      throw new Error('a view is broken');
    });
  clock.advance(136_000, 500);
  expect([takeErrors().length, received]).toEqual([
    1,
    [['SHOW_MSG', expect.objectContaining({ key: 'scene_failed' })]],
  ]);
});

it('a scene that reloads before its cover is removed is entered again', () => {
  device.isPerformanceLevelLow = true;
  enter();
  clock.advance(1800);
  // Empties the list as well, so the next check sees only the reload.
  expect(steps.splice(0)).toEqual(['views', 'finished', 'entered']);
  (getRunningScene() as GardenScene).playPrepairStartAni();
  clock.advance(1800);
  // 'entered' is missing because the listener was registered with `once` and has been used up, not
  // because the scene stopped short.
  expect(steps).toEqual(['views', 'finished']);
  clock.advance(4000);
  expect(find(SecenAniUI)).toBeUndefined();
});

it("shows the day's page of the diary once", () => {
  device.pc = true;
  // A diary that is due gets its cover even when all files are cached.
  Object.assign(homeDiary, { days: 12, showed: 0 });
  enter();
  clock.advance(200);
  const page = find(LoginDaysUI);
  // The diary's opening lasts 600 ms plus 2500 ms for reading, so the glaze, `children[0]`, is in
  // place at 0 and the page doesn't count as shown yet. That happens when closing begins.
  clock.advance(2500);
  expect([page.children[0]!.y, homeDiary.showed]).toEqual([0, 0]);
  clock.advance(1500);
  expect([homeDiary.showed, steps.at(-1), find(LoginDaysUI)]).toEqual([1, 'entered', undefined]);
});

it('enters without a cover when that cannot be built', () => {
  device.isPerformanceLevelLow = true;
  // Without layouts the cover's constructor throws. The error is reported once and the scene goes
  // on uncovered.
  useLayouts({});
  enter();
  clock.advance(200);
  expect([takeErrors().length, steps]).toEqual([1, ['views', 'finished', 'entered']]);
});
