/*
 * Plays through the consent prompt and the messenger invitation in a simulated game. Scene
 * switches are intercepted into `scenes`, so a refusal shows up as one entry there and consent as
 * none. Each test replaces just the channel or host functions that it needs, and `pass` lets
 * animations and promises finish in between.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import type { HostProfile, MiniHost, UserInfoButton } from '#platform/miniHost';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { sdkPlatform, set_cur_sdk } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import { AccountCommand } from './AccountCommand';
import { ChannelAuthView } from './authorize/ChannelAuthView';
import { BotQueryView } from './botQuery/BotQueryView';
import { checkBotVisible, popBotQueryView } from './botQuery/botQuery';

/**
 * The name in `userInfo` differs from the one in `rawData`, so the test can tell which of them
 * reaches the player. The spaces, braces and http address in `rawData` check the tidying: ' {Ann}'
 * must become 'Ann'.
 */
const profile: HostProfile = {
  userInfo: { nickName: 'Rex', avatarUrl: '' },
  rawData: JSON.stringify({ nickName: ' {Ann}', avatarUrl: 'http://host/ann.png', gender: 2, city: 'Wuhan' }),
  signature: 'woof',
  encryptedData: 'x',
  iv: 'y',
};

let scenes: unknown[];
let game: TestGame;
beforeEach(async () => {
  game = await testGame();
  testScene();
  scenes = intercept('SWITCH_SCENE');
  AccountCommand.register();
});
afterEach(() => {
  stage.destroyChildren();
  // The host and the SDK type are global, so a test that sets them would otherwise affect the next
  // one.
  Object.assign(globalThis, { wx: undefined });
  set_cur_sdk(SDK_TYPE.SDK_NULL);
});

/** Alternates between advancing frames and flushing promises. */
async function pass(): Promise<void> {
  // Ten rounds advance the game by 1000 in total. Taking turns matters because a promise may start
  // an animation whose end is awaited in turn.
  for (let i = 0; i < 10; i++) {
    game.advance(100);
    await Promise.resolve();
  }
}

async function ask(): Promise<ChannelAuthView> {
  notify('SHOW_CHANNEL_AUTH_VIEW');
  await pass();
  return findView(ChannelAuthView)!;
}

test('a player who consents keeps playing, and the server is notified', async () => {
  const channel = sdkPlatform()!;
  let answer = (_: HostProfile | null) => {};
  // Like a host that refuses overlapping requests, a second call answers the first with null. If
  // the second tap below got through, that null would count as a refusal and send the player to
  // the login.
  channel.getProfileData = (done) => {
    answer(null);
    answer = done;
  };
  let confirmed = 0;
  channel.on('AUTH_CONFIRMED', scenes, () => confirmed++);
  const view = await ask();
  // An impatient player taps again while the host's dialog is still loading.
  for (let taps = 0; taps < 2; taps++) {
    tap(view.btnAccept);
    game.advance(2000);
  }
  answer(profile);
  await pass();
  expect([view.destroyed, confirmed, scenes, game.player.profile_shared]).toEqual([true, 1, [], true]);
  const { name, icon, gender, city } = game.player;
  expect([name, icon, gender, city]).toEqual(['Ann', 'https://host/ann.png', 2, 'Wuhan']);
  expect(PlayerProxy.getCurPlayerProxy().nickname).toBe('Ann');
});

test('a player who declines returns to the login once the prompt has closed', async () => {
  const view = await ask();
  // The channel is not replaced here, so its own answer to the profile request leads to the
  // refusal, even though the accept button is tapped.
  tap(view.btnAccept);
  // The switch must wait for `closeComplete`, so nothing may be recorded straight after the tap.
  expect(scenes).toEqual([]);
  await pass();
  expect([view.destroyed, scenes.length, game.connection.authFinished]).toEqual([true, 1, false]);
});

test('a host without its own prompt receives the tap through its native button', async () => {
  let tapped = (_: Partial<HostProfile>) => {};
  const button: string[] = [];
  // It offers `createUserInfoButton` without `getUserProfile`, the combination that makes the view
  // choose the native button.
  const host: MiniHost = {
    createUserInfoButton: ({ style }) => {
      button.push(`${style.left} + ${style.width}`);
      const onTap: UserInfoButton['onTap'] = (heard) => {
        tapped = heard;
      };
      return { onTap, destroy: () => void button.push('gone') };
    },
  };
  Object.assign(globalThis, { wx: host });
  const view = await ask();
  expect(view.btnLabel.visible).toBe(false);
  tapped({ ...profile, signature: '' });
  await pass();
  // The button is 260 wide, so a left edge at 230 puts its centre at 360. Closing the page must
  // also remove it, which adds 'gone', and the answer must end as a refusal with one scene switch.
  expect([button, scenes.length]).toEqual([['230 + 260', 'gone'], 1]);
});

test('the messenger invitation is shown only on Facebook, and lets the entry sequence continue', async () => {
  const channel = sdkPlatform()!;
  const done: string[] = [];
  channel.canSubscribeBot = () => Promise.resolve(true);
  channel.trySubscribeBot = () => void done.push('subscribed');
  useTables({ 'module_switch/switch_info_simple': { BOT_QUERY_OPEN: 1 } });
  // The module switch is already on, so only the SDK type can make this false.
  expect(await checkBotVisible()).toBe(false);
  set_cur_sdk(SDK_TYPE.SDK_FACEBOOK);
  expect(await checkBotVisible()).toBe(true);
  popBotQueryView(() => done.push('ended'));
  await pass();
  tap(findView(BotQueryView)!.btnDone);
  await pass();
  // The order matters: the sequence may continue only after the button has been handled and the
  // page has ended.
  expect(done).toEqual(['subscribed', 'ended']);
});
