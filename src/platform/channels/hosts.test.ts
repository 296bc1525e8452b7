import { afterEach, describe, expect, it, vi } from 'vitest';
import { GameLanguageSupport } from '#config/GameLanguageSupport';
import { currentPlayer } from '#core/currentPlayer';
import { gameConfig } from '#core/gameConfig';
import { Box, clock, device, type Handler, stage } from '#engine';
import type { StandIn } from '#testing/hosts/StandIn';
import { testHost } from '#testing/hosts/testHost';
import { intercept } from '#testing/notifications';
import { useTables } from '#testing/testTables';
import { miniHost } from '../miniHost';
import { createOrder } from '../pay/createOrder';
import { SPECIAL_ENTRY } from '../SPECIAL_ENTRY';
import { serverLink } from '../serverLink';
import { compareVersion } from './compareVersion';
import { createOrJoinChatGroup } from './facebook/chatGroup';
import { fsdk } from './facebook/FBSDK';
import type { ShareCard } from './hostInterface';
import { type InsertAd, oppoHost } from './oppo/OppoHost';

const refuses = (host: StandIn) => Object.assign(host, { consents: false });
/**
 * Empties the record while reading it, so a second call in the same test sees only what came after
 * the first.
 */
const names = (recorded: [string, unknown?][]) => recorded.splice(0).map(([name]) => name);

/** Returns a function that gives the record of the last auth request. */
function watchAuth(): () => unknown {
  // The record is the third argument of signIn. It is looked up when the returned function is
  // called, so one watcher serves several logins and gives undefined before the first.
  const signIn = vi.spyOn(serverLink.now, 'signIn');
  return () => signIn.mock.lastCall?.[2];
}

// The spies sit on objects that the tests share, such as serverLink.now and gameConfig, and would
// otherwise leak into the next test.
afterEach(() => vi.restoreAllMocks());

// Parts count as numbers: 1.10.1 is newer than 1.9.0 because 10 - 9 is positive, although it sorts
// lower as text. 1.9 and 1.9.0 agree as far as both go, so the lengths decide: 2 - 3 = -1.
it.each([
  ['12.23', '12.24', -1],
  ['1.10.1', '1.9.0', 1],
  ['1.9', '1.9.0', -1],
  ['2.0', '1.9.0', 1],
  ['1.9.0', '1.9.0', 0],
])('compares version %s with %s', (first, second, sign) => {
  // Only the sign is compared, because the size of the difference carries no meaning.
  expect(Math.sign(compareVersion(first, second))).toBe(sign);
});

describe('WeChat', () => {
  it('keeps one profile button until the player consents or the login ends', async () => {
    const host = await testHost('wechat', {}, refuses);
    // Two logins follow each other while the player refuses, and a single button must be left, not
    // one for each login.
    await host.connect();
    await host.signIn();
    expect([host.buttons.size, host.game.connection.authFinished]).toEqual([1, false]);
    // A login that fails must take its button away with it.
    host.standIn.failures.login = { errMsg: 'offline' };
    await host.connect();
    expect(host.buttons.size).toBe(0);
    host.standIn.failures.login = undefined;
    // A working login brings the button back, so that the tap after consent has something to hit
    // and can finish the auth.
    await host.connect();
    host.standIn.consents = true;
    await host.tapButtons();
    expect([host.buttons.size, host.game.connection.authFinished]).toEqual([0, true]);
  });
});

it.each([
  ['qq', true],
  ['qq', false],
  ['baidu', false],
] as const)('asks for the profile once in a run (%s, consents: %s)', async (name, consents) => {
  const auth = watchAuth();
  const host = await (await testHost(name, {}, (standIn) => Object.assign(standIn, { consents }))).signIn();
  // The second login must neither show a button nor wait for an answer, whatever the player chose
  // the first time.
  await host.connect();
  expect([host.buttons.size, host.game.connection.authFinished]).toEqual([0, true]);
  // Spreading `false` adds nothing, so the name is expected only from a player who consented.
  expect(auth()).toMatchObject({ is_user_info_auth: consents, ...(consents && { name: host.account }) });
});

