import { VexaMediator } from '#scene/VexaMediator';
import type { CoinTextPage } from '#ui/reward/awardPages';

/** The mediator of the scene's single coin text page. */
export class JumpCoinMediator extends VexaMediator<CoinTextPage> {
  static override readonly NAME = 'JumpCoinMediator';

  get jumpCoinView(): CoinTextPage {
    return this.view;
  }
}
