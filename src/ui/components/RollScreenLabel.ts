import { registerKind } from '#engine';
import { ScrollingLabel } from './ScrollingLabel';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.RollScreenLabel': RollScreenLabel;
  }
}

declare module '#engine/kernel/Events' {
  interface Events {
    /** A text has finished scrolling through its label. */
    EVENT_ROLL_FINISH: [];
  }
}

/** Scrolls each text once from right to left, until it is out of view. */
export class RollScreenLabel extends ScrollingLabel {
  protected override textSettled(): void {
    this.spread();
    this.cutToWindow(0);
    const { width } = this.window;
    const end = -this.textWidth;
    this.textX = width;
    this.restart()
      .append(this as RollScreenLabel, { textX: end }, this.timeFor(width - end))
      .once('complete', this, () => this.event('EVENT_ROLL_FINISH'))
      .play();
  }
}

registerKind('uibehavior.RollScreenLabel', RollScreenLabel);
