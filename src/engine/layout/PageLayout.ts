import type { Components } from './kinds';
import type { LayoutAnimation } from './Layout';

type Method = (...args: never[]) => unknown;

/** The properties that a layout may set on a kind. String properties also accept `Text`, which the build converts. */
type Settings<T, Text> = {
  [P in keyof T as T[P] extends Method ? never : P]?: T[P] | (string extends T[P] ? Text : never);
};

/** A layout node as pages are written: its properties must exist on its kind. */
export type PageNode<Text = never> = {
  [K in keyof Components]: {
    type: K;
    compId?: number;
    props?: { var?: string; name?: string } & Settings<Components[K], Text>;
    child?: PageNode<Text>[];
  };
}[keyof Components];

/** A page as it is written: `export default { type: 'View', ... } satisfies PageLayout<Words>`. */
export type PageLayout<Text = never> = PageNode<Text> & { animations?: LayoutAnimation[] };
