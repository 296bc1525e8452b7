/*
 * Runs the clothes draws and the composing of clothes against the server, and keeps what is known
 * of the running period. A draw picks its channel from the draw count, checks the price if it is
 * paid, sees to room and then asks the server. The reply updates the period first, then tells
 * listeners, then reloads what the rewards changed. The period's end and draw count are shared by
 * all kinds, while each kind has its own draw id.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { isAdultDogItem } from '#config/items';
import { CLOTHES_TICKET_NEEDED, HAVE_A_LOOK, NEW_CLOTHES } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { Handler } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { MarketGoodType } from '#market/marketTypes';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { countIntroduction, mayIntroduce } from '#scene/introductions';
import { showInTurn } from '#scene/view/PopUpQueue';
import { ShowMsg } from '#ui/message/ShowMsg';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { GambleAuthMgr } from '../drawLimits/GambleAuthMgr';
import { askBeforeDraw } from '../room/askForRoom';
import { BreedLocks } from '../unlock/BreedLocks';
import { backyard_pet_clothes, isPetClothesItem, Wardrobe } from './Wardrobe';
import { channelAfter, DOG_GRADE, type DrawId, type DrawResult, type DrawRound, PAID } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /**
     * Carries the kind whose period has just been stored, and is sent only while that period runs.
     */
    EVENT_ON_DRAW_ROUND_INFO: number;
    /** Sent before the wardrobe and the kennel are reloaded. */
    EVENT_ON_DRAW_CLOTHES_RESULT: DrawResult;
    /**
     * Sent with the server's reply, before the wardrobe and the dogs are reloaded.
     */
    EVENT_ON_COMPOE_CLOTHES_ARRIVE: { compose_id: number };
  }
}

/** Holds the end of the last period that was announced on this device. */
export const ANNOUNCED_KEY = 'pet_clothes_store_end_time';
const DEFAULT_KINDS = [1001, 1002, 1003];

export const drawCost = (): number =>
  getGeneralConfig('backyard_pet_clothes/args')?.BACKYARD_CLOTHES_TURNTABLE_COST ?? 0;

/** The unlocked kinds that have a pool, in the order of their tabs. */
export function drawKinds(): number[] {
  const kinds =
    getGeneralConfig('backyard_pet_clothes/args')?.BACKYARD_CLOTHES_TURNTABLE_ORDER ?? DEFAULT_KINDS;
  // A kind counts as unlocked if it is a key of the record, whatever its value.
  return kinds.filter((kind) => kind in BreedLocks.getInstance().breedPetLockData.unlock_breed_pet);
}

/** The draws and the composition of dog clothes. */
export class ClothesDraws {
  static readonly getInstance = perPlayer(() => new ClothesDraws());

  private readonly drawIds: Record<number, DrawId> = {};
  /**
   * The kinds with a request under way, so that asking repeatedly for the same period sends one
   * request.
   */
  private readonly requested = new Set<number>();
  private round: DrawRound | undefined;

  /** Returns a kind's running period, or requests it and returns nothing. */
  getDrawRoundInfo(kind: number): DrawRound | undefined {
    const [round, draw_id] = [this.round, this.drawIds[kind]];
    // `Now()` is in milliseconds and `end_time` in seconds. The result is a copy, so one taken
    // before a draw keeps the old count and has to be fetched again.
    if (round && draw_id && Now() / 1000 < round.end_time) return { ...round, draw_id };
    this.requestRound(kind);
    return undefined;
  }

  setDrawRoundInfo(kind: number, round: DrawRound): void {
    this.drawIds[kind] = round.draw_id;
    this.round = round;
    // Ends are compared, so loading the same period again, for this or another kind, doesn't
    // announce it twice.
    const isNew = round.end_time > Number(LocalStorageMgr.getItem(ANNOUNCED_KEY));
    // If no introduction is allowed now, nothing is stored, and a later load can still announce
    // the period.
    if (backyard_pet_clothes() && isNew && mayIntroduce()) {
      countIntroduction();
      // Stored before the message has had its turn, so a reload in the meantime doesn't queue a
      // second one.
      LocalStorageMgr.setItem(ANNOUNCED_KEY, round.end_time);
      const open = Handler.once(null, () => notify('OPEN_DRAW_PET_CLOTHES_VIEW'));
      const buttons = [GameLanguage.getTextById(HAVE_A_LOOK)];
      showInTurn(() => ShowMsg(GameLanguage.getTextById(NEW_CLOTHES), buttons, open, null, null, 1));
    }
    // Listeners would request a period that has already ended again and again.
    if (Now() / 1000 < round.end_time) notify('EVENT_ON_DRAW_ROUND_INFO', kind);
  }

