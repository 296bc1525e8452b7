/*
 * Aims a `FLY_COIN` notification at the coin of the currency bar, with the target converted to the
 * coordinates of `parent`, in which the start is given too.
 */
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import type { Node, Point } from '#engine';
import type { UserInfoViewMediator } from '#hud/widgets';
import { getMediator } from '#scene/VexaMediator';
import { pointIn } from '#ui/fly/pointIn';

/** Flies ten coins from a point of `parent` to the currency bar. */
export function flyCoinsToBar(parent: Node, from: Point, style: Partial<Notifications['FLY_COIN']>): void {
  const endNode = getMediator<UserInfoViewMediator>('UserInfoViewMediator')?.userInfoView.imgCoin;
  // Without a currency bar there is no target, so nothing is sent.
  if (!endNode) return;
  const { x: destX, y: destY } = pointIn(parent, endNode);
  const way = { startX: from.x, startY: from.y, destX, destY };
  // `style` comes last, so a caller can override each of these defaults.
  notify('FLY_COIN', {
    parent,
    endNode,
    ...way,
    itemNum: 10,
    itemScale: 1,
    offScaleX: 1,
    offScaleY: 1,
    fadeScale: 0,
    ...style,
  });
}
