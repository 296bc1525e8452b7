import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { countOffer } from '#market/offers/unasked';
import { getMarketGood } from '#market/tables';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { showInTurn } from '#scene/view/PopUpQueue';
import type { PetGiftPack } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_COMMON_PET_GIFT_PACK_VIEW: void;
    /** The pack has changed or ended. */
    UPDATE_COMMON_PET_GIFT_PACK_VIEW: void;
  }
}

/** The least time between the queries at a pack's end. */
const END_QUERY_MS = 2000;

/** The pack of dogs on offer, and the payments that have been started for it. */
export class CommonPetGiftMgr {
  static readonly getInstance = perPlayer(() => new CommonPetGiftMgr());

  petGiftinfo: PetGiftPack = {};
  buyChargeId: number[] = [];

  constructor() {
    const goodsEnded = ({ goodId }: { goodId: number }) =>
      this.paymentEnded(getMarketGood(goodId)?.iChargeID);
    listen(this, {
      CASH_BUY_ITEM_SUCCESS: goodsEnded,
      BUY_ITEM_FAILED: goodsEnded,
      ORDER_FAILED: ({ goodsId }) => this.paymentEnded(Number(goodsId)),
    });
  }

  /** Loads the pack. One that has never been shown pops up. */
  sendReqQueryPetGiftPackInfo(): void {
    const onReply = (pack: PetGiftPack) => {
      this.store(pack);
      if (pack.iID && !pack.showed_end_time) showInTurn(this.popUp);
    };
    const onRefused = (refusal: Refusal) => {
      this.store({});
      if (refusal.reason) showReason(refusal, 'ReqPetHandbookPayReward');
    };
    GameMessageMgr.ask('pet_gift_pack/query_pet_gift_pack_info', {}, onReply, { onRefused });
  }

  /** Reports that the pack has been shown, which starts its time. */
  sendReqUpdatePetGiftPackInfo(): void {
    GameMessageMgr.ask('pet_gift_pack/showed_pet_gift_pack', {}, (pack) => this.store(pack));
  }

  buy(buy_index: number): void {
    const { iID, extra } = this.petGiftinfo;
    const { goods_id } = extra![buy_index]!;
    const { iChargeID } = getMarketGood(goods_id)!;
    this.buyChargeId.push(iChargeID);
    notify('UPDATE_COMMON_PET_GIFT_PACK_VIEW');
    MarketMgr.getInstance().createOrder(String(iChargeID), 1, { gift_id: iID, buy_index }, goods_id);
  }

  /** Does nothing if the player has opened the pack before its turn came. */
  private readonly popUp = (): void => {
    const { iID, showed_end_time } = this.petGiftinfo;
    if (!iID || showed_end_time) return;
    countOffer();
    notify('SHOW_COMMON_PET_GIFT_PACK_VIEW');
  };

  private store(pack: PetGiftPack): void {
    this.petGiftinfo = pack;
    this.buyChargeId = [];
    clock.clear(this, this.sendReqQueryPetGiftPackInfo);
    if (pack.showed_end_time)
      clock.once(
        Math.max(END_QUERY_MS, pack.showed_end_time * 1000 - Now()),
        this,
        this.sendReqQueryPetGiftPackInfo,
      );
    notify('UPDATE_COMMON_PET_GIFT_PACK_VIEW');
  }

  private paymentEnded(chargeId = 0): void {
    if (this.buyChargeId.includes(chargeId)) this.sendReqQueryPetGiftPackInfo();
  }
}
