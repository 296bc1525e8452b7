/*
 * Shows a week card sent by a friend and accepts it. updateView keeps the present, whose id the
 * claim needs. An accepted present reloads the week cards, thanks the player with a tip and shows
 * the award, and the page closes when that award is done.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { WEEK_CARD_CLAIMED } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import * as ui from '#ui/pages';
import { WeekCardFace } from './WeekCardFace';
import type { Present } from './wire';

const MESSAGES = { cat: 62000010, dog: 101256 } as const;
const MAN = 1;

/** A week card from a friend. */
export class WeekGetPresentView extends ui.game.shop.WeekCardSendUI {
  /**
   * Read by the caller after the page has closed: true leads on to the next present, false ends
   * the series.
   */
  isClaimed = false;
  private present!: Present;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnDone.onClick(this, this.getWeekCardPresent);
    this.loop_star.play(0, true);
  }

  updateView(present: Present): void {
    const { name, icon, star, gender } = present.sender_info;
    const { sub_type = 'cat' } = present.ext_info;
    this.present = present;
    this.labName.text = name;
    this.star_num.text = String(star);
    this.box_head.skin = icon;
    this.gender.skin = `game/shop/icon_gender0${gender === MAN ? 1 : 2}.png`;
    this.msgtext.text = GameLanguage.getTextById(MESSAGES[sub_type]);
    // Zero days hides the time box, so the face shows only the amounts.
    new WeekCardFace(this.boxMain).show(sub_type, 0);
  }

  private getWeekCardPresent(): void {
    const options = { hold: [this.btnDone, this.btnClose], needReSend: true };
    GameMessageMgr.ask(
      'present/get_present',
      { present_id: this.present.present_id },
      (reply) => this.showReward(reply),
      options,
    );
  }

  private showReward({ reward_list }: { reward_list: ItemAmount[] }): void {
    // Only coins and dog food go into the award pop-up; anything else in the reply is left out of
    // it.
    const data = reward_list.filter(({ type }) => type === T.COIN || type === T.DOG_FOOD);
    // Must be set before the page closes, or the remaining presents would not follow.
    this.isClaimed = true;
    // The reply can arrive after the page is gone, and the award is shown even then.
    if (!this.destroyed) this.btnDone.visible = false;
    notify('REQ_WEEK_CARD_INFO');
    notify('SHOW_TIPS', {
      text: GameLanguage.getFormatTextByTextID(WEEK_CARD_CLAIMED, { name: this.present.sender_info.name }),
    });
    notify('COMMON_GET_AWARD', { data, with_bg: true, callback: Handler.once(this, this.closeView) });
  }
}
