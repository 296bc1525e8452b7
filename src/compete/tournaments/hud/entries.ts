/*
 * Defines the tournament buttons and the family task's button as entries. They hold no data of
 * their own: their callbacks read the tournament manager when called, and
 * `UPDATE_TOURNAMENT_DIGEST` has them drawn again. The draw functions compare the new value with
 * what the node shows and animate only a difference.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { TODAYS_TASKS_DONE, TOURNAMENT_OVER } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { type Label, type Node, type ProgressBar, tween } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import type { Entry } from '#scene/entries';
import { getChildEx } from '#scene/lookup';
import { showProgressValueByGrid } from '#ui/showProgressValueByGrid';
import { FamilyTournamentStatus as Status } from '../enums';
import { progressText } from '../progressText';
import { tournamentMgr } from '../TournamentMgr';
import { FAMILY_TOURNAMENT, STAR_TOURNAMENT, type TournamentName } from '../wire';

const FILL_MS = 500;
const refreshOn = ['UPDATE_TOURNAMENT_DIGEST'] as const;

/** The button of a tournament, with its countdown and the player's rank. */
const tournament = (name: TournamentName, open: () => void): Entry => ({
  open,
  badge: [name],
  countdown: () => tournamentMgr().deadline,
  caption: () => {
    // The deadline is in seconds and `Now()` in milliseconds. An unknown deadline counts as
    // infinite, so the button doesn't claim that the tournament is over before its data is there.
    const { deadline = Number.POSITIVE_INFINITY } = tournamentMgr();
    return deadline * 1000 <= Now() ? getTextById(TOURNAMENT_OVER) : undefined;
  },
  onShow: () => tournamentMgr().update_cur_tourna(),
  draw: drawRank,
  refreshOn,
});

export const starEntry = tournament(STAR_TOURNAMENT, () => notify('GET_STAR_TOURNA_COMPETITOR_LIST'));
export const familyEntry = tournament(FAMILY_TOURNAMENT, () => notify('SHOW_FAMILY_TOURNAMENT'));

/** The progress of the player's family task. */
export const taskEntry: Entry = {
  open: () => notify('SHOW_FAMILY_TOURNAMENT'),
  isShown: () =>
    PlayerProxy.getCurPlayerProxy().views.viewShouldShow(FAMILY_TOURNAMENT) &&
    tournamentMgr().family_tourna_status === Status.TAKES_PART,
  caption: () => {
    const { task } = tournamentMgr();
    return task ? progressText(task) : getTextById(TODAYS_TASKS_DONE);
  },
  icon: () => {
    const icon = taskRow()?.cIcon;
    return icon && ResManager.getResDir(icon);
  },
  isLively: isTaskDone,
  badge: isTaskDone,
  draw: drawProgress,
  refreshOn,
};

/**
 * Called only when an icon is wanted, so it may stand below `taskEntry`. If no row is found, the
 * entry gets no icon.
 */
const taskRow = () =>
  getGeneralConfig('tournament/family_tournament_task')?.[tournamentMgr().task?.task_id ?? 0];

/**
 * Has to stay a function declaration: `taskEntry` reads it while the module loads, and a `const`
 * down here would throw. The same goes for `drawRank` and `drawProgress`.
 */
function isTaskDone(): boolean {
  const { task } = tournamentMgr();
  return task !== undefined && task.cnt >= task.threshold;
}

function drawRank(box: Node): void {
  const tournaments = tournamentMgr();
  const { viewRankShowNumber: rank } = tournaments;
  const label = getChildEx<Label>(box, 'num')!;
  // Ranks count from 0 and may have a fraction: 4.6 shows as 5. A negative rank shows nothing.
  const text = rank < 0 ? '' : String(Math.floor(rank) + 1);
  // Redrawing the same rank must not make the number jump again.
  if (label.text !== text) {
    label.text = text;
    tween(label.scale(1.5), { scaleX: 1, scaleY: 1 }, 250, 'backOut');
  }
  // Drawing also gives the manager the chance to fetch newer data.
  tournaments.refreshWhenStale();
}

/** The bar fills gradually, but starts a new task at once. */
function drawProgress(box: Node): void {
  const { task } = tournamentMgr();
  const bar = getChildEx<ProgressBar>(box, 'progress')!;
  const value = task ? showProgressValueByGrid(task.cnt / task.threshold, bar) : 0;
  // `dataSource` remembers the value that the bar is heading for, while `value` is still on its
  // way. A redraw with the same target therefore leaves a running tween alone.
  if (bar.dataSource === value) return;
  bar.dataSource = value;
  // From 0.3 to 0.6 the bar glides. From 0.9 to 0.1, as with a new task, it is set directly, so it
  // doesn't run backwards.
  if (value > bar.value) tween(bar, { value }, FILL_MS, 'linearNone');
  else bar.value = value;
}
