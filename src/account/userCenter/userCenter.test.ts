/*
 * Runs the user centre page in a test game and compares what it shows, stores and sends with what
 * is expected. Before each test the game, the scene and an empty store are set up anew, and
 * `notified` starts to record tips and announcement requests. `open` then shows the page on top of
 * that, so whatever the page reads while opening has to be stored or installed before the call.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { stage, storage, useHost } from '#engine';
import { memoryStore } from '#engine/host/plain';
import { tap } from '#engine/input/testing';
import { getReadAnounceId } from '#login/announcement/announcements';
import { AppIOSSDK } from '#platform/native/AppIOSSDK';
import { sdkPlatform, setSdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { closeView, findView, openView } from '#scene/view/openView';
import { NativeShell } from '#testing/hosts/NativeShell';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import { UserCenterView } from './UserCenterView';

const tip = (text: string) => ['SHOW_TIPS', { text }];

let notified: ReturnType<typeof intercept>;
let game: TestGame;
beforeEach(async () => {
  game = await testGame();
  testScene();
  useHost({ storage: memoryStore() });
  notified = intercept('SHOW_TIPS', 'TRIGGER_ANNOUCE');
});
afterEach(() => stage.destroyChildren());

/**
 * Time passes only as the test advances it, so 500 ms are given for the page to open before it is
 * looked up.
 */
function open(): UserCenterView {
  openView(UserCenterView);
  game.advance(500);
  return findView(UserCenterView)!;
}

test('the newest announcement has a badge until it was opened', () => {
  const newest = getReadAnounceId();
  const view = open();
  const badge = view.btnGonggao.getChildByName('imgRedpoint')!;
  expect(badge.visible).toBe(true);
  tap(view.btnGonggao);
  // `splice(0)` also empties the record, so the check after the second tap counts only what that
  // tap has sent.
  expect([badge.visible, notified.splice(0)]).toEqual([false, [['TRIGGER_ANNOUCE', newest]]]);

  useTables({});
  game.advance(600);
  tap(view.btnGonggao);
  expect([badge.visible, notified.length, storage.get('read_annouceid')]).toEqual([false, 1, String(newest)]);
});

test('the page follows a change of the name', () => {
  const view = open();
  PlayerProxy.getCurPlayerProxy().updateNickname('Pip');
  expect(view.labName.text).toBe('Pip');
});

test('settings show their stored values, and a tip when changed', () => {
  // Stored as text and before the page opens, so that the button starts unselected and the tap
  // switches it on.
  storage.set('recommend_switch', 'false');
  const view = open();
  expect([view.btnRecommend.selected, view.boxNotifications.visible]).toEqual([false, false]);
  tap(view.btnRecommend);
  game.advance(100);
  expect([storage.get('recommend_switch'), notified]).toEqual(['true', [tip('已经为你开启礼包智能推荐')]]);
  expect(game.player.wants_recommended).toBe(true);
});

test("an app has its shell's settings and user centre", () => {
  const before = sdkPlatform();
  const shell = new NativeShell('ios');
  const leave = shell.enter();
  shell.responses.getHasFeature = shell.responses.hasNotification = () => true;
  setSdkPlatform(new AppIOSSDK());
  const view = open();
  expect([view.btnUser.visible, view.boxTDID.visible]).toEqual([true, false]);
  // The TDID box stays hidden until this status arrives. Taking the status over is no change by
  // the player, so no tip may follow.
  notify('GET_TDID_STATUS_RET', { status: 1, message: '', methodId: 'getTDIDStatus', errorCode: 0 });
  expect([view.btnTDID.selected, view.boxTDID.visible, notified]).toEqual([false, true, []]);
  // Drops the calls made while the page opened, so that only those of the two taps are compared.
  shell.calls.length = 0;
  tap(view.btnTDID);
  tap(view.btnNotifications);
  game.advance(100);
  expect(shell.calls).toEqual([['tsExtendFunc:', '{"methodId":"openTDID"}']]);
  expect(notified).toEqual(['已经为你开启个性化广告', '已经为你关闭消息推送'].map(tip));
  expect(game.player.notices.on).toBe(false);
  // Destroying the stage's children doesn't undo the shell and the platform set here, so both are
  // put back for the next test.
  leave();
  setSdkPlatform(before);
});

test('the host’s native contact button covers the page’s button while the page is open', () => {
  const places: (number | string)[][] = [];
  const channel = sdkPlatform()!;
  channel.checkCreateKefuButton = (...place) => places.push(place.map(Math.round));
  channel.checkDestroyKefuButton = () => places.push(['gone']);
  stage.size(720, 1560);
  const view = open();
  const { x, y } = view.btnOut.localToGlobal({ x: 0, y: 0 });
  const place = [Math.round(x), Math.round(y)];
  notify('HIDE_KEFU');
  notify('SHOW_KEFU');
  closeView(UserCenterView);
  game.advance(1000);
  // Opening places the button, HIDE_KEFU removes it, SHOW_KEFU puts it back at the same spot and
  // closing removes it again.
  expect(places).toEqual([place, ['gone'], place, ['gone']]);
});
