import { DESIGN_HEIGHT, DESIGN_WIDTH } from './designSize';
import { Node } from './display/Node';
import { reportError } from './kernel/errors';

export { DESIGN_HEIGHT, DESIGN_WIDTH };

declare module './kernel/Events' {
  interface Events {
    /** The stack of an error that a listener for touches, a tween or an animation threw. */
    LOG_ERROR_STACK: [stacks: string[]];
    /** A node was used after its end. */
    SHOULD_DESTROY_SPRITE_EVENT: [node: Node];
  }
}

/** The root of the display tree, and the bus for events that concern everyone. */
export const stage = new Node();
stage.childName = 'stage';
stage.size(DESIGN_WIDTH, DESIGN_HEIGHT);

Node.onLateUse = (node) => stage.event('SHOULD_DESTROY_SPRITE_EVENT', node);

/** Reports the error of a callback that the frame went on without, and raises its stack on the stage. */
export function raiseError(error: unknown, owner: object | null): void {
  reportError(error, owner);
  stage.event('LOG_ERROR_STACK', [String((error as Error)?.stack ?? error)]);
}

/** How large a unit of a page is on the stage, when the page is as large as fits. */
export function pageScale(): number {
  return Math.min(stage.width / DESIGN_WIDTH, stage.height / DESIGN_HEIGHT);
}
