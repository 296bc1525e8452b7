/*
 * Finds the marble's picture through two config tables, puts it into the view's single gift box,
 * and hands the view its opening and closing animations to play.
 */
import { getDonutInfoConfig } from '#config/donuts';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { Handler } from '#engine';
import { ResManager } from '#res/ResManager';
import type { CommonGetAwardView } from './CommonGetAwardView';

/** Shows a marble for a moment; it closes by itself. */
export function showMarble(view: CommonGetAwardView, marble: number, done: Handler): void {
  const { cItem = '' } = getGeneralConfig('marbles_handbook/handbook')?.[marble] ?? {};
  // If either lookup finds nothing, `skin` stays undefined and the image is emptied, so no earlier
  // picture remains.
  const skin = getDonutInfoConfig()[cItem]?.cRes;
  view.itemImg.skin = skin ? ResManager.getResDir(skin) : '';
  view.contentLabel.text = '+1';
  view.OneGiftBox.visible = true;
  view.OneGiftBox.getChildByName('item2').visible = false;
  view.btnShowoff.visible = false;
  // With its button hidden, the view moves on by itself: the end of the opening calls
  // `onBtnShowoff`.
  view.open1.once('complete', view, view.onBtnShowoff);
  const rewards = [{ type: ITEM_PROP_TYPE.COIN, amount: 1 }];
  view.present({ rewards, opening: view.open1, ending: view.close1, done });
}
