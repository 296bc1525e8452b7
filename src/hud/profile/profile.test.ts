/*
 * Drives the profile editor through taps and typing against a test connection, then compares the
 * server's player, the local proxy and the notifications heard. `open` must run first in each
 * test, since it sets the `game` and `page` that the other helpers use. The cases cover a full
 * save, a change of gender alone, untouched fields, names that are cut or not accepted, and
 * players who may not edit.
 */
import { expect, it } from 'vitest';
import { getCurConfProxy } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { clock, type List, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerCommand } from '#player/PlayerCommand';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testConnection } from '#testing/testConnection';
import { testScene } from '#testing/testScene';
import { GENDER } from '#util/gender';
import { DressCommand } from '../dress/DressCommand';
import { HeadCommand } from '../heads/HeadCommand';
import { EditInfoView } from './EditInfoView';

PlayerCommand.register();
DressCommand.register();
HeadCommand.register();

let game: TestGame;
let page: EditInfoView;
const me = () => PlayerProxy.getCurPlayerProxy();

async function open(state: Parameters<typeof testConnection>[0] = {}, prepare = () => {}) {
  game = await testConnection({ name: 'Ann', ...state });
  // Clears away pages that an earlier test left open, as the names that aren't accepted do.
  stage.destroyChildren();
  testScene();
  notify('FIRST_GET_USER_INFO');
  game.until(() => me().nickname !== '');
  // Runs once the player is known but before the page exists, because the page works out the right
  // to edit while it is being constructed.
  prepare();
  notify('QUERY_AVATAR_LIST');
  game.until(() => findView(EditInfoView)?.visible === true);
  page = findView(EditInfoView)!;
  // Also covers the avatar list's scroll, which happens 200 after the page is set up.
  game.advance(1000);
}

const save = () => {
  tap(page.btn_chat);
  game.advance(500);
};

function write(name: string): void {
  page.input_content.focus();
  // The text counts only after the blur that follows, which trims and shortens it.
  page.input_content.typed(name);
  page.input_content.blur();
}

function choose(list: List, index: number): void {
  tap(list.getCell(index)!);
  clock.tick(16);
}

it('changes reach the server and every view that shows the player', async () => {
  await open();
  const heard = recordNotifications('UPDATE_NICKNAME', 'UPDATE_TITLE', 'SHOW_KEFU');
  write('Biscuit');
  tap(page.btn_choose02);
  choose(page.list_icon, 4);
  tap(page.tabTitle);
  // Gives the query that the tab sends time to be answered.
  game.advance(200);
  expect([page.list_icon.visible, page.listTitle.array]).toEqual([false, ['71001', '71002']]);
  choose(page.listTitle, 1);
  tap(page.tabBubble);
  game.advance(200);
  choose(page.listBubble, 2);
  save();
  // Indexes count from 0, so avatar 4 is icon_5, title 1 is 71002 and bubble 2 is 72003.
  const changed = { icon: 'game/heads/icon_5.png', gender: GENDER.WOMAN, title: '71002', bubble: '72003' };
  expect(game.player).toMatchObject({ name: 'Biscuit', ...changed });
  const { nickname, userIcon, gender, title, bubble } = me();
  expect({ nickname, icon: userIcon, gender, title, bubble }).toEqual({ nickname: 'Biscuit', ...changed });
  // Sorted, so the test doesn't depend on the order of the notifications. SHOW_KEFU comes from the
  // page's destruction.
  expect([page.destroyed, heard.map(([name]) => name).sort()]).toEqual([
    true,
    ['SHOW_KEFU', 'UPDATE_NICKNAME', 'UPDATE_TITLE'],
  ]);
});

it('a new gender alone reaches the views too', async () => {
  await open({ gender: GENDER.MAN });
  // The same notification announces a new gender, even though the name stays.
  const heard = recordNotifications('UPDATE_NICKNAME');
  tap(page.btn_choose02);
  save();
  expect([heard.length, me().gender, me().nickname]).toEqual([1, GENDER.WOMAN, 'Ann']);
});

it('untouched fields are kept, even an avatar or name that could not be chosen here', async () => {
  // The name is over the limit and the picture isn't in the list. Neither may be shortened or
  // replaced when only the gender is saved.
  const own = { name: 'Ann of the Seven Green Hills', icon: 'https://host/ann.png' };
  await open(own);
  expect(page.list_icon.selectedIndex).toBe(-1);
  tap(page.btn_choose01);
  save();
  expect(game.player).toMatchObject({ ...own, gender: GENDER.MAN });
});

// Fourteen Latin letters or seven Chinese characters survive a cut, and exactly seven stay whole.
// Blanks are trimmed to nothing, which saving refuses. The last name fits and is shown as typed,
// but isn't accepted.
it.each([
  ['abcdefghijklmnopqrst', 'abcdefghijklmn...', 'abcdefghijklmn...'],
  ['小饼干船长的朋友', '小饼干船长的朋...', '小饼干船长的朋...'],
  ['小饼干船长的狗', '小饼干船长的狗', '小饼干船长的狗'],
  ['  ', '', 'Ann'],
  ['{"text_id":1}', '{"text_id":1}', 'Ann'],
])('the name %o is shown as %o and saved as %o', async (typed, shown, saved) => {
  await open();
  write(typed);
  expect(page.input_content.text).toBe(shown);
  save();
  // Where the name is still Ann, the save didn't go through and the page must have stayed open.
  expect([game.player.name, page.destroyed]).toEqual([saved, saved !== 'Ann']);
});

it.each([
  [
    'a guest',
    () => {
      me().is_anonymous = true;
      // With an empty table, the switch that lets guests edit isn't open.
      getCurConfProxy()!.setGeneralConfig('module_switch/switch_info_simple', {}, false);
    },
  ],
  ['a player whose name the channel gives', () => sdkPlatform()!.removeSpecialEntry(SPECIAL_ENTRY.EDIT_INFO)],
])('%s chooses only titles and bubbles', async (_, forbid) => {
  await open({}, forbid);
  const { boxTabs, boxEdit, input_content, listTitle } = page;
  expect([boxTabs.visible, boxEdit.visible, input_content.editable, listTitle.visible]).toEqual([
    ...[false, false, false, true],
  ]);
  // The title tab is the first one here, so its list is already filled. The choice is saved
  // without any request for name or gender.
  choose(listTitle, 0);
  save();
  expect([game.player.title, game.player.name, page.destroyed]).toEqual(['71001', 'Ann', true]);
});
