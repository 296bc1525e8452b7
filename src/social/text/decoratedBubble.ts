import { getGeneralConfig } from '#config/getGeneralConfig';
import { ResManager } from '#res/ResManager';

/** The image and text colour of the bubble that a message's sender has chosen. Undefined for the plain bubble. */
export function decoratedBubble(isOwn: boolean, decoration = '') {
  const row = getGeneralConfig('package_sale/package_sale_bubble')?.[decoration];
  if (!row) return undefined;
  return {
    skin: ResManager.getResDir(isOwn ? row.cOwnBubble : row.cOtherBubble),
    sizeGrid: isOwn ? '46,40,42,52' : '46,52,42,40',
    color: isOwn ? row.cOwnStateColor : row.cOtherStateColor,
  };
}
