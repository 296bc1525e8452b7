/*
 * Describes the invitation popup as data: a picture, one sentence and a single button at the
 * bottom. BotQueryView reaches that button by its `var`, `btnDone`, so renaming it here breaks the
 * view.
 */
import { button, image, label, popup } from '#ui/kit';

export const path = 'game/facebook/BotQuery';
export const bundle = 'BotQuery';

/** Invites the player to subscribe to the game's messages. */
export default popup({
  width: 600,
  height: 630,
  colour: 'blue',
  title: { cn: '订阅消息', en: 'Stay in Touch' },
  props: { var: 'boxMain' },
  child: [
    image('game/share/letters.png', { centerX: 0, top: 4 }),
    label(
      'body',
      {
        cn: '狗狗想你了，我们就告诉你！',
        en: 'We’ll send you a message when your dogs miss you!',
      },
      { left: 50, right: 50, top: 300, align: 'center', wrap: true, leading: 8 },
    ),
    button('primary', { cn: '好的', en: 'Yes, please' }, { var: 'btnDone', width: 270, centerX: 0, bottom: 22 }),
  ],
});
