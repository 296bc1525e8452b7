import { notify } from '#core/GameFacade';
import { Node, type Point } from '#engine';
import type { UserInfoViewMediator } from '#hud/widgets';
import { getMediator } from '#scene/VexaMediator';
import { pointIn } from '#ui/fly/pointIn';

interface Flight {
  /** A node's centre, or a point of the parent. */
  from: Node | Point;
  /** Defaults to the currency bar's coin. Without a bar nothing flies. */
  to?: Node;
  /** How far the coins scatter, across and down. */
  spread?: readonly [number, number];
  /** The number of flights, of ten coins each. */
  times?: number;
  withSound?: boolean;
}

/** Flies coins across `parent`. */
export function flyCoins(parent: Node, { from, to, spread = [1, 1], times = 1, withSound }: Flight): void {
  const endNode = to ?? getMediator<UserInfoViewMediator>('UserInfoViewMediator')?.userInfoView.imgCoin;
  if (!endNode) return;
  const { x: startX, y: startY } = from instanceof Node ? centreIn(parent, from) : from;
  const { x: destX, y: destY } = pointIn(parent, endNode);
  const [offScaleX, offScaleY] = spread;
  const flight = {
    parent,
    itemNum: 10,
    startX,
    startY,
    destX,
    destY,
    endNode,
    offScaleX,
    offScaleY,
    withSound,
  };
  for (let i = 0; i < times; i++) notify('FLY_COIN', { ...flight, itemScale: 1, fadeScale: 0 });
}

/** A node's centre in another node's coordinates. */
export function centreIn(parent: Node, node: Node): Point {
  return pointIn(parent, node, node.width / 2, node.height / 2);
}
