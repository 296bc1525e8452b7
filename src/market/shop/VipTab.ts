/*
 * Shows one of two monthly cards in the same box and sells it. Tabs and arrows lead to
 * changeVipTab, which redraws stage, items, perks, price and remaining time for the chosen type.
 * The type is kept in the shared market state, where the price button's handler reads it to order
 * the card on display.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ACTIVE_DAYS_LEFT } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import type * as ui from '#ui/pages';
import { DAY_SECONDS } from '#util/time/durations';
import { BREED_VIP_ID, VIP_GOODS_ID } from '../enums';
import { isBuyCntLimit } from '../goods/availability';
import { getGiftGoodItems } from '../goods/contents';
import { marketState } from '../marketState';
import type { VipType } from '../notifications';
import { orderGoods } from '../orders/cash';
import { showItems } from '../parts/items';
import { PriceTag } from '../parts/PriceTag';
import { dressStage, showVipPerks } from '../parts/packs';
import { getMarketGood } from '../tables';

/**
 * The goods id of each card and the pictures that dress the stage for it.
 */
const CARDS = {
  normal: {
    id: VIP_GOODS_ID,
    imgBg: 'market/stage/purple.png',
    imgHost: 'market/king.png',
    imgTitle: 'market/pack_vip.png',
  },
  breed: {
    id: BREED_VIP_ID,
    imgBg: 'market/stage/pink.png',
    imgHost: 'market/samoyed.png',
    imgTitle: 'market/pack_train.png',
  },
} as const;

/** The monthly VIP card and the breeder's card. */
export class VipTab {
  private readonly price: PriceTag;

  constructor(private readonly box: ui.game.shop.vipUI['boxVip']) {
    const tabs = box.getChildByName('tabKinds');
    const choices = [
      ['normal', tabs.getChildByName('btnTab01'), box.getChildByName('btnLeft')],
      ['breed', tabs.getChildByName('btnTab02'), box.getChildByName('btnRight')],
    ] as const;
    // Each type is reached by two buttons, its tab and the arrow that points to it: btnLeft leads
    // to the normal card and btnRight to the breeder's.
    for (const [type, ...buttons] of choices) {
      for (const button of buttons) button.onClick(box, () => this.changeVipTab(type), { throttle: 500 });
    }
    this.price = new PriceTag(box.getChildByName('boxPrice'), onBtnVip, 2000);
  }

  changeVipTab(type: VipType): void {
    const { box } = this;
    const good = getMarketGood(CARDS[type]?.id);
    // Without a goods entry the box and the stored type stay as they were, so the price button
    // still orders the card that is shown.
    if (!good) return;
    const isNormal = type === 'normal';
    // Has to change together with the display, since onBtnVip knows the card only from here.
    marketState().vipType = type;
    const tabs = box.getChildByName('tabKinds');
    tabs.getChildByName('btnTab01').selected = box.getChildByName('boxPerks').visible = isNormal;
    tabs.getChildByName('btnTab02').selected = box.getChildByName('boxBreedPerks').visible = !isNormal;
    box.getChildByName('btnLeft').visible = !isNormal;
    box.getChildByName('btnRight').visible = isNormal;
    dressStage(box.getChildByName('boxStage'), CARDS[type]);
    showItems(box.getChildByName('boxItems'), getGiftGoodItems(good));
    showVipPerks(box.getChildByName('boxPerks'));
    this.price.show(good, true);
    // Only the normal card has a purchase limit that hides its price; the breeder's card can be
    // renewed at any time.
    this.price.node.visible = !(isNormal && isBuyCntLimit(VIP_GOODS_ID));

    const { vip } = PlayerProxy.getCurPlayerProxy();
    const seconds = isNormal ? vip.monthVIPSeconds : vip.breedVIPSeconds;
    const time = box.getChildByName('boxTime');
    // The remaining time and the title occupy the same place in the layout, so exactly one of them
    // is shown.
    time.visible = seconds > 0;
    box.getChildByName('title').visible = !time.visible;
    // Only full days count: 36 hours left are shown as 1 day, and less than a day as 0.
    time.getChildByName('label').text = GameLanguage.getFormatTextByTextID(ACTIVE_DAYS_LEFT, {
      days: Math.floor(seconds / DAY_SECONDS),
    });
  }
}

function onBtnVip(): void {
  orderGoods(CARDS[marketState().vipType].id);
  notify('PLAY_EFFECT', 'ui_pet_pick');
}
