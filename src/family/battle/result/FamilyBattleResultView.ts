/*
 * Fills the letter from one battle result and then lets it arrive. `setResultData` picks texts,
 * banner and layout by whether the battle was a peak one and whether it was won. The progress bar
 * and the `emptyBox` cover work as a pair: an open tip brings up the cover, and a click on it
 * hides both.
 */
import { GameLanguage } from '#config/GameLanguage';
import { AREA_GAINED, BATTLE_LOST, BATTLE_WON, PEAK_BATTLE_RESULT, RIVAL_WAS } from '#config/TextId';
import { listen } from '#core/listen';
import { cloneUIElmentEx, type Node } from '#engine';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { showGoods } from '#ui/reward/showItems';
import { SealedLetter } from '../../letter/SealedLetter';
import type { FamilyBattleResult } from '../wire';

/** The letter after a battle. What it brings is claimed when it closes. */
export class FamilyBattleResultView extends ui.game.union.AccountUI {
  private readonly letter: SealedLetter = new SealedLetter(this);

  override init(): void {
    super.init();
    this.btnOk.onClick(this, this.closeView);
    this.emptyBox.onClick(this, () => {
      this.boxProgress.hideItemReward();
      this.emptyBox.visible = false;
    });
    // The cover follows the state of the tip, so it also goes away when the tip is closed by other
    // means that send this notification.
    listen(this, {
      SHOW_PROGRESS_TIP: () => {
        this.emptyBox.visible = this.boxProgress.isTipShown;
      },
    });
  }

  setResultData(result: FamilyBattleResult): void {
    const { is_peak, is_win, rival_name, area_change, reward_list } = result;
    const text = is_peak ? PEAK_BATTLE_RESULT : RIVAL_WAS;
    this.labTitle.text = GameLanguage.getTextById(is_win ? BATTLE_WON : BATTLE_LOST);
    this.imgBanner.skin = ResManager.getResDir(
      `bigColorful/${is_peak ? 'img_pic_dianfeng1' : 'img_union_battle'}.png`,
    );
    this.labText.text = GameLanguage.getFormatTextByTextID(text, { val0: rival_name });
    this.labArea.text = GameLanguage.getFormatTextByTextID(AREA_GAINED, { val0: area_change });
    showGoods(this.boxFenhong, reward_list);
    // Centres the slots in use around the middle of the page: one reward puts the first at 247,
    // three put them at 129, 247 and 365.
    for (const [i, slot] of this.boxFenhong.children.entries())
      slot.x = 300 - 59 * Math.min(3, reward_list.length) + i * 118 + 6;
    this.labArea.visible = area_change > 0;
    // A peak battle has no progress, which leaves more room.
    this.labText.y = is_peak ? 346 : 322;
    this.labArea.y = is_peak ? 436 : 384;
    this.boxProgress.visible = !is_peak;
    if (!is_peak) {
      this.boxProgress.initProgressItemList(result);
      this.boxProgress.updateProgress(result);
    }
    // Comes last, so the letter is complete when it appears.
    this.letter.arrive();
  }

  /**
   * Gives out a fresh copy each time, as one node can't stand in several places of the bar.
   */
  createProgressItem(): Node {
    return cloneUIElmentEx('game/union/Account', this.giftItem)!;
  }
}
