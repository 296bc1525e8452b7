/*
 * Shows the diamond packs in six cells and starts an order when one is bought. Drawing and buying
 * both go through `getShowDiamonds`, so a cell's index means the same pack in each. Purchase
 * counts come from the market state and decide which bonus a cell advertises.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { EXTRA_AMOUNT, FIRST_PURCHASE, GEMS_BONUS } from '#config/TextId';
import { notify } from '#core/GameFacade';
import type { PartOf } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import type * as ui from '#ui/pages';
import { marketState } from '../marketState';
import { createOrder } from '../orders/cash';
import type { DiamondPack } from '../tables';

type GemsBox = ui.game.shop.vipUI['boxGems'];
type Tier = DiamondPack & { jellyToken: number };

const CELLS = ['gems1', 'gems2', 'gems3', 'gems4', 'gems5', 'gems6'] as const;
const FIRST_PACK = 12001;

/** The packs that the shop sells. The table has others, which belong to offers. */
function getShowDiamonds(): Tier[] {
  const packs = getGeneralConfig('market/diamond_market');
  // Reads ids 12001 to 12006. A pack without a row or a price is left out and later ones move up:
  // without 12002, the second cell shows 12003. That is why each tier carries its own id in
  // `jellyToken`.
  return CELLS.map((_, i) => ({ ...packs?.[FIRST_PACK + i], jellyToken: FIRST_PACK + i })).filter(
    ({ cPriceShow }) => cPriceShow,
  );
}

/** The six diamond packs, with their bonuses. */
export class GemsTab {
  constructor(private readonly box: GemsBox) {
    for (const [i, name] of CELLS.entries()) {
      // Looks the pack up at the time of the tap, since the handler is set before the cells are
      // first drawn.
      const buy = () => {
        createOrder(String(getShowDiamonds()[i]?.jellyToken));
        notify('PLAY_EFFECT', 'ui_pet_pick');
      };
      box.getChildByName(name).getChildByName('btnBuy').onClick(box, buy, { throttle: 500 });
    }
  }

  renderBoxGems(): void {
    const tiers = getShowDiamonds();
    for (const [i, name] of CELLS.entries()) {
      const [cell, tier] = [this.box.getChildByName(name), tiers[i]];
      cell.visible = tier !== undefined;
      if (tier) showTier(cell, tier);
    }
  }
}

function showTier(cell: PartOf<GemsBox, 'gems1'>, tier: Tier): void {
  const { cTitle = '', cPriceShow = '', iDiamond, iFollowupFreeDiamond: amount = 0, iHotSale } = tier;
  cell.getChildByName('labName').text = cTitle;
  cell.getChildByName('diamondNum').text = String(iDiamond);
  cell.getChildByName('btnBuy').label = cPriceShow;
  cell.getChildByName('imgValue').visible = iHotSale === 1;
  cell.getChildByName('imgHot').visible = iHotSale === 2;

  const info = marketState().diamond_info.get(tier.jellyToken);
  // Only a known count of 0 is a first purchase. Without purchase data this is false, and both
  // bonus badges are hidden below.
  const isFirst = info?.cnt === 0;
  const [main, second] = [cell.getChildByName('imgOfferbg'), cell.getChildByName('imgOfferbg2')];
  main.visible = info !== undefined;
  second.visible = main.visible && cur_sdk() !== SDK_TYPE.SDK_FACEBOOK;
  // With a `first_diamond` of 60 and a follow-up bonus of 10, the badge says 60 before the first
  // purchase and 10 after it.
  main.getChildByName('label').text = GameLanguage.getFormatTextByTextID(GEMS_BONUS, {
    price: isFirst ? info.first_diamond : amount,
  });
  // The follow-up amount is passed to both texts, so before the first purchase the two badges can
  // carry different numbers.
  second.getChildByName('label').text = GameLanguage.getFormatTextByTextID(
    isFirst ? FIRST_PURCHASE : EXTRA_AMOUNT,
    {
      amount,
    },
  );
}
