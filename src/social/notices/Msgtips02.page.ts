import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, colors, dimmer, image, label, middle, move, moved, ribbon, row, timeline } from '#ui/kit';

export const path = 'game/Msgtips02';
export const bundle = 'StarMessage';

const [BONUS, RAYS, STAR, RANK, ARROW] = [10, 11, 12, 13, 14];
/** At the top, clear of the score bar and of the pages that celebrate a dog. */
const RANK_Y = 40;
const centred = { left: 24, right: 24, align: 'center' } as const;

const bonus = box(
  { var: 'msgBox1', x: 360, y: 560, width: 480, height: 500, ...middle },
  // It waits for its button, so the game must not go on behind it.
  dimmer(),
  moved(RAYS, image('game/effect/rays.png', { x: 240, y: 100, width: 520, height: 520, ...middle })),
  row(
    'gold',
    { y: 190, width: 480, height: 310, mouseEnabled: true },
    label('number', '', { var: 'bonusText', ...centred, top: 66, fontSize: 64, stroke: 10, color: '#ffe784' }),
    label('heading', '', { var: 'percentText', ...centred, top: 150, fontSize: 28 }),
    button('primary', { cn: '太棒了', en: 'Great!' }, { var: 'btnOK', size: 'medium', width: 240, centerX: 0, top: 204 }),
  ),
  ribbon({ cn: '收益提升', en: 'Income Up' }, { width: 460, centerX: 0, top: 152 }),
  moved(
    STAR,
    image(
      'game/chat/big_star.png',
      { x: 240, y: 70, ...middle },
      label('number', '', { var: 'starNumText', left: 50, right: 50, top: 76, align: 'center', fontSize: 52, stroke: 10 }),
    ),
  ),
);

/** Wide enough to hide the scrolling banner, which has the same place on tall phones. */
const rank = row(
  'gold',
  { var: 'msgBox2', x: 360, y: RANK_Y, width: 508, height: 68, ...middle, mouseEnabled: false },
  image('game/icons/trophy.png', { x: 70, y: -4, width: 66, height: 66 }),
  label('heading', { cn: '世界排名上升', en: 'World rank up' }, { x: 144, y: 15, width: 184, fontSize: 26 }),
  moved(ARROW, image('game/common/arrow_up.png', { x: 332, y: 14, width: 32, height: 35 })),
  label('number', '', { var: 'percentText1', x: 368, y: 9, width: 110, fontSize: 36, color: '#b9ec72', strokeColor: colors.ink }),
);

const pop = move(0.3, [16, 1, 'backOut']);
const stamp = move(0, [10, 0], [28, 1, 'backOut']);

/** Two small celebrations: a new star bonus, and a better rank. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [moved(BONUS, bonus), moved(RANK, rank)],
  animations: [
    timeline('gold_jc01', {
      [BONUS]: { scaleX: pop, scaleY: pop, alpha: move(0, [5, 1]) },
      [STAR]: { scaleX: stamp, scaleY: stamp, rotation: move(-90, [10, -90], [28, 0, 'backOut']) },
      [RAYS]: { rotation: move(0, [240, 120, 'quadOut']) },
    }),
    timeline('gold_jc02', {
      [RANK]: { scaleX: pop, scaleY: pop, alpha: move(0, [5, 1], [120, 1], [135, 0]), y: move(RANK_Y, [120, RANK_Y], [135, RANK_Y - 40, 'quadIn']) },
      [ARROW]: { y: move(18, [25, 8, 'quadOut'], [50, 18, 'quadIn'], [75, 8, 'quadOut'], [100, 14, 'quadIn']) },
    }),
  ],
} satisfies PageLayout<Words>;
