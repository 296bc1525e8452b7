/*
 * Turns two notifications into actions: one opens the adoption page in the common activity frame,
 * the other asks the server for the player's record. The record comes back later as
 * `UPDATE_KING_DOG_ADOPT_VIEW`.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { openActivityPage } from '../framework/frame';
import { Little_Activity_Id } from '../framework/wire';
import { KingDogAdoptView } from './KingDogAdoptView';
import { sendReqQueryKingDogAdoptData } from './requests';
import type { AdoptRecord, TaskPeriod } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_KING_DOG_ADOPT_VIEW: void;
    QUERY_ADOPT_INFO: void;
    UPDATE_KING_DOG_ADOPT_VIEW: AdoptRecord;
    UPDATE_KING_DOG_TASK_VIEW: TaskPeriod;
  }
}

/** Opens the adoption and keeps it up to date. */
export class kingDogAdoptCommand
  extends FeatureCommand
  implements Handles<'SHOW_KING_DOG_ADOPT_VIEW' | 'QUERY_ADOPT_INFO'>
{
  /**
   * The handlers carry these names in lower case after `_do_`, so a new entry needs a matching
   * method.
   */
  static override readonly commands = ['SHOW_KING_DOG_ADOPT_VIEW', 'QUERY_ADOPT_INFO'] as const;

  _do_show_king_dog_adopt_view(): void {
    openActivityPage(Little_Activity_Id.king_dog_adopt, KingDogAdoptView);
  }

  _do_query_adopt_info(): void {
    sendReqQueryKingDogAdoptData();
  }
}
