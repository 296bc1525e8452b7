import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';

type Page = ui.game.main.OrderUI | ui.game.main.FudaiUI;

/** Splits a reward of coins and one other item into its two amounts. */
export function amountsOf(reward: readonly ItemAmount[]): { coins: number; other: number } {
  const amounts = { coins: 0, other: 0 };
  for (const { type, amount } of reward.slice(0, 2))
    amounts[type === ITEM_PROP_TYPE.COIN ? 'coins' : 'other'] += amount;
  return amounts;
}

/** Shows the reward of an order or a lucky bag over its page, until the player collects it. */
export class RewardPanel {
  constructor(
    private readonly page: Page,
    collected: () => void,
  ) {
    const { box_order_success: panel, jiesuan, jiesuan2 } = page;
    jiesuan.on('complete', page, () => {
      panel.disabled = false;
    });
    page.btnCollect.onClick(page, () => {
      panel.disabled = true;
      notify('PLAY_EFFECT', 'ui_page_click');
      jiesuan2.play();
    });
    jiesuan2.on('complete', page, () => {
      panel.visible = false;
      collected();
    });
  }

  show(coins: number, other: string): void {
    const { page } = this;
    page.rewardGold.text = makeSplitNumberText(coins);
    page.rewardStrength.text = other;
    page.box_order_success.visible = page.box_order_success.disabled = true;
    notify('PLAY_EFFECT', 'ui_settlement');
    page.jiesuan.play();
  }
}
