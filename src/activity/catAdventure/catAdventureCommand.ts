/*
 * Turns two notifications into actions: one opens the page as a little activity, the other loads
 * the flight from the server. The loaded flight comes back as UPDATE_CAT_ADVENTURE_VIEW.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { openActivityPage } from '../framework/frame';
import { Little_Activity_Id } from '../framework/wire';
import { CatAdventureView } from './CatAdventureView';
import { sendReqCatAdventureData } from './requests';
import type { CatAdventureData } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_CAT_ADVENTURE_VIEW: void;
    GET_CAT_ADVENTURE_DATA: void;
    /**
     * Also sent when a load is refused, then with the last known flight, if there is one.
     */
    UPDATE_CAT_ADVENTURE_VIEW: CatAdventureData;
  }
}

/** Opens the cat's flight and keeps it up to date. */
export class catAdventureCommand
  extends FeatureCommand
  implements Handles<'SHOW_CAT_ADVENTURE_VIEW' | 'GET_CAT_ADVENTURE_DATA'>
{
  static override readonly commands = ['SHOW_CAT_ADVENTURE_VIEW', 'GET_CAT_ADVENTURE_DATA'] as const;

  _do_show_cat_adventure_view(): void {
    openActivityPage(Little_Activity_Id.cat_adventure, CatAdventureView);
  }

  _do_get_cat_adventure_data(): void {
    sendReqCatAdventureData();
  }
}
