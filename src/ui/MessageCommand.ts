/*
 * Routes notifications to the functions that open message boxes, tips and waiting indicators. Each
 * `_do_` method carries its notification's name in lower case and passes the payload on, keeping
 * no state.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import type { Notifications } from '#core/Notifications';
import { MessageBoxUI } from './message/MessageBoxUI';
import { ShowMsg } from './message/ShowMsg';
import { ShowTips } from './tips/ShowTips';
import { watchLoadingPages } from './waiting/pageWaiting';
import { StartTipLoading, StartTipRetrying, StopTipLoading } from './waiting/StartTipLoading';

/**
 * `as const` keeps the literal names, so this one list supplies both the runtime `commands` and
 * the union that `Handles` is given.
 */
const names = [
  'SHOW_MSG',
  'SHOW_TIPS',
  'START_TIP_LOADING',
  'START_TIP_RETRYING',
  'STOP_TIP_LOADING',
] as const;

/** Shows messages and tips on behalf of lower layers, which can't import pages. */
export class MessageCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  static override register(): void {
    super.register();
    MessageBoxUI.prepare();
    watchLoadingPages();
  }

  _do_show_msg({ text, title, buttons, key, onConfirm, onDecline }: Notifications['SHOW_MSG']): void {
    // The payload's fields are named but these arguments are positional: `title` comes last, after
    // two fixed values.
    ShowMsg(text, buttons, onConfirm, onDecline, key, 0, null, title);
  }

  _do_show_tips({ text, key }: Notifications['SHOW_TIPS']): void {
    ShowTips(text, key);
  }

  _do_start_tip_loading(content?: string): void {
    StartTipLoading(content);
  }

  _do_start_tip_retrying(reason: string): void {
    StartTipRetrying(reason);
  }

  _do_stop_tip_loading(): void {
    StopTipLoading();
  }
}
