/*
 * Opens the marbles page through the activity frame whenever SHOW_MARBLES_HANDBOOK_VIEW is sent.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { openActivityPage } from '../framework/frame';
import { Little_Activity_Id } from '../framework/wire';
import { MarblesHandbookView } from './MarblesHandbookView';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_MARBLES_HANDBOOK_VIEW: void;
  }
}

/** Opens the marbles. */
export class marblesHandbookCommand extends FeatureCommand implements Handles<'SHOW_MARBLES_HANDBOOK_VIEW'> {
  /**
   * The handler below bears this name in lower case after `_do_`, so the two have to change
   * together.
   */
  static override readonly commands = ['SHOW_MARBLES_HANDBOOK_VIEW'] as const;

  _do_show_marbles_handbook_view(): void {
    openActivityPage(Little_Activity_Id.marbles_handbook, MarblesHandbookView);
  }
}
