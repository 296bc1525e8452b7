import { perPlayer } from '#core/playerChange';
import { homeData } from '../data/homeData';
import type { HomePosInfo } from '../data/records';
import { _reqSetColorLocal, _reqSetSetLocal } from './lookRequests';

interface Look {
  color: number;
  setId: string;
}

/**
 * The confirmed look of each position that shows a preview. The key is the position's record, so that nothing is
 * restored into data that the server has sent since, which may be another player's.
 */
const lastFurniturePosInfo = perPlayer(() => new Map<HomePosInfo, Look>());

/** The look that the server has on a position. */
export function confirmedLook(pos: HomePosInfo): Look {
  return lastFurniturePosInfo().get(pos) ?? { color: pos.color, setId: pos.curSetId };
}

/** Shows a set, or without one a colour, on the map until `revertPreviews`. */
export function previewLook({ posId, color, setId }: Look & { posId: string }): void {
  const pos = homeData().posInfo.get(posId);
  if (!pos) return;
  lastFurniturePosInfo().set(pos, confirmedLook(pos));
  _reqSetSetLocal(posId, setId, setId !== '');
  if (!setId) _reqSetColorLocal(posId, color);
}

/** Records what the server has confirmed, so that it isn't taken back with a preview. */
export function confirmLook(posId: string, change: Partial<Look>): void {
  const pos = homeData().posInfo.get(posId);
  const look = pos && lastFurniturePosInfo().get(pos);
  if (look) Object.assign(look, change);
}

/** Takes back the preview of one position, or all previews. */
export function revertPreviews(only?: string): void {
  for (const [pos, { color, setId }] of lastFurniturePosInfo()) {
    const posId = pos.posIdPrefix;
    if (posId !== (only ?? posId)) continue;
    lastFurniturePosInfo().delete(pos);
    if (homeData().posInfo.get(posId) !== pos || (pos.color === color && pos.curSetId === setId)) continue;
    _reqSetSetLocal(posId, setId, false);
    _reqSetColorLocal(posId, color, true, false);
  }
}
