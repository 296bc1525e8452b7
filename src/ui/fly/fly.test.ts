/*
 * Runs whole bursts of coins and item images in a test scene by advancing the engine's clock, then
 * checks positions, scales, sounds and clean-up. The expected times follow from `BURST` and the
 * constants of the sprites, so changing those means recalculating the numbers here.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { clock, Image, type Node, stage } from '#engine';
import { recordNotifications } from '#testing/notifications';
import { testScene } from '#testing/testScene';
import type { FlyBody } from './burst';
import { ClearCoinAniPool, COIN_ANI_POOL_MAX } from './coinPool';
import { GoldCoinAniSprite } from './GoldCoinAniSprite';
import { ItemAniSprite } from './ItemAniSprite';
import type { SingleGoldCoinAni } from './SingleGoldCoinAni';

let page: Node;
let body: FlyBody;
let sent: ReturnType<typeof recordNotifications>;
/** The sounds played and the end of each burst. */
const heard = () => sent.map(([name, sound]) => sound ?? name);

beforeEach(() => {
  page = testScene();
  body = { parent: page, itemNum: 10, startX: 300, startY: 800, destX: 40, destY: 20, itemScale: 1 };
  sent = recordNotifications('PLAY_EFFECT', 'GOLDCOINANI_COMPLETE');
});
afterEach(() => {
  page.destroy();
  // Coins left in the pool would otherwise be reused by the next case.
  ClearCoinAniPool();
});

function fly(withSound?: boolean): SingleGoldCoinAni[] {
  const burst = page.addChild(new GoldCoinAniSprite(body));
  // Copied before the flight, because coins leave the burst's children as they land.
  const coins = [...burst.children] as SingleGoldCoinAni[];
  burst.playCoins(withSound);
  return coins;
}

it('coins land one after another, the counter’s icon pulses, and the burst is cleaned up', () => {
  const icon = page.addChild(new Image());
  body.endNode = icon;
  // Two bursts start together: coin 0 of one lands at 910 ms, coin 4 of the other at 1430 ms.
  const [first, slowest] = [0, 4].map((i) => fly()[i]!);
  clock.advance(900);
  expect([first!.visible, first!.x > 40]).toEqual([true, true]);
  clock.advance(200);
  expect([first!.visible, first!.x, first!.y, slowest!.visible]).toEqual([false, 40, 20, true]);
  expect(icon.scaleX).toBeGreaterThan(1);
  clock.advance(700);
  expect([icon.scaleX, page.children]).toEqual([1, [icon]]);
  expect(heard().filter((name) => name === 'GOLDCOINANI_COMPLETE')).toHaveLength(2);
});

it('landed coins are reused, coins in flight are not, and the pool holds at most 50', () => {
  const coins = fly();
  clock.advance(1000);
  const next = fly();
  // Only the two 700 ms coins have landed after 1000 ms. Coin 9 was released last, so it is taken
  // first.
  expect(next.filter((coin) => coins.includes(coin))).toEqual([coins[9], coins[0]]);
  // No time passes between these bursts, so all 50 coins are new. With the 18 from before that
  // makes 68, of which 18 don't fit in the pool.
  for (let i = 0; i < 5; i++) coins.push(...fly());
  clock.advance(2000);
  const all = new Set([...coins, ...next]);
  expect([...all].filter((coin) => !coin.destroyed)).toHaveLength(COIN_ANI_POOL_MAX);
  stage.event('CLEAR_POOLS');
  expect([...all].every((coin) => coin.destroyed)).toBe(true);
});

it('coins play a sound when they burst and when they arrive, unless muted', () => {
  fly(false);
  clock.advance(2000);
  expect(heard()).toEqual(['GOLDCOINANI_COMPLETE']);
  fly();
  clock.advance(2000);
  // The first entry belongs to the muted burst.
  expect(heard().slice(1)).toEqual(['ui_money_come', 'ui_money_end', 'GOLDCOINANI_COMPLETE']);
});

// Each time is the last image's spread plus its flight. For two images that is 300 * 1.2² = 432,
// plus 1.2 * (840 + 400) = 1488. From five images on, the flight times come from `BURST`, and 500
// are cut to ten.
it.each([
  [1, 1200],
  [2, 432 + 1488],
  [4, 622.08 + 2545.92],
  [10, 1857.52 + 840],
  [500, 1857.52 + 840],
])('%i images of an item take %i ms', (itemNum, ms) => {
  const sprite = page.addChild(new ItemAniSprite({ ...body, itemNum }, 'game/top_num/icon_dogfood.png'));
  expect(sprite.children).toHaveLength(Math.min(itemNum, 10));
  clock.advance(ms - 20);
  expect(sprite.destroyed).toBe(false);
  clock.advance(40);
  expect(sprite.destroyed).toBe(true);
  expect(heard()).toEqual(['ui_bluestar_come', 'ui_bluestar_end', 'GOLDCOINANI_COMPLETE']);
});

it.each([
  ['above', 20, 0.6],
  ['below', 1200, 1.4],
])('images shrink on their way to a counter %s, multiplied by the end scale', (_, destY, near) => {
  const flight = { ...body, itemNum: 1, itemScale: 0.5, endScaleX: 0.4, endScaleY: 0.5, destY };
  const picture = page.addChild(new ItemAniSprite(flight, 'a.png')).children[0]!;
  // Just before the single image arrives at 1200 ms, when the sprite would be destroyed. For the
  // counter above, `scaleX` is then about 0.5 * 0.6 * 0.4 = 0.12.
  clock.advance(1195);
  expect(picture.scaleX).toBeCloseTo(0.5 * near * 0.4, 2);
  expect(picture.scaleY).toBeCloseTo(0.5 * near * 0.5, 2);
});
