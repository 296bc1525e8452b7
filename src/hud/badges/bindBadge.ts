import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Node } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';

/** Whether any of these badges is on, by the stored records. */
export function isBadgeOn(...keys: readonly string[]): boolean {
  const { redPointsData } = PlayerProxy.getCurPlayerProxy().badges;
  return keys.some((key) => redPointsData[key]?.status === 1);
}

/** Shows `dot` whenever any of the badges is on, for as long as the node lives. Unknown badges are requested. */
export function bindBadge(dot: Node, ...keys: readonly string[]): void {
  dot.visible = false;
  listen(dot, {
    SHOW_COMMON_RED_POINT: (key) => {
      if (keys.includes(key)) dot.visible = isBadgeOn(...keys);
    },
  });
  for (const key of keys) notify('CHECK_COMMON_RED_POINT', key);
}
