/*
 * Runs one set of tests for login, ads, orders and sharing against every simulated host, and then
 * a few on single hosts for timing and special cases. What hosts do differently stands in `ROWS`,
 * so the shared tests contain few exceptions. Time is advanced by hand, and the waits are chosen
 * to fall just before or after the limits in the code under test. Outcomes are collected in lists,
 * which also reveals a callback that runs twice.
 */
import { describe, expect, it, vi } from 'vitest';
import { gameConfig } from '#core/gameConfig';
import { claimCount, clock, soundManager } from '#engine';
import { touch } from '#engine/input/testing';
import { HOST_GLOBALS, type StandInName } from '#testing/hosts/globals';
import { type TestHost, testHost } from '#testing/hosts/testHost';
import { intercept } from '#testing/notifications';
import { useTables } from '#testing/testTables';
import { AD_POS } from '../AD_POS';
import { ShareActionType } from '../share/share';

interface Row {
  /** The host's operation that signs in. */
  login: string;
  /** The outcome of an ad that can't be loaded, and of one for a player with 79 stars. */
  noAd: 'success' | 'fail';
  /**
   * The test cancels the ad of such a player. With `free` no ad is involved and the outcome is
   * still success; with `ad` the cancellation counts and the outcome is a failure.
   */
  beginner: 'free' | 'ad';
  /** The outcome of a share that the player cancels. */
  cancelledShare: string[];
}

const unified: Row = { login: 'tsLogin', noAd: 'fail', beginner: 'ad', cancelledShare: ['success'] };
const wechat: Row = { login: 'login', noAd: 'success', beginner: 'free', cancelledShare: ['fail'] };
/**
 * Hosts start from one of two base rows and override what differs. The `Record` type demands a row
 * for each host name. An empty `cancelledShare` means that neither callback runs.
 */
const ROWS: Record<StandInName, Row> = {
  wechat,
  baidu: wechat,
  bytedance: { ...wechat, beginner: 'ad' },
  oppo: { ...wechat, noAd: 'fail' },
  facebook: { ...wechat, beginner: 'ad', cancelledShare: [] },
  qq: { ...unified, cancelledShare: ['fail'] },
  xiaomi: unified,
  vivo: unified,
  huawei: unified,
  '4399': unified,
  corrib: { ...unified, noAd: 'success', beginner: 'free' },
};
const DIAMOND_PACK = '12001';

/** Starts an operation and returns the callbacks that it has run. The wait outlasts Baidu's guard between ads. */
async function outcomes(host: TestHost, start: (success: () => void, fail: () => void) => void) {
  // The caller gets this same array, so a callback that runs after the wait still shows up in it.
  // The test of slow loading relies on that.
  const ran: string[] = [];
  start(
    () => ran.push('success'),
    () => ran.push('fail'),
  );
  await host.advance(3100);
  return ran;
}

const watchAd = (host: TestHost) =>
  outcomes(host, (...ends) => host.channel.reqWatchAd(AD_POS.REDBAG_AD, ...ends));

