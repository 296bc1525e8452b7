/*
 * Lays out the popup that asks a player to join a link, with a hidden face that shakes, a label
 * for the name and a single button whose caption is filled in by code.
 */
import { banner, button, image, label, move, moved, popup, timeline } from '#ui/kit';

export const path = 'game/fateLink/LinkInviation';
export const bundle = 'FateLink';

const HEAD = 10;
/**
 * Gives the keys [4, 12], [8, -12], [12, 12], [16, -12] and [20, 0]. The fifth returns to upright,
 * and the `loop` timeline then rests until frame 60.
 */
const RINGS = [1, 2, 3, 4, 5].map((i): [number, number] => [i * 4, i === 5 ? 0 : i % 2 ? 12 : -12]);

const centred = { left: 12, right: 12, align: 'center' } as const;

/** An invitation to a fate link. Who it is stays a secret. */
export default popup({
  width: 644,
  height: 760,
  colour: 'pink',
  title: { cn: '缘分来电', en: 'Fate Is Calling' },
  child: [
    banner('game/fateLink/thread.png', { centerX: 0, top: 6 }),
    moved(HEAD, image('game/mainLink/img_secret_head.png', { x: 294, y: 398, width: 96, height: 96, anchorX: 0.5, anchorY: 0.5 })),
    label('heading', '', { var: 'labName', ...centred, top: 452 }),
    label('body', { cn: '想和你一起玩转盘，一起拿奖励', en: 'would like to play wheels with you for a gift' }, { ...centred, top: 500 }),
    button('primary', '', { var: 'done', centerX: 0, bottom: 6, width: 400 }),
  ],
  // The stranger rings like a telephone.
  animations: [timeline('loop', { [HEAD]: { rotation: move(0, ...RINGS, [60, 0]) } })],
});
