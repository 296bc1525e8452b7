import type { Point, Timeline } from '#engine';
import * as ui from '#ui/pages';
import { type CoinTextPage, GetCoinAnimType } from '#ui/reward/awardPages';
import { loadWordFonts } from './fonts';
import { JumpCoinMediator } from './JumpCoinMediator';
import { rise } from './rise';

/** Shows a coin gain as text that rises and fades. Hidden in between. */
export class JumpCoinView extends ui.game.main.JumpwordUI implements CoinTextPage {
  static readonly mediator = JumpCoinMediator;

  private readonly boxCoin = this.getChildByName('jumpword')!;
  private readonly boxCoinBaoji = this.getChildByName('jumpwordbaoji')!;
  private readonly boxCoinRiseY = this.boxCoin.y;
  private rising: Timeline | null = null;

  override init(): void {
    loadWordFonts();
    super.init();
  }

  /** A new text replaces one that is still visible. */
  playJumpAni(showType: GetCoinAnimType, valueStr: string): void {
    const isNormal = showType === GetCoinAnimType.Normal;
    const word = isNormal ? this.boxCoin : this.boxCoinBaoji;
    this.hideWords();
    word.visible = this.visible = true;
    this.rising = isNormal
      ? rise(word, valueStr, 'normal', this.boxCoinRiseY, [4, 8, 8, 10])
      : rise(word, valueStr, 'crit', this.boxCoinRiseY, [4, 6, 6, 10]);
    this.rising.once('complete', this, this.hideWords).play();
  }

  /** Makes normal texts rise from a point on the stage. */
  setAniPos(pos: Point): void {
    this.boxCoin.x = this.globalToLocal(pos).x;
  }

  private hideWords(): void {
    this.rising?.destroy();
    this.rising = null;
    this.boxCoin.visible = this.boxCoinBaoji.visible = this.visible = false;
  }
}
