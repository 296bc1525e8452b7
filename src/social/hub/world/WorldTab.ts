/*
 * Connects the world chat's list, trays and input bar to the social manager. Typed text and pet
 * messages leave through the same `send`, which reports whether the manager took them. Typed text
 * stays in the input until the server's reply arrives, and is then cleared only if the player
 * hasn't changed it. `enter` has to run each time the tab is shown, because it resets the trays,
 * the trumpet count and the list.
 */
import { ConstVal } from '#config/ConstVal';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { listen } from '#core/listen';
import { PlayerProxy } from '#player/PlayerProxy';
import { TextUtils } from '#util/text/TextUtils';
import { SocialMessageType } from '../../model/enums';
import type { WorldDraft } from '../../model/wire';
import { SocialMgr } from '../../SocialMgr';
import type { SocialChatView } from '../SocialChatView';
import { PetPanels } from './PetPanels';
import { WorldList } from './WorldList';

/** The hub's world chat: the list of messages, and the bar to write in. */
export class WorldTab {
  /**
   * Public because the test helpers read its cells.
   */
  readonly list: WorldList;
  private readonly panels: PetPanels;
  /** The input's text when it was last sent. It stays in the input until the server has accepted it. */
  private sentText?: string;

  constructor(private readonly view: SocialChatView) {
    this.list = new WorldList(view);
    this.panels = new PetPanels(view, (draft) => this.send(SocialMessageType.DAUT_PET, draft));
    listen(view, {
      SEND_WORLD_SOCIAL_RET: () => this.clearSentText(),
      UPDATE_TRUMPET: () => this.initTrumpet(),
    });
    view.world_chat_send_btn.onClick(view, () => this.onWorldChatSendClick());
    view.world_chat_textinput.on('enter', view, () => this.onWorldChatSendClick());
  }

  enter(): void {
    this.panels.reset();
    this.initTrumpet();
    // Draws the history that is already there, so the tab needn't wait for the request below.
    // WorldList fills itself again when the history event arrives, provided the tab is visible.
    this.list.fill();
    SocialMgr.getInstance().world.requireHistory();
  }

  private onWorldChatSendClick(): void {
    const typed = this.view.world_chat_textinput.text;
    // Trimming comes before the cut, so spaces around the text don't use up the limit.
    const text = TextUtils.cutTextLength(
      typed.trim(),
      ConstVal('WORLD_CHAT_MSG_MAX_WORD', Number.POSITIVE_INFINITY),
    );
    // Keeps the text as typed, not as sent: for ' hi ' the message is 'hi', but the input still
    // holds ' hi ' when it is compared. The assignment must follow `send`, which resets the field.
    // Text of spaces alone isn't sent.
    if (text && this.send(SocialMessageType.TEXT, { text })) this.sentText = typed;
  }

  private send(type: SocialMessageType, draft: WorldDraft): boolean {
    const isSent = SocialMgr.getInstance().onSendWorldMessage(type, draft) === 0;
    // A pet message leaves the field undefined, so its reply can't clear a text that the player is
    // still writing.
    if (isSent) this.sentText = undefined;
    return isSent;
  }

  private clearSentText(): void {
    const input = this.view.world_chat_textinput;
    // If the player has typed on since sending, the texts differ and the new one stays.
    if (input.text === this.sentText) input.text = '';
    this.sentText = undefined;
  }

  /** The count only shows while the player has trumpets. */
  private initTrumpet(): void {
    const count = PlayerProxy.getCurPlayerProxy().bag.getItemAmount(ITEM_PROP_TYPE.TRUMPET_ITEM);
    this.view.labNum.text = count;
    this.view.laba.visible = count > 0;
  }
}
