import type { Node } from '../display/Node';
import { remember } from './remember';

/** A property that is restored when a node is reset. */
export interface Property {
  readonly name: string;
  /** Calling a getter is much faster than reading by a dynamic name. */
  readonly read: (this: Node) => unknown;
}

/** Plain fields; every other resettable property has a setter. */
const FIELDS = [
  'childName',
  'tag',
  'dataSource',
  'mouseEnabled',
  'mouseThrough',
  'disabled',
  'hitArea',
] as const;

const COMMON = [
  ...FIELDS.map((name) => alias(name, name)),
  // The explicit size rather than the measured one.
  alias('width', 'ownWidth'),
  alias('height', 'ownHeight'),
];

function alias(name: string, source: keyof Node): Property {
  return {
    name,
    read() {
      return this[source];
    },
  };
}

/** All settable properties of a class. */
export const propertiesOf = remember((prototype: object): Property[] => {
  const found = new Map<string, Property>();
  for (const property of [...COMMON, ...accessorsOf(prototype)]) {
    if (!found.has(property.name)) found.set(property.name, property);
  }
  return [...found.values()];
});

/** A class's own accessors come first. They are remembered for each base class too, since all kinds share most of them. */
const accessorsOf = remember((prototype: object): Property[] => {
  if (prototype === Object.prototype) return [];
  const own = Object.getOwnPropertyNames(prototype).flatMap((name) => {
    const { get, set } = Object.getOwnPropertyDescriptor(prototype, name)!;
    return get && set ? [{ name, read: get }] : [];
  });
  return [...own, ...accessorsOf(Object.getPrototypeOf(prototype))];
});
