/*
 * Sells one kind's ticket packs by joining a shared `TierPanel` to the offer, the prices and the
 * order data of that kind. `show` builds the panel once from the shop's reply; afterwards
 * purchases update it by round, and a resync or a new day loads the shop again.
 */
import { GameLanguage } from '#config/GameLanguage';
import { PACKS_TITLE } from '#config/TextId';
import { listen } from '#core/listen';
import { createOrder } from '#market/orders/cash';
import { getMarketGood } from '#market/tables';
import { TierPanel } from '#market/tiered/TierPanel';
import { quietly } from '#net/GameMessageMgr';
import * as ui from '#ui/pages';
import { setImage } from '../../components/parts';
import { kindName } from '../parts';
import { sendReqQueryShop } from '../requests';
import { type GiftShop, giftOffer } from '../wire';

/** A pack holds this multiple of the tickets that its price usually buys. */
const VALUE = 4;

/** A kind's gift shop. Its days are bought in order. */
export class DogAccessoryGiftView extends ui.game.petBreed.AccessoriesGiftUI {
  override init(): void {
    super.init();
    this.btn_off.onClick(this, this.closeView);
    this.loop.play(0, true);
  }

  /** Call it once: the page is destroyed when it closes. */
  show({ kind, data }: GiftShop): void {
    // The reply for accessories may come without a kind. The default serves pictures, names and
    // requests, while the raw `kind` still decides the form of the order and the matching of
    // updates.
    const showKind = kind ?? 'accessory';
    const panel = new TierPanel(this, {
      offer: giftOffer(showKind),
      isInOrder: true,
      showPrize: ({ icon, amount }) => ({ bgSkin: icon, amount }),
      contentOf: (goodsId) => {
        const amount = getMarketGood(goodsId)?.iGoodsAmount1 ?? 0;
        // The usual amount is worked back from the pack: 30 tickets divided by 4 gives "7.5", with
        // one decimal.
        return { amount, usual: (amount / VALUE).toFixed(1) };
      },
      buy: ({ iDay }, goodsId) => {
        // The order names the day being bought, under the kind for development kinds and as a
        // plain number for accessories.
        const extra = kind ? { dog_develop_round: { [kind]: iDay } } : { dog_accessory_round: iDay };
        createOrder(String(getMarketGood(goodsId)!.iChargeID), 1, extra, goodsId);
      },
    });
    this.labTitle.text = GameLanguage.getFormatTextByTextID(PACKS_TITLE, { name: kindName(showKind) });
    setImage(this.imgMachine, `Accessories/pages/${showKind}_machine.png`);
    panel.show(data);
    const options = { page: this, ...quietly };
    const reload = () => sendReqQueryShop(showKind, (shop) => panel.refresh(shop.data), options);
    listen(this, {
      // Without a kind both sides are undefined, so accessory updates match the accessory shop and
      // a toy update leaves it alone.
      UPDATE_ACCESSORY_GIFT_VIEW: (update) => update.kind === kind && panel.update(update.round, update),
      // A payment's result may have been missed.
      RESYNC_PLAYER: reload,
      NEW_DAY: reload,
    });
  }
}
