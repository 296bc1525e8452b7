import { GameLanguage } from '#config/GameLanguage';
import { INSTANT_FINISHES_LEFT } from '#config/TextId';
import { listen } from '#core/listen';
import { tween } from '#engine';
import { diamondCount } from '#market/mode';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';

/** The offer to finish a task at once. */
export interface FinishOffer {
  /** Runs when the player accepts. */
  yes: () => void;
  costDiamond: number;
  /** How many more such finishes remain today after this one. */
  remainCnt: number;
}

const COUNT_MS = 1000;

/** Asks whether a task shall be finished at once for diamonds. */
export class FamilyImmediateFinishTipView extends ui.game.championship.QualifyingTipsUI {
  private yesCallback: (() => void) | null = null;
  private shown = 0;

  override init(): void {
    super.init();
    this.diamondShowCnt = diamondCount();
    // The names are the layout's: the first button confirms, the others decline.
    this.btnNo.onClick(this, this.onBtnYes, { throttle: 1000 });
    this.btnAccept.onClick(this, this.closeView, { throttle: 1000 });
    this.btnClose.onClick(this, this.closeView, { throttle: 1000 });
    listen(this, { UPDATE_DIAMOND: (animated) => this.updateDiamondCnt(diamondCount(), Boolean(animated)) });
  }

  updateView({ yes, costDiamond, remainCnt }: FinishOffer): void {
    this.yesCallback = yes;
    this.diamondNum.text = costDiamond;
    this.text02.text = GameLanguage.getFormatTextByTextID(INSTANT_FINISHES_LEFT, { val0: remainCnt });
  }

  get diamondShowCnt(): number {
    return this.shown;
  }
  set diamondShowCnt(count: number) {
    this.shown = Math.floor(count);
    this.diamond.text = makeSplitNumberText(this.shown);
  }

  updateDiamondCnt(count: number, doAni = false): void {
    if (doAni) tween(this as FamilyImmediateFinishTipView, { diamondShowCnt: count }, COUNT_MS);
    else this.diamondShowCnt = count;
  }

  private onBtnYes(): void {
    const { yesCallback } = this;
    this.yesCallback = null;
    this.closeView();
    yesCallback?.();
  }
}
