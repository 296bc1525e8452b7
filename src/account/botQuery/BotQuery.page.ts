import { button, image, label, popup } from '#ui/kit';

export const path = 'game/facebook/BotQuery';
export const bundle = 'BotQuery';
export const assets = ['game/common.atlas', 'game/icons.atlas'];

/** Invites the player to subscribe to the game's messages. */
export default popup({
  width: 600,
  height: 490,
  colour: 'blue',
  title: { cn: '订阅消息', en: 'Stay in Touch' },
  props: { var: 'boxMain' },
  child: [
    image('game/icons/chat.png', { width: 110, height: 110, centerX: 0, top: 24 }),
    label(
      'body',
      {
        cn: '狗狗想你了，我们就告诉你！',
        en: 'We’ll send you a message when your dogs miss you!',
      },
      { left: 50, right: 50, top: 158, align: 'center', wrap: true, leading: 8 },
    ),
    button('primary', { cn: '好的', en: 'Yes, please' }, { var: 'btnDone', width: 270, centerX: 0, bottom: 22 }),
  ],
});
