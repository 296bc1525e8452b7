import { GameLanguage } from '#config/GameLanguage';
import { ACTIVITY_ROUND_OVER, ACTIVITY_TIME_LEFT } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { Handler, type Label } from '#engine';
import { UI_LAYOUT } from '#scene/placement';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { closeView, type OpenOptions, openView } from '#scene/view/openView';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showTimeBySecond } from '#util/time/durations';
import { littleActivities } from './activities';
import { ActivityControlView } from './bar/ActivityControlView';
import { littleActivityMgr } from './littleActivityMgr';
import type { Little_Activity_Id } from './wire';

/** The layers of the frame's pages. */
export const Activity_ENTRY_ORDER = UI_ZORDER_POPUP;
export const Activity_VIEW_ORDER = UI_ZORDER_POPUP - 2;
export const Activity_CONTROL_ORDER = UI_ZORDER_POPUP - 1;
export const Activity_COMP_ORDER = UI_ZORDER_POPUP + 1;

/** A stay in an activity, from entering it until its page or its bar closes. */
interface Visit {
  readonly id: Little_Activity_Id;
  /** Its own page, and those that lie over it. */
  readonly pages: PageClass[];
  isOver: boolean;
}

/** Only one activity is open at a time. */
let latest: Visit | null = null;

/** Opens an activity under its control bar, in place of the one that is open. */
export function showActivityById(id: Little_Activity_Id): void {
  closeActivityById(latest?.id);
  const visit: Visit = { id, pages: [], isOver: false };
  latest = visit;
  openView(ActivityControlView, {
    layer: Activity_CONTROL_ORDER,
    layout: UI_LAYOUT.RELATIVE_POS,
    modal: false,
    opened: (bar) => bar.bind(id),
    ended: () => end(visit),
  });
  littleActivities[id]?.show();
}

/**
 * Opens the page of the activity that is being entered, below its control bar. Does nothing if the player has left it
 * meanwhile. Both close together, also if one of them can't be built.
 */
export function openActivityPage<V extends BaseUIView>(
  id: Little_Activity_Id,
  Page: PageClass<V>,
  opened?: (view: V) => void,
): void {
  const visit = latest;
  if (visit?.id !== id || visit.isOver) return;
  visit.pages.push(Page as unknown as PageClass);
  openView(Page, {
    layer: Activity_VIEW_ORDER,
    layout: UI_LAYOUT.RELATIVE_POS,
    // Its only way out is on the bar, which must stay above it.
    keepsPlace: true,
    opened: (view) => {
      notify('UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW', { visible: false });
      opened?.(view);
    },
    ended: () => end(visit),
  });
}

/** Opens a page over an activity, with which it closes. */
export function openOverActivity<V extends BaseUIView>(Page: PageClass<V>, options?: OpenOptions<V>): void {
  latest?.pages.push(Page as unknown as PageClass);
  openView(Page, { layer: Activity_COMP_ORDER, ...options });
}

/** Closes an activity and its bar, if it is the one that is open. */
export function closeActivityById(id: Little_Activity_Id | undefined): void {
  if (latest && latest.id === id) end(latest);
}

/** How the pages of activities say that so many seconds are left. */
export function activityTimeLeft(seconds: number): string {
  return GameLanguage.getFormatTextByTextID(ACTIVITY_TIME_LEFT, { time: showTimeBySecond(seconds) });
}

/** Shows the time left in an activity's round, at the end of which the activity closes. */
export function showRoundTime(label: Label, id: Little_Activity_Id, write = activityTimeLeft): void {
  const deadline = (littleActivityMgr.getInstance().getDigestDataById(id)?.end_time ?? 0) * 1000;
  const close = Handler.once(label, () => {
    notify('HIDE_LITTLE_ACTIVITY_VIEW', id);
    tip(ACTIVITY_ROUND_OVER);
  });
  const render = (_: unknown, ms: number) => {
    label.text = write(Math.ceil(ms / 1000));
  };
  new CountdownRenderer(label).resetAndStart(deadline, render, 1000, close);
}

function end(visit: Visit): void {
  const wasOver = visit.isOver;
  visit.isOver = true;
  // Also when its page has gone: another one may have opened over it while it was closing.
  for (const Page of visit.pages) closeView(Page);
  if (wasOver) return;
  closeView(ActivityControlView);
  notify('UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW', { visible: true });
  // Its badge has changed.
  notify('GET_LITTLE_ACTIVITY_DIGEST');
}
