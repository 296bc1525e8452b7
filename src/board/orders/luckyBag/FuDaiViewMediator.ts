/*
 * Keeps the lucky bag page in step with the bag data and turns its buttons into notifications.
 * Opening a bag is a round trip: the click disables the button and sends the request, and the
 * UPDATE_FUDAI_REWARD result enables it again before the reward or the refusal is shown.
 */
import { GameLanguage } from '#config/GameLanguage';
import { NO_BAG_LEFT, TOO_FEW_CLAWS } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers, Notifications } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import { giveButtonText } from '#ui/giveButtonText';
import type { FuDaiView } from './FuDaiView';
import { LuckyBag } from './LuckyBag';

/** The tip for each reason to refuse a bag. */
const REFUSALS = [
  { reason: TOO_FEW_CLAWS, text: 100366, key: 'Fudai_get_reward_fail_1' },
  { reason: NO_BAG_LEFT, text: 100364, key: 'Fudai_get_reward_fail_2' },
] as const;

/** Opens bags, and starts giving a claw or asking for one. */
export class FuDaiViewMediator extends VexaMediator<FuDaiView> {
  static override readonly NAME = 'FuDaiViewMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_FUDAI_INFO: (showUI) => this.updateView(showUI),
    UPDATE_FUDAI_REWARD: (result) => this.showResult(result),
  };

  private readonly bag = LuckyBag.getInstance();

  override init(): void {
    for (const { type, box } of this.view.claws) {
      const give = box.getChildByName('btnGive01');
      give.label = giveButtonText();
      give.onClick(this, () => this.onBtnGive(type));
      box
        .getChildByName('btnFind01')
        .onClick(this, () => notify('ASK_CHATS_FOR_ITEM', { kind: 'lucky_bag', item_id: type }));
    }
    this.view.btn_reward.onClick(this, this.onBtnReward);
  }

  private updateView(showUI: boolean): void {
    const { view, bag } = this;
    // Relies on the data being loaded when UPDATE_FUDAI_INFO arrives. Any value other than 1 greys
    // the button.
    view.updateView(bag.fudaiData!, bag.canGetFudaiReward() === 1);
    // A background update redraws the page without opening it.
    if (showUI) view.openView();
  }

  private onBtnGive(item: number): void {
    notify('SHOW_ATTENTION_VIEW', { item, type: 'give' });
  }

  /** Sent even while the button is grey: the server decides. */
  private onBtnReward(): void {
    this.view.btn_reward.disabled = true;
    notify('REQ_GET_FUDAI_REWARD');
  }

  private showResult({ reward, reason }: Notifications['UPDATE_FUDAI_REWARD']): void {
    this.view.btn_reward.disabled = false;
    // No reason means success. Object keys are strings, so the claw types are turned back into
    // numbers for the pictures.
    if (!reason)
      return this.view.showAniReward(reward, Object.keys(this.bag.fudaiData?.needItem ?? {}).map(Number));
    // The reason arrives as text, so it is compared with the text of each constant; one that
    // matches neither gives no tip.
    const refusal = REFUSALS.find((one) => GameLanguage.getTextById(one.reason) === reason);
    if (refusal) tip(refusal.text, refusal.key);
  }
}
