/*
 * Sends clicks through the stage event and counts the animations on the stage, moving the clock by
 * hand to let them load and finish.
 */
import { beforeAll, expect, it } from 'vitest';
import { setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, FrameAnimation, stage, Touch } from '#engine';
import { testScene } from '#testing/testScene';
import { UIScene } from '../UIScene';
import { StageEffectEventMgr } from './StageEffectEventMgr';

const click = (x: number, y: number) => stage.event('STAGE_CLICK_EVENT', new Touch('click', x, y, 0));
const effects = () => stage.children.filter((child) => child instanceof FrameAnimation).length;

beforeAll(() => {
  testScene();
  // The listener is registered in the constructor, so without this call no click would have an
  // effect.
  StageEffectEventMgr.getInstance();
});

it('plays one sparkle animation at each click position', () => {
  click(10, 20);
  // The first effect must be playing before the click is repeated, because the duplicate check
  // looks only at effects already added.
  clock.advance(100);
  click(10, 20);
  click(10, 30);
  expect(effects()).toBe(2);
  clock.advance(3000);
  expect(effects()).toBe(0);
});

it('leaves the login scene alone', () => {
  class LoginScene extends UIScene {
    override readonly sceneType = SceneEnum.LOGIN;
  }
  setRunningScene(new LoginScene());
  click(10, 20);
  clock.advance(100);
  expect(effects()).toBe(0);
});
