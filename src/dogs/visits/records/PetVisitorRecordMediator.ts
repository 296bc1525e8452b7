/*
 * Passes taps on the tabs and the server's replies on to the record view. The two don't depend on
 * each other: a reply fills its own list whichever tab is in front, and changing tabs only shows
 * or hides what is there.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import type { PetVisitorRecordView } from './PetVisitorRecordView';

/** Switches the tabs, and fills their lists from the server's replies. */
export class PetVisitorRecordMediator extends VexaMediator<PetVisitorRecordView> {
  static override readonly NAME = 'PetVisitorRecordMediator';

  override readonly notifications: NotificationHandlers = {
    REQ_PULL_VISIT_RECORD_RET: (reply) => this.view.updateListRecord(reply),
    REQ_PULL_CANDIDATE_RET: ({ candidate_list }) => this.view.updateListCandidate(candidate_list),
  };

  override init(): void {
    const { view } = this;
    view.btnClose.onClick(view, view.closeView);
    view.btnTabRecord.onClick(this, () => view.changeTab('record'));
    view.btnTabCandidate.onClick(this, () => view.changeTab('candidate'));
  }
}
