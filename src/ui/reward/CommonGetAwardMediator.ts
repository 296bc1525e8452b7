import { VexaMediator } from '#scene/VexaMediator';
import type { CommonGetAwardView } from './CommonGetAwardView';

/** Registered while a reward pop-up is visible. */
export class CommonGetAwardMediator extends VexaMediator<CommonGetAwardView> {
  static override readonly NAME = 'CommonGetAwardMediator';

  get awardView(): CommonGetAwardView {
    return this.view;
  }
}
