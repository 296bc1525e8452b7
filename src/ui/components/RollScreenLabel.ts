import { registerKind } from '#engine';
import { ScrollingLabel } from './ScrollingLabel';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.RollScreenLabel': RollScreenLabel;
  }
}

declare module '#engine/kernel/Events' {
  interface Events {
    /** A text has rolled through its label. */
    EVENT_ROLL_FINISH: [];
  }
}

/** Rolls each text once from the right edge to the left, until it has gone. */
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
