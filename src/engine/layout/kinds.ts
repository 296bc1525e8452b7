import { Node } from '../display/Node';

/**
 * The kinds of nodes by the names that layouts give them. Every widget and behaviour component adds itself:
 * `declare module '#engine/layout/kinds' { interface Components { 'uibehavior.GuideBox': GuideBox } }`
 */
export interface Components {
  Sprite: Node;
}

declare module '../kernel/Events' {
  interface Events {
    /** Sent once to a node built from a layout, after its properties and children are set. */
    SET_COMP_VALUE_FINISHED: [];
  }
}

export type Kind<T extends Node = Node> = new () => T;

const kinds = new Map<string, Kind>();

/** Registers a class for use in layouts. Registering it again has no effect. */
export function registerKind<K extends keyof Components>(name: K, kind: Kind<Components[K]>): void {
  const known = kinds.get(name);
  if (known && known !== kind) throw new Error(`The kind "${name}" belongs to another class.`);
  kinds.set(name, kind);
}

export function kindOf(name: string): Kind | undefined {
  return kinds.get(name);
}

registerKind('Sprite', Node);
