/*
 * Takes the super trick from the server's result to its end. A successful result starts the
 * animation and leaves its extra rewards stored until the player confirms. Confirming, giving up
 * and a failed result all end in `endEvent`, which hides the frame and hands the stored rewards
 * on.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers, Notifications } from '#core/Notifications';
import { Handler } from '#engine';
import { syncItems } from '#player/bag/syncItems';
import { VexaMediator } from '#scene/VexaMediator';
import { endEventCore } from '../handBack';
import type { SuperEventView } from './SuperEventView';

const SECOND_BREAK_FRAME = 62;

/** Shows the super trick's result, and its extra rewards when it ends. */
export class SuperEventViewMediator extends VexaMediator<SuperEventView> {
  static override readonly NAME = 'SuperEventViewMediator';

  override readonly notifications: NotificationHandlers = {
    SUPER_DAMAGE_OTHER_RETURN: (result) => this.superDamageOtherReturn(result),
  };

  /**
   * Filled by a successful result and emptied by `endEvent`. It stays empty if the trick is given
   * up or fails.
   */
  private super_reward_list: readonly ItemAmount[] = [];

  override init(): void {
    this.view.btnOK2.onClick(this, () => this.endEvent());
    this.view.btnClose.onClick(this, this.onSuperTreatCancel);
  }

  private onSuperTreatCancel(): void {
    // Giving up also uses up the item, so it is discarded before the event ends.
    notify('DISCARD_ITEM', [{ type: ITEM_PROP_TYPE.SUPER_DAMAGE_ITEM, amount: 1 }]);
    this.endEvent();
  }

  private superDamageOtherReturn(result: Notifications['SUPER_DAMAGE_OTHER_RETURN']): void {
    const { frame, trickEvent } = this.view;
    // A result that arrives after the frame was closed is ignored, so the event doesn't end twice.
    if (!frame.isOpen) return;
    if (!result.success) return this.endEvent();
    this.super_reward_list = result.super_reward_list;
    trickEvent.showTreatAni(result);
    frame.after(SECOND_BREAK_FRAME, () => notify('PLAY_EFFECT', 'ui_dog_break'));
  }

  /** The board continues once the extra rewards, if any, have been shown. */
  private endEvent(): void {
    const data = this.super_reward_list;
    // Emptied at once, so that these rewards can't appear again at the end of a later trick.
    this.super_reward_list = [];
    this.view.frame.hide();
    syncItems(data);
    // Sent even with an empty list, because `endEventCore` runs through this callback.
    notify('COMMON_GET_AWARD', { data, callback: Handler.once(this, endEventCore) });
  }
}
