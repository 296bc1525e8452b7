import { VexaMediator } from '#scene/VexaMediator';
import type { CoinTextPage } from '#ui/reward/awardPages';

/** Stands for the one page of coin words in the scene. */
export class JumpCoinMediator extends VexaMediator<CoinTextPage> {
  static override readonly NAME = 'JumpCoinMediator';

  get jumpCoinView(): CoinTextPage {
    return this.view;
  }
}
