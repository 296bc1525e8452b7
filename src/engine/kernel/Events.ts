/**
 * Names of events and what their listeners get. Engine modules and features add theirs by declaration merging:
 * `declare module '#engine/kernel/Events' { interface Events { CROSS_DAY: [] } }`
 */
export interface Events {
  /** A node's layout size has changed. */
  resize: [];
  /** A node has been added to a parent, or removed from it. */
  added: [];
  removed: [];
  /** A text, a value or a selection has changed. */
  change: [];
  /** A timeline, tween or animation has come to the end of a pass. */
  complete: [];
}
