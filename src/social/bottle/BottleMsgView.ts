/*
 * Opens a popup in which the player writes one line, either to anyone or to a given player.
 * Opening it hands the recipient to the view, which keeps the id until the line is sent. The view
 * checks the length and leaves the cooldown and the request to sendBottle. It stays open with its
 * text until the sent bottle is accepted and CLOSE_BOTTLE_VIEW arrives, or the player closes it.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { BOTTLE_NOT_SENDABLE, BOTTLE_TOO_LONG, SEND, TO_ANYONE, TO_PLAYER } from '#config/TextId';
import { tip } from '#config/tip';
import { UI_ZORDER_POPUP } from '#core/layers';
import { listen } from '#core/listen';
import type { Notifications } from '#core/Notifications';
import { clock } from '#engine';
import { openView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { TextUtils } from '#util/text/TextUtils';
import { throttle } from '#util/throttle';
import { cooldownLeft, sendBottle } from './requests';

type BottleInfo = Notifications['TRIGGER_BOTTLE'];

const LONGEST_NAME = 9;

/** Lets the player write a message in a bottle. */
export class BottleMsgView extends ui.game.SaysomethingUI {
  private playerId = '';
  /**
   * The input event comes with each edit, so the warning is throttled to one in 3.1 seconds.
   */
  private readonly warnOfLength = throttle(() => tip(BOTTLE_TOO_LONG), 3100);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.black.onClick(this, this.closeView);
    this.btnSend.onClick(this, this.onBtnSend);
    this.input.on('input', this, () => fits(this.input.text) || this.warnOfLength());
    this.floating.play(0, true);
    clock.loop(250, this, this.setButtonCountdown);
    listen(this, { CLOSE_BOTTLE_VIEW: () => this.closeView() });
  }

  setBottleInfo({ type, name, playerId }: BottleInfo): void {
    const letters = [...name];
    // Spreading the name counts code points, so the cut can't split a surrogate pair. A name of 9
    // letters stays whole; "Bob of the Bay" has 14 and becomes "Bob of t...".
    const val0 = letters.length > LONGEST_NAME ? `${letters.slice(0, LONGEST_NAME - 1).join('')}...` : name;
    this.playerId = type === 'random' ? '' : playerId;
    this.labelText.text = GameLanguage.getFormatTextByTextID(type === 'random' ? TO_ANYONE : TO_PLAYER, {
      val0,
    });
    this.input.text = '';
    // Sets the label at once instead of leaving it blank until the first tick of the loop.
    this.setButtonCountdown();
  }

  override openComplete(): void {
    this.input.focus();
  }

  private setButtonCountdown(): void {
    const left = cooldownLeft();
    this.btnSend.gray = left > 0;
    // Rounding up keeps the label from reading 0s while the button is still gray: 0.2 seconds left
    // shows as 1s.
    this.btnSend.label = left > 0 ? `${Math.ceil(left)}s` : GameLanguage.getTextById(SEND);
  }

  private onBtnSend(): void {
    const msg = this.input.text;
    if (!msg.trim() || !fits(msg)) return tip(BOTTLE_NOT_SENDABLE);
    sendBottle({ playerId: this.playerId, msg }, this.btnSend);
  }
}

export function showBottle(info: BottleInfo): void {
  openView(BottleMsgView, { layer: UI_ZORDER_POPUP, opened: (view) => view.setBottleInfo(info) });
}

function fits(text: string): boolean {
  // The limit is doubled because the length is measured in half widths: 11 allows 22 Latin
  // letters.
  return TextUtils.flexibleTextLength(text) <= 2 * ConstVal('BOTTLE_MSG_MAX_LEN', 11);
}
