import { UI_ZORDER_GUIDE } from '#core/layers';
import type { BaseUIView } from './BaseUIView';
import { visiblePages } from './visiblePages';

/** Where pages lie that have risen, and the layer that they came from. */
const risen = new WeakMap<BaseUIView, { zOrder: number; layer: number }>();

/** The open pages that cover the scene. Dialogues don't count: they speak about the pages that they open. */
export function coveringPages(): BaseUIView[] {
  return visiblePages().filter((page) => page.isOpen && page.coversScene && page.zOrder < UI_ZORDER_GUIDE);
}

/** The layer for a page that must open above every page that covers the scene, although no tap on one of them led to it. */
export function layerAbovePages(least: number): number {
  return Math.max(least, ...coveringPages().map(({ zOrder }) => zOrder + 1));
}

/**
 * Brings a page above those that were tapped to open it, and above any other that it would cover if that one hadn't risen
 * itself: what a page opens later, after an animation, must not lie beneath it.
 */
export function rise(page: BaseUIView, tapped: readonly BaseUIView[]): void {
  const layer = layerOf(page);
  const above = coveringPages().filter(
    (other) => other.zOrder > page.zOrder && (tapped.includes(other) || layerOf(other) <= layer),
  );
  if (above.length === 0) return;
  page.zOrder = Math.max(...above.map(({ zOrder }) => zOrder)) + 1;
  risen.set(page, { zOrder: page.zOrder, layer });
}

/** The layer that a page was opened with. */
function layerOf(page: BaseUIView): number {
  const place = risen.get(page);
  return place?.zOrder === page.zOrder ? place.layer : page.zOrder;
}
