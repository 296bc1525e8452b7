/*
 * Runs a theft on the centre page from the tap to its end. A tap locks the page and asks for the
 * outcome, the wheel plays it, and settling books it on the yard, unlocks the page and shows the
 * reward. A refusal or giving up skips the settling and just unlocks. After a loss the lock stays
 * until the player has spun again or given up.
 */
import { NOTHING_TO_TAKE } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { NotificationHandlers } from '#core/Notifications';
import { clock } from '#engine';
import { currencyBar } from '#hud/currency/flyToBar';
import { VexaMediator } from '#scene/VexaMediator';
import { closeView, openView } from '#scene/view/openView';
import { PetVisitorMgr } from '../PetVisitorMgr';
import { showGains } from '../parts';
import { isWin } from '../rules';
import type { Owner, StealResult } from '../wire';
import type { KindSlot } from './KindSlot';
import type { PetVisitorCenterView } from './PetVisitorCenterView';
import { StealWheelView } from './StealWheelView';

/**
 * Leaves the loot time to fly before the reward popup appears.
 */
const AWARD_DELAY_MS = 3000;

const manager = PetVisitorMgr.getInstance;

/** Leads a theft from the tap on a bubble, over the wheel, to its reward or its cooldown. */
export class PetVisitorCenterMediator extends VexaMediator<PetVisitorCenterView> {
  static override readonly NAME = 'PetVisitorCenterMediator';

  override readonly notifications: NotificationHandlers = {
    CLOSE_PET_VISITOR_CENTER_VIEW: () => this.view.closeView(),
    UPDATE_PET_VISITOR_BANK: () => this.view.updateQipao(),
    REQ_QUERY_STEAL_FOOD_RET: (result) => this.handleStealFoodResult(result),
    REQ_ABANDON_STEAL_FOOD_RET: () => this.endSteal(),
    STEAL_FOOD_FAILED: () => this.endSteal(),
  };

  override init(): void {
    for (const slot of this.view.slots) slot.node.onClick(this, () => this.toStealFood(slot));
    // The yard covers the whole scene, but the loot needs a place to fly to.
    const bar = currencyBar();
    // The currency bar goes just below the wheel, which opens at `UI_ZORDER_POPUP - 2`.
    if (bar) bar.zOrder = UI_ZORDER_POPUP - 3;
  }

  /** The whole dog reacts, not just its bubble. */
  private toStealFood({ dogs }: KindSlot): void {
    // `isCanSteal(true)` must come last because it shows tips; a tap on an empty place or during a
    // theft stays silent.
    if (dogs.length === 0 || this.view.isStealing || !manager().isCanSteal(true)) return;
    // The lock is set before the request so that a second tap can't start another theft.
    // `endSteal` releases it.
    this.view.isStealing = true;
    this.view.updateQipao();
    notify('REQ_QUERY_STEAL_FOOD', { player_id: manager().getVisitorID()! });
  }

  private handleStealFoodResult(result: StealResult & Owner): void {
    // Another spin comes through here again with a new result, so each wheel gets a callback bound
    // to its own outcome.
    const played = () => this.settle(result);
    // The player has moved on, so there is no wheel to spin again.
    if (!manager().yardOf(result.player_id)) return played();
    openView(StealWheelView, {
      layer: UI_ZORDER_POPUP - 2,
      opened: (wheel) => wheel.play(result, played),
      // If the wheel fails to open, the outcome is settled anyway; otherwise the page would stay
      // locked and the reward unseen.
      ended: (how) => how === 'failed' && played(),
    });
  }

  private settle(result: StealResult & Owner): void {
    const { player_id, reward_list, is_alarm_bell_blocked } = result;
    // The yard has to be updated before `endSteal`, which redraws the cooldown and the bubbles
    // from it.
    manager().updateStolen(player_id, result);
    this.endSteal();
    // The loot flies only after a win in the yard still on show. In the other cases the gains are
    // shown at once.
    if (is_alarm_bell_blocked || !isWin(result) || !manager().yardOf(player_id))
      return showGains(reward_list);
    // A win can still bring nothing, and then a tip replaces the loot and the popup.
    if (reward_list.length === 0) return tip(NOTHING_TO_TAKE, 'Petvisitorcenterview');
    this.view.showLoot(reward_list);
    clock.once(AWARD_DELAY_MS, manager(), () => showGains(reward_list));
  }

  private endSteal(): void {
    closeView(StealWheelView);
    // The lock must be off before the redraw, or `updateQipao` would hide the bubbles again.
    this.view.isStealing = false;
    this.view.updateView();
  }
}
