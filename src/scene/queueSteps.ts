/** The step queues and the step names that each accepts. */
export interface QueueSteps {
  DEFAULT: string;
  /** Entering the player's own home. */
  HOME_SCENE_PRECHECK: HomeCheck | 'FIRST_GUIDE_REWARD';
  /** Entering the classic or the new board. */
  GAME_SCENE_PRECHECK: BoardCheck | 'STOP_GUIDE' | 'START_GUIDE';
  /** Entering the breeding scene. */
  PETPREED_SCENE_PRECHECK: YardCheck;
  /** A jump to a scene and a view in it; a name that ends in SCENE switches the scene. */
  JUMP_VIEW_STACK: JumpStep;
}

export type LogicStackName = keyof QueueSteps;

export type HomeCheck =
  | 'ADDAPP_CHECK'
  | 'ANNOUCE_CHECK'
  | 'AUTO_OPEN_TASKLIST'
  | 'CHECK_GET_WEEK_CARDS'
  | 'CHECK_ON_LINE_FEEDBACK'
  | 'CHECK_RETURN_PLAYER_FIRST_SHOW'
  | 'CHECK_RETURN_PLAYER_RECORD'
  | 'CHECK_RET_REWARD_GIFT_SHOW'
  | 'CHECK_RET_REWARD_NEED_CLEAN'
  | 'ENTER_FROM_DESKTOP_ICON'
  | 'FACEBOOK_BOT_QUERY'
  | 'FAMILY_PK_PROGRESS'
  | 'FIRST_ENTER_GUIDE'
  | 'GUIDE_BREED_PET'
  | 'GUIDE_EXCHANGE_CAT'
  | 'GUIDE_JOIN_FAMILY'
  | 'HELP_OTHER_CHECK'
  | 'OFFLINE_PROFIT_CHECK'
  | 'POP_FLASH_SALE_GIFT'
  | 'POP_IN_HOME'
  | 'POP_MESSAGE_LIST'
  | 'SEVEN_DAY_CHECK'
  | 'SHOW_2ND_HOUSE_DIALOG'
  | 'SHOW_MANSION_LETTER'
  | 'START_GUIDE'
  | 'TRIGGER_FAMILY_GUIDE'
  | 'TRY_GET_WEEK_CARD_DAY_REWARD';

export type BoardCheck =
  | 'CHECK_RET_REWARD_GIFT_SHOW'
  | 'CHECK_FATE_LINK'
  | 'CHECK_STEAL_FOOD'
  | 'NEW_PET_CHECK'
  | 'SUPER_SHOP_SHOW_IN_CROWN'
  | 'GUIDE_JOIN_FAMILY'
  | 'POP_FLASH_SALE_GIFT';

export type YardCheck =
  | 'OPEN_SERVER_JUMP_PET_CLOTHES'
  | 'OPEN_SERVER_JUMP_PET_LEVEL'
  | 'OPEN_SERVER_JUMP_PET_DRAW'
  | 'STOP_GUIDE'
  | 'TRY_GET_FIRST_SHARE_PET'
  | 'IS_PET_ADVANCED_OPEN'
  | 'IS_5S_SUMMON_OPEN'
  | 'IS_4S_SUMMON_OPEN'
  | 'TRY_FIRST_PET_SHARE'
  | 'DOG_ACCESSORY_GUIDE'
  /** One for each unlocked kind of dog development. */
  | `COMMON_DOG_DEVELOP_GUIDE_${string}`
  | 'CHECK_PET_CLOTHES'
  | 'CHECK_PET_BANK_GUIDE'
  | 'OPEN_SERVER_GUIDE'
  | 'HAS_PET_LEVEL_GUIDE'
  | 'GUIDE_PET_HANDBOOK'
  | 'CHECK_STEAL_FOOD'
  | 'NEW_PET_CHECK'
  | 'POP_FLASH_SALE_GIFT'
  | 'START_GUIDE'
  | 'CHECK_PET_TICKETS'
  | 'CHECK_SUPER_BREED_INFO'
  | 'CHECK_NEXT_ITEM_GUIDE';

export type JumpStep =
  | 'JUMP_TO_DONUTSCENE'
  | 'JUMP_TO_HOMESCENE'
  | 'JUMP_TO_GAMESCENE'
  | 'JUMP_TO_PETSCENE'
  | 'JUMP_TO_WALKDOG'
  | 'JUMP_TO_HOMETASK';
