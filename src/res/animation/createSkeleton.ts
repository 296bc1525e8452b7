import { FrameAnimation, type Node } from '#engine';
import { ResManager } from '../ResManager';

type Loaded = (skeleton: FrameAnimation) => void;

/**
 * Puts a figure onto a node that moves in its joints. It may be placed, scaled and played at once: it shows as soon as
 * its file has come. `loaded` gets it then.
 */
export function createSkeletonByResurl(path: string, parent: Node, loaded?: Loaded): FrameAnimation {
  return createSkeleton(ResManager.getResDir(path), parent, loaded);
}

/** The same for a file that lies elsewhere, by its address. */
export function createSkeleton(address: string, parent: Node, loaded?: Loaded): FrameAnimation {
  const skeleton = parent.addChild(new FrameAnimation());
  skeleton.load(address, skeleton, (ok) => {
    if (ok) loaded?.(skeleton);
  });
  return skeleton;
}
