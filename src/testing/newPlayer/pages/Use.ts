import type { Node } from '#engine';
import type { Hands } from '../Hands';
import type { Plan } from '../Plan';

/** Does the next thing that the player wants from a page. Returns false once there is nothing. */
type Use<V> = (view: V, hands: Hands, plan: Plan) => boolean;

/** Applies a use to the pages of one class. */
export const on =
  <V extends Node>(Page: new () => V, use: Use<V>): Use<Node> =>
  (page, hands, plan) =>
    page instanceof Page && use(page, hands, plan);
