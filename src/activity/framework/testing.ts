/*
 * Lets a test enter an activity as a player would, advancing the game's clock after each step so
 * that views and scrolling can settle.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { ActivityEntryView } from './list/ActivityEntryView';

/** Opens the list of activities and taps a row. */
export function enterActivity(game: { advance(ms: number): void }, id: string): void {
  notify('SHOW_LITTLE_ACTIVITY_ENTRY');
  game.advance(1000);
  const { ExistActivityList: list } = findView(ActivityEntryView)!;
  const index = list.array.findIndex((row) => (row as { activity_id?: string }).activity_id === id);
  // Scrolls first, so that a row further down has a cell to tap.
  list.scrollTo(index);
  game.advance(100);
  tap(list.getCell(index)!);
  game.advance(2000);
}
