/*
 * Takes a gift code, sends it to the server and announces the reward. Each key regroups the text
 * and hides the last error; redeeming strips the spaces again, so the server gets the bare code.
 */
import { CODE_REDEEMED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal, ReplyOf } from '#net/Requests';
import * as ui from '#ui/pages';
import { textDeformat, textFormat } from './groups';

/** Redeems a gift code. */
export class ExchangeAppView extends ui.game.ExchangeAppUI {
  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnOK.onClick(this, this.redeem, { throttle: 500 });
    this.inputNum.on('input', this, this.onInput);
    // Puts the empty dialog in its starting state, with the button disabled and the error hidden.
    this.onInput();
  }

  private onInput(): void {
    const { inputNum, btnOK } = this;
    // "paws4u" becomes "paw s4u". Text made of spaces alone becomes empty, which keeps the button
    // disabled.
    inputNum.text = textFormat(inputNum.text);
    btnOK.disabled = btnOK.gray = inputNum.text === '';
    this.showError(false);
  }

  private redeem(): void {
    const redeemed = ({ reward_list: data }: ReplyOf<'cdkey/exchange_cdkey'>) => {
      tip(CODE_REDEEMED);
      notify('COMMON_GET_AWARD', { data, with_bg: true });
    };
    const onRefused = (refusal: Refusal) => {
      showReason(refusal);
      // The refusal may arrive after the dialog has been closed and its parts destroyed.
      if (!this.destroyed) this.showError(true);
    };
    const options = { hold: this.btnOK, needReSend: true, onRefused };
    GameMessageMgr.ask(
      'cdkey/exchange_cdkey',
      { cdkey: textDeformat(this.inputNum.text) },
      redeemed,
      options,
    );
  }

  private showError(visible: boolean): void {
    this.imgError.visible = this.labError.visible = visible;
  }
}
