/*
 * Sends the server requests of yard visits and turns the replies into notifications, changes to
 * the shared yard data or a reward popup. Finding the next yard leads straight into loading it,
 * and the loaded data goes into the manager before the two yard pages are asked to open. Replies
 * that change a yard look it up again by owner id, because the player may have gone on to another
 * one while the request was under way. Four of the requests also report a refusal to the waiting
 * page.
 */
import { NO_YARDS_TO_VISIT } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { PetVisitorCenterView } from './center/PetVisitorCenterView';
import { PetVisitorMgr } from './PetVisitorMgr';
import { showGains } from './parts';

/** Lets the owner thank the player first. */
const REWARD_DELAY_MS = 1000;

const manager = PetVisitorMgr.getInstance;
/** Owns the requests that open pages, so that a late reply doesn't open them over another scene. */
const scene = () => getRunningScene()!;

/** Options that notify the waiting page of a rejection. */
const failing = (name: 'RESET_PET_VISITOR_ENTRY_VIEW' | 'STEAL_FOOD_FAILED' | 'QUERY_LIKE_FAILED') => ({
  // The page is told before the reason is shown, so its own state is already restored:
  // `STEAL_FOOD_FAILED`, for example, ends the theft in the centre page's mediator and frees its
  // bubbles.
  onRefused: (refusal: Refusal) => {
    notify(name);
    showReason(refusal);
  },
});

/** The requests of yard visits. */
export class PetVisitorMessageHandler {
  static sendUnreadRecordCheck(): void {
    GameMessageMgr.ask(
      'steal_food/unread_record_check',
      {},
      (reply) => {
        const { unread_visit_record: visitRecords = [] } = reply;
        // The whole reply is passed on even without unread records; only the fly tip needs at
        // least one.
        notify('REQ_UNREAD_RECORD_CHECK_RET', reply);
        if (visitRecords.length > 0) notify('SHOW_PET_VISITOR_FLY_TIP_VIEW', { visitRecords });
      },
      { page: scene() },
    );
  }

  static sendPullVisitRecord(): void {
    GameMessageMgr.ask('steal_food/pull_visit_record', {}, (reply) =>
      notify('REQ_PULL_VISIT_RECORD_RET', reply),
    );
  }

  static sendPullCandidate(): void {
    GameMessageMgr.ask('steal_food/pull_candidate_list', {}, (reply) =>
      notify('REQ_PULL_CANDIDATE_RET', reply),
    );
  }

  static sendFindNextVisitBackyard(hold?: Hold): void {
    const found = ({ next_visited_owner_id: ownerId }: { next_visited_owner_id?: string }) => {
      // A missing or empty id means that there is no yard to go to. Otherwise the same `hold`
      // passes to the second request, so it covers both steps.
      if (ownerId) return PetVisitorMessageHandler.sendPullBackyardShowData(ownerId, hold);
      notify('RESET_PET_VISITOR_ENTRY_VIEW');
      tip(NO_YARDS_TO_VISIT);
    };
    const options = { ...failing('RESET_PET_VISITOR_ENTRY_VIEW'), page: scene(), hold };
    GameMessageMgr.ask('steal_food/find_next_visit_backyard', {}, found, options);
  }

  static sendPullBackyardShowData(player_id: string, hold?: Hold): void {
    GameMessageMgr.ask(
      'steal_food/pull_backyard_show_data',
      { player_id },
      ({ backyard_show_data }) => {
        // The data must be stored first, as the centre page draws itself from the manager and not
        // from the notification.
        manager().updateBackyardInfo(backyard_show_data);
        notify('SHOW_PET_VISITOR_CENTER_VIEW');
        notify('SHOW_PET_VISITOR_VIEW');
      },
      { ...failing('RESET_PET_VISITOR_ENTRY_VIEW'), page: scene(), hold },
    );
  }

  static sendReqStealFood(player_id: string): void {
    GameMessageMgr.ask(
      'steal_food/query_steal_food',
      { player_id },
      (result) => {
        // The owner id is added so that the outcome can be matched to this yard even if another
        // one has been loaded by then.
        if (findView(PetVisitorCenterView)) notify('REQ_QUERY_STEAL_FOOD_RET', { ...result, player_id });
        // The player has gone home, where there is no wheel to spin.
        else showGains(result.reward_list);
      },
      { ...failing('STEAL_FOOD_FAILED'), needReSend: true },
    );
  }

  static sendAbandonStealFood(player_id: string): void {
    const abandoned = () => {
      const yard = manager().yardOf(player_id);
      // Giving up starts the cooldown on the client too. The field is in seconds, and
      // `nextStealTime` multiplies by 1000 again. It is set before the notification, whose handler
      // redraws the cooldown.
      if (yard) yard.last_steal_timestamp = Now() / 1000;
      notify('REQ_ABANDON_STEAL_FOOD_RET');
    };
    GameMessageMgr.ask('steal_food/abandon_steal_food', {}, abandoned, failing('STEAL_FOOD_FAILED'));
  }

  static sendReqLike(player_id: string): void {
    GameMessageMgr.ask(
      'steal_food/query_like',
      { player_id },
      (reply) => {
        const yard = manager().yardOf(player_id);
        if (yard) yard.today_liked = 1;
        notify('REQ_QUERY_LIKE_RET', { ...reply, player_id });
        const [reward] = reply.like_reward ?? [];
        // Only the first reward is shown. The timer hangs on the manager, so the popup isn't tied
        // to a page that may close within the second.
        if (reward) clock.once(REWARD_DELAY_MS, manager(), () => showGains([reward]));
      },
      { ...failing('QUERY_LIKE_FAILED'), needReSend: true },
    );
  }

  static sendReqUpdateAlarmBell(): void {
    GameMessageMgr.ask('steal_food/update_alarm_bell', {}, ({ alarm_bell_count }) => {
      // A count of 0 is a valid value that must be stored, hence the check against undefined.
      if (alarm_bell_count !== undefined) PlayerProxy.getCurPlayerProxy().updateAlarmBell(alarm_bell_count);
    });
  }
}
