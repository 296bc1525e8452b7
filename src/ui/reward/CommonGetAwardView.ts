import { notify } from '#core/GameFacade';
import { clock, type Handler, type Node, type Timeline } from '#engine';
import * as ui from '../pages';
import { type AwardItem, isInBag } from './AwardItem';
import { CommonGetAwardMediator } from './CommonGetAwardMediator';
import { flyAwards } from './flyAwards';

declare module '#core/Notifications' {
  interface Notifications {
    /** A reward pop-up has closed. The body lists its items. */
    EVENT_GET_COMMON_REWARD_END: readonly AwardItem[];
    /** Checks whether a tutorial step can start now. */
    TRY_TRIGGER_GUIDE: void;
  }
}

/** One variant of the page, filled and ready to open. */
export interface AwardForm {
  rewards: readonly AwardItem[];
  opening: Timeline;
  ending: Timeline;
  /** Runs when the player has taken the rewards; the page is still closing then. */
  done: Handler;
  /** The reward nodes, in order. Coins and strength fly from them to their counters. */
  flyFrom?: readonly Node[];
}

/** How long the page stays open for fly animations to finish. */
const FLY_MS = 2000;

/** Shows the rewards that the player received. */
export class CommonGetAwardView extends ui.game.getpropsUI {
  static readonly NAME = 'CommonGetAwardView';
  static readonly mediator = CommonGetAwardMediator;

  private form: AwardForm | null = null;

  present(form: AwardForm): void {
    this.form = form;
    this.btnShowoff.onClick(this, this.onBtnShowoff);
    form.ending.once('complete', this, this.onHideAniComplete);
    this.openView();
    form.opening.play();
    this.loop4.play(0, true);
  }

  /** The player collects the rewards. */
  onBtnShowoff(): void {
    const { form } = this;
    if (!form || this.closing) return;
    this.closing = this.disabled = true;
    form.opening.stop();
    this.loop4.stop();
    form.ending.play();
    this.playCloseSound();
    notify('TRY_TRIGGER_GUIDE');
    form.done.run();
  }

  override closeView(): void {
    this.onBtnShowoff();
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_award_open');
  }

  override destroy(): void {
    if (this.destroyed) return;
    const rewards = this.form?.rewards ?? [];
    notify('EVENT_GET_COMMON_REWARD_END', rewards);
    super.destroy();
    notify('REQ_SYNC_BASIC_INFO');
    const inBag = rewards.filter(isInBag).map(({ type }) => type);
    if (inBag.length > 0) notify('REQ_SYNC_PROP', inBag);
  }

  private onHideAniComplete(): void {
    const { rewards, flyFrom } = this.form!;
    if (!flyFrom) return this.destroy();
    this.mouseEnabled = false;
    flyAwards(this, rewards, flyFrom);
    clock.once(FLY_MS, this, this.destroy);
  }
}
