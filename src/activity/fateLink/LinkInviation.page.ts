import { banner, button, image, label, popup } from '#ui/kit';

export const path = 'game/fateLink/LinkInviation';
export const bundle = 'FateLink';

const centred = { left: 12, right: 12, align: 'center' } as const;

/** An invitation to a fate link. Who it is stays a secret. */
export default popup({
  width: 644,
  height: 760,
  colour: 'pink',
  title: { cn: '缘分来电', en: 'Fate Is Calling' },
  child: [
    banner('game/fateLink/thread.png', { centerX: 0, top: 6 }),
    image('game/mainLink/img_secret_head.png', { centerX: 0, top: 350, width: 96, height: 96 }),
    label('heading', '', { var: 'labName', ...centred, top: 452 }),
    label('body', { cn: '想和你一起玩转盘，一起拿奖励', en: 'would like to play wheels with you for a gift' }, { ...centred, top: 500 }),
    button('primary', '', { var: 'done', centerX: 0, bottom: 6, width: 400 }),
  ],
});
