/*
 * Decides which tabs of the opening events are shown, and holds how each one looks. calcShowTabs
 * walks a fixed order, looks up each key in the server's data and drops funds with nothing left to
 * claim. The keys that it returns lead to the titles, icons and badges in TABS, whose titles also
 * name the contest when prizes are shown.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import {
  OPENING_ARENA_FUND,
  OPENING_CLOTHES_FUND,
  OPENING_DOG_SHOW,
  OPENING_DOG_WORTH,
  OPENING_GROWTH_FUND,
  OPENING_PASS,
  OPENING_PROMOTION,
  OPENING_SUPER_SHOP,
  type TextId,
} from '#config/TextId';
import type { PicturePath } from '#content/art/paths';
import { RedPointType as Badge } from '#hud/badges/enums';
import type { FundKey, FundRecord, OpenServerData } from './wire';

export type TabKey =
  'pet_breed' | 'title_contention' | 'super_shop' | 'fast_promotion' | 'crown_battle_cash' | FundKey;

interface Tab {
  readonly title: TextId;
  readonly icon: PicturePath;
  readonly badges: readonly Badge[];
}

/**
 * The two growth funds can share a title because calcShowTabs never returns both. The free track
 * of the pass has no key here, so its badge sits on the paid track's tab.
 */
export const TABS: Readonly<Record<TabKey, Tab>> = {
  pet_breed: {
    title: OPENING_DOG_WORTH,
    icon: 'game/icons/trophy.png',
    badges: [Badge.OPEN_SERVER_PET_BREED],
  },
  title_contention: { title: OPENING_DOG_SHOW, icon: 'game/icons/crown.png', badges: [] },
  super_shop: {
    title: OPENING_SUPER_SHOP,
    icon: 'game/icons/gift_purple.png',
    badges: [Badge.OPEN_SERVER_SUPER_SHOP],
  },
  fast_promotion: { title: OPENING_PROMOTION, icon: 'game/icons/rocket.png', badges: [] },
  growth_fund: {
    title: OPENING_GROWTH_FUND,
    icon: 'game/icons/star.png',
    badges: [Badge.OPEN_SERVER_GROWTH_FUND],
  },
  super_growth_fund: {
    title: OPENING_GROWTH_FUND,
    icon: 'game/icons/star_blue.png',
    badges: [Badge.OPEN_SERVER_SUPER_GROWTH_FUND],
  },
  crown_battle_cash: {
    title: OPENING_PASS,
    icon: 'game/icons/card_vip.png',
    badges: [Badge.OPEN_SERVER_CROWN_BATTLE_CASH, Badge.OPEN_SERVER_CROWN_BATTLE_FREE],
  },
  clothes_fund: {
    title: OPENING_CLOTHES_FUND,
    icon: 'game/yard/clothes.png',
    badges: [Badge.OPEN_SERVER_CLOTHES_FUND],
  },
  arena_fund: {
    title: OPENING_ARENA_FUND,
    icon: 'game/icons/food_bag.png',
    badges: [Badge.OPEN_SERVER_ARENA_FUND],
  },
};

/**
 * From the first tab to the last. A key left out here gets no tab, and the type doesn't report it.
 */
const ORDER: readonly TabKey[] = [
  'pet_breed',
  'title_contention',
  'super_shop',
  'fast_promotion',
  'growth_fund',
  'super_growth_fund',
  'crown_battle_cash',
  'clothes_fund',
  'arena_fund',
];

/** The tabs of the running events. A fund that is used up has none. */
export function calcShowTabs(data: OpenServerData): TabKey[] {
  // Entries without reward_states only have to be present, and the pass stays even when all is
  // claimed. Data with pet_breed and a fully claimed arena_fund gives just ['pet_breed'].
  return ORDER.filter((key) => {
    const record = data[key];
    if (key === 'growth_fund' && data.super_growth_fund) return false;
    return (
      record !== undefined &&
      (key === 'crown_battle_cash' || !('reward_states' in record) || existReward(record))
    );
  });
}

/**
 * An empty list counts as used up.
 */
const existReward = ({ reward_states }: FundRecord): boolean =>
  reward_states.some(({ state }) => state !== CLAIM_STATE.CLAIMED);
