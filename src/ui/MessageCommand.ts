import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import type { Notifications } from '#core/Notifications';
import { ShowMsg } from './message/ShowMsg';
import { ShowTips } from './tips/ShowTips';

/** Speaks to the player for layers that know no pages. */
export class MessageCommand extends FeatureCommand implements Handles<'SHOW_MSG' | 'SHOW_TIPS'> {
  static override readonly commands = ['SHOW_MSG', 'SHOW_TIPS'] as const;

  _do_show_msg({ text, title, buttons, key, onConfirm, onDecline }: Notifications['SHOW_MSG']): void {
    ShowMsg(text, buttons, onConfirm, onDecline, key, 0, null, title);
  }

  _do_show_tips({ text, key }: Notifications['SHOW_TIPS']): void {
    ShowTips(text, key);
  }
}
