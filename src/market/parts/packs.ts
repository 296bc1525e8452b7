/*
 * Puts the data of goods into the nodes of shop pages. `showPack` fills a whole card by handing
 * its rows, price and countdown to the shared parts, while `presentGoods` picks the images of a
 * stage and leaves the setting of them to `dressStage`. Images that the goods don't define are
 * skipped, so a node keeps what it showed before.
 */
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { getCellItems } from '../goods/contents';
import { getGiftStyle, type MarketGood } from '../tables';
import { showItems } from './items';
import { PriceTag } from './PriceTag';
import { TimeLeft } from './TimeLeft';

export type PackCardNode = ui.game.shop.Package_interfaceUI['boxPack'];
export type StageNode = ui.game.shop.Gift_packageUI['boxStage'];

/** Fills a pack's card, and counts down to the end of its sale. */
export function showPack(
  card: PackCardNode,
  good: MarketGood,
  endTime: number,
  buy: () => void,
  onEnd?: () => void,
): void {
  const style = getGiftStyle(good);
  if (style) card.getChildByName('img_bg').skin = ResManager.getResDir(style.cAbbrBoxSrc);
  if (good.cPackTitleSrc) card.getChildByName('imgTitle').skin = ResManager.getResDir(good.cPackTitleSrc);
  card.getChildByName('labMsg').text = good.cName ?? '';
  showItems(card.getChildByName('boxItems'), getCellItems(good));
  new PriceTag(card.getChildByName('boxPrice'), buy).show(good);
  new TimeLeft(card.getChildByName('boxCountdown')).start(endTime, onEnd);
}

/** Changes a stage's images. Those that aren't given stay. */
export function dressStage(
  stage: StageNode,
  images: { [N in 'imgBg' | 'imgHost' | 'imgTitle']?: string },
): void {
  for (const name of ['imgBg', 'imgHost', 'imgTitle'] as const) {
    if (images[name]) stage.getChildByName(name).skin = ResManager.getResDir(images[name]);
  }
}

/**
 * Goods without a style or a title image leave the stage's present ones in place, so a stage
 * reused for other goods can still show the images of the previous ones.
 */
export function presentGoods(stage: StageNode, good: MarketGood, imgHost?: string): void {
  dressStage(stage, { imgBg: getGiftStyle(good)?.cMainBoxBgSrc, imgTitle: good.cPackTitleSrc, imgHost });
}

export function showVipPerks(perks: ui.game.shop.Gift_packageUI['boxPerks']): void {
  // Only an exact 0 turns the perk off. The two nodes are opposites, so one of them is visible at
  // a time.
  const isAdFree = getModuleSwitch('VIP_AD_FREE_OPEN') !== 0;
  perks.getChildByName('adFree').visible = isAdFree;
  perks.getChildByName('noAdFree').visible = !isAdFree;
}
