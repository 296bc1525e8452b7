import { type Node, screen } from '#engine';

/** A node's rectangle on the screen in host pixels, for placing the host's native buttons over the game. */
export function screenRect(node: Node): { left: number; top: number; width: number; height: number } {
  const start = node.localToGlobal({ x: 0, y: 0 });
  const end = node.localToGlobal({ x: node.width, y: node.height });
  const { left, top, scale } = screen;
  return {
    left: left + start.x * scale,
    top: top + start.y * scale,
    width: (end.x - start.x) * scale,
    height: (end.y - start.y) * scale,
  };
}
