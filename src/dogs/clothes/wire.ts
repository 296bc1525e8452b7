import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';
import type { AwardItem } from '#ui/reward/AwardItem';
import { PetQualificationScoreType as Grade } from '../model/enums';

type Position = readonly [x: number, y: number];

export interface ClothesRow {
  iKind: number;
  /** The worth that they add. */
  iPrice: number;
  iLevel: number;
  /** The clothes that two of these make; 0 if there are none. */
  iLevelUp: number;
  /** The head of a dog that wears them; may be empty. */
  cHeadSrc: string;
  /** The name after a prefix of two characters, in every language. */
  cDec: string;
  /** Up to seven parts, placed on the image of the sitting dog. */
  [skin: `cPart${number}Skin`]: string | undefined;
  [position: `arrPart${number}Pos`]: Position | undefined;
  /** The name of an animation in the clothes' effect files. */
  cEffect?: string;
  arrEffectPos?: Position;
}

/** The grade of the dog that a wheel may bring. */
export const DOG_GRADE = Grade.SSS;

/** A kind's steps in the odds of its top dog and of its clothes. Each rises with every draw that misses it. */
export type DrawId = [dog: number, clothes: number];

/** A draw period. Only `draw_id` differs between the kinds. */
export interface DrawRound {
  draw_id: DrawId;
  /** The draws made in the period. */
  draw_count: number;
  end_time: number;
  /** The reward of each progress mark. */
  reward_info: { reward_id: number }[];
}

/** The period's first and second free draw, or a paid one. */
export type DrawChannel = 0 | 1 | 2;
export const PAID = 2;
export const channelAfter = (drawCount = 0): DrawChannel => Math.min(drawCount, PAID) as DrawChannel;

export interface DrawResult {
  /** The dog kind that was drawn on. */
  type: number;
  draw_count: number;
  next_draw_id: DrawId;
  reward_list: AwardItem[];
  progress_reward_list?: ItemAmount[];
  protect_reward?: ItemAmount[];
}

export interface WardrobeReply {
  pet_clothes: { clothes_id: number; valid_time: number }[];
}

export const CAPACITY = 40;

/** The odds of a step, in hundredths of a percent. Beyond the table, the prize is certain. */
export const oddsAt = (table: Rows<{ iPro: number }> | undefined, step: number): number =>
  table?.[step]?.iPro ?? 10_000;

declare module '#config/Tables' {
  interface Tables {
    'backyard_pet_clothes/args': {
      /** The diamonds for one paid draw. */
      BACKYARD_CLOTHES_TURNTABLE_COST: number;
      BACKYARD_CLOTHES_TURNTABLE_ORDER?: readonly number[];
      /** The item types whose boxes have a precious background, and those with a badge. */
      BACKYARD_CLOTHES_RARE_ITEMS: readonly number[];
      BACKYARD_CLOTHES_RARE_RARE_ITEMS: readonly number[];
      ROUND_DAYS: number;
    };
    'backyard_pet_clothes/clothes': Rows<ClothesRow>;
    /** Each kind's pool, with a weight for each prize. The dog and the clothes have odds of their own. */
    'backyard_pet_clothes/other_item_prob': Rows<{ iRewardID: number; arrWeight: readonly number[] }>;
    /** The progress marks, from 1. */
    'backyard_pet_clothes/reward_info': Rows<{ iScore: number; iRewardID: number }>;
    'backyard_pet_clothes/sss_prob': Rows<{ iPro: number }>;
    'backyard_pet_clothes/permanent_clothes_prob': Rows<{ iPro: number }>;
  }
}

declare module '#net/Requests' {
  interface Requests {
    'backyard_pet_clothes/backyard_pet_clothes_round_info': { args: { pet_type: number }; reply: DrawRound };
    'backyard_pet_clothes/backyard_pet_clothes_draw_lottery': {
      args: { channel: DrawChannel; pet_type: number };
      reply: DrawResult;
    };
    'backyard_pet_clothes/backyard_pet_clothes_wardrobe_info': { args: NoArgs; reply: WardrobeReply };
    'backyard_pet_clothes/compose_clothes': { args: { clothes_id: number }; reply: { compose_id: number } };
  }
}
