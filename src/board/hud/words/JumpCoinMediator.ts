import { VexaMediator } from '#core/VexaMediator';
import type { JumpCoinView } from './JumpCoinView';

/** Stands for the one page of coin words in the scene. */
export class JumpCoinMediator extends VexaMediator<JumpCoinView> {
  static override readonly NAME = 'JumpCoinMediator';

  get jumpCoinView(): JumpCoinView {
    return this.view;
  }
}
