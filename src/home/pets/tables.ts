import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import type { TextId } from '#config/TextId';

declare module '#config/Tables' {
  interface Tables {
    /** By pet id. */
    'pet/pet_ani': Rows<PetAniRow>;
    /** By animation id: the path of its atlas, without the extension. */
    'pet/pet_ani_info': Rows<{ cPath: string }>;
    /** By task id: how many hours the task takes. */
    'pet_clothes/clothes': Rows<{ iTimeLast: number }>;
    /** What a pet says, from 1. */
    'pet/pet_chat': Rows<{ cDesc: string }>;
    'pet/pet_feed_food': Rows<{ cIcon: string; iPrice: number; iAmount: number }>;
    'pet/pet_feed_theme': Rows<FeedThemeRow>;
    /** By the number of wishes granted, from 1. `iTopCoin` is a bonus. */
    'pet/pet_feed_ret': Rows<{
      cIcon: string;
      cPetEmj: string;
      iText: TextId;
      iCoin: number;
      iTopCoin: number;
    }>;
  }
}

export interface PetAniRow {
  /** The variety. */
  cName: string;
  iDefault: number;
  /** Walking up-left, down-right, down-left and up-right. */
  cMoveAni: readonly number[];
  /** The actions played at random. */
  cAni: readonly number[];
}

export interface FeedThemeRow {
  cName: string;
  /** The dog's wishes in words, and as portions of a food. */
  cPreTips: readonly TextId[];
  arrWish: readonly { type: number; min: number; max: number }[];
}

export const getPetAniConfig = () => getGeneralConfig('pet/pet_ani') ?? {};
export const getPetAniInfoConfig = () => getGeneralConfig('pet/pet_ani_info') ?? {};
export const getPetChatConfig = () => getGeneralConfig('pet/pet_chat') ?? {};
