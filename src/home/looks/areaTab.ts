/*
 * Draws one tab of an area strip, setting all its varying parts on every call so that a reused tab
 * keeps nothing from its former area.
 */
import type { RowOf } from '#engine';
import { tabTexts } from '#ui/kit/texts';
import type * as ui from '#ui/pages';
import { getHouseAreaInfo } from '../tables/houses';

export type AreaTab = RowOf<ui.game.home.HomeUserBtn1UI['setTabList']>;

export function drawAreaTab(tab: AreaTab, areaId: number, isSelected: boolean, hasBadge: boolean): void {
  const title = tab.getChildByName('title');
  title.text = getHouseAreaInfo(areaId).areaName;
  Object.assign(title, isSelected ? tabTexts.on : tabTexts.off);
  // The boolean becomes 0 or 1, which picks between the two tab images.
  tab.getChildByName('imgTab').skin = `game/common/btn_tab_middle_${Number(isSelected)}.png`;
  tab.getChildByName('imgRed').visible = hasBadge;
  // The badge would cover the end of a long name.
  title.right = hasBadge ? 28 : 14;
}
