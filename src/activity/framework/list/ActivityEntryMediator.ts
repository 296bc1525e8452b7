/*
 * Connects the activity list with the rest of the game. When the list opens, it asks for the data
 * behind the rows, and each reply has them drawn again. A tap on an activity first asks for the
 * player's state in it; the reply opens the activity and closes the list.
 */
import { ARENA_BADGES, PEAK_BADGES } from '#compete/arena/badges';
import { queryPeakDigest } from '#compete/peak/requests';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { isEntryShown } from '#hud/entries/visibility';
import { VexaMediator } from '#scene/VexaMediator';
import type { ActivityEntryView } from './ActivityEntryView';

const THROTTLE = 500;

/** Leads from the list into an activity. */
export class ActivityEntryMediator extends VexaMediator<ActivityEntryView> {
  static override readonly NAME = 'ActivityEntryMediator';

  override readonly notifications: NotificationHandlers = {
    GET_LITTLE_ACTIVITY_DIGEST_RET: () => this.view.updateActivites(),
    UPDATE_ARENA_BASIC_INFO: () => this.view.updateActivites(),
    UPDATE_PEAK_ARENA_BASIC_INFO: () => this.view.updateActivites(),
    GET_LITTLE_ACTIVITY_USERINFO_RET: ({ activity_id, show_ui }) => {
      // The same reply also answers questions that were not asked in order to enter, and those
      // must leave the list open.
      if (!show_ui) return;
      notify('SHOW_LITTLE_ACTIVITY_VIEW', activity_id);
      this.view.closeView();
    },
  };

  override init(): void {
    const { view } = this;
    view.btnBack.onClick(view, view.closeView, { throttle: THROTTLE });
    view.blackBg.onClick(view, view.closeView, { throttle: THROTTLE });
    notify('GET_LITTLE_ACTIVITY_DIGEST');
    // The competitions' data is only fetched for players who can see the arena's entry.
    if (!isEntryShown('dog_arena')) return;
    notify('QUERY_ARENA_BASIC_INFO');
    queryPeakDigest();
    for (const badge of [...ARENA_BADGES, ...PEAK_BADGES]) notify('PULL_RED_POINT_DATA', badge);
  }
}
