/*
 * Checks on which hosts the account centre offers a customer service button, and what a tap on it
 * does there. Each test goes through `openCentreOn`, which installs a simulated host and leaves in
 * `restore` the steps that undo it; `afterEach` runs them, so that the next test starts from the
 * former channel. Time is simulated too, so pages are looked up only after `game.advance` has let
 * them open or close.
 */
import { existsSync } from 'node:fs';
import { afterEach, expect, test, vi } from 'vitest';
import { UserCenterView } from '#account/userCenter/UserCenterView';
import { CHANNELS } from '#content/channels';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { ChooseServerView } from '#login/serverChoice/ChooseServerView';
import { SDKFactory } from '#platform/SDKFactory';
import { sdkPlatform, setSdkPlatform } from '#platform/sdkPlatform';
import { closeView, findView } from '#scene/view/openView';
import { HOST_GLOBALS, type StandInName } from '#testing/hosts/globals';
import { TestHost } from '#testing/hosts/testHost';
import { testGame } from '#testing/testGame';
import { useTables } from '#testing/testTables';
import { CDN } from '#tools/content/cdn';
import { WechatServiceGuideView } from './faq/WechatServiceGuideView';

/**
 * Does nothing at first, so that `afterEach` can run even if the first test fails before a host is
 * installed.
 */
let restore = () => {};
afterEach(() => restore());

/** Opens the account centre, and has the game run on a channel from here on. */
async function openCentreOn(name: StandInName) {
  const game = await testGame();
  const host = new TestHost(game);
  // Read before anything is changed, because `restore` has to put back these values.
  const [channel, type] = [sdkPlatform(), SDKFactory.cur_sdk];
  restore = () => {
    closeView(UserCenterView);
    vi.unstubAllGlobals();
    SDKFactory.set_cur_sdk(type);
    setSdkPlatform(channel);
  };
  // The globals, channel and SDK type are all in place before the centre is opened, so that its
  // button reflects the chosen host.
  for (const [key, api] of Object.entries(HOST_GLOBALS[name](host.standIn))) vi.stubGlobal(key, api);
  setSdkPlatform(null);
  SDKFactory.set_cur_sdk(CHANNELS[name].sdk_target);
  SDKFactory.getSDK();
  notify('SHOW_USER_CENTER_VIEW');
  game.advance(500);
  return { game, host, centre: findView(UserCenterView)! };
}

test.each(['baidu', 'oppo', 'qq', 'xiaomi', 'vivo', 'huawei', '4399', 'facebook'] as const)(
  'the account centre has no button for a service that %s lacks',
  async (name) => {
    expect((await openCentreOn(name)).centre.btnOut.visible).toBe(false);
  },
);

test('on WeChat the button opens the host’s conversation, with a card whose image exists', async () => {
  const { host, centre } = await openCentreOn('wechat');
  tap(centre.btnOut);
  const [image] = host.standIn.callsOf('customerService').map(({ sendMessageImg }) => sendMessageImg);
  expect(existsSync(`${CDN}/${image}`)).toBe(true);
});

test('on Corrib the button opens the guide', async () => {
  const { game, centre } = await openCentreOn('corrib');
  tap(centre.btnOut);
  game.advance(500);
  tap(findView(WechatServiceGuideView)!.btnDone);
  game.advance(500);
  expect(findView(WechatServiceGuideView)).toBeNull();
});

test('ByteDance’s native button is there whenever no page covers the account centre', async () => {
  const { game, host, centre } = await openCentreOn('bytedance');
  // Performs an action, gives pages 600 ms to open or close, and returns how many native buttons
  // the host then has.
  const buttonsAfter = (act: () => void) => {
    act();
    game.advance(600);
    return host.buttons.size;
  };
  expect([centre.btnOut.visible, host.buttons.size]).toEqual([true, 1]);
  expect(buttonsAfter(() => tap(centre.btnServer))).toBe(0);
  expect(buttonsAfter(() => closeView(ChooseServerView))).toBe(1);
  // Without an announcement there is only a tip.
  useTables({});
  expect(buttonsAfter(() => tap(centre.btnGonggao))).toBe(1);
  expect(buttonsAfter(() => tap(centre.btnClose))).toBe(0);
});
