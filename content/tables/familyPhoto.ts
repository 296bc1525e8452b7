/*
 * Sets up the family photo activity: points by grade, score tiers, rewards for places, and the
 * rules shown to players. TIERS feeds both the reward contents and the list of scores, which meet
 * through ids counted up from FIRST_TIER. The remaining tables are joined by the constants below.
 */
import type { PhotoTier } from '#activity/familyPhoto/rules';
import type { ActivityInfo } from '#activity/framework/tables';
import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';
import type { Written } from '../Words';

/**
 * Keys both the activity's info and its place rewards, so the two must match.
 */
const ID = 'dog_family_photo';
/**
 * Links the info row to the explanation that it opens.
 */
const RULES = 3101;
/**
 * The tier's position is added to this, so 50 points give reward 31110 and 350 points give 31116.
 * Inserting a tier renumbers those after it.
 */
const FIRST_TIER = 31_110;
/**
 * Tier ids must stay below this, since an eleventh tier would land on the same id and be
 * overwritten. The ids right after it, 31121 to 31126, belong to the place rewards.
 */
const EXTRA = 31_120;
/**
 * Also fills in the number in the rules text. Twelve dogs of the ninth grade make 12 × 29 = 348
 * points, just short of the 350 tier, so that tier takes at least one dog of the top grade. The
 * most a full photo can score is 12 × 35 = 420.
 */
const PLACES = 12;

/** What a dog of each grade adds to the score, from E to SSSSSS. */
const POINTS = [4, 6, 8, 11, 14, 17, 20, 24, 29, 35];

/** The scores that are rewarded, below the last one at 400. */
const TIERS = [
  [50, { coin: 1000 }],
  [100, { dog_food: 20 }],
  [150, { coin: 3000 }],
  [200, { free_diamond: 8 }],
  [250, { dog_ticket: 1 }],
  [300, { free_diamond: 20 }],
  [350, { dog_ticket: 2, coin: 10_000 }],
] as const;

/** The group photo of the player's dogs. */
export default {
  ...rewards({
    ...Object.fromEntries(TIERS.map(([, items], i) => [FIRST_TIER + i, items])),
    [EXTRA]: { dog_ticket: 5, free_diamond: 50 },
    31121: { dog_ticket: 4, free_diamond: 50 },
    31122: { dog_ticket: 3, free_diamond: 30 },
    31123: { dog_ticket: 2, free_diamond: 20 },
    31124: { dog_ticket: 1, free_diamond: 10 },
    31125: { dog_food: 100, coin: 5000 },
    31126: { dog_food: 50 },
  }),

  'dog_family_photo/args': {
    FAMILY_PHOTO_DOG_NUM_MAX: PLACES,
    FAMILY_PHOTO_DOG_READY_NUM_MAX: 10,
    FAMILY_PHOTO_EXTRA_REWARD: EXTRA,
  } satisfies Tables['dog_family_photo/args'],
  'dog_family_photo/evaluate_score_map': Object.fromEntries(POINTS.map((iScore, i) => [i + 1, { iScore }])),
  'dog_family_photo/reward_info': TIERS.map(
    ([iScore], i): PhotoTier => ({ iScore, iRewardIDList: [FIRST_TIER + i] }),
  ),

  'activity/activity_info': {
    [ID]: {
      cName: { cn: '狗狗全家福', en: 'Family Photo' },
      cBanner: 'activityBanners/photo.png',
      cHost: 'dogs/1001_adult_sit.png',
      iMinStar: 120,
      iExplainID: RULES,
      iExplainOpen: 1,
      iMsgOpen: 0,
      iRankOpen: 1,
      iMarketOpen: 0,
    } satisfies Written<ActivityInfo>,
  },
  'activity/activity_explain': {
    [RULES]: {
      cParseContent: [
        { type: 'announce_main', content: { cn: '拍一张全家福', en: 'Say cheese!' } },
        {
          type: 'rich_text',
          content: {
            cn: `让你的狗狗一起来拍照吧！照片里有${PLACES}个位置，狗狗的<b>评级越高，加分越多</b>。位置满了，新来的会换下评级最低的那只。`,
            en: `Gather your dogs for a photo! It has room for ${PLACES}, and the <b>better a dog’s grade, the more points</b> it brings. In a full photo, a new dog takes the place of the one with the lowest grade.`,
          },
        },
        { type: 'announce_main', content: { cn: '奖励', en: 'Rewards' } },
        {
          type: 'rich_text',
          content: {
            cn: '积分达到目标，马上获得奖励。每周四晚上按排名发放奖励，然后开始拍一张新的照片。',
            en: 'You’re rewarded as soon as your score reaches a goal. Places are rewarded by mail every Thursday night, and then a new photo begins.',
          },
        },
      ],
    },
  },
  'activity/rank_reward': {
    [ID]: [
      { iLastPlace: 1, iRewardID: 31_121 },
      { iLastPlace: 2, iRewardID: 31_122 },
      { iLastPlace: 3, iRewardID: 31_123 },
      { iLastPlace: 10, iRewardID: 31_124 },
      { iLastPlace: 30, iRewardID: 31_125 },
      { iLastPlace: 999, iRewardID: 31_126 },
    ],
  },
};
