import { type Node, type RowOf, Timeline } from '#engine';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { homeData } from '../data/homeData';
import { houseCaption, houseIcon, houseNumberIcon, isHouseOpen } from './houseLooks';

export type HouseCell = RowOf<ui.game.home.UpgradeUI['listHome']>;

/** Draws a house's card: highlighted if it is on the map, grey if it is locked, and with a gift if one waits there. */
export function drawHouseCell(cell: HouseCell, houseId: number, hasGift: boolean): void {
  const [house, gift] = [cell.getChildByName('houseImage'), cell.getChildByName('imgGift')];
  house.skin = ResManager.getResDir(houseIcon(houseId));
  house.gray = !isHouseOpen(houseId);
  cell.getChildByName('indexImage').skin = ResManager.getResDir(houseNumberIcon(houseId));
  cell.getChildByName('textHome').text = houseCaption(houseId);
  cell.getChildByName('btnHome').skin = `game/home/btn_home_${houseId === homeData().houseId ? 1 : 2}.png`;
  gift.visible = hasGift;
  if (hasGift) wiggle(gift);
}

/** Shakes a gift every so often, for as long as it exists. */
export function wiggle(gift: Node): Timeline {
  const timeline = new Timeline(gift);
  for (const rotation of [-12, 12, -8, 0]) timeline.append(gift, { rotation }, 110, 'sineInOut');
  return timeline.wait(900).play(0, true);
}
