import { type Node, type Point, stage } from '#engine';

/** Moves a node's anchor to a point of the stage, as far as the whole node stays on the screen. */
export function placeOnStage(node: Node, at: Point): void {
  const { parent, width, height, anchorX = 0, anchorY = 0 } = node;
  if (!parent) return;
  const { x, y } = parent.globalToLocal(at);
  const min = parent.globalToLocal({ x: 0, y: 0 });
  const max = parent.globalToLocal({ x: stage.width, y: stage.height });
  node.pos(
    Math.min(Math.max(x, min.x + width * anchorX), max.x - width * (1 - anchorX)),
    Math.min(Math.max(y, min.y + height * anchorY), max.y - height * (1 - anchorY)),
  );
}
