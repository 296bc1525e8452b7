import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, colors, image, label, move, ribbon, row, timeline } from '#ui/kit';

export const path = 'game/Msgtips02';
export const bundle = 'StarMessage';

const [BONUS, RAYS, STAR, RANK, ARROW] = [10, 11, 12, 13, 14];
const middle = { anchorX: 0.5, anchorY: 0.5 };
const centred = { left: 24, right: 24, align: 'center' } as const;

const bonus = box(
  { var: 'msgBox1', x: 360, y: 450, width: 480, height: 500, ...middle, mouseThrough: true },
  { ...image('game/effect/rays.png', { x: 240, y: 100, width: 520, height: 520, ...middle }), compId: RAYS },
  row(
    'gold',
    { y: 190, width: 480, height: 310, mouseEnabled: true },
    label('number', '', { var: 'bonusText', ...centred, top: 66, fontSize: 64, stroke: 10, color: '#ffe784' }),
    label('heading', '', { var: 'percentText', ...centred, top: 150, fontSize: 28 }),
    button('primary', { cn: '太棒了', en: 'Great!' }, { var: 'btnOK', size: 'medium', width: 240, centerX: 0, top: 204 }),
  ),
  ribbon({ cn: '收益提升', en: 'Income Up' }, { width: 460, centerX: 0, top: 152 }),
  {
    ...image(
      'game/chat/big_star.png',
      { x: 240, y: 70, ...middle },
      label('number', '', { var: 'starNumText', left: 50, right: 50, top: 76, align: 'center', fontSize: 52, stroke: 10 }),
    ),
    compId: STAR,
  },
);

const rank = row(
  'gold',
  { var: 'msgBox2', x: 360, y: 200, width: 470, height: 112, ...middle, mouseEnabled: false },
  image('game/icons/trophy.png', { x: 14, y: -4, width: 100, height: 100 }),
  label('heading', { cn: '世界排名上升', en: 'World rank up' }, { x: 120, y: 32, width: 196, fontSize: 30 }),
  { ...image('game/common/arrow_up.png', { x: 320, y: 28, width: 44, height: 48 }), compId: ARROW },
  label('number', '', { var: 'percentText1', x: 366, y: 22, width: 88, fontSize: 48, color: '#b9ec72', strokeColor: colors.ink }),
);

const pop = move(0.3, [16, 1, 'backOut']);
const stamp = move(0, [10, 0], [28, 1, 'backOut']);

/** Two small celebrations: a new star bonus, and a better rank. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    { ...bonus, compId: BONUS },
    { ...rank, compId: RANK },
  ],
  animations: [
    timeline('gold_jc01', {
      [BONUS]: { scaleX: pop, scaleY: pop, alpha: move(0, [5, 1]) },
      [STAR]: { scaleX: stamp, scaleY: stamp, rotation: move(-90, [10, -90], [28, 0, 'backOut']) },
      [RAYS]: { rotation: move(0, [240, 120, 'quadOut']) },
    }),
    timeline('gold_jc02', {
      [RANK]: { scaleX: pop, scaleY: pop, alpha: move(0, [5, 1], [120, 1], [135, 0]), y: move(200, [120, 200], [135, 160, 'quadIn']) },
      [ARROW]: { y: move(34, [25, 18, 'quadOut'], [50, 34, 'quadIn'], [75, 18, 'quadOut'], [100, 28, 'quadIn']) },
    }),
  ],
} satisfies PageLayout<Words>;
