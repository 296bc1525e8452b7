/*
 * Holds the parts of the dialog together. Each part handles one area and reaches the others
 * through the fields of this class, with talk_to as the shared record of whom it is about. Opening
 * goes through updateDialogInfos, which sets the player and then lets showMode choose between card
 * and chat.
 */
import { notify } from '#core/GameFacade';
import type { PetBreedInfo } from '#dogs/model/wire';
import * as ui from '#ui/pages';
import '#dogs/widgets';
import type { SocialPlayer } from '../model/records';
import { MODE_CHAT_DIALOG, MODE_SIMPLE } from '../profile';
import { Composer } from './Composer';
import { Conversation } from './Conversation';
import { Drawers } from './Drawers';
import { EmotionPanel } from './EmotionPanel';
import { GoodsPanel } from './GoodsPanel';
import { PlayerCard } from './PlayerCard';
import { PlayerHeader } from './PlayerHeader';
import { SocialChatDialogMediator } from './SocialChatDialogMediator';

/** Another player's card, or the private chat with them. */
export class SocialChatDialog extends ui.game.Social1UI {
  static readonly mediator = SocialChatDialogMediator;

  /** The other player. Set as soon as the dialog has opened. */
  declare talk_to: SocialPlayer;

  /**
   * The parts are built before there is a player, so their constructors may attach handlers but
   * must not read talk_to.
   */
  readonly header: PlayerHeader = new PlayerHeader(this);
  readonly card: PlayerCard = new PlayerCard(this);
  readonly conversation: Conversation = new Conversation(this);
  readonly composer: Composer = new Composer(this);
  readonly drawers: Drawers = new Drawers(this);
  readonly emotions: EmotionPanel = new EmotionPanel(this);
  readonly goods: GoodsPanel = new GoodsPanel(this);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.blackBg.onClick(this, this.closeView);
    this.private_chat.onClick(this, this.onShowDialogue);
    this.btn_goto_home.onClick(this, this.onGoToHome);
  }

  /** Shows a player, who may be another than before. */
  updateDialogInfos(player: SocialPlayer, mode: number, pets?: readonly PetBreedInfo[]): void {
    // The first call finds no player and clears too. For the same player, the cells and the unsent
    // text are kept.
    if (player.id !== this.talk_to?.id) {
      this.conversation.clear();
      this.composer.clear();
      this.card.clear();
    }
    // The header, the card's request and the conversation all read this field, so it is set before
    // they run.
    this.talk_to = player;
    this.header.renderPlayerInfo();
    if (pets) this.card.showDogs(pets);
    this.showMode(mode);
  }

  private showMode(mode: number): void {
    const isCard = mode === MODE_SIMPLE;
    this.petListBox.visible = isCard;
    // The chat must be visible before renderMessageList below, since the conversation skips
    // drawing while its box is hidden.
    this.box_chat.visible = !isCard;
    this.drawers.closeAll();
    (isCard ? this.liaotianOpen2 : this.liaotianOpen).play();
    if (isCard) this.card.load();
    else this.conversation.renderMessageList();
  }

  private onShowDialogue(): void {
    notify('PLAY_EFFECT', 'ui_page_open');
    this.showMode(MODE_CHAT_DIALOG);
    // The input gets the focus only when the opening animation has finished.
    this.liaotianOpen.once('complete', this.input_content, this.input_content.focus);
  }

  private onGoToHome(): void {
    this.closeView();
    notify('REQ_GET_HOME_INFO', { playerId: this.talk_to.id });
  }
}
