/*
 * Connects the questions page to the game's notifications: results are passed to the view, and
 * taps call the view's methods. A message from the service channel isn't shown directly but
 * requests the list again.
 */
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import { SERVICE_CHANNEL } from '../wire';
import type { KefuView } from './KefuView';

export class KefuMediator extends VexaMediator<KefuView> {
  static override readonly NAME = 'KefuMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_KEFU_QUESTIONS: (questions) => this.view.updateQuestions(questions),
    ASK_KEFU_SUCC: (stored) => this.view.askKefuRet(stored),
    // An answer also arrives as a message of the service chat.
    NEW_MSG_COME: ({ msg_list }) =>
      msg_list.some(({ player_id }) => player_id === SERVICE_CHANNEL) && notify('GET_QUESTIONS'),
  };

  override init(): void {
    const { view } = this;
    view.btn_close.onClick(view, view.closeView, { throttle: 500 });
    // The question stays in its field until `ASK_KEFU_SUCC` arrives, so without the throttle a
    // quick double tap could ask it twice.
    view.btn_chat.onClick(view, view.askQuestion, { throttle: 500 });
    view.black01.onClick(view, view.closeView);
  }
}
