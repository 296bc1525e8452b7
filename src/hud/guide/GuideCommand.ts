import { getSubTaskInfo } from '#config/subTasks';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import type { GuideNode } from '#ui/components/guideNodes';
import { guideProxy } from './GuideProxy';
import { keepUnfinishedItemGuide, showItemGuide, showWaitingItemGuide } from './itemGuide';
import { sendReqDoGuideTask, sendReqFinishItemGuide } from './requests';
import { type ItemGuide, statesGuideMgr } from './tasks/statesGuideMgr';

declare module '#core/Notifications' {
  interface Notifications {
    /** Holds back new steps during a scene's entry checks or a full-screen page, and lets them start afterwards. */
    STOP_TRIGGER_GUIDE: void;
    START_TRIGGER_GUIDE: void;
    /** A step has ended, also when it couldn't be shown. */
    END_GUIDE: number;
    /** Closes the overlay and the tutorial's dialogues. */
    STOP_POSSIBLE_GUIDE: void;
    REQ_DO_GUIDE_TASK: number;
    FIRST_OBTAIN_ITEM: ItemGuide;
    GUIDE_FIRST_OBTAIN_ITEM_STREAM: ItemGuide;
    /** Explains furniture tickets, and then has the home claim the free one. */
    GUIDE_FIRST_FURNITURE_TICKET: void;
    /** The free ticket has arrived: the building overlay reopens the furniture that was tapped. */
    TRY_OPEN_FURNITURE_AFTER_GUIDE: void;
    /** Suggests spending a ticket on the furniture of a sub-task, and points at it. */
    GUIDE_GO_FURNITURE_TICKET: number;
    GUIDE_GO_FURNITURE_SHOWHAND: number;
  }
}

const commands = [
  'REGISTER_UI_NODE',
  'UNREGISTER_UI_NODE',
  'STOP_TRIGGER_GUIDE',
  'START_TRIGGER_GUIDE',
  'TRY_TRIGGER_GUIDE',
  'UPDATE_GUIDE_TASK_DATA',
  'END_GUIDE',
  'CANCEL_GUIDE',
  'REQ_DO_GUIDE_TASK',
  'FIRST_OBTAIN_ITEM',
  'GUIDE_FIRST_OBTAIN_ITEM_STREAM',
  'GUIDE_FIRST_FURNITURE_TICKET',
  'GUIDE_GO_FURNITURE_TICKET',
  'GUIDE_GO_FURNITURE_SHOWHAND',
] as const;

const FIRST_TICKET_DIALOG = '3001';
const SPEND_TICKET_DIALOG = '3002';

/** The sub-tasks whose furniture has been suggested already. */
const suggestedTasks = perPlayer(() => new Set<number>());

/** Starts and ends the steps of the tutorial. */
export class GuideCommand extends FeatureCommand implements Handles<(typeof commands)[number]> {
  static override readonly commands = commands;

  _do_register_ui_node(node: GuideNode): void {
    guideProxy().registerNode(node.nodeName, node);
  }

  _do_unregister_ui_node(node: GuideNode): void {
    guideProxy().unregisterNode(node.nodeName, node);
  }

  _do_stop_trigger_guide(): void {
    guideProxy().setTrigger(false);
  }

  _do_start_trigger_guide(): void {
    guideProxy().setTrigger(true);
    this._do_try_trigger_guide();
  }

  _do_try_trigger_guide(): void {
    guideProxy().triggerPossibleGuideTask();
    showWaitingItemGuide();
  }

  _do_update_guide_task_data(): void {
    this._do_try_trigger_guide();
  }

  _do_end_guide(guideId: number): void {
    guideProxy().clearGuideTask(guideId);
    this.endItemGuide(guideId);
    this._do_try_trigger_guide();
  }

  _do_cancel_guide(): void {
    notify('STOP_POSSIBLE_GUIDE');
    keepUnfinishedItemGuide();
    guideProxy().cancel();
  }

  _do_req_do_guide_task(guideId: number): void {
    sendReqDoGuideTask(guideId);
  }

  _do_first_obtain_item(guide: ItemGuide): void {
    showItemGuide(guide);
  }

  _do_guide_first_obtain_item_stream(guide: ItemGuide): void {
    const { waitingItemGuides, curItemGuide } = statesGuideMgr.getInstance();
    // The server pushes an unfinished guide again after a reconnect.
    if ([...waitingItemGuides, curItemGuide].some((one) => one?.guide_id === guide.guide_id)) return;
    waitingItemGuides.push(guide);
    showWaitingItemGuide();
  }

  _do_guide_first_furniture_ticket(): void {
    notify('TRIGGER_DIALOG', {
      mainId: FIRST_TICKET_DIALOG,
      endNotification: 'GUIDE_CLAIM_FURNITURE_TICKET',
    });
  }

  _do_guide_go_furniture_ticket(subTaskId: number): void {
    if (suggestedTasks().has(subTaskId)) return;
    suggestedTasks().add(subTaskId);
    notify('TRIGGER_DIALOG', {
      mainId: SPEND_TICKET_DIALOG,
      endNotification: 'GUIDE_GO_FURNITURE_SHOWHAND',
      args: subTaskId,
    });
  }

  _do_guide_go_furniture_showhand(subTaskId: number): void {
    notify('SHOW_FURNITURE_HAND', getSubTaskInfo(subTaskId)?.logicPosId[0] ?? '');
  }

  private endItemGuide(guideId: number): void {
    if (statesGuideMgr.getInstance().curItemGuide?.guide_id === guideId) sendReqFinishItemGuide(guideId);
  }
}
