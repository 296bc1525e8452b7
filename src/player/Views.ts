import { notify } from '#core/GameFacade';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { VIEW_TYPE } from '#scene/view/viewTypes';

declare module '#core/Notifications' {
  interface Notifications {
    /** View visibility has changed, so entry buttons must be laid out again. */
    UPDATE_VIEW_DATA: void;
  }
}

/** A view that more stars open says how many. */
export type ViewData = Readonly<Record<string, { visible: number; star?: number } | undefined>>;

/** Never offered on Facebook, regardless of the server's data. */
const NOT_ON_FACEBOOK: readonly string[] = [VIEW_TYPE.ADDAPP, VIEW_TYPE.PET_ACHIEVE];

/** Client-side rules that features register: whether a view may be offered now. */
export const viewRules: { [view: string]: () => boolean } = {};

/** The entries and pages that the server explicitly shows or hides for the player. */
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

  /** The stars at which a locked view opens, unless it waits for something else. */
  starsToOpen(view: string): number | undefined {
    return this.viewData[view]?.star;
  }

  viewShouldClientShow(view: string): boolean {
    if (cur_sdk() === SDK_TYPE.SDK_FACEBOOK && NOT_ON_FACEBOOK.includes(view)) return false;
    return viewRules[view]?.() ?? true;
  }
}
