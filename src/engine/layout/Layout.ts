/** A node of a page layout: its kind, its properties in the order they are set, and its children. */
export interface LayoutNode {
  /** A built-in kind ("Image") or the key of a registered component ("uibehavior.GuideBox"). */
  type: string;
  /** What the timelines call the node. */
  compId?: number;
  /** `var` makes the node a member of its page; `name` lets code find it among its siblings. */
  props?: { var?: string; name?: string; [property: string]: unknown };
  child?: LayoutNode[];
}

/** A page: its tree and its named timelines. Animation files (".ani") have the same form. */
export interface Layout extends LayoutNode {
  animations?: LayoutAnimation[];
}

export interface LayoutAnimation {
  /** Also the page's member under which the timeline is found. */
  name: string;
  /** Frames a second. */
  frameRate: number;
  nodes: { target: number; keyframes: Record<string, Keyframe[]> }[];
}

export interface Keyframe {
  /** The frame at which the value is reached. */
  index: number;
  value: unknown;
  /** Name of the easing on the way to this keyframe; "linearNone" when absent. */
  tweenMethod?: string;
  /** False keeps the last value until this frame. */
  tween?: boolean;
  label?: string;
}
