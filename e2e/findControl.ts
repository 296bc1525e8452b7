import {
  chainOf,
  HitAreaWithHole,
  HitRect,
  hitTest,
  Label,
  type Node,
  type Point,
  screen,
  stage,
} from '#engine';
import type { PageClass } from '#scene/view/BaseUIView';
import { type TouchTarget, touchTargets } from '#testing/touchTargets';
import { getStageCenter } from '#util/display/pages';

/**
 * Where on the screen a tap reaches the first of the named controls that isn't hidden, covered or disabled. A name is a
 * `var` or `name` in a layout, a text on the control, the path of a page that takes taps itself, or "finger" for whatever
 * the tutorial points at.
 */
export function findControl(names: readonly string[]): Point | undefined {
  const targets = touchTargets();
  const point = names.flatMap((name) => targets.map((target) => pointOf(target, name))).find(Boolean);
  return point && { x: screen.left + point.x * screen.scale, y: screen.top + point.y * screen.scale };
}

function pointOf({ node, point }: TouchTarget, name: string): Point | undefined {
  if (name === 'finger') return isInHole(stage, point) ? point : undefined;
  if (namesOf(node).includes(name)) return point;
  // A text is tapped where it stands: the tap may go to its list, or to the plate behind it.
  for (const label of labelsOn(node).filter(({ text }) => text === name)) {
    const middle = stage.globalToLocal(getStageCenter(label));
    const hit = hitTest(stage, middle.x, middle.y);
    if (hit === node || label.parent!.contains(hit)) return middle;
  }
  return undefined;
}

/** A control also goes by the names of the boxes that hold it. */
function namesOf(node: Node): unknown[] {
  return [...chainOf(node).flatMap(ownNames), (node.constructor as PageClass).uiPage];
}

/** A list renames its cells, so the layout's name counts too. */
const ownNames = ({ builtFrom, childName }: Node): unknown[] => [
  builtFrom?.props?.var,
  builtFrom?.props?.name,
  childName,
];

/** All texts on the first visible node with this name, also those that no tap reaches; without a name, on the screen. */
export function textsOn(name?: string): string[] {
  const node = name === undefined ? stage : nodeNamed(stage, name);
  return node ? labelsOn(node).map(({ text }) => text) : [];
}

function nodeNamed(node: Node, name: string): Node | undefined {
  if (!node.visible) return undefined;
  if (ownNames(node).includes(name)) return node;
  for (const child of node.children) {
    const found = nodeNamed(child, name);
    if (found) return found;
  }
  return undefined;
}

function labelsOn(node: Node): Label[] {
  if (!node.visible) return [];
  return node instanceof Label ? [node] : node.children.flatMap(labelsOn);
}

/** The tutorial's overlay lets touches through one rectangle. */
function isInHole(node: Node, point: Point): boolean {
  if (!node.visible) return false;
  const hole = node.hitArea instanceof HitAreaWithHole && node.hitArea.hole;
  if (!(hole instanceof HitRect)) return node.children.some((child) => isInHole(child, point));
  const { x, y } = node.globalToLocal(stage.localToGlobal(point));
  return hole.contains(x, y);
}
