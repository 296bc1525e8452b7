/*
 * Draws an offer and reports the player's answer as an event, leaving it to the mediator to buy,
 * close or go on. A caller fills the view with showGift or showUpgradeGift and then opens it. Both
 * call setUp before they draw the stage, items and price, because it resets the parts that the two
 * kinds share. The events carry no data, so the listener has to remember which offer is on show.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getRewardShowById } from '#config/rewards';
import { TRAINING_PACK } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { GameLogger } from '#log/GameLogger';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { VIP_GOODS_ID } from '../enums';
import { getCellItems } from '../goods/contents';
import { nowInSeconds } from '../marketState';
import type { PopRequest } from '../notifications';
import { showItems } from '../parts/items';
import { PriceTag } from '../parts/PriceTag';
import { dressStage, presentGoods, showVipPerks } from '../parts/packs';
import { TimeLeft } from '../parts/TimeLeft';
import type { MarketGood, UpgradeGift } from '../tables';
import { PopFlashSaleMediator } from './PopFlashSaleMediator';

declare module '#engine/kernel/Events' {
  interface Events {
    /** The player wants the offer. */
    offerTaken: [];
    /** The player has closed the offer, or its time is up. */
    offerDeclined: [];
  }
}

const HEIGHT = { gift: 850, vip: 970 };

/** Draws one offer at a time. It is kept for the scene's next offer; its mediator decides what it shows. */
export class PopFlashSaleView extends ui.game.shop.Gift_packageUI {
  static readonly mediator = PopFlashSaleMediator;

  /**
   * Field initialisers run after the base constructor, which must have made boxPrice and
   * boxCountdown by then.
   */
  private readonly price = new PriceTag(this.boxPrice, () => this.event('offerTaken'));
  private readonly timeLeft = new TimeLeft(this.boxCountdown);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.decline);
  }

  showGift({ goods_id, not_lack, lack_img }: PopRequest, good: MarketGood): void {
    const isVip = goods_id === VIP_GOODS_ID;
    const seconds = good.iTimeLimitSecond ?? 0;
    this.setUp(good.cName ?? '', isVip, not_lack ? undefined : lack_img);
    presentGoods(this.boxStage, good, isVip ? 'market/king.png' : 'market/corgi.png');
    showItems(this.boxItems, getCellItems(good));
    this.price.show(good);
    // A good without iGiftPackPathID doesn't count as 0 here, so the label stays hidden for it.
    this.labOnce.visible = good.iGiftPackPathID === 0 && seconds <= 0;
    // With a limit of 7200, the offer ends 7200 seconds after this call, by the same path as a tap
    // on btnClose.
    this.timeLeft.start(nowInSeconds() + seconds, () => this.decline());
  }

  showUpgradeGift({ cTitleResource, iRewardID, iSellingPrice, iOriginalPrice }: UpgradeGift): void {
    const items = (getRewardShowById(iRewardID) ?? []).map(({ icon, amount }) => ({ bgSkin: icon, amount }));
    // With no rewards, or with four, the error is logged and the offer still opens, with its price
    // but no items.
    const fits = items.length >= 1 && items.length <= 3;
    if (!fits) GameLogger.LogError('The length of reward item is error');
    this.setUp(GameLanguage.getTextById(TRAINING_PACK), false);
    dressStage(this.boxStage, {
      imgBg: 'market/stage/green.png',
      imgHost: 'market/shiba.png',
      imgTitle: cTitleResource,
    });
    showItems(this.boxItems, fits ? items : []);
    this.price.show({ cPriceType: 'GEMS', cPrice: `${iSellingPrice}`, cOriPrice: `${iOriginalPrice}` }, true);
    // Has to follow setUp, which shows box_main for everything but the VIP card.
    this.box_main.visible = false;
  }

  override openView(): void {
    super.openView();
    this.idle.play(0, true);
  }

  override closeView(): void {
    // An upgrade gift starts no countdown, so one left running from an earlier gift would decline
    // it.
    this.timeLeft.stop();
    super.closeView();
  }

  override closeComplete(): void {
    // The mediator may have started close2, and idle loops, so both are stopped along with hiding
    // the view.
    this.visible = false;
    this.idle.stop();
    this.close2.stop();
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_open');
  }

  private decline(): void {
    this.event('offerDeclined');
  }

  private setUp(title: string, isVip: boolean, lackIcon?: string): void {
    this.labMsg.text = title;
    this.clickArea.height = isVip ? HEIGHT.vip : HEIGHT.gift;
    this.box_main.visible = !isVip;
    this.boxPerks.visible = isVip;
    showVipPerks(this.boxPerks);
    this.boxLack.visible = lackIcon !== undefined;
    if (lackIcon) this.imgLack.skin = ResManager.getResDir(lackIcon);
  }
}
