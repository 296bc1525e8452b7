import { VexaMediator } from '#scene/VexaMediator';
import type { CommonGetAwardView } from './CommonGetAwardView';

/** While it is registered, a reward pop-up is on show. */
export class CommonGetAwardMediator extends VexaMediator<CommonGetAwardView> {
  static override readonly NAME = 'CommonGetAwardMediator';

  get awardView(): CommonGetAwardView {
    return this.view;
  }
}
