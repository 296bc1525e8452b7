/*
 * Keeps the amount as a number beside its text, so that the mediator can tween `coinValue` and
 * each step redraws the label.
 */
import { GameLanguage } from '#config/GameLanguage';
import { DOG_KEPT_WATCH } from '#config/TextId';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { OfflineRewardViewMediator } from './OfflineRewardViewMediator';

/** Shows the coins earned while the player was away. */
export class OfflineRewardView extends ui.game.OfflineRewardUI {
  static readonly mediator = OfflineRewardViewMediator;

  private coins = 0;

  /** The amount shown. */
  get coinValue(): number {
    return this.coins;
  }
  set coinValue(value: number) {
    this.coins = value;
    this.labelGoldNum.text = makeSplitNumberText(value);
  }

  showOfflineReward(coin: number, petName: string): void {
    this.coinValue = coin;
    // Without a pet's name the caption is hidden, although its text is still set.
    this.boxDog.visible = petName !== '';
    this.labelDogName.text = GameLanguage.getFormatTextByTextID(DOG_KEPT_WATCH, { val0: petName });
    this.idle.play(0, true);
  }
}
