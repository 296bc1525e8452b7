import { ConstVal } from '#config/ConstVal';
import { ITEM_CATEGORY, ITEM_KIND } from '#config/ITEM_KIND';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getItemConfig, type ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { Amounts, countedAs } from './Amounts';
import { counterNotifications, EVENT_UPDATE_PLAYER_PROP } from './amountNotifications';
import { celebrateStars } from './celebrateStars';

declare module '#core/Notifications' {
  interface Notifications {
    /** The whole bag has been loaded from the server. */
    UPDATE_BAG_DATA: void;
    /** The player has tickets for choosing a dog, so their page may open. */
    SHOW_CHOOSE_PET_TICKETS: ItemAmount;
    /** The pieces of the puzzle have changed. */
    UPDATE_FRAG_CNT: void;
  }
}

/** When strength last regenerated and when it next will, in server milliseconds. */
export interface StrengthTimes {
  lastTime: number;
  nextTime: number;
}

/** Item types that arrive with the player's record instead of the item list. */
export const CURRENCIES: readonly number[] = [
  T.COIN,
  T.DOG_FOOD,
  T.DIAMOND_ITEM_TYPE,
  T.STRENGTH,
  T.STAR,
  T.INSPIRATION,
  T.SUGAR,
];

/** The player's items, as last reported by the server. Each change sends the item's own notification. */
export class Bag extends Amounts {
  /** Coins won on the board that the server hasn't confirmed yet. They are added to the displayed amount. */
  virtualCoins = 0;
  /** The most stars that the player has ever had. Whatever they have opened stays open when a dog takes its stars along. */
  highestStar = 0;
  /** The special coin whose event is being shown, or 0. */
  specialCoinType = 0;

  /** Loads the item list, which excludes currencies. */
  loadBag(items: readonly ItemAmount[]): void {
    for (const type of Object.keys(this.bagData)) {
      if (!CURRENCIES.includes(Number(type))) delete this.bagData[type];
    }
    for (const { type, amount } of items) this.entriesOf(type).push({ type, amount });
    notify('UPDATE_BAG_DATA');
  }

  /** Corrects the bag to the server's item list. Only the items that differ send their notifications. */
  correctBag(items: readonly ItemAmount[]): void {
    const known = Object.keys(this.bagData).map(Number);
    const types = [...known.filter((type) => !CURRENCIES.includes(type)), ...items.map(({ type }) => type)];
    for (const type of new Set(types)) {
      // An item with attributes is listed once for each of them.
      const entries = items.filter((item) => item.type === type);
      const total = entries.reduce((sum, { amount }) => sum + amount, 0);
      if (total !== this.getItemAmount(type)) this.syncProp(total > 0 ? entries : [{ type, amount: 0 }]);
    }
  }

  /** Applies amounts from the server. They are totals, not deltas. */
  syncProp(props: readonly ItemAmount[]): void {
    for (const { type } of props) if (hasAttributes(type)) this.bagData[type] = [];
    for (const prop of props) {
      this.take(prop);
      if (prop.type >= T.PUZZLE_FRAG_1 && prop.type <= T.PUZZLE_FRAG_9) notify('UPDATE_FRAG_CNT');
    }
  }

  /** Adds what the player has just been given. */
  addProp(props: readonly ItemAmount[]): void {
    for (const { type, amount } of props) {
      this.syncProp([{ type, amount: this.getItemAmount(type) + amount }]);
    }
  }

  updateCoin(coin: number, doAni?: boolean): void {
    this.set(T.COIN, coin);
    notify('UPDATE_COIN', doAni);
  }

  updateDogFood(dogFood: number, doAni?: boolean): void {
    this.set(T.DOG_FOOD, dogFood);
    notify('UPDATE_DOGFOOD', doAni);
  }

  updateDimaond(diamonds: number, doAni?: boolean): void {
    this.set(T.DIAMOND_ITEM_TYPE, diamonds);
    notify('UPDATE_DIAMOND', doAni);
  }

  /**
   * With `times`, starts the countdown to the next point, or stops it at the limit. Without, stops it above the limit.
   */
  updateStrength(strength: number | undefined, times?: StrengthTimes): void {
    if (strength === undefined) return;
    this.set(T.STRENGTH, strength);
    notify('UPDATE_STRENGTH');
    const limit = ConstVal('PHYSICAL_RECOVERY_UPPER_LIMIT', 30);
    if (times && strength >= 0 && strength < limit) notify('UPDATE_OR_START_STRENGTH_LOOP', times);
    else if (times || strength < 0 || strength > limit) notify('STOP_STRENGTH_LOOP');
  }

  updateStar(star: number | undefined): void {
    if (star === undefined) return;
    const before = this.bagData[T.STAR]?.[0]?.amount;
    if (before !== undefined && star > before) celebrateStars(before, star);
    this.highestStar = Math.max(this.highestStar, star);
    this.set(T.STAR, star);
    notify('UPDATE_STAR');
  }

  updateFruit({ type, amount }: ItemAmount): void {
    this.set(type, amount);
    notify('UPDATE_FRUIT_ITEM');
  }

  /** Adds coins won on the board before the server confirms them. */
  addCoins(coins: number): void {
    this.virtualCoins += coins;
    notify('UPDATE_COIN');
  }

  /** Clears the unconfirmed coins without a notification: the server's total is about to arrive. */
  resetVirtualCoins(): void {
    this.virtualCoins = 0;
  }

  private take(prop: ItemAmount): void {
    const type = countedAs(prop.type);
    const { amount } = prop;
    if (type === T.COIN) this.updateCoin(amount, true);
    else if (type === T.DOG_FOOD) this.updateDogFood(amount, true);
    else if (type === T.DIAMOND_ITEM_TYPE) this.updateDimaond(amount, true);
    else if (type === T.STRENGTH) this.updateStrength(amount);
    else if (type === T.STAR) this.updateStar(amount);
    else this.takeItem(prop);
  }

  /** Items that aren't in the tables are ignored. */
  private takeItem(prop: ItemAmount): void {
    const { type, amount } = prop;
    const row = getItemConfig()[type];
    const counter = counterNotifications.get(type);
    if (counter) {
      this.set(type, amount);
      notify(counter);
    } else if (!row) return;
    else if (hasAttributes(type)) this.entriesOf(type).push({ type, amount });
    else if (row.iCategory === ITEM_CATEGORY.CATEGORY_FRUIT) this.updateFruit(prop);
    else {
      this.set(type, amount);
      if (!isChoosePetTicket(type)) notify(EVENT_UPDATE_PLAYER_PROP(type), prop);
      else if (amount > 0) notify('SHOW_CHOOSE_PET_TICKETS', prop);
    }
  }
}

function hasAttributes(type: number): boolean {
  return getItemConfig()[type]?.iKind === ITEM_KIND.KIND_ATTR_ITEM;
}

function isChoosePetTicket(type: number): boolean {
  return type >= T.CHOOSE_PET_TICKET_S && type <= T.CHOOSE_PET_TICKET_SSSS;
}
