/*
 * Turns support notifications into pages and server requests, and passes the replies on as further
 * notifications. KEFU_REDPOINT has to come first: it reads the module switch into
 * `channel_kefu_open`, which is checked before the questions page opens and before questions are
 * sent or fetched. The FAQ, the chat and the service guide open without that check.
 */
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { closeView, findView, openView } from '#scene/view/openView';
import { CustomerServiceView } from './chat/CustomerServiceView';
import { ServiceView } from './faq/ServiceView';
import { WechatServiceGuideView } from './faq/WechatServiceGuideView';
import { KefuView } from './questions/KefuView';
import type { Ask, Question } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The page of the player's questions. */
    SHOW_KEFU_VIEW: void;
    HIDE_KEFU_VIEW: void;
    SHOW_FAQ_VIEW: void;
    HIDE_FAQ_VIEW: void;
    SHOW_SERVICE_CHAT_VIEW: void;
    ASK_QUESTION: Ask;
    /**
     * Carries the question as the server's reply returns it, with its timestamp, not the text that
     * was sent.
     */
    ASK_KEFU_SUCC: Ask & { timestamp: number };
    GET_QUESTIONS: void;
    UPDATE_KEFU_QUESTIONS: readonly Question[];
    /** Checks whether customer service is available, and requests its badge. */
    KEFU_REDPOINT: void;
    UPDATE_KEFU_REDPOINT: { show: boolean };
  }
}

const names = [
  'SHOW_KEFU_VIEW',
  'ASK_QUESTION',
  'GET_QUESTIONS',
  'KEFU_REDPOINT',
  'SHOW_FAQ_VIEW',
  'SHOW_SERVICE_CHAT_VIEW',
  'SHOW_SERVICE_GUIDE',
  'HIDE_KEFU_VIEW',
  'HIDE_FAQ_VIEW',
] as const;

/**
 * Starts as false, so a SHOW_KEFU_VIEW that precedes the first KEFU_REDPOINT is dropped without a
 * message. A switch that changes later takes effect here only at the next KEFU_REDPOINT.
 */
let channel_kefu_open = false;

/** Opens the support pages, which lie above the account centre, and sends their requests. */
export class KefuCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  /** The list is requested once the page exists, so that the response can't arrive before it. */
  _do_show_kefu_view(): void {
    if (!channel_kefu_open) return;
    const opened = (view: KefuView) => {
      notify('GET_QUESTIONS');
      view.begin();
    };
    openView(KefuView, { layer: UI_ZORDER_POPUP + 300, opened });
  }

  _do_ask_question({ title, ask }: Ask): void {
    if (!channel_kefu_open) return;
    // The button is looked up at the time of asking, so a question can also be sent while the page
    // is closed.
    const options = { needReSend: true, hold: findView(KefuView)?.btn_chat };
    GameMessageMgr.ask(
      'customer_service/ask_question',
      { title, ask },
      (stored) => notify('ASK_KEFU_SUCC', stored),
      options,
    );
  }

  _do_get_questions(): void {
    if (!channel_kefu_open) return;
    GameMessageMgr.ask('customer_service/get_questions', {}, ({ questions_list }) =>
      notify('UPDATE_KEFU_QUESTIONS', questions_list),
    );
  }

  _do_kefu_redpoint(): void {
    channel_kefu_open = ModuleSwitchMgr.isModuleOpen('CUSTOMER_SERVICE_OPEN');
    // With the switch off, no request is sent and UPDATE_KEFU_REDPOINT isn't raised, so listeners
    // hear nothing.
    if (!channel_kefu_open) return;
    GameMessageMgr.ask(
      'customer_service/get_red_point',
      {},
      (badge) => notify('UPDATE_KEFU_REDPOINT', badge),
      quietly,
    );
  }

  _do_show_faq_view(): void {
    // At 250 the FAQ and the chat share a layer, and the questions page at 300 lies above both.
    openView(ServiceView, { layer: UI_ZORDER_POPUP + 250, ended: () => notify('SHOW_KEFU') });
  }

  _do_show_service_chat_view(): void {
    openView(CustomerServiceView, { layer: UI_ZORDER_POPUP + 250, ended: () => notify('SHOW_KEFU') });
  }

  _do_show_service_guide(): void {
    WechatServiceGuideView.show();
  }

  _do_hide_kefu_view(): void {
    closeView(KefuView);
  }

  _do_hide_faq_view(): void {
    closeView(ServiceView);
  }
}
