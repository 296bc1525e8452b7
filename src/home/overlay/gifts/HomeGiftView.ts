/*
 * Fills the gift page with the items it is given, plays their entrance and waits for a tap. The
 * tap sends currencies flying to the bar and then destroys the page, at once or after a farewell
 * animation if a key is among the items. `show` expects two or three items, as its caller ensures.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { getItemConfig, type ItemAmount } from '#config/items';
import { flyToBar } from '#hud/currency/flyToBar';
import { AniProxy } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';

/** What flies to its counter in the currency bar. */
const CURRENCIES: Readonly<Record<number, 'coin' | 'dogFood'>> = {
  [ITEM_PROP_TYPE.COIN]: 'coin',
  [ITEM_PROP_TYPE.DOG_FOOD]: 'dogFood',
};

/** The two or three items of a task's gift. Once they have appeared, a tap anywhere takes them. */
export class HomeGiftView extends ui.game.home.GiftUI {
  show(items: readonly ItemAmount[]): void {
    const isBig = items.length === 3;
    const box = isBig ? this.boxBigGift : this.boxMediumGift;
    box.visible = true;
    // The cast only satisfies the typed lookup. At run time the name goes from `item1` up to
    // `item3`.
    const slotOf = (index: number) => box.getChildByName(`item${index + 1}` as 'item1');
    for (const [index, { type, amount }] of items.entries()) {
      const slot = slotOf(index);
      const icon = getItemConfig()[type]?.cIcon;
      slot.getChildByName('imgItem2').skin = icon ? ResManager.getResDir(icon) : '';
      slot.getChildByName('labelNum').text = makeSplitNumberText(amount);
    }
    const hasKey = items.some(({ type }) => type === ITEM_PROP_TYPE.KEY);
    const take = () => {
      for (const [index, { type }] of items.entries()) {
        const currency = CURRENCIES[type];
        // The flights start from the slots, so they must be launched before the page is destroyed.
        if (currency) flyToBar(currency, slotOf(index), 1);
      }
      if (hasKey) this.bigGiftAni2.once('complete', this, this.destroy).play();
      else this.destroy();
    };
    // The click handler is added when the entrance completes, so an early tap can't take items
    // that are still moving.
    (isBig ? this.bigGiftAni : this.mediumGiftAni)
      .once('complete', this, () => this.once('click', this, take))
      .play();
    AniProxy.playLiHua(this, { x: 60, y: 460 }, { x: 660, y: 460 });
  }

  /**
   * Silences the page's own opening sound. `GiftShow` plays one just before it opens the page.
   */
  override playOpenSound(): void {}
}
