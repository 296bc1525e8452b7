import { clock } from '#engine';
import * as ui from '#ui/pages';

const SECONDS = 3;

/** Stands in for a host's rewarded video: it counts down, and closes by itself once it has been watched. */
export class TestAdView extends ui.game.shop.TestAdUI {
  private secondsLeft = SECONDS;

  get isWatched(): boolean {
    return this.secondsLeft === 0;
  }

  override init(): void {
    super.init();
    this.btnSkip.onClick(this, this.skip);
    this.labSeconds.text = String(SECONDS);
    clock.loop(1000, this, this.count);
  }

  private count(): void {
    this.labSeconds.text = String(--this.secondsLeft);
    if (this.isWatched) this.skip();
  }

  private skip(): void {
    clock.clear(this, this.count);
    this.closeView();
  }
}