describe('Baidu', () => {
  it('signs in anonymously and without a profile', async () => {
    const auth = watchAuth();
    const host = await testHost('baidu', {}, refuses);
    // An empty failure object is enough to make the call fail, which the record shows as
    // is_login_sync: false. The swan id still identifies the player, and the host's login is never
    // called.
    host.standIn.failures.isLoginSync = {};
    await host.signIn();
    expect(auth()).toMatchObject({
      channel: 'bd',
      swanid: 'swan',
      is_login_sync: false,
      is_user_info_auth: false,
    });
    expect([host.game.connection.authFinished, host.standIn.callsOf('login')]).toEqual([true, []]);
  });

  it('signs in on a host that has no profiles', async () => {
    const host = await testHost('baidu');
    // Both ways to a profile are removed, and the login must finish without one instead of
    // waiting.
    Object.assign(miniHost()!, { getUserInfo: undefined, createUserInfoButton: undefined });
    await host.connect();
    expect(host.game.connection.authFinished).toBe(true);
  });

  it('asks players of an old app to update it', async () => {
    const host = await testHost('baidu', {}, ({ system }) =>
      Object.assign(system, { host: 'baiduboxapp', version: '12.23' }),
    );
    const shown = intercept('SHOW_MSG');
    await host.connect();
    // No request for the swan id means that the login stopped at the message.
    expect([names(shown), host.standIn.callsOf('getSwanId')]).toEqual([['SHOW_MSG'], []]);
  });

  it('returns to the login once at the play-time limit, however often the player has signed in', async () => {
    // Signing in twice would expose a listener added at each login: the single event below would
    // then switch the scene twice.
    const host = await (await (await testHost('baidu')).signIn()).signIn();
    const switches = intercept('SWITCH_SCENE');
    host.standIn.emit('antiAddiction', { state: 1, msg: '' });
    expect(switches).toMatchObject([['SWITCH_SCENE', { data: { type: 'ADDICTION_LIMIT' } }]]);
    expect(host.game.connection.isStopped).toBe(true);
  });
});

describe('ByteDance', () => {
  it('tries six times, and accepts an anonymous code at any attempt', async () => {
    const host = await testHost('bytedance');
    const { standIn } = host;
    standIn.failures.login = { errMsg: 'no' };
    await host.connect();
    // Long enough for all the retries. The first attempt forces a login and the five after it
    // don't.
    await host.advance(6000);
    expect(standIn.callsOf('login').map(({ force }) => force)).toEqual([
      true,
      false,
      false,
      false,
      false,
      false,
    ]);
    // The code is fetched while login still fails. It is then put inside the failure, so the host
    // reports an error that carries an anonymous code, and the login must accept it.
    const code = standIn.loginCode();
    await host.advance();
    standIn.failures.login = { anonymousCode: await code };
    await host.connect();
    expect(host.game.connection.authFinished).toBe(true);
  });

  it.each([
    ['an expired session', (host: StandIn) => Object.assign(host.failures, { checkSession: {} })],
    ['iOS', (host: StandIn) => Object.assign(host.system, { platform: 'iOS' })],
  ])('ends an order with a message on %s', async (_, prepare) => {
    const host = await (await testHost('bytedance', {}, prepare)).signIn();
    const sent = intercept('SHOW_MSG', 'SHOW_TIPS', 'ORDER_FAILED');
    host.channel.createOrder('12001');
    await host.advance();
    // The player may be told by a message box or by tips, so the pattern accepts both; what counts
    // is that it comes before ORDER_FAILED.
    expect(names(sent)).toEqual([expect.stringMatching(/^SHOW/), 'ORDER_FAILED']);
  });

  it('ends an order whose session the host never checks', async () => {
    const host = await (await testHost('bytedance')).signIn();
    const ends = intercept('ORDER_FAILED');
    // The host neither succeeds nor fails here, so only a time limit can end the order. The three
    // minutes below are enough to reach it.
    miniHost()!.checkSession = () => {};
    host.channel.createOrder('12001');
    clock.advance(180_000);
    await host.advance();
    expect(names(ends)).toEqual(['ORDER_FAILED']);
  });

  it.each([
    [false, 1, 'SEND_ORDER_PAY'],
    [true, 0, 'ORDER_FAILED'],
  ])(
    "prepares an order of the game's own service, and reports its payment (cancelled: %s)",
    async (cancels, result, end) => {
      const host = await (await testHost('bytedance')).signIn();
      // The spy is set after the sign-in, and only the last two requests are compared, so earlier
      // traffic doesn't matter. Result 1 reports a payment and 0 a cancelled one.
      const [ask, ends] = [vi.spyOn(serverLink.now, 'ask'), intercept('SEND_ORDER_PAY', 'ORDER_FAILED')];
      host.cancels = cancels;
      createOrder(host.channel, '12001', 1);
      await host.advance();
      expect([names(ends), ask.mock.calls.map(([name, args]) => [name, args]).slice(-2)]).toMatchObject([
        [end],
        [
          ['market/prepare_pay', { currency: 'CNY', roleid: host.account }],
          ['market/pay_result', { result }],
        ],
      ]);
    },
  );

  it('gives up a short recording, keeps a long one, and follows the host at its time limit', async () => {
    const host = await (await (await testHost('bytedance')).signIn()).signIn();
    const recorder = host.channel.screenRecorder!;
    const sent = intercept('START_VEDIO', 'END_VEDIO', 'GIVE_UP_VEDIO');
    // tryToRecord starts a recording and, when called again, stops it. The two lengths lie on
    // either side of the minimum: 2900 ms is given up and 3100 ms is kept.
    for (const ms of [2900, 3100]) {
      recorder.tryToRecord();
      clock.advance(ms);
      recorder.tryToRecord();
    }
    expect(names(sent)).toEqual(['START_VEDIO', 'GIVE_UP_VEDIO', 'START_VEDIO', 'END_VEDIO']);
    recorder.tryToRecord();
    // Here the host ends the recording by itself. The recorder must notice, and share the video at
    // the path that came with the event.
    host.standIn.emit('recordStop', { videoPath: 'long.mp4' });
    expect(recorder.recording).toBe(false);
    recorder.shareVideo();
    expect(host.standIn.callsOf('share')).toMatchObject([
      { extra: { videoPath: 'long.mp4', videoTopics: [] } },
    ]);
  });
});

