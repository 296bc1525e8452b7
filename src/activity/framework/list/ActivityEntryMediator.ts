import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import type { ActivityEntryView } from './ActivityEntryView';

const THROTTLE = 500;

/** Leads from the list into an activity. */
export class ActivityEntryMediator extends VexaMediator<ActivityEntryView> {
  static override readonly NAME = 'ActivityEntryMediator';

  override readonly notifications: NotificationHandlers = {
    GET_LITTLE_ACTIVITY_DIGEST_RET: () => this.view.updateActivites(),
    GET_LITTLE_ACTIVITY_USERINFO_RET: ({ activity_id, show_ui }) => {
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
  }
}