describe.each(Object.keys(HOST_GLOBALS) as StandInName[])('%s', (name) => {
  const row = ROWS[name];

  it("signs in the host's account, also after a reconnect, and only with a valid code", async () => {
    const host = await (await testHost(name)).signIn();
    const { connection } = host.game;
    expect([connection.authFinished, connection.userId]).toEqual([true, host.account]);
    // Corrib asks for the profile later.
    expect(host.game.player.name).toBe(name === 'corrib' ? '玩家' : host.account);
    await host.signIn();
    expect([connection.authFinished, host.buttons.size]).toEqual([true, 0]);

    // From here on the host hands out a code that has already been used for a session, which the
    // server has to refuse.
    const used = connection.sessionCode!;
    host.standIn.loginCode = async () => used;
    const refused = vi.fn();
    connection.on('EVENT_LOGIN_FAILED', refused, refused);
    await host.signIn();
    // This reason makes the login page sign in again by itself.
    expect([connection.authFinished, refused.mock.calls]).toEqual([false, [["{'status':'auth fail'}"]]]);
  });

  it('signs in once if connections are lost during the login, however the logins that they left behind end', async () => {
    const host = await testHost(name);
    const { standIn } = host;
    const loginCode = standIn.loginCode.bind(standIn);
    const ends = vi.fn();
    host.game.connection.on('EVENT_LOGIN_SUCCEEDED', ends, () => ends('signed in'));
    host.channel.on('EVENT_LOGIN_FAILED', ends, () => ends('failed'));
    // Holds back the host's answers, so that three logins are pending at the same time. The second
    // of them is going to be rejected.
    const hostAnswers: (() => void)[] = [];
    for (const answer of [loginCode, () => Promise.reject({ errMsg: 'offline' }), loginCode]) {
      standIn.loginCode = () => new Promise((done) => hostAnswers.push(() => done(answer())));
      await host.connect();
    }
    standIn.loginCode = loginCode;
    // The newest login is answered first. The older failure and the older success arrive after it
    // and must not have any effect.
    for (const send of hostAnswers.reverse()) send();
    // Outlasts a retry after 1000 ms, which a wrongly handled failure would start. Some hosts also
    // need a tap on a button before they give the profile.
    await host.advance(1100);
    await host.tapButtons();
    expect([host.game.connection.authFinished, ends.mock.calls]).toEqual([true, [['signed in']]]);
  });

  it('reports a login that the host refuses, once', async () => {
    const host = await testHost(name);
    // Messages and failure events go into the same list, so a length of 1 also rules out that both
    // report the same failure.
    const reports: unknown[] = intercept('SHOW_MSG');
    host.channel.on('EVENT_LOGIN_FAILED', reports, () => reports.push('failed'));
    host.standIn.failures[row.login] = { errMsg: 'offline' };
    await host.connect();
    // ByteDance needs the longest wait: its second attempt follows at once, and the four after
    // that come 1000 ms apart, so it gives up after 4000 ms.
    await host.advance(5000);
    expect([reports.length, host.game.connection.authFinished]).toEqual([1, false]);
  });

  it('ends each ad once, and leaves the sound on', async () => {
    const host = await (await testHost(name)).signIn();
    const silence = vi.spyOn(soundManager, 'silence');
    host.setStars(80);
    expect(await watchAd(host)).toEqual(['success']);
    host.cancels = true;
    expect(await watchAd(host)).toEqual(['fail']);
    host.setStars(79);
    // The player still cancels here, so a success can only come from a reward without an ad.
    expect(await watchAd(host)).toEqual([row.beginner === 'free' ? 'success' : 'fail']);
    host.setStars(80);
    host.standIn.failures.loadAd = host.standIn.failures.showAd = { code: 'ADS_NO_FILL' };
    expect(await watchAd(host)).toEqual([row.noAd]);
    // Looks for owners that asked for silence and still hold a claim. One left over after its ad
    // would keep the game mute.
    expect(silence.mock.calls.filter(([owner]) => claimCount(owner) > 0)).toEqual([]);
  });

  it('rewards an ad that stays open for five minutes while the game runs on below it', async () => {
    const host = await (await testHost(name)).signIn();
    host.setStars(80);
    host.standIn.around.confirm = () => {
      // Five minutes are far beyond the 15,000 ms allowed for loading, but within the 1,800,000 ms
      // for an ad that is showing. So the test fails if the loading limit stays in force after the
      // ad has appeared.
      clock.advance(300_000, 1000);
      return true;
    };
    expect(await watchAd(host)).toEqual(['success']);
  });

  it('gives up an ad that takes too long to load, says so, and never shows it', async () => {
    const host = await (await testHost(name)).signIn();
    host.setStars(80);
    const { standIn } = host;
    const run = standIn.run.bind(standIn);
    const loads: (() => void)[] = [];
    // Only `loadAd` is held up, until the test calls the collected functions. Other operations run
    // as usual.
    standIn.run = async (operation, ...call) => {
      if (operation === 'loadAd') await new Promise<void>((loaded) => loads.push(loaded));
      return run(operation, ...call);
    };
    // Some hosts have loaded one in advance.
    standIn.failures.showAd = { code: 'ADS_NOT_LOADED' };
    const tips = intercept('SHOW_TIPS');
    const ends = await watchAd(host);
    // Together with the 3100 ms that `watchAd` has waited, this makes 15,100 ms, just over the
    // limit of 15,000 ms.
    clock.advance(12_000);
    expect([ends, tips.length]).toEqual([[row.noAd], 1]);
    // Showing would work again from here on, and the list of calls is emptied, so a late attempt
    // to show the ad couldn't go unnoticed.
    standIn.failures.showAd = undefined;
    standIn.calls.length = 0;
    for (const loaded of loads) loaded();
    await host.advance();
    expect([ends, standIn.callsOf('showAd')]).toEqual([[row.noAd], []]);
  });

  it('delivers a paid order, and ends a cancelled one', async () => {
    const host = await (await testHost(name, { diamond_cnt: 0 })).signIn();
    const ends = intercept('SEND_ORDER_PAY', 'ORDER_FAILED');
    host.cancels = true;
    host.channel.createOrder(DIAMOND_PACK);
    await host.advance();
    // `splice(0)` also empties the list, so the check after the second order sees only that
    // order's notification.
    expect([ends.splice(0), host.game.player.diamond_cnt]).toEqual([
      [['ORDER_FAILED', { goodsId: DIAMOND_PACK }]],
      0,
    ]);
    host.cancels = false;
    host.channel.createOrder(DIAMOND_PACK);
    await host.advance();
    expect(ends).toEqual([['SEND_ORDER_PAY', { goodsId: DIAMOND_PACK }]]);
    expect(host.game.player.diamond_cnt).toBeGreaterThan(0);
  });

  it('shares a link, and reads the one that opened the game', async () => {
    const query = { share_type: 'forward', user_id: 'bob' };
    const host = await (await testHost(name, {}, ({ launch }) => Object.assign(launch, { query }))).signIn();
    expect(host.channel.getLaunchOptionsSync()?.query).toEqual(query);
    useTables({ 'share/action': { 1: { iShareType: ShareActionType.CHANNEL_SHARE } } });
    const message = { shareId: '1', title: 'Woof', query: 'user_id=rex', imagePath: 'card.png' };
    const share = () => outcomes(host, (...ends) => host.channel.share(message, ...ends));
    expect(await share()).toEqual(['success']);
    // Accepts any run of non-word characters between key and value, so the query may reach the
    // host as text or as an object.
    expect(JSON.stringify(host.standIn.callsOf('share'))).toMatch(/Woof.*user_id\W+rex/);
    host.cancels = true;
    expect(await share()).toEqual(row.cancelledShare);
  });
});