describe('Facebook', () => {
  it("starts without payments if the publisher's SDK fails", async () => {
    const host = await testHost('facebook', {}, ({ failures }) => Object.assign(failures, { tsInit: {} }));
    // Waits for the whole start-up, which also shows that the game starts despite the failure.
    await new Promise<void>((ready) => host.channel.onLanguageInitReady(ready));
    expect(host.channel.payable()).toBe(false);
  });

  it('reports when the game is hidden and shown, and greets a returning player only after a pause', async () => {
    const host = await testHost('facebook');
    const shown = intercept('SHOW_MSG', 'PLATFORM_ON_HIDE', 'PLATFORM_ON_SHOW');
    // No pause precedes this hide and show, so both are reported and no greeting appears.
    stage.event('visibilitychange', false);
    stage.event('visibilitychange', true);
    expect(names(shown)).toEqual(['PLATFORM_ON_HIDE', 'PLATFORM_ON_SHOW']);
    host.standIn.emit('hide');
    stage.event('visibilitychange', true);
    expect(names(shown)).toEqual(['PLATFORM_ON_SHOW', 'SHOW_MSG']);
  });

  // The setting "auto" follows the locale, "en" wins over a Chinese locale, and an unknown setting
  // gives CN_TRA even for an English one.
  it.each([
    ['auto', 'zh_CN', GameLanguageSupport.CN_TRA],
    ['auto', 'fr_FR', GameLanguageSupport.EN],
    ['en', 'zh_TW', GameLanguageSupport.EN],
    ['klingon', 'en_US', GameLanguageSupport.CN_TRA],
  ])('chooses the language for the setting %s and the locale %s', async (setting, locale, language) => {
    const { channel } = await testHost('facebook');
    vi.spyOn(gameConfig, 'default_language', 'get').mockReturnValue(setting);
    fsdk().getLocale = () => locale;
    expect(channel.getLocale()).toBe(language);
  });

  it('reports a subscription to the server', async () => {
    const host = await (await testHost('facebook')).signIn();
    const sent = intercept('BOT_UPDATE');
    host.channel.trySubscribeBot();
    await host.advance();
    // fb_push is the server's side of the subscription, so it shows that the request arrived and
    // not just that the notification was sent.
    expect([names(sent), host.game.player.fb_push]).toEqual([['BOT_UPDATE'], true]);
  });

  it('times out a pending switch to a chat, and replaces a chat that has expired', async () => {
    const host = await testHost('facebook');
    const shown = intercept('SHOW_MSG');
    createOrJoinChatGroup('family', 'chat');
    // The switch is checked once a second and given up at the eleventh check after the first, so
    // 20 seconds are more than enough.
    clock.advance(20_000);
    // The error is seen at the first check, which runs at once, so the new group is matched
    // without moving the clock.
    host.standIn.failures.switch = { code: 'INVALID_PARAM' };
    createOrJoinChatGroup('family', 'chat');
    expect([names(shown), host.standIn.callsOf('matchPlayer')]).toEqual([['SHOW_MSG'], ['family']]);
  });
});

