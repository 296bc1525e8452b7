import { DESIGN_HEIGHT, DESIGN_WIDTH } from './designSize';
import { Node } from './display/Node';
import { reportError, stackOf } from './kernel/errors';

export { DESIGN_HEIGHT, DESIGN_WIDTH };

declare module './kernel/Events' {
  interface Events {
    /** The stack of an error thrown by a touch listener, a tween or an animation. */
    LOG_ERROR_STACK: [stacks: string[]];
    /** A node was used after it was destroyed. */
    SHOULD_DESTROY_SPRITE_EVENT: [node: Node];
  }
}

/** The root of the display tree, and the bus for global events. */
export const stage = new Node();
stage.childName = 'stage';
stage.size(DESIGN_WIDTH, DESIGN_HEIGHT);

Node.onLateUse = (node) => stage.event('SHOULD_DESTROY_SPRITE_EVENT', node);

/** Reports an error caught from a callback, and emits its stack on the stage. */
export function raiseError(error: unknown, owner: object | null): void {
  reportError(error, owner);
  stage.event('LOG_ERROR_STACK', [stackOf(error)]);
}

/** The scale at which a page of the design size just fits the stage. */
export function pageScale(): number {
  return Math.min(stage.width / DESIGN_WIDTH, stage.height / DESIGN_HEIGHT);
}
