import { chainOf, hitTest, type List, type Node, stage } from '#engine';
import { getChildEx, getTopParentView } from '#scene/lookup';
import { BaseUIView } from '#scene/view/BaseUIView';
import type { GuideNode } from '#ui/components/guideNodes';
import { getStageCenter } from '#util/display/pages';

/** Stands for the button in the first row of the home's task list, because list rows are recycled. */
export const TASK_LIST_NODE = 'guide_home_anpai';

/** What the finger points at for a guide node. */
export function targetOf(node: GuideNode): Node {
  if (node.nodeName !== TASK_LIST_NODE) return node;
  const page = getTopParentView(node) as { taskList?: List } | null;
  return getChildEx(page?.taskList?.getCell(0) ?? null, 'btnDoTask') ?? node;
}

/** Whether the player can see and press a guide node: it is visible, enabled, on screen and not under another page. */
export function isReachable(node: GuideNode | undefined, overlay?: Node): node is GuideNode {
  if (!node || node.destroyed) return false;
  const target = targetOf(node);
  const chain = chainOf(target);
  if (chain.at(-1) !== stage || !(target.width > 0 && target.height > 0)) return false;
  if (chain.some((one) => !one.visible || one.disabled)) return false;
  const { x, y } = stage.globalToLocal(getStageCenter(target));
  if (x < 0 || y < 0 || x > stage.width || y > stage.height) return false;
  const hit = hitTest(stage, x, y);
  return !hit || hit === overlay || !isInFront(getTopParentView(hit), getTopParentView(target));
}

/** Whether a guide node lies on a page that covers the scene, or on the open task list. */
export function isOnPage(node: GuideNode): boolean {
  if (node.nodeName === TASK_LIST_NODE) return true;
  const view = getTopParentView(targetOf(node));
  return view instanceof BaseUIView && view.coversScene;
}

function isInFront(page: Node | null, other: Node | null): boolean {
  if (!page?.parent || page.parent !== other?.parent) return false;
  if (page.zOrder !== other.zOrder) return page.zOrder > other.zOrder;
  return page.parent.getChildIndex(page) > page.parent.getChildIndex(other);
}
