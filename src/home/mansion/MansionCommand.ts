import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { homeParts } from '../homeParts';
import {
  endFirstEnterStep,
  endLetterStep,
  markMansionOpen,
  sendReqChooseMansionArea,
  sendReqMansionLetter,
  sendReqQueryMansionArea,
} from './mansion';
import type { MansionAreas } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Loads the invitation, and opens it if it is new. */
    SHOW_MANSION_LETTER: void;
    /** Opens the invitation. With true, the envelope unfolds without a tap. */
    OPEN_MANSION_INVITATION: boolean;
    /** Accepts the invitation. */
    MARK_MANSION_OPEN: void;
    /** The mansion's welcome has ended. */
    REMOVE_FIRST_ENTER_GUIDE: void;
    /** Requests the next area of the mansion with this house id. */
    QUERY_MANSION_AREA: number;
    SHOW_CHOOSE_MANSION_AREA: MansionAreas;
    CHOOSE_MANSION_AREA: number;
    /** The data in `MansionManager` has changed. */
    UPDATE_MANSION_INVITATION: void;
    UPDATE_MANSION_TASK_ICON: void;
  }
}

const names = [
  'OPEN_MANSION_INVITATION',
  'MARK_MANSION_OPEN',
  'REMOVE_FIRST_ENTER_GUIDE',
  'SHOW_CHOOSE_MANSION_AREA',
  'SHOW_MANSION_LETTER',
  'QUERY_MANSION_AREA',
  'CHOOSE_MANSION_AREA',
] as const;

/** Leads the player from the invitation into the mansion, and from one of its areas to the next. */
export class MansionCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_open_mansion_invitation(autoPlay: boolean): void {
    if (homeParts.openMansionLetter) homeParts.openMansionLetter(autoPlay, endLetterStep);
    else endLetterStep();
  }
  _do_mark_mansion_open(): void {
    markMansionOpen();
  }
  _do_remove_first_enter_guide(): void {
    endFirstEnterStep();
  }
  _do_show_choose_mansion_area(areas: MansionAreas): void {
    homeParts.openMansionAreas?.(areas);
  }
  _do_show_mansion_letter(): void {
    sendReqMansionLetter();
  }
  _do_query_mansion_area(mansionId: number): void {
    sendReqQueryMansionArea(mansionId);
  }
  _do_choose_mansion_area(areaId: number): void {
    sendReqChooseMansionArea(areaId);
  }
}
