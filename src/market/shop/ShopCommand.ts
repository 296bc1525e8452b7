import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import type { VipType } from '../notifications';
import { MarketView } from './MarketView';

const names = ['SHOW_MARKET_VIEW', 'DIRECT_TO_GOOD_TITLE', 'DIRECT_TO_VIP'] as const;

/** Opens the shop at a tab, a section of its goods or a VIP card. */
export class ShopCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_market_view(tab: string | undefined): void {
    open_market_view(tab);
  }

  _do_direct_to_good_title(section: number): void {
    open_market_view('boxGoods', (view) => view.goods.direct_to_good_title(section));
  }

  _do_direct_to_vip({ vipType }: { vipType: VipType }): void {
    open_market_view('boxVip', (view) => view.vip.changeVipTab(vipType));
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
