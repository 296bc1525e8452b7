/*
 * Creates a temporary ticket node, moves it in three steps while it shrinks and fades, then
 * removes it and calls back.
 */
import {
  ANI_FRAME_INTERVAL as F,
  instanceViewChildComponentEx,
  type Label,
  type Node,
  type Point,
  Timeline,
} from '#engine';

/** Flies a number of level tickets between two points of `parent`. */
export function flyPassLvTicketBox(
  amount: number,
  parent: Node,
  from: Point,
  to: Point,
  arrived: () => void,
): void {
  const tickets = parent.addChild(instanceViewChildComponentEx('game/main/Turntable1', 'flyingTickets')!);
  tickets.getChildByName<Label>('goodsNum')!.text = `x${amount}`;
  tickets.pos(from.x, from.y).visible = true;
  // A third of the sum, not the midpoint, so the path bends: from (90, 300) to (210, 900) it
  // passes (100, 400).
  const via = { x: (from.x + to.x) / 3, y: (from.y + to.y) / 3 };
  new Timeline(tickets)
    .append(tickets, { scaleX: 1, scaleY: 1 }, 4 * F)
    .append(tickets, { ...via, scaleX: 1.2, scaleY: 1.2, alpha: 0.8 }, 5 * F)
    .append(tickets, { ...to, scaleX: 0.4, scaleY: 0.4, alpha: 0 }, 10 * F)
    .once('complete', parent, () => {
      // Removed before the callback, so `arrived` can redraw the machine without the flying copy.
      tickets.destroy();
      arrived();
    })
    .play();
}
