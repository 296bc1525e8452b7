/*
 * Starts the endless cloud animation on init and can stop it.
 */
import { VexaMediator } from '#scene/VexaMediator';
import type { CloudBgView } from './CloudBgView';

/** Keeps the clouds moving. */
export class CloudBgViewMediator extends VexaMediator<CloudBgView> {
  static override readonly NAME = 'CloudBgViewMediator';

  get cloudBgView(): CloudBgView {
    return this.view;
  }

  override init(): void {
    // Playing back and forth returns each cloud smoothly, where a plain loop would jump back by
    // its whole drift.
    this.view.yun.play(0, true, 'alternate');
  }

  stopAni(): void {
    this.view.yun.stop();
  }
}
