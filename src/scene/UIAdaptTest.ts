import { UIScene } from './UIScene';

/** A bare scene, to look at how the stage fits a screen. */
export class UIAdaptTest extends UIScene {
  static readonly NAME = 'UIAdaptTest';
}
