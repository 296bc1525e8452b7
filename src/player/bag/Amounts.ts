import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';

export interface ItemEntry extends ItemAmount {
  /** Event-specific data about the item. */
  attr?: string;
}

/** The item that an amount is kept under. Free and paid diamonds are counted together, as on the server. */
export function countedAs(type: number): number {
  return type === T.FREE_DIAMOND_ITEM_TYPE || type === T.PAID_DIAMOND_ITEM_TYPE ? T.DIAMOND_ITEM_TYPE : type;
}

/** How many the player has of each item; currencies and tickets are items too. */
export class Amounts {
  /** Keyed by item type. A type has one entry, or several if its items have attributes. */
  readonly bagData: Record<string, ItemEntry[] | undefined> = {};

  /** The total amount of an item, across all attributes. */
  getItemAmount(type: number): number {
    let sum = 0;
    for (const { amount } of this.bagData[countedAs(type)] ?? []) sum += amount;
    return sum;
  }

  hasItem(type: number): boolean {
    return this.getItemAmount(type) > 0;
  }

  /** A kind of bone with its amount, which may be zero. */
  getBoneInBag(type: number = T.COLOR_BONE_SSSS): ItemAmount {
    return { type, amount: this.getItemAmount(type) };
  }

  get coin(): number {
    return this.getItemAmount(T.COIN);
  }
  get dogFood(): number {
    return this.getItemAmount(T.DOG_FOOD);
  }
  get diamond_cnt(): number {
    return this.getItemAmount(T.DIAMOND_ITEM_TYPE);
  }
  get strength(): number {
    return this.getItemAmount(T.STRENGTH);
  }
  get star(): number {
    return this.getItemAmount(T.STAR);
  }
  get inspiration(): number {
    return this.getItemAmount(T.INSPIRATION);
  }
  /** Shields. */
  get sugar(): number {
    return this.getItemAmount(T.SUGAR);
  }
  get furnitureTicket(): number {
    return this.getItemAmount(T.FURNITURE_TICKET);
  }
  get arenaPkTicket(): number {
    return this.getItemAmount(T.ARENA_PK_TICKET);
  }
  get dogAdventureBuffTicket(): number {
    return this.getItemAmount(T.DOG_ADVENTURE_BUFF_TICKET);
  }
  get accessoryTicket(): number {
    return this.getItemAmount(T.ACCESSORY_TICKET);
  }
  get common_pet_ticket(): number {
    return this.getItemAmount(T.COMMON_PET_TICKET);
  }

  protected entriesOf(type: number): ItemEntry[] {
    const entries = this.bagData[type] ?? [];
    this.bagData[type] = entries;
    return entries;
  }

  /** Updates the entry in place, because features keep references to it. */
  protected set(type: number, amount: number): void {
    const entries = this.entriesOf(type);
    if (entries[0]) entries[0].amount = amount;
    else entries.push({ type, amount });
  }
}
