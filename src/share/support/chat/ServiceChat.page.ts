/*
 * Lays out the support chat: a scrolling panel for the messages, a notice for an empty
 * conversation and a button for asking. The hidden `box_dialog` is never shown itself;
 * CustomerServiceView clones it into `panel_message` for each message and finds the parts by their
 * `name`, so those names have to match the view's lookups.
 */
import { box, button, colors, image, label, panel, popup } from '#ui/kit';

export const path = 'game/ServiceChat';
export const assets = ['game/social.atlas', 'game/share.atlas'];

/**
 * Shared by the panel and the message template, so that a clone fills the panel. The view's fixed
 * positions have to fit into it: the player's head starts at 497 and is 80 wide, so it ends at
 * 577.
 */
const WIDTH = 588;

/** The template of a message. Code places its parts. */
const message = box(
  { var: 'box_dialog', width: WIDTH, visible: false },
  image('game/common/panel_dark.png', { name: 'img_time_bg', centerX: 0, y: 10, width: 200, height: 40, alpha: 0.5 }),
  label('caption', '', { name: 'time', color: colors.white, fontSize: 20, centerX: 0, y: 10, width: 180, height: 40, align: 'center' }),
  image('game/social/img_chat_2.png', { name: 'img_chat_bg' }),
  image('game/share/agent.png', { name: 'head', width: 80, height: 80 }),
  label('body', '', { name: 'lab_word', width: 340, wrap: true, leading: 5 }),
);

/** The conversation with customer service. */
export default popup({
  width: 680,
  height: 1100,
  colour: 'blue',
  title: { cn: '客服消息', en: 'Support Inbox' },
  mask: { var: 'black01' },
  close: { var: 'btn_close' },
  child: [
    panel({ left: 8, right: 8, y: 4, height: 874 }),
    box(
      { var: 'boxNothing', centerX: 0, y: 250, width: 520 },
      image('game/share/desk.png', { centerX: 0 }),
      label('caption', { cn: '还没有消息', en: 'No messages yet' }, { fontSize: 26, left: 0, right: 0, y: 296, align: 'center' }),
    ),
    { type: 'Panel', props: { var: 'panel_message', centerX: 0, y: 14, width: WIDTH, height: 854, elasticBackTime: 0.5, elasticDistance: 10 } },
    message,
    button('secondary', { cn: '我要提问', en: 'Ask a question' }, { var: 'btn_chat', size: 'medium', width: 320, centerX: 0, y: 896 }),
  ],
});
