import { notify } from '#core/GameFacade';
import type { Box, Timeline } from '#engine';
import type { BaseUIView } from '#scene/view/BaseUIView';

/** A page that was composed with `letterPage`. */
interface LetterPage extends BaseUIView {
  readonly boxletter: Box;
  readonly boxResult: Box;
  readonly letter1: Timeline;
  readonly letter2: Timeline;
  readonly letter3: Timeline;
}

/**
 * Lets a letter arrive, wait and unfold on a tap anywhere. Fill in the page at once; what a letter brings is claimed in
 * `ended` of `openView`, so that it is paid when the player has closed the letter.
 */
export class SealedLetter {
  isOpened = false;

  constructor(private readonly page: LetterPage) {
    page.on('click', page, () => this.open());
    page.letter1.on('complete', page, () => {
      if (!this.isOpened) page.letter2.play(0, true);
    });
  }

  /** Shows the letter sealed, also if the page already shows another one. */
  arrive(): void {
    const { page } = this;
    this.isOpened = false;
    page.visible = true;
    page.boxletter.visible = true;
    page.boxResult.visible = false;
    page.letter1.play();
    notify('PLAY_EFFECT', 'ui_page_open');
  }

  private open(): void {
    const { page } = this;
    if (this.isOpened) return;
    this.isOpened = true;
    page.letter1.stop();
    page.letter2.stop();
    page.boxletter.visible = false;
    page.boxResult.visible = true;
    page.letter3.play();
    notify('PLAY_EFFECT', 'ui_acquisition');
  }
}
