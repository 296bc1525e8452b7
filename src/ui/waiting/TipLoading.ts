/*
 * Plays the indicator's animation and writes its status texts. A clock loop moves to the next text
 * every `TEXT_MS` until a reason is given, which ends the loop.
 */
import { GameLanguage } from '#config/GameLanguage';
import { clock, type Label } from '#engine';
import * as ui from '#ui/pages';

const TEXT_MS = 2000;

/** The loading indicator. It blocks all touches. */
export class TipLoading extends ui.game.TipLoadingUI {
  static readonly NAME = 'TipLoading';
  static readonly texts = [101051, 101052, 101053, 101054, 101055, 101056, 101057, 101058] as const;

  private index = 0;

  override init(): void {
    super.init();
    this.coverScreen();
    this.loading.play(0, true);
    // The label starts empty, so the first text is written before the loop's first run.
    this.showNextText();
    clock.loop(TEXT_MS, this, this.showNextText);
  }

  /** Replaces the changing texts with one that stays. */
  showReason(text: string): void {
    // Otherwise the next run would overwrite the reason.
    clock.clear(this, this.showNextText);
    this.write(text);
  }

  private showNextText(): void {
    this.write(GameLanguage.getTextById(TipLoading.texts[this.index]!));
    // After index 7, (7 + 1) % 8 starts again at 0.
    this.index = (this.index + 1) % TipLoading.texts.length;
  }

  private write(text: string): void {
    const label = this.getChildByName('tipContentBox')?.getChildByName<Label>('tipContentLabel');
    if (label) label.text = text;
  }
}
