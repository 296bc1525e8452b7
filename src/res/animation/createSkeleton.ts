import { FrameAnimation, type Node } from '#engine';
import { ResManager } from '../ResManager';

type Loaded = (skeleton: FrameAnimation) => void;

/**
 * Adds a skeletal animation to a node. It can be positioned, scaled and played immediately; it appears, and is passed
 * to `loaded`, once its file has loaded.
 */
export function createSkeletonByResurl(path: string, parent: Node, loaded?: Loaded): FrameAnimation {
  return createSkeleton(ResManager.getResDir(path), parent, loaded);
}

/** Like `createSkeletonByResurl`, but takes a full URL. */
export function createSkeleton(address: string, parent: Node, loaded?: Loaded): FrameAnimation {
  const skeleton = parent.addChild(new FrameAnimation());
  skeleton.load(address, skeleton, (ok) => {
    if (ok) loaded?.(skeleton);
  });
  return skeleton;
}
