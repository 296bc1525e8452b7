/*
 * Receives a gift through `offer`, requests the recipient lists, and sends the request that fits
 * the gift when a row's button is tapped. The replies come back as notifications. A claw or bag
 * item that was given opens the chat and leaves the picker open for the next one, while a paid
 * week card closes it.
 */
import { LuckyBag } from '#board/orders/luckyBag/LuckyBag';
import { GiveState, type Recipient } from '#board/orders/luckyBag/wire';
import { CARD_PAID, NO_CLAW, NO_MORE_GIFTS_TODAY, NONE_LEFT, TOO_FAST } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { clock, device, type Node } from '#engine';
import { buyWeekCard } from '#market/weekCard/weekCards';
import type { CardType } from '#market/weekCard/wire';
import { PlayerProxy } from '#player/PlayerProxy';
import { VexaMediator } from '#scene/VexaMediator';
import { getPlayerInfo, MODE_CHAT_DIALOG } from '../profile';
import type { AttentionView } from './AttentionView';

export type Gift = { kind: 'claw' | 'bagItem'; item: number } | { kind: 'weekCard'; card: CardType };

const PAUSE_MS = 2000;

/** Gives the picker's gift to the chosen player, and then opens the chat with them. */
export class AttentionViewMediator extends VexaMediator<AttentionView> {
  static override readonly NAME = 'AttentionViewMediator';

  private gift?: Gift;
  /**
   * Lets the first tap through at any clock time, even 0.
   */
  private _lastGiveTime = Number.NEGATIVE_INFINITY;

  override readonly notifications: NotificationHandlers = {
    UPDATE_FUDAI_LIST: (lists) => this.view.showLists(lists),
    // `player_data` travels with the requests sent from a row and comes back in the result. A
    // result without it is ignored.
    UPDATE_GIVE_FUDAI: ({ send_data, ret }) =>
      send_data.player_data && this.clawGiven(send_data.player_id, ret),
    GIVE_MSG_ITEM_RET: ({ player_id, player_data }) => player_data && showDialog(player_id),
    // A payment made while a claw or bag item is on offer doesn't close the picker.
    SEND_ORDER_PAY: () => this.gift?.kind === 'weekCard' && this.cardPaid(),
    BUY_ITEM_FOR_SEND_FINISH: () => this.view.closeView(),
  };

  override init(): void {
    this.view.on('recipientChosen', this, this.onDoGive);
  }

  /**
   * Until this has run there is no gift, and a tap on a row does nothing.
   */
  offer(gift: Gift): void {
    this.gift = gift;
    notify('REQ_GET_FUDAI_LIST', true);
  }

  private onDoGive(recipient: Recipient): void {
    const { gift } = this;
    if (!gift) return;
    // A tap 1999 ms after the last accepted one is dropped, and one after 2000 ms passes. For a
    // claw this happens without a tip.
    if (clock.now - this._lastGiveTime < PAUSE_MS) {
      if (gift.kind !== 'claw') tip(TOO_FAST, 'Attention_too_fast');
      return;
    }
    // Set before the checks for stock and limit, so a tap that brings only a tip starts the pause
    // as well. Dropped taps don't reach this line and can't prolong it.
    this._lastGiveTime = clock.now;
    if (gift.kind === 'weekCard') return buyWeekCard(gift.card, recipient.player_id);
    (gift.kind === 'claw' ? giveClaw : giveBagItem)(gift.item, recipient, this.view.concernList);
  }

  private clawGiven(player_id: string, ret: GiveState): void {
    if (ret === GiveState.LIMIT_REACHED) tip(NO_MORE_GIFTS_TODAY, 'Attention_give_fudai');
    if (ret === GiveState.NO_CLAW) tip(NO_CLAW);
    // Any other result leaves the count as it is and opens no chat.
    if (ret !== GiveState.GIVEN) return;
    this.view.countGift(player_id);
    showDialog(player_id);
  }

  /** The van stays until the card has been delivered, as another can't be ordered before. */
  private cardPaid(): void {
    tip(CARD_PAID, 'send_week_card_tips');
    this.view.closeView();
  }
}

/**
 * Looks for the claw first, so a player without one is told that even if the recipient's limit is
 * also reached. Both checks use local data, and the server's answer in `clawGiven` can still be a
 * refusal.
 */
function giveClaw(item_id: number, player_data: Recipient, hold: Node): void {
  const { player_id, left_num } = player_data;
  if (!LuckyBag.getInstance().fudaiData?.fudaiItem[item_id]) tip(NO_CLAW);
  else if (left_num <= 0) tip(NO_MORE_GIFTS_TODAY, 'Attention_give_fudai');
  else notify('REQ_GIVE_FUDAI', { player_id, item_id, player_data, on_ios: device.ios, hold });
}

function giveBagItem(item_type: number, player_data: Recipient, hold: Node): void {
  if (PlayerProxy.getCurPlayerProxy().bag.getItemAmount(item_type) <= 0)
    tip(NONE_LEFT, 'Attention_give_common_item');
  else notify('REQ_GIVE_MSG_ITEM', { player_id: player_data.player_id, item_type, player_data, hold });
}

/** A row lacks the frame, the title and the block state, so the chat opens on the player's profile. */
function showDialog(player_id: string): void {
  getPlayerInfo(player_id, true, '', MODE_CHAT_DIALOG);
}