  /** The server refuses a channel that isn't due, so a draw shown as free is never charged. */
  drawPetClothes(page: object, kind: number, hold?: Hold): void {
    // If the period isn't known, this call also requests it, and the channel is chosen without a
    // count.
    const channel = channelAfter(this.getDrawRoundInfo(kind)?.draw_count);
    // The price is checked before the question about room, so no dog is given up for a draw that
    // can't be paid.
    if (channel === PAID && !this.checkDrawPetClothesPrice()) return;
    const onRefused = (refusal: Refusal) => {
      showReason(refusal);
      // A refusal can mean that the stored count is out of date, so the period is loaded again.
      this.requestRound(kind);
    };
    const args = { channel, pet_type: kind };
    const options = { hold, onRefused, needReSend: true };
    const draw = () =>
      GameMessageMgr.ask(
        'backyard_pet_clothes/backyard_pet_clothes_draw_lottery',
        args,
        (result) => this.store(result),
        options,
      );
    askBeforeDraw(page, [kind], draw, DOG_GRADE);
  }

  composePetClothes(clothes_id: number, hold?: Hold): void {
    const onReply = (reply: { compose_id: number }) => {
      notify('EVENT_ON_COMPOE_CLOTHES_ARRIVE', reply);
      Wardrobe.getInstance().reloadWithDogs();
    };
    GameMessageMgr.ask('backyard_pet_clothes/compose_clothes', { clothes_id }, onReply, {
      hold,
      needReSend: true,
    });
  }

  /**
   * Either enough diamonds or a single ticket will do. At a cost of 50, a player with 49 diamonds
   * and one ticket passes. A player who has neither gets false even if an offer is shown, so the
   * draw has to be started again after buying.
   */
  private checkDrawPetClothesPrice(): boolean {
    const [{ bag }, market] = [PlayerProxy.getCurPlayerProxy(), MarketMgr.getInstance()];
    if (bag.diamond_cnt >= drawCost() || bag.getItemAmount(T.PET_CLOTHES_TICKET) > 0) return true;
    // Without draws left there is no point in offering diamonds, so this ends before the tip and
    // the sale.
    if (!GambleAuthMgr.getInstance().checkDrawsLeft('DogClothes')) return false;
    tip(CLOTHES_TICKET_NEEDED);
    if (market.platform_enable_recharge()) market.check_show_flash_sale_gift(MarketGoodType.SINGLE_DIAMOND);
    return false;
  }

  private requestRound(kind: number): void {
    if (this.requested.has(kind)) return;
    this.requested.add(kind);
    const onReply = (round: DrawRound) => {
      // The mark is removed on a reply and on a refusal alike, or the kind could never be
      // requested again. Here it goes first, so listeners told by the next call may already ask
      // anew.
      this.requested.delete(kind);
      this.setDrawRoundInfo(kind, round);
    };
    const onRefused = (refusal: Refusal) => {
      this.requested.delete(kind);
      showReason(refusal);
    };
    GameMessageMgr.ask('backyard_pet_clothes/backyard_pet_clothes_round_info', { pet_type: kind }, onReply, {
      onRefused,
    });
  }

  /** Everything is brought up to date at once, since the page may close before its wheel stops. */
  private store(result: DrawResult): void {
    const { reward_list, progress_reward_list = [] } = result;
    const types = [...reward_list, ...progress_reward_list].map(({ type }) => type);
    // Clothes and grown dogs aren't counted in the bag sync and are reloaded separately below.
    const items = types.filter((type) => !isPetClothesItem(type) && !isAdultDogItem(type));
    // The next draw id and the count are stored before listeners are told, so a listener that asks
    // for the period sees the state after this draw.
    this.drawIds[result.type] = result.next_draw_id;
    if (this.round) this.round.draw_count = result.draw_count;
    notify('EVENT_ON_DRAW_CLOTHES_RESULT', result);
    // The ticket, diamonds and coins are reloaded whatever was won. The set drops types that occur
    // twice.
    notify('REQ_SYNC_PROP', [...new Set([T.PET_CLOTHES_TICKET, T.DIAMOND_ITEM_TYPE, T.COIN, ...items])]);
    // Reloading the wardrobe brings the dogs along, so the dogs are requested separately only if
    // no clothes were won.
    if (types.some(isPetClothesItem)) Wardrobe.getInstance().reloadWithDogs();
    else if (types.some(isAdultDogItem)) notify('REQ_GET_PET_BREED_INFO');
  }
}
