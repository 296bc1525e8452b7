/*
 * Checks the coin text from the notification to the label on screen. Every case goes through
 * `FLY_GET_COIN`, with `JumpCoinView` set as the page for coin texts, and the engine's clock is
 * moved by hand, so positions can be read at exact frames of the rise.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { notify } from '#core/GameFacade';
import { clock, ANI_FRAME_INTERVAL as F, type Label } from '#engine';
import type { UIScene } from '#scene/UIScene';
import { findView } from '#scene/view/openView';
import { testScene } from '#testing/testScene';
import { awardPages, GetCoinAnimType } from '#ui/reward/awardPages';
import { FlyItemCommand } from '#ui/reward/FlyItemCommand';
import { JumpCoinView } from './JumpCoinView';

const { Normal, Crit } = GetCoinAnimType;

let scene: UIScene;
beforeEach(() => {
  scene = testScene();
  FlyItemCommand.register();
  awardPages.coinText = JumpCoinView;
});
afterEach(() => scene.destroy());

/** The visible texts and their positions. */
function words() {
  const page = findView(JumpCoinView)!;
  const seen = page.visible ? page.children.filter(({ visible }) => visible) : [];
  return seen.map((word) => [word.getChildByName<Label>('coinLabel')!.text, word.x, Math.round(word.y)]);
}

it('gains rise on the same page, each replacing the previous one', () => {
  notify('FLY_GET_COIN', { showType: Normal, valueStr: '+500' });
  const page = findView(JumpCoinView);
  clock.advance(12 * F);
  // A normal text appears in 4 frames and jumps in 8, so after 12 it is at its top: 450 - 60 =
  // 390.
  expect(words()).toEqual([['+500', 360, 390]]);
  notify('FLY_GET_COIN', { showType: Crit, valueStr: '+800', pos: { x: 100, y: 0 } });
  clock.advance(10 * F);
  // The crit top comes after 4 + 6 frames, at 450 - 70 = 380. Its x stays 360 despite `pos`,
  // because `setAniPos` moves the normal label alone.
  expect(words()).toEqual([['+800', 360, 380]]);
  // Rest and fade take 6 + 10 frames, so 17 are enough for the page to hide itself.
  clock.advance(17 * F);
  expect([words(), page!.visible]).toEqual([[], false]);
  notify('FLY_GET_COIN', { showType: Normal, valueStr: '+5', pos: { x: 100, y: 0 } });
  expect([words()[0]?.slice(0, 2), findView(JumpCoinView)]).toEqual([['+5', 100], page]);
});
