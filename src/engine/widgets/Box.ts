import { Node } from '../display/Node';
import { registerKind } from '../layout/kinds';

declare module '../layout/kinds' {
  interface Components {
    Box: Box;
  }
}

/** Groups nodes that move, show and hide together. */
export class Box extends Node {}

registerKind('Box', Box);
