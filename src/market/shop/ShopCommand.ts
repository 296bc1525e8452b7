import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { findView, openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { goToShop } from '../goToShop';
import { MarketGoodType } from '../marketTypes';
import { showsCashGoods } from '../mode';
import type { VipType } from '../notifications';
import { MarketView } from './MarketView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the shop where a currency is sold, or explains why it can't. */
    GO_TO_SHOP: 'dog food' | 'gold' | 'diamonds';
  }
}

const names = [
  'GO_TO_SHOP',
  'SHOW_MARKET_VIEW',
  'DIRECT_TO_GOOD_TITLE',
  'DIRECT_TO_VIP',
  'UPDATE_VIP_INFO',
] as const;

/** Opens the shop at a tab, a section of its goods or a VIP card. */
export class ShopCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_go_to_shop(currency: Notifications['GO_TO_SHOP']): void {
    if (currency === 'diamonds') goToShop(MarketGoodType.SINGLE_DIAMOND, showsCashGoods());
    else goToShop(currency === 'gold' ? MarketGoodType.SINGLE_GOLD : MarketGoodType.SINGLE_DOGFOOD, true);
  }

  _do_show_market_view(tab: string | undefined): void {
    open_market_view(tab);
  }

  _do_direct_to_good_title(section: number): void {
    open_market_view('boxGoods', (view) => view.goods.direct_to_good_title(section));
  }

  _do_direct_to_vip({ vipType }: { vipType: VipType }): void {
    open_market_view('boxVip', (view) => view.vip.changeVipTab(vipType));
  }

  /** A shop that is open already turns to its cards by itself. */
  _do_update_vip_info(): void {
    if (!findView(MarketView)) showInTurn(() => notify('SHOW_MARKET_VIEW', 'boxVip'));
  }
}

function open_market_view(tab: string | undefined, then?: (view: MarketView) => void): void {
  openView(MarketView, {
    layer: UI_ZORDER_POPUP + 110,
    opened: (view) => {
      view.showBox(tab);
      then?.(view);
    },
  });
}
