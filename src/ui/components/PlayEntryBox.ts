import { getNowFormatDate } from '#core/time/dates';
import { Box, registerKind, View } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { getCompParentView } from '#util/display/pages';
import { throttle } from '#util/throttle';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.PlayEntryBox': PlayEntryBox;
  }
}

/** An entry point to a game feature. Presses are logged. */
export class PlayEntryBox extends Box {
  entryName: string | undefined;
  /** Whether it takes a slot in a top corner, rather than keeping its place in the layout. */
  slotted = false;

  constructor() {
    super();
    this.on('SET_COMP_VALUE_FINISHED', this, () => this.on('press', this, throttle(this.logPress, 1000)));
  }

  private logPress(): void {
    const page = getCompParentView(this);
    const record = {
      entryName: this.entryName,
      time: getNowFormatDate(),
      component: this.childName || undefined,
      viewName: page instanceof View ? page._viewUIPath : undefined,
    };
    GameLogger.LogInfo(JSON.stringify(record), 'playEntry');
  }
}

registerKind('uibehavior.PlayEntryBox', PlayEntryBox);
