/*
 * Plugs the returning player's greeting, recharge tasks and gift into the game. The entries open
 * their views by notification and read what they show from the manager, so they hold no state of
 * their own. Home and board share the greeting check, while the other checks belong to the home.
 * The hooks reload the tasks after payments, a resync and a new day.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { stage } from '#engine';
import { entryFacts } from '#hud/entries/predicates';
import type { Feature } from '#scene/Feature';
import {
  checkPopFirstShow,
  checkReturnPlayer,
  checkReturnPlayerRecord,
  greetReturnedPlayer,
  sweepHome,
} from './checks';
import { ReturnPlayerCommand } from './ReturnPlayerCommand';
import { sendReChargePlayerData } from './requests';
import { returnPlayerMgr } from './returnPlayerMgr';
import { isReturnGift } from './wire';

/** What a player finds who comes back after some days: a greeting, recharge tasks and a recommended gift. */
export const returning: Feature = {
  commands: [ReturnPlayerCommand],
  entries: {
    recharge_task: {
      open: () => notify('SHOW_PLAYER_RECHARGE_VIEW', {}),
      badge: () => returnPlayerMgr().canClaim,
      countdown: () => returnPlayerMgr().recharge?.end_time,
    },
    return_gift: {
      open: () => notify('SHOW_QUERY_BACK_RECOMMAND_VIEW'),
      // `offeredGift` also looks at the clock, so a gift whose time is up no longer counts as
      // shown.
      isShown: () => returnPlayerMgr().offeredGift !== undefined,
      countdown: () => returnPlayerMgr().offeredGift?.end_time,
      refreshOn: ['UPDATE_BACK_FLOW_RECOMMAND_ENTRY'],
    },
  },
  checks: {
    home: {
      CHECK_RETURN_PLAYER_RECORD: checkReturnPlayerRecord,
      CHECK_RET_REWARD_GIFT_SHOW: greetReturnedPlayer,
      CHECK_RET_REWARD_NEED_CLEAN: sweepHome,
      CHECK_RETURN_PLAYER_FIRST_SHOW: checkPopFirstShow,
    },
    board: { CHECK_RET_REWARD_GIFT_SHOW: greetReturnedPlayer },
  },
  registerHooks() {
    // Passed as a function because the answer changes with time alone, once `end_time` has gone
    // by.
    entryFacts.isRechargeActive = () => returnPlayerMgr().isRechargeActive;
    // The link may differ each time the game comes back to the front. Nothing waits for this
    // check, so it gets no `ended`.
    stage.on('platform_on_show', returning, (options) => checkReturnPlayer(options));
    listen(returning, {
      CASH_BUY_ITEM_SUCCESS: ({ goodId }) => {
        // The setter notifies the gift's entry, which then finds no gift on offer.
        if (isReturnGift(goodId)) returnPlayerMgr().gift = undefined;
        reloadTasks();
      },
      BUY_GEMS_SUCCESS: reloadTasks,
      RESYNC_PLAYER: reloadTasks,
      NEW_DAY: reloadTasks,
    });
  },
};

/** Every payment counts for the tasks, and each day shows them once. */
function reloadTasks(): void {
  // Without a running activity there are no tasks for a payment to count towards.
  if (returnPlayerMgr().isRechargeActive) sendReChargePlayerData();
}
