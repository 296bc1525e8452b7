import { box, button, image, label, panel } from '#ui/kit';

const text = { left: 50, right: 50, align: 'center' } as const;

/** Takes the place of the tasks and the rankings if the player's family isn't in the tournament. */
export const notJoined = box(
  { var: 'boxNotjoined', y: 236, width: 624, height: 820, visible: false },
  panel(
    { x: 10, y: 0, width: 604, height: 820 },
    image('game/common/empty.png', { centerX: 0, y: 170 }),
    label('heading', '', { var: 'notjoined01', ...text, y: 400, height: 44 }),
    label('body', '', { var: 'notjoined02', ...text, y: 456, wrap: true }),
    button('primary', { cn: '去看看', en: 'Find a family' }, { var: 'btnJoinFamily', centerX: 0, y: 580, width: 300 }),
  ),
);
