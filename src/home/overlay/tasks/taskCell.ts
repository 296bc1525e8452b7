/*
 * Draws one row of the task list and builds the animation that removes a finished one.
 * drawTaskCell copies a TaskListRow onto an existing cell and leaves the button's click to the
 * caller. doneTimeline hides the button and shrinks the tick right away, but the caller has to
 * play the timeline and rebuild the list after it.
 */
import { getItemIcon, type ItemAmount } from '#config/items';
import { GO_BACK, type TextId } from '#config/TextId';
import { toBigNumberDecimalString } from '#config/text/shortNumbers';
import { getTextById } from '#config/texts';
import { ANI_FRAME_INTERVAL as F, type Image, type Label, type Node, type RowOf, Timeline } from '#engine';
import { ResManager } from '#res/ResManager';
import { drawStars } from '../../looks/lookCell';
import { showFurniture } from '../../map/mapImages';
import type { Overlay } from '../Boxes';
import { type TaskListRow, TaskListItemType as Type } from './taskRows';

export type TaskCell = RowOf<Overlay['taskList']>;

/**
 * Used for the window's height in TaskList and for the distance that rows move up here, so it has
 * to match the height of a cell in the layout.
 */
export const ROW_HEIGHT = 134;
/**
 * The Record type demands an entry for each row type, so a new one without a button text doesn't
 * compile.
 */
const BUTTON_TEXTS: Readonly<Record<Type, TextId>> = {
  [Type.normal]: 100179,
  [Type.fix]: 100178,
  [Type.taskFinish]: 61520014,
  [Type.areaFinish]: 61520014,
  [Type.houseFinish]: 61520014,
  [Type.nextArea]: 100177,
  [Type.nextHouse]: 100177,
  [Type.shareArea]: 100172,
  [Type.shareHouse]: 100172,
  [Type.shareSpecial]: 100172,
  [Type.unlockHouse]: 61520012,
};

export function drawTaskCell(cell: TaskCell, row: TaskListRow): void {
  const [content, button] = [cell.getChildByName('content'), cell.getChildByName('btnDoTask')];
  content.text = row.text;
  if (row.need.length === 0) content.height = 96;
  drawStars(cell.getChildByName('stars'), row.star);
  // Costs are placed by position: need[0] beside the coin label, need[1] beside the ticket label.
  // The icon comes from the item's type, and a missing cost hides its pair.
  drawCost(cell.getChildByName('coinImg'), cell.getChildByName('coinLabel'), row.need[0]);
  drawCost(cell.getChildByName('ticketImg'), cell.getChildByName('ticketLabel'), row.need[1]);
  button.getChildByName('btnDoTaskLabel').text = getTextById(
    row.backType ? GO_BACK : BUTTON_TEXTS[row.taskType],
  );
  if (row.backType) button.skin = 'game/common/btn_yellow_m.png';

  const [head, picture] = [cell.getChildByName('headNode'), cell.getChildByName('boxPicture')];
  head.visible = row.taskType === Type.fix;
  picture.visible = !head.visible;
  head.player_id = row.player_id ?? '';
  // `res` is an avatar for a repair and a picture path for other rows, so only one of the two
  // nodes may get it.
  if (head.visible) head.skin = row.res;
  else showFurniture(picture.getChildByName('tip_img'), row.res);
}

function drawCost(icon: Image, label: Label, cost: ItemAmount | undefined): void {
  icon.visible = label.visible = cost !== undefined;
  if (!cost) return;
  icon.skin = ResManager.getResDir(getItemIcon(cost.type));
  label.text = toBigNumberDecimalString(cost.amount);
}

/** Ticks a row off and slides it out; then the rows below it move up. */
export function doneTimeline(cell: TaskCell, below: readonly Node[]): Timeline {
  const tick = cell.getChildByName('tasktick').scale(0.5);
  cell.getChildByName('btnDoTask').visible = false;
  const timeline = new Timeline(cell)
    .wait(15 * F)
    .append(tick, { alpha: 1 }, F)
    .append(tick, { scaleX: 1.2, scaleY: 1.2 }, 4 * F)
    .append(tick, { scaleX: 1, scaleY: 1 }, 4 * F)
    .wait(10 * F)
    .append(cell, { x: 20 }, 3 * F)
    .append(cell, { x: -160, alpha: 0 }, 3 * F)
    .append(tick, { alpha: 1 }, 5 * F);
  // A row at y 268 ends at 134, the place of the one above it.
  for (const next of below) timeline.beside(next, { y: next.y - ROW_HEIGHT }, 5 * F);
  return timeline;
}
