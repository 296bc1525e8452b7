import { chainOf, type Node } from '#engine';
import { BaseUIView } from '#scene/view/BaseUIView';
import { type TouchTarget, touchTargets } from '../touchTargets';

/** Something that can be touched. */
export interface Control extends TouchTarget {
  /** The class of its outermost page. */
  page: string;
  /** Its page and its member name, such as `MailView.btnClose`. The rows of a list share their names. */
  name: string;
}

const names = new WeakMap<Node, Pick<Control, 'page' | 'name'>>();

/** The controls that a finger can reach now. */
export function visibleControls(): Control[] {
  return touchTargets().map((target) => {
    if (!names.has(target.node)) names.set(target.node, describe(target.node));
    return { ...target, ...names.get(target.node)! };
  });
}

export function describe(node: Node): Pick<Control, 'page' | 'name'> {
  const chain = chainOf(node);
  const page = (chain.findLast((one) => one instanceof BaseUIView) ?? chain.at(-2) ?? node).constructor.name;
  const member = chain.slice(1).flatMap((owner) => memberName(owner, node) ?? [])[0];
  return { page, name: `${page}.${member ?? (node.childName || node.constructor.name)}` };
}

function memberName(owner: Node, node: Node): string | undefined {
  return Object.keys(owner).find((key) => Reflect.get(owner, key) === node);
}
