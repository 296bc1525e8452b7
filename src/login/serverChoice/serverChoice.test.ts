/*
 * Tests the server selection through taps on the real page, within a simulated game whose time
 * moves only when a test advances it. The first test checks the order and grouping of the rows;
 * the second switches servers and logs in again. Both start from the page that `beforeEach` opens,
 * and keep `view` pointing to the current one, because the helpers read it.
 */
import { beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import type { Button, Label, List, Node } from '#engine';
import { tap } from '#engine/input/testing';
import { accounts, setRoleInfo } from '#net/accounts';
import { PlayerProxy } from '#player/PlayerProxy';
import { getChildEx } from '#scene/lookup';
import { findView, openView } from '#scene/view/openView';
import { recordNotifications } from '#testing/notifications';
import { enterScene, type TestGame, testGame } from '#testing/testGame';
import { MessageBoxUI } from '#ui/message/MessageBoxUI';
import { ChooseServerView } from './ChooseServerView';

let game: TestGame;
let view: ChooseServerView;

const role = (server_id: number, star: number) => ({
  server_id,
  star,
  user_id: `role${server_id}`,
  icon: '',
  name: 'Rex',
  gender: 1,
});

beforeEach(async () => {
  game = await testGame();
  openView(ChooseServerView);
  // The page doesn't exist right after `openView`, so wait for it, then give it half a second to
  // settle before anything is tapped.
  game.until(() => findView(ChooseServerView) !== null);
  game.advance(500);
  view = findView(ChooseServerView)!;
});

const listOf = (box: Node, name = 'listQu') => box.getChildByName<List>(name)!;
/**
 * Advances the time first, so that the list has drawn its cells for the latest data.
 */
const texts = (list: List, label: string) => {
  game.advance(50);
  return list.children.map((cell) => (getChildEx(cell, label) as Label).text);
};

test('lists the best roles first, then recommended servers, and groups all servers in tens', () => {
  setRoleInfo([role(3, 50), role(7, 80)]);
  Object.assign(accounts, { serverCount: 25, recommandServer: [7, 9] });
  notify('EVNET_ON_SERVER_LIST');
  const recommended = listOf(view.boxRecommend);
  // Server 7 leads with 80 stars, then comes 3 with 50, then 9, which is only recommended. Server
  // 7 is recommended too but appears once. Names count from one, hence 8, 4 and 10.
  expect(texts(recommended, 'labelRankNum')).toEqual(['8区', '4区', '10区']);
  expect(recommended.children.map((cell) => cell.getChildByName('msgNew')!.visible)).toEqual([
    true,
    false,
    true,
  ]);
  tap(view.tabAll);
  const groups = listOf(view.boxAll, 'list_tab');
  // The 25 servers make three groups, and the last label still runs to 30 although that group
  // holds just servers 20 to 24.
  expect(texts(groups, 'title')).toEqual(['1区-10区', '11区-20区', '21区-30区']);
  tap(groups.children[2]!);
  expect(texts(listOf(view.boxAll), 'labelRankNum')).toEqual(['21区', '22区', '23区', '24区', '25区']);
});

/** Taps a server's row and returns the buttons of the prompt, if one appears. */
function choose(server: number): Button[] {
  // The server must be in the recommended list, since its position there selects the row to tap.
  const list = listOf(view.boxRecommend);
  game.advance(50);
  tap(list.children[list.array.indexOf(server)]!);
  game.advance(500);
  const box = getRunningScene()!.views.find((one) => one instanceof MessageBoxUI);
  // The buttons come back as cancel, then confirm. An empty array means that no prompt appeared.
  return box ? ['btnCancel', 'btnConfirm'].map((name) => getChildEx(box.twoBtnBox, name) as Button) : [];
}

test('creates a role on a new server, and reuses the existing role on a known one', () => {
  const reported = recordNotifications('SHOW_TIPS');
  const me = () => PlayerProxy.getCurPlayerProxy();
  const first = me().userId;
  // The player is on server 0 already, so both taps give a tip instead of a prompt. The array is
  // evaluated from left to right, so the count includes both.
  expect([choose(0), choose(0), reported.length]).toEqual([[], [], 2]);
  const [cancel] = choose(2);
  tap(cancel!);
  game.advance(500);
  tap(choose(2)[1]!);
  enterScene(game);
  // The new role's id is the first one with the server appended.
  expect([me().lsid, me().userId]).toEqual([2, `${first}.2`]);

  // Logging in again has replaced the scene, so the page must be opened and found anew.
  openView(ChooseServerView);
  game.advance(500);
  view = findView(ChooseServerView)!;
  tap(choose(0)[1]!);
  enterScene(game);
  expect([me().lsid, me().userId]).toEqual([0, first]);
});