it('ends an ad without a report soon after the player is back in the game, and pays for a late report once', async () => {
  const host = await (await testHost('wechat')).signIn();
  host.setStars(80);
  const { standIn } = host;
  const emit = standIn.emit.bind(standIn);
  // Drops the host's close events. The original `emit` stays at hand to send them at a chosen
  // time.
  standIn.emit = (event, data) => event !== 'adClose' && emit(event, data);
  const ends: string[] = [];
  const touchGame = () => {
    for (const kind of ['down', 'up'] as const) touch(kind, { x: 10, y: 10 });
    clock.advance(100);
  };
  const watch = async (name: string) => {
    host.channel.reqWatchAd(
      AD_POS.REDBAG_AD,
      () => ends.push(`${name} paid`),
      () => ends.push(`${name} unpaid`),
    );
    await host.advance(1000);
    // A touch before the ad has covered the game doesn't count.
    touchGame();
    // Takes the clock past the 15,000 ms during which touches are ignored. The next touch then
    // starts the wait of 5000 ms for the report.
    clock.advance(60_000);
    expect(ends.filter((end) => end.startsWith(name))).toEqual([]);
    touchGame();
  };
  await watch('first');
  // The wait runs out after 5000 ms and the ad ends unpaid. The report that comes after it must
  // not add a reward.
  clock.advance(6000);
  emit('adClose', { isEnded: true });
  await watch('second');
  // This report arrives within the 5000 ms, so it pays. The 6000 ms that follow show that the
  // expired wait doesn't end the request again.
  clock.advance(1000);
  emit('adClose', { isEnded: true });
  clock.advance(6000);
  expect(ends).toEqual(['first unpaid', 'second paid']);
});

it('refuses a second ad while one is playing', async () => {
  const host = await (await testHost('wechat')).signIn();
  host.setStars(80);
  const [first, second] = await Promise.all([watchAd(host), watchAd(host)]);
  expect([first, second, host.standIn.callsOf('showAd').length]).toEqual([['success'], ['fail'], 1]);
});

it('rewards an ad whose player has spent ten minutes in the advertised store', async () => {
  const host = await (await testHost('wechat')).signIn();
  host.setStars(80);
  const ends = vi.fn();
  host.standIn.around.confirm = () => {
    // Ten minutes pass in a single step while the ad is open, still less than the 1,800,000 ms
    // that a shown ad may take.
    clock.tick(600_000);
    return true;
  };
  host.channel.reqWatchAd(
    AD_POS.REDBAG_AD,
    () => ends('success'),
    () => ends('fail'),
  );
  await host.advance();
  expect(ends.mock.calls).toEqual([['success']]);
});

it.each(['baidu', 'corrib'] as const)(
  'ends an ad requested too soon, so that no button waits (%s)',
  async (name) => {
    const host = await (await testHost(name)).signIn();
    host.setStars(80);
    const ends: string[] = [];
    for (const ad of ['first', 'second'])
      host.channel.reqWatchAd(
        AD_POS.REDBAG_AD,
        () => ends.push(`${ad} watched`),
        () => ends.push(`${ad} skipped`),
      );
    await host.advance();
    // The refusal comes first because it doesn't wait for the ad that is still playing.
    expect(ends).toEqual(['second skipped', 'first watched']);
  },
);

it('grants the reward in a build without an ad unit, from the first request on', async () => {
  const host = await (await testHost('vivo')).signIn();
  gameConfig.channel_settings.ad_unit = '';
  // The list of calls is read after the ad has been awaited, so it would contain any attempt to
  // load one.
  expect([await watchAd(host), host.standIn.callsOf('loadAd')]).toEqual([['success'], []]);
});
