/*
 * Checks NotGoldView with a simulated press and release on a test scene.
 */
import { expect, test } from 'vitest';
import { getRunningScene } from '#core/scene/currentScene';
import { clock, Node } from '#engine';
import { press, touch } from '#engine/input/testing';
import { intercept } from '#testing/notifications';
import { testScene } from '#testing/testScene';
import { NotGoldView } from './NotGoldView';

test('the bubble stays on the screen, leads to the board on a press, and goes with any release', () => {
  testScene();
  const switches = intercept('SWITCH_SCENE');
  // Centred on 690, the bubble would start at 540 and overrun the screen. It is held at 720 - 300
  // = 420 instead.
  const button = getRunningScene()!.addChild(new Node()).pos(690, 900);
  const bubble = new NotGoldView();
  bubble.showAbove(button);
  clock.advance(400);
  // A press without a release, so the bubble must outlive it.
  press(bubble.notGoldBtn);
  expect([bubble.x + bubble.width, switches.length, bubble.destroyed]).toEqual([720, 1, false]);
  touch('up', { x: 5, y: 5 });
  expect(bubble.destroyed).toBe(true);
});
