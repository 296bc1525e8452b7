import type { ItemAmount } from '#config/items';
import type { DayRecord, DayUpdate } from '#market/tiered/wire';
import type { NoArgs } from '#net/Requests';
import type { DevelopProgress } from '../model/wire';

/** The families of items that work like accessories. They share the main command `dog_develop`. */
export type DevelopKind = 'toy';
export type ShowKind = 'accessory' | DevelopKind;
export const SHOW_KINDS: readonly ShowKind[] = ['accessory', 'toy'];

/** One draw, or ten. */
export type RollMode = 1 | 2;
export const DRAWS: Readonly<Record<RollMode, number>> = { 1: 1, 2: 10 };
export const MOST_TICKETS = 20;

export enum GuideState {
  NOT_OPEN = 1,
  READY = 2,
  FINISH = 3,
  WEEKLY = 4,
}

export interface KindStatus {
  /** Free tickets that have just been added to the bag. Reported once, and only to their owner. */
  extra_ticket_count?: number;
  /** When the gift shop starts over, in server seconds. */
  countdown?: number;
}

export type AccessoryData = KindStatus & { [trait: `accessory_${string}`]: DevelopProgress | null };

export interface DevelopData extends KindStatus {
  kind: ShowKind;
  /** By trait type or dog kind; null for an item that isn't owned. */
  quality: Record<string, DevelopProgress | null>;
}

export interface DrawnItem {
  char_type?: number;
  dog_type?: number;
  quality: number;
}

/** One draw: an item under its kind's name, or ordinary goods. */
export type RollResult = { [K in ShowKind]?: DrawnItem } & { item_list?: ItemAmount[] };

export interface PriceDelta {
  origin: DevelopProgress;
  current: DevelopProgress;
  /** The worth that the roll added to the item. */
  delta: number;
}

export interface RollReply {
  ret_code: number;
  kind?: DevelopKind;
  /** By trait type or dog kind. */
  price_delta?: Record<string, PriceDelta>;
  result: RollResult[];
}

export interface GiftShop {
  kind?: DevelopKind;
  data: DayRecord[];
}

export type GiftUpdate = DayUpdate & { kind?: DevelopKind; round: number };

type OfKind = { kind: DevelopKind };

declare module '#net/Requests' {
  interface Requests {
    'dog_accessory/get_dog_accessory_data': { args: { userId: string }; reply: AccessoryData };
    'dog_accessory/guide_state': { args: NoArgs; reply: { guide_state: GuideState } };
    'dog_accessory/roll': { args: { mode: RollMode }; reply: RollReply };
    'dog_accessory/purchase_ticket': { args: { count: number }; reply: { item_list: ItemAmount[] } };
    'dog_accessory/shop': { args: NoArgs; reply: GiftShop };
    'dog_develop/open_kind': { args: NoArgs; reply: { open_kind: ShowKind[] } };
    'dog_develop/dog_develop_data': { args: OfKind; reply: DevelopData };
    'dog_develop/guide_state': { args: OfKind; reply: OfKind & { guide_state: GuideState } };
    'dog_develop/roll': { args: OfKind & { mode: RollMode }; reply: RollReply };
    'dog_develop/purchase_ticket': { args: OfKind & { count: number }; reply: { item_list: ItemAmount[] } };
    'dog_develop/shop': { args: OfKind; reply: GiftShop };
  }
  interface Pushes {
    'dog_accessory/gift_result': GiftUpdate;
  }
}

/** The name of a kind's gift shop among the tiered offers. */
export function giftOffer(kind: ShowKind) {
  return kind === 'accessory' ? 'dog_accessory_gift' : (`dog_${kind}` as const);
}
