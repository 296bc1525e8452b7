/*
 * Lays out the family's chat for the hub as plain data. Two boxes of equal size lie on top of each
 * other: one for a player without a family, one for the chat. `HubFamilyView` shows one and hides
 * the other, and reaches the parts by the names given as `var`, so a name changed here has to
 * change there too.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { badge, box, button, emptyState, input, label, panel } from '#ui/kit';
import { chatAssets, chatTemplates } from '../main/chat/layout';

export const path = 'game/union/HubChat';
/**
 * The templates of the messages come from the chat on the family's own page, and so do the assets
 * they need.
 */
export const assets = chatAssets;

const SIZE = { width: 636, height: 816 };
/**
 * The buttons take the top 80, and the messages the 644 below them.
 */
const [ACTIONS, MESSAGES] = [80, 644];
/**
 * 80 + 644 + 12 = 736, which leaves 80 of the height of 816 for the writing row.
 */
const WRITING_Y = ACTIONS + MESSAGES + 12;

/** The family's chat inside the social hub. */
export default {
  type: 'View',
  props: SIZE,
  child: [
    box(
      { var: 'boxNothing', ...SIZE },
      panel({ width: SIZE.width, height: 800 }),
      emptyState(
        { cn: '你还没有加入小区。一起养狗更快乐哦！', en: 'You aren’t in a family yet. Dogs are more fun together!' },
        { centerX: 0, y: 190 },
      ),
      button('primary', { cn: '去看看', en: 'Find a family' }, { var: 'btnJoin', centerX: 0, y: 480, width: 320 }),
      label('heading', '', { var: 'labOpensAt', left: 20, right: 20, y: 500, align: 'center' }),
    ),
    box(
      { var: 'boxTalk', ...SIZE },
      {
        ...button('secondary', { cn: '小区礼物', en: 'Gifts' }, { var: 'btnUnionGift', size: 'medium', width: 300 }),
        child: [badge({ name: 'msgPopo', right: -6, top: -8 }, { name: 'msgNum' })],
      },
      button('calm', '', { var: 'btnUnionJoin', size: 'medium', width: 300 }),
      panel({ y: ACTIONS, width: SIZE.width, height: MESSAGES }),
      emptyState({ cn: '和家人们说句话吧', en: 'Say something to your family' }, { var: 'noMessages', centerX: 0, y: ACTIONS + 160, visible: false }),
      {
        type: 'Panel',
        props: { var: 'familyChatPanel', x: 10, y: ACTIONS + 8, width: 616, height: MESSAGES - 16, elasticDistance: 50, elasticBackTime: 150 },
      },
      input({ var: 'union_textinput', prompt: { cn: '和家人们说点什么…', en: 'Say something…' }, width: 502, maxChars: 80 }, { y: WRITING_Y + 6 }),
      button('primary', { cn: '发送', en: 'Send' }, { var: 'union_chat_send_btn', size: 'medium', right: 0, y: WRITING_Y, width: 124 }),
    ),
    ...chatTemplates,
  ],
} satisfies PageLayout<Words>;
