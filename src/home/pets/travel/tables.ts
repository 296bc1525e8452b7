import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    /** By pet id: the love that fills each level, from level 0. */
    'pet/pet_exp': Rows<readonly number[]>;
    'pet_travel/travel_task': Rows<TravelTaskRow>;
    'pet_travel/travel_cond': Rows<TravelCondRow>;
    'pet_travel/travel_place': Rows<TravelPlaceRow>;
    /** The texts take `place` and `petName`. */
    'pet_travel/travel_text': Rows<{ cName: string; cText: string; cShareText: string }>;
    'pet_travel/travel_emergency_text': Rows<{
      cIcon: string;
      cText: string;
      arrChoices: readonly { cLabel: string; cOutcome: string }[];
    }>;

    /** A pet takes these in order, and repeats the last. */
    'pet_area_travel/travel_task': Rows<{
      iStarNeed: number;
      iReward: number;
      iMinutes: number;
      cComingBackExpect: string;
    }>;
    /** `arrPlace` has the place ids, separated by commas. */
    'pet_area_travel/travel_area': Rows<{ arrPlace: string; cNameBeizhu: string }>;
    'pet_area_travel/travel_place': Rows<TravelPlaceRow & { cCatIcon: string }>;
    /** By place id, then by pet id. */
    'pet_area_travel/travel_text': Rows<Rows<{ cName: string; cDescription: string; cShareText: string }>>;
  }
}

export interface TravelTaskRow {
  /** What must be bought before the pet leaves. */
  arrCond: readonly number[];
  /** The shortest and longest time away, in minutes. */
  arrDuration: readonly number[];
  arrEmergencies: readonly number[];
  /** The shortest and longest time until the next emergency, in minutes. */
  arrInteractDuration: readonly number[];
  iMaxEmergencyTime: number;
  iReward: number;
  /** The photo's place by pet id, and its text. */
  mapPlace: Readonly<Record<string, number>>;
  iText: number;
  /** The travel that follows. */
  iNext: number;
}

export interface TravelCondRow {
  iGold: number;
  iGiveStar: number;
  iPetLove: number;
  cIcon: string;
}

export interface TravelPlaceRow {
  cName: string;
  cNameDetail: string;
  cIcon: string;
}

export const getPetExpConfig = () => getGeneralConfig('pet/pet_exp') ?? {};
export const getTravelTaskConfig = () => getGeneralConfig('pet_travel/travel_task') ?? {};
export const getTravelCondConfig = () => getGeneralConfig('pet_travel/travel_cond') ?? {};
export const getTravelPlaceConfig = () => getGeneralConfig('pet_travel/travel_place') ?? {};
export const getTravelTextConfig = () => getGeneralConfig('pet_travel/travel_text') ?? {};
export const getTravelEmergencyTextConfig = () => getGeneralConfig('pet_travel/travel_emergency_text') ?? {};

export const getPetAreaTravelTask = () => getGeneralConfig('pet_area_travel/travel_task') ?? {};
export const getPetAreaTravelArea = () => getGeneralConfig('pet_area_travel/travel_area') ?? {};
export const getPetAreaTravelPlace = () => getGeneralConfig('pet_area_travel/travel_place') ?? {};
export const getPetAreaTravelText = () => getGeneralConfig('pet_area_travel/travel_text') ?? {};
