import { Graphics } from 'pixi.js';
import { Node } from '#engine';

/** A wheel with 60 knives, turned and hit in fixed steps. */
export function section(parent: Node): void {
  parent.addChild(new Node(new Graphics().circle(360, 360, 200).fill(0xf4a7c0))).size(720, 720);
}
