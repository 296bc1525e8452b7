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
    /** A node that was built from a layout has its properties and children. Sent once. */
    SET_COMP_VALUE_FINISHED: [];
  }
}

export type Kind<T extends Node = Node> = new () => T;

const kinds = new Map<string, Kind>();

/** Makes a class known to layouts. Registering it again changes nothing. */
export function registerKind<K extends keyof Components>(name: K, kind: Kind<Components[K]>): void {
  const known = kinds.get(name);
  if (known && known !== kind) throw new Error(`The kind "${name}" belongs to another class.`);
  kinds.set(name, kind);
}

export function kindOf(name: string): Kind | undefined {
  return kinds.get(name);
}

registerKind('Sprite', Node);
