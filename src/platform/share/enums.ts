/** The kinds of share links. Those with "help" in their value let the follower help the sharer. */
export const SHARE_TYPE = {
  SHARE_HELP_WALK_DOG: 'help_walk_dog',
  SHARE_HELP_SAVE_PET: 'help_save_pet',
  SHARE_PHOTO_PET: 'photo_pet',
  SHARE_HELP_ORDER: 'help_order',
  SHARE_SUPER_REDBAG: 'help_super_redbag',
  SHARE_WALK_DOG_COMMIT: 'walk_dog_commit',
  SHARE_CROWN_CHALLENGE: 'crown_challenge',
  SHARE_HELP_DOG_FOOD: 'help_dog_food',
  SHARE_DONUT: 'donut',
  SHARE_DONUT_DRAWING: 'donutDrawing',
  SHARE_HOUSE_REFORM: 'reform',
  SHARE_FORWARD: 'forward',
  SHARE_EXCHANGE_CAT: 'exchange',
  SHARE_PET_PHOTO: 'pet_photo',
  SHARE_COIN: 'share_coin',
  SHARE_INVITE: 'invite',
  SHARE_FIRST_PET: 'breed_pet_share',
  SHARE_FURNITURE: 'furniture_share',
  SHARE_HELP_SKILL_POINT: 'help_skill_point',
  SHARE_HELP_STRENGTH: 'help_strength',
  SHARE_RENLAREN: 'ren_la_ren',
  SHARE_GROUP_SHARE: 'do_group_share',
} as const;

/**
 * The union of the values, such as 'help_walk_dog', not of the keys. It is derived from
 * SHARE_TYPE, so a new entry there extends it. This relies on `as const`: without it, the values
 * would widen and the type would be plain `string`.
 */
export type ShareType = (typeof SHARE_TYPE)[keyof typeof SHARE_TYPE];
