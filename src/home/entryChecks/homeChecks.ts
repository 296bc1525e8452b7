import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import { entryChecks } from '#scene/entryChecks';
import { LogicStack } from '#scene/LogicStack';
import type { HomeCheck } from '#scene/queueSteps';

const QUEUE = 'HOME_SCENE_PRECHECK';

/** The checks in the order in which they run: stories, news, rewards, offers, and last the tutorial. */
const ORDER = [
  'CHECK_RETURN_PLAYER_RECORD',
  'SHOW_2ND_HOUSE_DIALOG',
  'SHOW_MANSION_LETTER',
  'FIRST_ENTER_GUIDE',
  'ANNOUCE_CHECK',
  'SEVEN_DAY_CHECK',
  'HELP_OTHER_CHECK',
  'OFFLINE_PROFIT_CHECK',
  'CHECK_ON_LINE_FEEDBACK',
  'ADDAPP_CHECK',
  'ENTER_FROM_DESKTOP_ICON',
  'CHECK_RET_REWARD_GIFT_SHOW',
  'CHECK_RET_REWARD_NEED_CLEAN',
  'CHECK_RETURN_PLAYER_FIRST_SHOW',
  'CHECK_GET_WEEK_CARDS',
  'TRY_GET_WEEK_CARD_DAY_REWARD',
  'FAMILY_PK_PROGRESS',
  'POP_MESSAGE_LIST',
  'FACEBOOK_BOT_QUERY',
  'POP_FLASH_SALE_GIFT',
  'GUIDE_BREED_PET',
  'GUIDE_EXCHANGE_CAT',
  'GUIDE_JOIN_FAMILY',
  'TRIGGER_FAMILY_GUIDE',
  'START_GUIDE',
  // It may drop the rest of the queue, so nothing that every entry needs comes after it.
  'POP_IN_HOME',
  'AUTO_OPEN_TASKLIST',
] as const satisfies readonly HomeCheck[];

/** A new player is welcomed after these, which ask the server nothing. The other checks have nothing for them yet. */
const BEFORE_WELCOME = [
  'CHECK_RETURN_PLAYER_RECORD',
  'ANNOUCE_CHECK',
  'SEVEN_DAY_CHECK',
  'HELP_OTHER_CHECK',
] as const satisfies readonly HomeCheck[];

/** Runs the pop-ups, rewards and guides of entering the player's own home, one after another. */
export function homeScenePrecheck(): void {
  LogicStack.clearStack(QUEUE);
  notify('STOP_TRIGGER_GUIDE');
  const isNew = PlayerProxy.getCurPlayerProxy().star === 0;
  const order = isNew ? new Set<HomeCheck>([...BEFORE_WELCOME, 'START_GUIDE', ...ORDER]) : ORDER;
  for (const name of order) {
    const check = entryChecks.home[name];
    if (check) LogicStack.addStack(QUEUE, name, check);
  }
  LogicStack.triggerStack(QUEUE);
}