it('shows an interstitial in place of a banner on Oppo, and makes a new one after hiding it', async () => {
  const { channel } = await testHost('oppo');
  const calls: string[] = [];
  oppoHost()!.createInsertAd = () => {
    const note = (call: string) => () => void calls.push(call);
    // Registering onLoad replaces the empty load with the channel's callback, so a later load()
    // counts as loaded at once and the calls are recorded in a fixed order.
    const ad: InsertAd = {
      load() {},
      onLoad: (load) => Object.assign(ad, { load }),
      show: note('show'),
      destroy: note('destroy'),
    };
    calls.push('create');
    return ad;
  };
  channel.watchBannerAD(stage);
  channel.watchBannerAD(stage);
  channel.hideBannerAD();
  channel.watchBannerAD(stage);
  // The second request shows the existing ad again without creating one. Hiding destroys it, so
  // the third has to create another.
  expect(calls).toEqual(['create', 'show', 'show', 'destroy', 'create', 'show']);
});

describe('QQ', () => {
  it.each([true, false])(
    'asks again later only if the player refused their profile (consents: %s)',
    async (consents) => {
      const host = await (
        await testHost('qq', {}, (standIn) => Object.assign(standIn, { consents }))
      ).signIn();
      const shown = intercept('SHOW_CHANNEL_AUTH_VIEW');
      host.channel.event('ASK_FOR_EVALUATE');
      // The login finishes either way; a refusal only means that the evaluation event brings up
      // the request for the profile again.
      expect([host.game.connection.authFinished, shown.length]).toEqual([true, consents ? 0 : 1]);
    },
  );

  it('centres a banner of at least 300 pixels on its placeholder, and replaces the last one', async () => {
    const { channel, standIn } = await testHost('qq');
    // The placeholder is narrower than the minimum, so the banner overhangs it on both sides: its
    // centre is at 100 + 200 / 2 = 200, and 200 - 300 / 2 puts the left edge at 50.
    const placeholder = stage.addChild(Object.assign(new Box(), { x: 100, y: 900, width: 200, height: 80 }));
    channel.watchBannerAD(placeholder);
    channel.watchBannerAD(placeholder);
    expect(standIn.callsOf('createBannerAd')[1]!.style).toEqual({ width: 300, left: 50, top: 900 });
    expect(standIn.callsOf('destroyBanner')).toHaveLength(1);
  });
});

describe('Huawei', () => {
  it('reports when play begins and ends, and applies the limit for minors', async () => {
    const host = await testHost('huawei', {}, (standIn) => Object.assign(standIn, { isAdult: false }));
    const limited = vi.fn();
    stage.on('ADDICT_LIMIT_TRRIGER', limited, limited);
    await host.signIn();
    // Each event is sent twice, and the repeats must not be reported: the sign-in begins play, the
    // first hide ends it and the first show begins it again.
    for (const event of ['hide', 'hide', 'show', 'show']) host.standIn.emit(event, {});
    await host.advance();
    const events = host.standIn.callsOf('submitPlayerEvent');
    expect(events.map(({ eventType }) => eventType)).toEqual(['GAMEBEGIN', 'GAMEEND', 'GAMEBEGIN']);
    // The end of play carries the id given to its beginning, and the player's age data is asked
    // for once although play begins twice.
    expect([events[1]!.eventId, host.standIn.callsOf('getPlayerExtraInfo').length]).toEqual(['play1', 1]);
    expect(limited).toHaveBeenCalledOnce();
  });
});

