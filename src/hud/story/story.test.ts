/*
 * Plays the opening story inside a real login against the test server, and checks how it advances,
 * how it ends and who gets to see it. The count of `novice_plot_end` reports serves as the measure
 * of progress: one for each turned page and one for the end.
 */
import { expect, it } from 'vitest';
import { ConfProxy } from '#config/ConfProxy';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { newcomer } from '#server/hud/guides/progress';
import { recordNotifications } from '#testing/notifications';
import { prepareGame, useServerTables } from '#testing/testConnection';
import { enterScene, openLogin, testGame } from '#testing/testGame';
import { NovicePlotView } from './NovicePlotView';

/**
 * Recording starts before the view appears, so that no report is missed.
 */
async function startStory() {
  const game = await prepareGame(newcomer());
  openLogin(game);
  useServerTables(game);
  ConfProxy.needPullConf = false;
  const tracked = recordNotifications('SEND_EVENT_TRACKING');
  game.until(() => findView(NovicePlotView) !== null);
  const reports = () =>
    tracked.filter(([, body]) => (body as { sub_kind: string }).sub_kind === 'novice_plot_end').length;
  return { game, view: findView(NovicePlotView)!, reports };
}

it('plays six pages by itself while the login waits, and is then marked as seen', async () => {
  const { game, reports } = await startStory();
  // Long enough to turn five pages and reach the sixth, which hasn't been turned yet. Hence five
  // reports and a story that isn't marked as seen.
  game.advance(30_000);
  expect([getRunningScene()!.sceneType, reports(), game.player.plot_seen]).toEqual([
    SceneEnum.LOGIN,
    5,
    false,
  ]);
  enterScene(game);
  // The last page adds two reports, for its turn and for the end. A skip from there would have
  // added just one.
  expect([reports(), game.player.plot_seen]).toEqual([7, true]);
});

it('a tap turns the page only after its animation, and skipping ends the story once', async () => {
  const { game, view, reports } = await startStory();
  // The first page is still animating, so this tap must do nothing.
  tap(view);
  expect(reports()).toBe(0);
  game.advance(2400);
  tap(view);
  expect(view.juqing2.isPlaying).toBe(true);
  tap(view.btnSkip);
  // The story has already ended, so this second skip adds no report: one turned page and one end
  // make 2.
  view.skip();
  enterScene(game);
  expect([reports(), game.player.plot_seen]).toEqual([2, true]);
});

// Either property alone, laid over a newcomer's data, is enough to leave the story out.
it.each([{ plot_seen: true }, { star: 1 }])('is left out for a player with %o', async (state) => {
  const started = recordNotifications('START_PLOT');
  await testGame({ ...newcomer(), ...state });
  expect(started).toEqual([]);
});
