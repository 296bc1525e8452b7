/*
 * Describes the consent popup as data: a picture, the player's head, the question and one button.
 * The button has an empty caption and carries its text as a child label, `btnLabel`, so that
 * ChannelAuthView can hide the text alone when the host's native button covers it.
 */
import { button, image, label, playerHead, popup } from '#ui/kit';

export const path = 'game/WXauthorize';
export const assets = ['game/common.atlas', 'game/icons.atlas'];

/** Asks for consent to show the player's name and avatar. */
export default popup({
  width: 600,
  height: 630,
  title: { cn: '授权提示', en: 'Your Profile' },
  props: { var: 'authorize' },
  child: [
    image('game/share/friends.png', { centerX: 0, top: 4 }),
    playerHead({ size: 96, centerX: 0, top: 160, mouseEnabled: false }),
    label(
      'body',
      {
        cn: '允许我们使用你的昵称和头像吗？好友会更容易认出你。',
        en: 'May we use your name and avatar? They help your friends to find you.',
      },
      { left: 40, right: 40, top: 300, align: 'center', wrap: true, leading: 8 },
    ),
    {
      ...button('primary', '', { var: 'btnAccept', width: 260, centerX: 0, bottom: 22 }),
      child: [label('number', { cn: '是', en: 'Yes' }, { var: 'btnLabel', fontSize: 36, left: 20, right: 20, top: 18, align: 'center' })],
    },
  ],
});
