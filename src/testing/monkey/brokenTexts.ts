import { Label, type Node, stage } from '#engine';
import { pathOf } from '../touchTargets';

/** What a missing value or an unfilled placeholder looks like. */
const BROKEN = /undefined|null|NaN|Infinity|\[object |%[sd]|\{\w+\}/;

/** The visible labels whose text is broken. */
export function brokenTexts(node: Node = stage, found: string[] = []): string[] {
  if (!node.visible) return found;
  if (node instanceof Label && BROKEN.test(node.text)) found.push(`${pathOf(node)} "${node.text}"`);
  for (const child of node.children) brokenTexts(child, found);
  return found;
}
