import { listen } from '#core/listen';
import { Box, buildNode, clock, type Image, type Label, type Node, registerKind, tween } from '#engine';
import { AddCircleMask } from '#util/display/masks';
import { cutTextLength } from '#util/text/cutTextLength';
import type { PlaybackEntry, WorldMessage } from '../model/records';
import { SocialMgr } from '../SocialMgr';
import { summaryOf } from '../world/summary';
import { busyPace, clear_tween_time } from '../world/WorldPlayback';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.WorldChatScrollBox': WorldChatScrollBox;
  }
}

/** How many of the newest messages are shown. */
const rollLatestMsgCnt = 2;
const SLIDE_MS = 500;
const CLEAR_LIFT = 234;
/** The longest line, in Chinese characters. */
const LINE_LENGTH = 14.5;
/** The room after a line's text. */
const MARGIN = 16;

/** Shows the world chat's latest messages on a bar, the newest at the bottom. A tap opens the hub. */
export class WorldChatScrollBox extends Box {
  /** The oldest first. */
  shown: { message: WorldMessage; cell: Node }[] = [];
  /** The newest message that has been cleared away. It and older ones don't return. */
  private latestMessageIndex = -1;
  private readonly social = SocialMgr.getInstance();

  constructor() {
    super();
    listen(this, {
      SOCIALDATA_WORLD_CHAT_MESSAGES_RET: () => this.showWorldChat(),
      SOCIALDATA_WORLD_CHAT_MSG_COME: (entry) => this.updateRenderWorldChat(entry),
      CLEAR_SOCIALDATA_WORLD_CHAT: () => this.clearRenderWorldChat(),
    });
    clock.callLater(this, this.load);
  }

  /** A failure's notification must not trigger a request: that would loop. */
  private load(): void {
    const { world } = this.social;
    if (world.history) this.showWorldChat();
    else world.requireHistory();
  }

  private showWorldChat(): void {
    const { history } = this.social.world;
    if (!history) return;
    for (const { cell } of this.shown) cell.destroy();
    const messages = history
      .slice(-rollLatestMsgCnt)
      .filter(({ msg_index }) => msg_index > this.latestMessageIndex);
    this.shown = messages.map((message, i) => {
      const cell = this.createWorldChatCell(message);
      return { message, cell: Object.assign(cell, this.placeOf(cell, messages.length - 1 - i)) };
    });
  }

  /** The new message slides in from below, and pushes the oldest out. */
  private updateRenderWorldChat({ channel_name, msg }: PlaybackEntry): void {
    const { world, playback } = this.social;
    if (channel_name !== world.worldMessageChannel) return;
    const newest = this.shown.at(-1)?.message;
    if (!newest) return this.showWorldChat();
    if (msg.msg_index <= newest.msg_index) return;
    const ms = (playback.hasQueued && busyPace(world.history?.length ?? 0)) || SLIDE_MS;
    const cell = Object.assign(this.createWorldChatCell(msg), { y: this.height, alpha: 0 });
    const oldest = this.shown.shift()!.cell;
    this.shown.push({ message: msg, cell });
    fadeOut(oldest, oldest.height, ms);
    for (const [i, { cell }] of this.shown.entries())
      tween(cell, this.placeOf(cell, this.shown.length - 1 - i), ms, 'quadInOut');
  }

  private clearRenderWorldChat(): void {
    this.latestMessageIndex = this.shown.at(-1)?.message.msg_index ?? this.latestMessageIndex;
    for (const { cell } of this.shown.splice(0)) fadeOut(cell, CLEAR_LIFT, clear_tween_time);
  }

  /** Where a cell stands and how faint it is, counted from the bottom. */
  private placeOf({ height }: Node, index: number): { y: number; alpha: number } {
    return { y: this.height - (index + 1) * height, alpha: (3 - index) * 0.33 };
  }

  private createWorldChatCell(message: WorldMessage): Node {
    const cell = this.addChild(buildNode(this.getChildByName('box_dialog')!.builtFrom!));
    const label = cell.getChildByName<Label>('world_label')!;
    const head = cell.getChildByName<Image>('head')!;
    const background = cell.getChildByName('img_chat_bg')!;
    const room = (this.width - label.x - MARGIN) / label.fontSize;
    label.text = cutTextLength(summaryOf(message), Math.min(room, LINE_LENGTH));
    if (message.talker_info.icon) head.skin = message.talker_info.icon;
    AddCircleMask(head);
    cell.width = label.x + label.textWidth + MARGIN;
    background.width = cell.width - background.x;
    cell.visible = true;
    cell.onClick(this, () => this.social.onOpenSocialChatBox(), { throttle: 2000 });
    return cell;
  }
}

/** A fading cell takes no taps: it drifts over the board. */
function fadeOut(cell: Node, lift: number, ms: number): void {
  cell.mouseEnabled = false;
  tween(cell, { y: cell.y - lift, alpha: 0 }, ms, 'quadInOut').once('complete', cell, cell.destroy);
}

registerKind('uibehavior.WorldChatScrollBox', WorldChatScrollBox);
