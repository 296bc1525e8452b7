import { HitAreaWithHole, HitRect, type Node } from '#engine';

/** A page with a dark mask over everything and a rectangle for its content. */
interface MaskedPage extends Node {
  clickMask?: Node;
  clickArea?: Node;
}

/** Runs the handler (usually `closeView`) when the mask is clicked outside the content. */
export function BindCLickMaskForHandler<P extends MaskedPage>(page: P, handler: (this: P) => unknown): void {
  const { clickMask, clickArea } = page;
  if (!clickMask || !clickArea) return;
  const { x, y, width, height } = clickArea;
  clickMask.hitArea = new HitAreaWithHole(
    new HitRect(0, 0, clickMask.width, clickMask.height),
    new HitRect(x, y, width, height),
  );
  clickMask.onClick(page, handler);
}
