import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications as Body } from '#core/Notifications';
import { reOrderSocialRelateView } from '#dogs/cards/layers';
import type { Entry } from '#scene/entries';
import { getMediator } from '#scene/VexaMediator';
import { findView, openView } from '#scene/view/openView';
import { type HubTab, SocialMessageType } from '../model/enums';
import { SocialMgr } from '../SocialMgr';
import { sendSysText } from '../world/requests';
import { familyInHub } from './familyInHub';
import { SocialChatMediator } from './SocialChatMediator';
import { SocialChatView } from './SocialChatView';
import { endSelection } from './selectPlayer';

declare module '#core/Notifications' {
  interface Notifications {
    /** Asks the world chat and the family chat for an item, and opens the chat. */
    ASK_CHATS_FOR_ITEM: { kind: 'lucky_bag' | 'puzzle_fragment'; item_id: number };
    SOCIALCHATVEW_OPEN: void;
    SOCIALCHATVIEW_CLOSE: void;
    /** Invites the world chat to pat one of the player's home pets. */
    PET_SHARE_TO_WORLD_CHAT: { petId: string };
  }
}

const names = [
  'SHOW_SOCIAL_HUB',
  'SHARE_TO_WORLD',
  'PET_SHARE_TO_WORLD_CHAT',
  'PET_SHOWN_OFF',
  'ASK_CHATS_FOR_ITEM',
] as const;

/** Opens the hub, also for the features that post something to the world chat. */
export class HubCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  private readonly social = SocialMgr.getInstance();

  _do_show_social_hub(tab: HubTab): void {
    const isOpen = findView(SocialChatView)?.isOpen;
    openView(SocialChatView, {
      layer: UI_ZORDER_POPUP,
      opened: () => {
        reOrderSocialRelateView();
        getMediator<SocialChatMediator>(SocialChatMediator.NAME)?.select(tab);
        notify('SOCIALCHATVEW_OPEN');
      },
      ended: isOpen ? undefined : onHubClosed,
    });
  }

  _do_share_to_world(meta: Body['SHARE_TO_WORLD']): void {
    this.social.openWorldChat();
    this.social.onSendWorldMessage(SocialMessageType.SHARE, meta);
  }

  _do_pet_share_to_world_chat({ petId }: Body['PET_SHARE_TO_WORLD_CHAT']): void {
    this.social.openWorldChat();
    this.social.onSendWorldMessage(SocialMessageType.DAUT_PET, { pet_id: String(petId) });
  }

  _do_pet_shown_off(): void {
    this.social.openWorldChat();
  }

  _do_ask_chats_for_item({ kind, item_id }: Body['ASK_CHATS_FOR_ITEM']): void {
    this.social.openWorldChat();
    sendSysText(this.social.world, kind, { item_id });
  }
}

function onHubClosed(): void {
  endSelection();
  notify('SOCIALCHATVIEW_CLOSE');
}

/** The chat button of every bar. Its badge counts the conversations with a new message, and the family's messages. */
export const chatEntry: Entry = {
  open: () => SocialMgr.getInstance().onOpenSocialChatBox(),
  badge: () => SocialMgr.getInstance().snapshots.getNewMessageCnt() + familyInHub.unread(),
  onShow: () => SocialMgr.getInstance().snapshots.queryMessageSnapshot(),
  refreshOn: ['EVENT_UPDATE_SESSION_SNAPSHOT', 'UPDATE_FAMILY_UNREAD'],
};
