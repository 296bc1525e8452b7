import { notify } from '#core/GameFacade';
import { Node, type Point } from '#engine';
import { centreIn, pointIn } from '#ui/fly/pointIn';
import { currencyBar } from './flyToBar';

interface Flight {
  /** A node's centre, or a point of the parent. */
  from: Node | Point;
  /** Defaults to the currency bar's coin. Without a bar nothing flies. */
  to?: Node;
  /** How far the coins scatter, across and down. */
  spread?: readonly [number, number];
  /** The number of coins in a flight, and their scale. */
  itemNum?: number;
  itemScale?: number;
  /** The number of flights. */
  times?: number;
  withSound?: boolean;
}

/** Flies coins across `parent`, and ends with it. For coins that outlast their page, see `flyToBar`. */
export function flyCoins(parent: Node, flight: Flight): void {
  const { from, to, spread = [1, 1], itemNum = 10, itemScale = 1, times = 1, withSound } = flight;
  const endNode = to ?? currencyBar()?.imgCoin;
  if (!endNode) return;
  const start = from instanceof Node ? centreIn(parent, from) : from;
  const dest = pointIn(parent, endNode);
  const way = { startX: start.x, startY: start.y, destX: dest.x, destY: dest.y };
  const look = { itemNum, itemScale, offScaleX: spread[0], offScaleY: spread[1], fadeScale: 0 };
  for (let i = 0; i < times; i++) notify('FLY_COIN', { parent, endNode, withSound, ...way, ...look });
}
