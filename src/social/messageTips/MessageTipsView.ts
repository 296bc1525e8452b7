import { getRunningScene } from '#core/scene/currentScene';
import { clock, type Image, type Label, type Node } from '#engine';
import type { ChannelMessage } from '#player/records/Messages';
import { ResManager } from '#res/ResManager';
import type { GenderImage } from '#ui/components/GenderImage';
import { NO_AVATAR } from '#ui/components/PlayerHeadBox';
import * as ui from '#ui/pages';
import { AddCircleMask } from '#util/display/masks';
import { cutTextLength } from '#util/text/cutTextLength';
import { renderChatText } from '../model/convert';
import { MessageTipsViewMediator } from './MessageTipsViewMediator';
import { styleOf } from './styles';

/** Messages that arrive within this time trigger a single attempt to show a banner. */
const GATHER_MS = 200;
/** How long an ended banner waits for the reply to a claim, since it shows the reward. */
const REPLY_MS = 3000;
/** How many Chinese characters of a name fit. */
const NAME_LENGTH = 5;

/** Shows other players' actions one message at a time, and closes when the queue is empty. */
export class MessageTipsView extends ui.game.MsgtipsUI {
  static readonly mediator = MessageTipsViewMediator;
  /** The messages that get a banner. */
  static readonly MSG_TIP_TYPES: readonly string[] = [
    'damage_money',
    'share_redpack',
    'damage_sugar',
    'damage_furniture',
    'bottle_msg',
    'return_redpack',
    'touched_by_other',
  ];

  /** Queued messages, the oldest last. */
  readonly msgQue: ChannelMessage[] = [];
  curMsg: ChannelMessage | null = null;
  playingAnim = false;
  /** False while other views cover the screen. */
  shouldPlay = true;
  /** Whether a tap has claimed the current message's reward. */
  hasClaimed = false;

  override init(): void {
    super.init();
    this.ani1.on('complete', this, this.hideMsg);
  }

  pushMsg(message: ChannelMessage): void {
    this.msgQue.unshift(message);
    clock.once(GATHER_MS, this, this.tryShowNextMsg);
  }

  tryShowNextMsg(): void {
    if (!this.playingAnim && this.shouldPlay && this.msgQue.length > 0) this.showTipMsg();
  }

  private showTipMsg(): void {
    const message = this.msgQue.pop()!;
    this.curMsg = message;
    this.hasClaimed = false;
    this.applyStyle(message);
    this.part<GenderImage>('msgGender').setGender(message.gender, message.month_card_lv);
    const head = this.part<Image>('msgHead');
    head.skin = message.icon || NO_AVATAR;
    AddCircleMask(head);
    this.part<Label>('star_num').text = message.star;
    this.part<Label>('msgContent').text = renderChatText(message.msg);
    this.part<Label>('playerName').text = cutTextLength(renderChatText(message.name), NAME_LENGTH);
    this.visible = this.playingAnim = true;
    this.ani1.play();
  }

  private applyStyle(message: ChannelMessage): void {
    const style = styleOf(message);
    if (!style) return;
    const { background, icon, offersReply = false } = style;
    const image = this.part<Image>('msgType');
    if (icon) image.skin = ResManager.getResDir(icon);
    image.visible = !offersReply;
    this.part('replyImage').visible = offersReply;
    this.part<Image>('msgBg').skin = ResManager.getResDir(background);
  }

  /** The reward has been shown: a banner that has slid out needn't wait any longer. */
  endClaim(): void {
    if (!this.ani1.isPlaying) this.hideMsg();
  }

  private hideMsg(): void {
    if (this.hasClaimed && this.curMsg?.state !== 1) {
      this.hasClaimed = false;
      return clock.once(REPLY_MS, this, this.hideMsg);
    }
    clock.clear(this, this.hideMsg);
    this.playingAnim = this.visible = false;
    if (this.msgQue.length > 0) return this.tryShowNextMsg();
    getRunningScene()?.resources.clear_scene_ext_res();
    this.destroy();
  }

  private part<T extends Node>(name: string): T {
    return this.msgListBox.getChildByName('msgBox').getChildByName<T>(name)!;
  }
}
