import { notify } from '#core/GameFacade';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { VIEW_TYPE } from '#scene/view/viewTypes';

declare module '#core/Notifications' {
  interface Notifications {
    /** What the player is to see has changed: entries are laid out anew. */
    UPDATE_VIEW_DATA: void;
  }
}

export type ViewData = Readonly<Record<string, { visible: number } | undefined>>;

/** Not offered on Facebook, whatever the server says. */
const NOT_ON_FACEBOOK: readonly string[] = [VIEW_TYPE.ADDAPP, VIEW_TYPE.PET_ACHIEVE];

/** Rules of the client by view, which the features add: whether it may be offered now. */
export const viewRules: { [view: string]: () => boolean } = {};

/** Which entries and pages the server shows to the player, and which it hides. Of the others it says nothing. */
export class Views {
  viewData: ViewData = {};

  updateViewData(viewData: ViewData = {}): void {
    this.viewData = viewData;
    notify('UPDATE_VIEW_DATA');
  }

  viewShouldShow(view: string): boolean {
    return (this.viewData[view]?.visible ?? 0) !== 0 && this.viewShouldClientShow(view);
  }

  viewShouldHide(view: string): boolean {
    return this.viewData[view]?.visible === 0;
  }

  viewShouldClientShow(view: string): boolean {
    if (cur_sdk() === SDK_TYPE.SDK_FACEBOOK && NOT_ON_FACEBOOK.includes(view)) return false;
    return viewRules[view]?.() ?? true;
  }
}
