/** A node of a page layout: its kind, its properties in the order they are set, and its children. */
export interface LayoutNode {
  /** A built-in kind ("Image") or the key of a registered component ("uibehavior.GuideBox"). */
  type: string;
  /** The id by which timelines refer to the node. */
  compId?: number;
  /** `var` makes the node a member of its page; `name` lets code find it among its siblings. */
  props?: { var?: string; name?: string; [property: string]: unknown };
  child?: LayoutNode[];
}

/** A page: its node tree and its named timelines. Animation files (".ani") have the same format. */
export interface Layout extends LayoutNode {
  animations?: LayoutAnimation[];
}

export interface LayoutAnimation {
  /** Also the name of the page member that holds the timeline. */
  name: string;
  /** Frames per second. */
  frameRate: number;
  nodes: { target: number; keyframes: Record<string, Keyframe[]> }[];
}

export interface Keyframe {
  /** The frame at which the value is reached. */
  index: number;
  value: unknown;
  /** The easing towards this keyframe; "linearNone" by default. */
  tweenMethod?: string;
  /** False keeps the last value until this frame. */
  tween?: boolean;
  label?: string;
}
