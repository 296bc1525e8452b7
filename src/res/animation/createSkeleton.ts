import { FrameAnimation, type Node } from '#engine';
import { ResManager } from '../ResManager';

/**
 * Puts a figure onto a node that moves in its joints. It may be placed, scaled and played at once: it shows as soon as
 * its file has come. `loaded` gets it then.
 */
export function createSkeletonByResurl(
  path: string,
  parent: Node,
  loaded?: (skeleton: FrameAnimation) => void,
): FrameAnimation {
  const skeleton = parent.addChild(new FrameAnimation());
  skeleton.load(ResManager.getResDir(path), skeleton, (ok) => {
    if (ok) loaded?.(skeleton);
  });
  return skeleton;
}
