/*
 * Drives the debug tools through taps on a running test game: commands that go to the server,
 * actions that stay in the client, and the log overlay. The game is shared by all the tests, while
 * each gets a scene of its own. Game time moves only where a test advances it or waits with
 * `until`.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { getRunningScene } from '#core/scene/currentScene';
import { type Label, type Node, stage } from '#engine';
import { tap, touch } from '#engine/input/testing';
import { debugMode } from '#log/debugMode';
import { endOrder } from '#market/orders/cash';
import { sdkPlatform } from '#platform/sdkPlatform';
import { getChildEx } from '#scene/lookup';
import type { UIScene } from '#scene/UIScene';
import { getMediator } from '#scene/VexaMediator';
import { findView } from '#scene/view/openView';
import { testLogin } from '#testing/testChannel';
import { type TestGame, testGame } from '#testing/testGame';
import { testScene } from '#testing/testScene';
import type { LogPanel } from './LogPanel';
import { LogPanelMediator } from './LogPanelMediator';
import { ShowDebugPanel } from './ShowDebugPanel';
import { showWizardView, WizardView } from './WizardView';

let game: TestGame;
let scene: UIScene;

beforeAll(async () => {
  game = await testGame();
  // Let the home's entry checks end.
  game.advance(2000);
  // Every test builds its own scene, so the home that the game started with goes first.
  getRunningScene()!.destroy();
  game.connection.testLogin = testLogin;
});
beforeEach(() => {
  scene = testScene();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // `ShowDebugPanel` returns at once without this flag.
  debugMode.IS_DEBUG = true;
});
afterEach(() => {
  debugMode.IS_DEBUG = false;
  vi.restoreAllMocks();
  scene.destroy();
});
// The log panel hangs on the stage, not on a scene, so destroying the scenes doesn't remove it.
afterAll(() => stage.destroyChildren());

function openPanel(): WizardView {
  showWizardView();
  game.advance(500);
  return findView(WizardView)!;
}

it('sends a command from the table, shows the response, and reopens after hiding', () => {
  const panel = openPanel();
  // Relies on the order of the command table: its first row starts the maintenance, its second
  // ends it.
  const [maintenance, open] = panel.wizardList.children.map((cell) => cell.getChildAt(0)!);
  tap(maintenance!);
  game.until(() => game.server!.maintenance);
  game.advance(500);
  const box = scene.views.at(-1)!;
  expect((getChildEx(box, 'labContent') as Label).text).toBe('the server is in maintenance');
  box.destroy();

  tap(panel.btnClose);
  game.advance(500);
  expect([panel.visible, panel.destroyed]).toEqual([false, false]);
  // The same instance comes back, because closing only hides it.
  expect(openPanel()).toBe(panel);
  tap(open!);
  game.until(() => !game.server!.maintenance);
});

it('runs client-side commands', () => {
  const panel = openPanel();
  const { log, warn } = console;
  tap(panel.btnLogSwitch);
  const muted = [console.log !== log, console.warn !== warn];
  // Puts the methods back before the check, so that the console isn't left muted if it fails.
  Object.assign(console, { log, warn });
  expect(muted).toEqual([true, true]);

  const createOrder = vi.spyOn(sdkPlatform()!, 'createOrder').mockReturnValue();
  panel.JellyTokenInput.text = '6001';
  tap(panel.doItemOrderTest);
  // Ends the first order before the same product is ordered again.
  endOrder('6001');
  tap(panel.doSendItemTest);
  expect(createOrder.mock.calls).toEqual([
    ['6001', 1, { package_id: 0 }],
    ['6001', 1, { package_id: 0, purpose: 'send', player_id: game.userId }],
  ]);
});

it('shows the log overlay in debug mode only', () => {
  const panelNow = () => getMediator<LogPanelMediator>(LogPanelMediator.NAME)?.view as LogPanel | undefined;
  debugMode.IS_DEBUG = false;
  ShowDebugPanel('secret');
  expect(panelNow()).toBeUndefined();

  debugMode.IS_DEBUG = true;
  ShowDebugPanel();
  const { logPanel, labAnchor, labLogSwitch, labDrag, boxSettting } = panelNow()!;
  expect(logPanel.children).toEqual([]);
  for (let line = 0; line < 250; line++) ShowDebugPanel(`line ${line}`);
  const texts = (logPanel.children as Node[] as Label[]).map(({ text }) => text);
  expect([texts.length, texts.at(-1)]).toEqual([200, 'line 249']);
  expect(logPanel.scrollValue).toBe(logPanel.scrollMax);

  tap(labAnchor);
  // The anchor key has just turned scrolling off, so the next line must leave the panel at the
  // top.
  logPanel.scrollValue = 0;
  ShowDebugPanel('unseen');
  expect(logPanel.scrollValue).toBe(0);
  tap(labLogSwitch);
  expect(logPanel.visible).toBe(false);

  tap(labDrag);
  // Read after the tap, which starts the drag and clears the box's `right` and `bottom`.
  const { x, y } = boxSettting;
  const grip = labDrag.localToGlobal({ x: labDrag.width / 2, y: labDrag.height / 2 });
  touch('move', { x: grip.x - 40, y: grip.y - 20 });
  expect([boxSettting.x - x, boxSettting.y - y, labDrag.text]).toEqual([-40, -20, 'Drag Stop']);
  tap(labDrag);
  // The second tap has ended the drag, so a move back to the start must leave the box at -40.
  touch('move', grip);
  expect(boxSettting.x - x).toBe(-40);
});
