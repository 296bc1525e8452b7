/*
 * Tests the ad market against a simulated server and a fake ad player, with time moved by hand.
 * Each test taps the boxes, then compares the ads played, the notifications recorded and the state
 * shown on the buttons. The cases cover cooldowns, the change of day, and a claim that has to
 * survive a closed page and a lost connection.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { clock, type Label, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import { HOUR } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { testScene } from '#testing/testScene';
import { AdMarketCommand } from './AdMarketCommand';
import { AdMarketView } from './AdMarketView';

const AWARD = ['COMMON_GET_AWARD', { data: [{ type: 10001, amount: 5000 }], flyAni: false }];

let notified: ReturnType<typeof intercept>;
let game: TestGame;
let view: AdMarketView;
let ads: AD_POS[];

beforeEach(async () => {
  game = await testGame();
  // Let the home's entry checks end.
  game.advance(2000);
  testScene();
  notified = intercept('COMMON_GET_AWARD', 'SHOW_TIPS');
  AdMarketCommand.register();
  ads = [];
  // The fake player notes the placement at once and reports success half a second later, which
  // leaves the tests time to interfere while an ad is running.
  sdkPlatform()!.watchAD = (pos, success) => {
    ads.push(pos);
    clock.once(500, {}, () => success?.());
  };
  notify('SHOW_AD_MARKET_VIEW');
  game.until(() => findView(AdMarketView) !== null);
  game.advance(500);
  view = findView(AdMarketView)!;
});
afterEach(() => stage.destroyChildren());

/** Each box's state as text: its button with the countdown, or that it is used up. */
function boxes(): string[] {
  return view.boxQiandao.children.map((box) => {
    const button = box.getChildByName('btnDone')!;
    if (!button.visible) return 'taken';
    const time = button.getChildByName<Label>('labTime')!;
    return time.visible ? time.text : 'ready';
  });
}

/**
 * Three seconds cover the ad and the claim, and also match the button's throttle, so a following
 * tap on the same box counts.
 */
function watch(index: number): void {
  tap(view.boxes[index]!.button);
  game.advance(3000);
}

test('an ad opens a box and starts its cooldown; the other boxes get a short one', () => {
  expect(boxes()).toEqual(['ready', 'ready', 'ready']);
  // The second tap comes while the first ad is still running, so it must start no ad of its own.
  tap(view.boxes[0]!.button);
  // Its reward would be refused after the first box's.
  watch(1);
  expect([ads, notified]).toEqual([[AD_POS.AD_MARKET_AD], [AWARD]]);
  // The countdowns' phase depends on how long the login took.
  expect(boxes().join(' ')).toMatch(/^00:29:5[89] 2[89] 2[89]$/);
  watch(1);
  expect([ads.length, notified.at(-1)]).toEqual([1, ['SHOW_TIPS', { text: '还没到时间哦，请稍等' }]]);
  // Together with the 3 seconds inside `watch`, this makes 29, enough for the short cooldowns to
  // end while the first box goes on waiting.
  game.advance(26_000);
  expect(boxes()).toEqual([expect.any(String), 'ready', 'ready']);
  watch(2);
  // The third box has just one reward in this setup, so it is used up after a single ad.
  expect([ads.at(-1), boxes()[2]]).toEqual([AD_POS.AD_MARKET_AD_3, 'taken']);
});

test('the boxes start over at midnight while the page is open', () => {
  watch(0);
  // Tests start at 20:00.
  game.skip(4 * HOUR);
  // The page requests its boxes again on `NEW_DAY`; these seconds let the change of day and the
  // reply arrive.
  game.advance(10_000);
  expect(boxes()).toEqual(['ready', 'ready', 'ready']);
  watch(0);
  expect([ads.length, notified]).toEqual([2, [AWARD, AWARD]]);
});

test('an ad that ends after midnight pays what its box showed', () => {
  watch(0);
  game.skip(HOUR);
  game.advance(1000);
  // An hour later the half-hour cooldown is over, so this tap starts an ad. The jump of three
  // hours then puts its end after midnight.
  tap(view.boxes[0]!.button);
  game.skip(3 * HOUR);
  game.advance(3000);
  expect(notified).toEqual([AWARD, ['COMMON_GET_AWARD', expect.anything()]]);
});

test('a watched ad is rewarded once, even if the page closes and the connection drops', () => {
  // Claims are disrupted for the first second, during which the ad ends with its page already
  // destroyed. The 20 seconds after that leave room for the claim to go through, and the coin
  // total shows that it paid once.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'claim' ? { kind: 'cutAfter' } : undefined);
  tap(view.boxes[0]!.button);
  view.destroy();
  game.advance(1000);
  game.server!.misbehave = () => undefined;
  game.advance(20_000);
  expect([notified, game.player.coin]).toEqual([[AWARD], 6000]);
});
