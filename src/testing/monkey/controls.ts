import { chainOf, type Node } from '#engine';
import { BaseUIView } from '#scene/view/BaseUIView';
import { pathOf, type TouchTarget, touchTargets } from '../touchTargets';

/** Something that can be touched. */
export interface Control extends TouchTarget {
  /** The class of its outermost page. */
  page: string;
  /**
   * Its path and its parent's, which tells a bar's entries apart: they are all named `button`. The rows of a list share
   * their names.
   */
  name: string;
}

const EXITS = /^\w+\.\w*(close|back|black|return|cancel|confirm|exit|quit|home|skip)/i;

/** Whether a control's name says that it leads back. */
export const isExit = (name: string): boolean => EXITS.test(name);

const names = new WeakMap<Node, Pick<Control, 'page' | 'name'>>();

/** The controls that a finger can reach now. */
export function visibleControls(): Control[] {
  return touchTargets().map((target) => {
    if (!names.has(target.node)) names.set(target.node, describe(target.node));
    return { ...target, ...names.get(target.node)! };
  });
}

function describe(node: Node): Pick<Control, 'page' | 'name'> {
  const chain = chainOf(node);
  const page = (chain.findLast((one) => one instanceof BaseUIView) ?? chain.at(-2) ?? node).constructor.name;
  return { page, name: `${pathOf(node)} in ${pathOf(node.parent ?? node).replace(/\d+$/, '')}` };
}
