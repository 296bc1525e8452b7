import {
  type Keyframe,
  type Layout,
  type LayoutAnimation,
  type LayoutNode,
  type Node,
  Timeline,
} from '#engine';
import { findNode, getChildPathByCompId, getPathByCompId } from './documentPaths';
import { chainKeyframes, MOVING_PROPERTIES, type MovingProperty, type NodeKeyframes } from './keyframes';
import { AllChildsTimeLine, TimeLineList } from './TimeLineGroup';

/** The parts of an animation file, or of a page's layout, that are read here. */
export type AniDocument = Pick<Layout, 'child' | 'animations'>;

const SUBTREE_FRAME_RATE = 24;
/** The duration of the placeholder timeline used while an animation file isn't loaded. */
const STAND_BY_MS = 500;

/**
 * Converts the keyframes of animation files into timelines for existing nodes. Relative values are based on each node's
 * state at the time of the call.
 */
export class AniToTimeLine2 {
  static readonly supportProp: readonly string[] = MOVING_PROPERTIES;
  static readonly relProp: readonly string[] = ['x', 'y'];
  static readonly mulProp: readonly string[] = ['scaleX', 'scaleY'];

  static inSupportProp(property: string): boolean {
    return AniToTimeLine2.supportProp.includes(property);
  }

  static inRelProp(property: string): boolean {
    return AniToTimeLine2.relProp.includes(property);
  }

  static inMulProp(property: string): boolean {
    return AniToTimeLine2.mulProp.includes(property);
  }

  static readonly getPathByCompId = getPathByCompId;
  static readonly getChildPathByCompId = getChildPathByCompId;

  /** Animates a node like the document node at a name path such as "box.head". */
  static getTimeLine(
    target: Node,
    aniName: string,
    nodePath: string,
    document: AniDocument | null | undefined,
  ): Timeline | null {
    if (!document?.animations) {
      console.error('no animations', document);
      return new Timeline().append(target, { x: target.x }, STAND_BY_MS);
    }
    const animation = findAnimation(document, aniName);
    if (!animation) return null;
    const node = findNode(document.child ?? [], nodePath.split('.'));
    const entry = typeof node !== 'string' && animation.nodes.find((one) => one.target === node.compId);
    if (!entry) {
      console.error('no target node', node);
      return null;
    }
    return chainKeyframes(target, entry, animation.frameRate, singleValue);
  }

  /** Animates a subtree, matching its nodes to the document's by name. */
  static getDeepTimeLine(
    target: Node,
    aniName: string,
    rootName: string,
    document: AniDocument | null | undefined,
  ): TimeLineList | null {
    const members = convertSubtree(target, aniName, rootName, document, findByNames);
    return members && new TimeLineList(target, members);
  }

  /** Animates a subtree, matching its nodes to the document's by child index. */
  static getAllChildsTimeLine(
    target: Node,
    aniName: string,
    rootName: string,
    document: AniDocument | null | undefined,
    useAbsoluteScale = false,
  ): AllChildsTimeLine | null {
    const members = convertSubtree(target, aniName, rootName, document, findByPositions, useAbsoluteScale);
    return members && new AllChildsTimeLine(target, members);
  }

  static getSingleTimeLine(
    node: Node,
    entry: NodeKeyframes,
    isRoot = true,
    framesPerSecond = SUBTREE_FRAME_RATE,
    useAbsoluteScale = false,
  ): Timeline {
    return chainKeyframes(node, entry, framesPerSecond, (property, { value }, base) => {
      if (isRoot && AniToTimeLine2.inRelProp(property)) return base + Number(value);
      if (!useAbsoluteScale && AniToTimeLine2.inMulProp(property)) return base * Number(value);
      return Number(value);
    });
  }
}

function singleValue(property: MovingProperty, { value, label }: Keyframe, base: number): number {
  if (AniToTimeLine2.inRelProp(property) && label?.startsWith('rel')) return base + Number(value);
  return AniToTimeLine2.inMulProp(property) ? base * Number(value) : Number(value);
}

function findAnimation({ animations }: AniDocument, name: string): LayoutAnimation | undefined {
  const animation = animations?.find((one) => one.name === name);
  if (!animation) console.error('no target ani', name);
  return animation;
}

/** Finds the display node for a document node. Returns undefined if the document node is outside `root`. */
type Find = (target: Node, root: LayoutNode, compId: number) => Node | null | undefined;

/** Returns the timelines of all animated nodes in the subtree; null if one of them has no display node. */
function convertSubtree(
  target: Node,
  aniName: string,
  rootName: string,
  document: AniDocument | null | undefined,
  find: Find,
  useAbsoluteScale = false,
): Timeline[] | null {
  if (!document?.animations) {
    console.error('no animations', document);
    return null;
  }
  const animation = findAnimation(document, aniName);
  const root = document.child?.findLast(({ props }) => props?.name === rootName);
  if (!animation || !root) return null;
  const members: Timeline[] = [];
  for (const entry of animation.nodes) {
    const node = find(target, root, entry.target);
    if (node === null) return null;
    if (!node) continue;
    const isRoot = node === target;
    members.push(AniToTimeLine2.getSingleTimeLine(node, entry, isRoot, undefined, useAbsoluteScale));
  }
  return members;
}

const findByNames: Find = (target, root, compId) => {
  const names = getPathByCompId(root, compId);
  if (!names) return undefined;
  let node: Node | null = target;
  for (const name of names) node = node?.getChildByName(name) ?? null;
  if (!node) console.warn('PATH ERROR', names.join('.'));
  return node;
};

const findByPositions: Find = (target, root, compId) => {
  const positions = getChildPathByCompId(root, compId);
  if (!positions) return undefined;
  let node: Node | null = target;
  for (const position of positions) {
    node = node.getChildAt(position);
    if (!node) {
      console.warn('CHILD PATH NOT FOUND', position);
      return null;
    }
  }
  return node;
};
