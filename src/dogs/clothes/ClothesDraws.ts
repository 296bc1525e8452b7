import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { Handler, type Node } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { MarketGoodType } from '#market/marketTypes';
import { PlayerProxy } from '#player/PlayerProxy';
import { ShowMsg } from '#ui/message/ShowMsg';
import type { AwardItem } from '#ui/reward/AwardItem';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { dogRequest, type Hold } from '../dogRequest';
import type { Kind } from '../model/wire';
import { backyard_pet_clothes } from './Wardrobe';

/** A draw period. Only `draw_id` differs between the kinds. */
export interface DrawRound {
  draw_id: number;
  /** The draws made in the period. */
  draw_count: number;
  end_time: number;
  reward_info: unknown;
}

/** The period's free draw, its second draw, or a paid one. */
export type DrawChannel = 0 | 1 | 2;

interface DrawResult {
  reward_list: AwardItem[];
  protect_reward?: ItemAmount[];
}

declare module '#config/Tables' {
  interface Tables {
    'backyard_pet_clothes/args': { BACKYARD_CLOTHES_TURNTABLE_COST: number };
  }
}

declare module '#net/Requests' {
  interface Requests {
    'backyard_pet_clothes/backyard_pet_clothes_round_info': { args: { pet_type: number }; reply: DrawRound };
    'backyard_pet_clothes/backyard_pet_clothes_draw_lottery': {
      args: { channel: DrawChannel; pet_type: number };
      reply: DrawResult;
    };
    'backyard_pet_clothes/compose_clothes': { args: { clothes_id: number }; reply: { compose_id: number } };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the clothes draw: on a kind's tab, or just above a page. */
    OPEN_DRAW_PET_CLOTHES_VIEW: { type?: Kind; parent?: Node } | undefined;
    OPEN_COMPOSE_PET_CLOTHES_VIEW: void;
    EVENT_ON_DRAW_ROUND_INFO: Kind;
    EVENT_ON_DRAW_CLOTHES_RESULT: DrawResult;
    EVENT_ON_COMPOE_CLOTHES_ARRIVE: { compose_id: number };
  }
}

const PAID: DrawChannel = 2;
const ANNOUNCED_KEY = 'pet_clothes_store_end_time';
const CANT_PAY = 101341;
const NEW_PERIOD = 101342;
const HAVE_A_LOOK = 301082;

/** The draws and the composition of dog clothes. */
export class ClothesDraws {
  static readonly getInstance = perPlayer(() => new ClothesDraws());

  private readonly drawIds: Record<string, number> = {};
  private round: DrawRound | undefined;

  /** Returns a kind's running period, or requests it and returns nothing. */
  getDrawRoundInfo(kind: Kind): DrawRound | undefined {
    const { round, drawIds } = this;
    if (round && kind in drawIds && Now() / 1000 < round.end_time)
      return { ...round, draw_id: drawIds[kind]! };
    const args = { pet_type: Number(kind) };
    dogRequest('backyard_pet_clothes/backyard_pet_clothes_round_info', args, (reply) =>
      this.setDrawRoundInfo(kind, reply),
    );
    return undefined;
  }

  setDrawRoundInfo(kind: Kind, round: DrawRound): void {
    this.drawIds[kind] = round.draw_id;
    this.round = round;
    if (backyard_pet_clothes() && round.end_time > Number(LocalStorageMgr.getItem(ANNOUNCED_KEY))) {
      const open = Handler.once(null, () => notify('OPEN_DRAW_PET_CLOTHES_VIEW'));
      ShowMsg(GameLanguage.getTextById(NEW_PERIOD), [GameLanguage.getTextById(HAVE_A_LOOK)], open);
      LocalStorageMgr.setItem(ANNOUNCED_KEY, round.end_time);
    }
    notify('EVENT_ON_DRAW_ROUND_INFO', kind);
  }

  checkDrawPetClothesPrice(channel: DrawChannel): boolean {
    const { bag } = PlayerProxy.getCurPlayerProxy();
    const cost = getGeneralConfig('backyard_pet_clothes/args')?.BACKYARD_CLOTHES_TURNTABLE_COST ?? 0;
    if (channel !== PAID || bag.diamond_cnt >= cost || bag.getItemAmount(T.PET_CLOTHES_TICKET) > 0)
      return true;
    tip(CANT_PAY);
    if (MarketMgr.getInstance().platform_enable_recharge())
      MarketMgr.getInstance().check_show_flash_sale_gift(MarketGoodType.SINGLE_DIAMOND);
    return false;
  }

  drawPetClothes(channel: DrawChannel, kind: Kind, hold?: Hold): void {
    if (!this.checkDrawPetClothesPrice(channel)) return;
    const args = { channel, pet_type: Number(kind) };
    const announce = (result: DrawResult) => notify('EVENT_ON_DRAW_CLOTHES_RESULT', result);
    dogRequest('backyard_pet_clothes/backyard_pet_clothes_draw_lottery', args, announce, { hold });
  }

  composePetClothes(clothes_id: number, hold?: Hold): void {
    const announce = (reply: { compose_id: number }) => notify('EVENT_ON_COMPOE_CLOTHES_ARRIVE', reply);
    dogRequest('backyard_pet_clothes/compose_clothes', { clothes_id }, announce, { hold });
  }
}