it('logs in again from the message of a failed login, but not from an older one', async () => {
  const host = await testHost('4399');
  const shown = intercept('SHOW_MSG') as [string, { onConfirm: Handler }][];
  host.standIn.failures.tsLogin = { errMsg: 'offline' };
  await host.connect();
  await host.connect();
  host.standIn.failures.tsLogin = undefined;
  // The newest message goes first. Its button makes the third tsLogin, which succeeds, and the
  // older message's button must then do nothing, so the count stays at 3.
  for (const [, { onConfirm }] of shown.reverse()) {
    onConfirm.run();
    await host.advance();
    expect([host.game.connection.authFinished, host.standIn.callsOf('tsLogin').length]).toEqual([true, 3]);
  }
});

it("passes the unified SDK's show event on, once under each of its names", async () => {
  const host = await testHost('4399');
  // One array collects the intercepted notification and both stage events, and also serves as the
  // listeners' owner, so the comparison below checks their order too.
  const received: unknown[] = intercept('PLATFORM_ON_SHOW');
  for (const name of ['platform_on_show', 'PLATFORM_ON_SHOW'] as const)
    stage.once(name, received, () => received.push(name));
  host.standIn.emit('show', { scene: 7 });
  expect(received).toEqual([['PLATFORM_ON_SHOW', { scene: 7 }], 'platform_on_show', 'PLATFORM_ON_SHOW']);
});

it("takes a Vivo player's name from the host until they have one in the game", async () => {
  const host = await (await testHost('vivo')).signIn();
  expect(currentPlayer()?.nickname).toBe(host.account);
  // A name chosen in the game must survive the next login, which supplies the host's name again.
  currentPlayer()!.updateNickname('Biscuit');
  await host.signIn();
  expect(currentPlayer()?.nickname).toBe('Biscuit');
});

describe('Corrib', () => {
  it('reports the first ad that brought the player, in one login', async () => {
    const auth = watchAuth();
    const host = await testHost('corrib');
    // The second ad arrives before any login has taken the first, so it is ignored. Of "77.x", the
    // part before the dot becomes the ad's id, while the query keeps the full text.
    for (const weixinadinfo of ['77.x', '88'])
      host.standIn.emit('show', { scene: 1045, query: { weixinadinfo } });
    await host.signIn();
    expect(auth()).toMatchObject({
      channel_extra: { wx_sence: 1045, wx_adinfoid: '77' },
      query: { weixinadinfo: '77.x' },
    });
    await host.signIn();
    // The first login used the source up, so this one sends an empty object.
    expect(auth()).toHaveProperty('channel_extra', {});
    const [forward] = host.standIn.callsOf<() => ShareCard>('onShareAppMessage');
    expect(JSON.parse(forward!().query.replace('linkParams=', ''))).toMatchObject({ user_id: host.account });
  });

  it('takes iOS payments through customer service, in its opening hours', async () => {
    // The player starts without diamonds, so any delivery shows up in the balance.
    const host = await testHost('corrib', { diamond_cnt: 0 }, ({ system }) =>
      Object.assign(system, { system: 'iOS 17' }),
    );
    await host.signIn();
    host.channel.addSpecialEntry(SPECIAL_ENTRY.IOS_PAY_BY_CS);
    host.channel.createOrder('12001');
    await host.advance();
    // The order itself ends at once, but the goods still arrive through the server after the
    // payment by customer service.
    expect([device.ios, host.standIn.callsOf('payByCS')]).toMatchObject([true, [{ amount: 60 }]]);
    expect(host.game.player.diamond_cnt).toBeGreaterThan(0);

    // Tests start on a Monday at 20:00.
    const isOpen = (MARKET_CONTROL_IOS_OPEN_HOUR: number[]) => {
      useTables({ 'global/args': { MARKET_CONTROL_IOS_OPEN_DAY: [1], MARKET_CONTROL_IOS_OPEN_HOUR } });
      return host.channel.checkIosPayByCS();
    };
    // At 20:00 the range 20 to 21 is open, 10 to 20 has just closed because its end is exclusive,
    // and in the last list 20 opens a range that has no end and so never applies.
    expect(
      [
        [20, 21],
        [10, 20],
        [10, 12, 20],
      ].map(isOpen),
    ).toEqual([true, false, false]);
  });
});
