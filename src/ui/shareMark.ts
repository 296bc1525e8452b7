/*
 * Puts an ad icon on share buttons and takes it off again. Both functions find the icon by the
 * child name in `MARK`.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { Image, type Node, type Point } from '#engine';
import { ShareActionType } from '#platform/share/share';
import { ResManager } from '#res/ResManager';
import type { Size } from '#scene/placement';

const MARK = 'imgShareAd__';

/** Marks a share button whose share is replaced by an ad. */
export function setShareId(button: Node, shareId: string, style: number, pos?: Point, size?: Size): void {
  const isAd = getGeneralConfig('share/action')?.[shareId]?.iShareType === ShareActionType.WATCH_AD;
  // A marked button keeps its icon as it is, so another style, position or size needs
  // `removeShareId` first.
  if (!isAd || button.getChildByName(MARK)) return;
  // The switch outranks the style: `_null` if it is open, otherwise nothing for style 0 and `02`
  // for others.
  const tail = ModuleSwitchMgr.isModuleOpen('REMOVE_AD_ICON_OPEN') ? '_null' : style === 0 ? '' : '02';
  const mark = new Image(ResManager.getResDir(`commonColorful/img_ad${tail}.png`));
  mark.childName = MARK;
  if (pos) mark.pos(pos.x, pos.y);
  if (size) mark.size(size.width, size.height);
  button.addChild(mark);
}

export function removeShareId(button: Node): void {
  button.getChildByName(MARK)?.destroy();
}
