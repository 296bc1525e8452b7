/*
 * Connects the fate link's notifications with its page and its requests. Two of the commands only
 * ask the server, and their answers are declared here as the `_RET` notifications. The other two
 * open the same page with a different face, through `open` at the end.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { FateLinkTaskViewType } from './enums';
import { FateLinkTaskView } from './FateLinkTaskView';
import { isReadyForLink } from './fateLink';
import { sendGetFatelinkTaskInfo, sendQueryFatelinkState } from './requests';
import type { FateLinkStateInfo, FateLinkTaskInfo } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Offers to use the item that starts a fate link. The board waits for `EVENT_COMMIT_REWARD_SHOWONE`. */
    USE_FATE_LINK_TRIGGER: void;
    REQ_FATE_LINK_STATE: void;
    REQ_FATE_LINK_STATE_RET: FateLinkStateInfo;
    REQ_FATE_LINK_TASK_INFO: void;
    REQ_FATE_LINK_TASK_INFO_RET: FateLinkTaskInfo;
    SHOW_FATE_LINK_TASK_VIEW: { viewType: FateLinkTaskViewType };
  }
}

/**
 * One list serves both as the registered commands and as the type of the handlers, so a new name
 * also needs its `_do_` method.
 */
const names = [
  'USE_FATE_LINK_TRIGGER',
  'REQ_FATE_LINK_STATE',
  'REQ_FATE_LINK_TASK_INFO',
  'SHOW_FATE_LINK_TASK_VIEW',
] as const;

/** Opens the fate link's page, and asks for the link's state. */
export class FateLinkCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_use_fate_link_trigger(): void {
    // The board waits for this, so both ways must lead to it: as the page's `ended` callback if
    // the offer is shown, and at once if it isn't.
    const goOn = () => notify('EVENT_COMMIT_REWARD_SHOWONE');
    if (isReadyForLink()) open(FateLinkTaskViewType.UsingItem, goOn);
    else goOn();
  }

  _do_req_fate_link_state(): void {
    sendQueryFatelinkState();
  }

  _do_req_fate_link_task_info(): void {
    sendGetFatelinkTaskInfo();
  }

  _do_show_fate_link_task_view({ viewType }: { viewType: FateLinkTaskViewType }): void {
    open(viewType);
  }
}

function open(viewType: FateLinkTaskViewType, ended?: () => void): void {
  const opened = (view: FateLinkTaskView) => view.changeViewType(viewType);
  // The face is chosen only once the view exists, in `opened`. `ended` is left out altogether when
  // there is no callback, and the layer puts the page just below the popups.
  openView(FateLinkTaskView, { layer: UI_ZORDER_POPUP - 1, opened, ...(ended && { ended }) });
}
