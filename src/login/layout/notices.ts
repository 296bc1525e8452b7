/*
 * Holds the legal texts, the age mark and the cover that opens the login page. The four advice
 * lines serve twice: joined into one string for the notices at the bottom, and one below the other
 * on the cover.
 */
import { box, image, label, moved, type Piece, timeline } from '#ui/kit';

/** The legal notices required for Chinese players. */

const ADVICE = ['抵制不良游戏，拒绝盗版游戏。', '注意自我保护，谨防受骗上当。', '适度游戏益脑，沉迷游戏伤身。', '合理安排时间，享受健康生活。'];

/**
 * An outline keeps this small white text readable on the scenery.
 */
const small = { fontSize: 20, color: '#ffffff', stroke: 5, strokeColor: '#3c7a2e' } as const;
/** Long notices wrap upwards onto a second line instead of shrinking. */
const notice = (name: string, text: string, bottom: number): Piece =>
  label('caption', text, { var: name, ...small, left: 60, right: 60, bottom, align: 'center', wrap: true });

export const notices: Piece[] = [
  notice('labText01', ADVICE.join(''), 10),
  notice('labText03', ADVICE.join(''), 30),
  notice('labText04', '', 6),
  notice('lab4399', '本游戏由4399提供', 58),
];

/** The age rating. */
export const ageMark = box(
  { var: 'imgAge', x: 20, y: 20, width: 84, height: 100, visible: false },
  image('wxlocal/login/btn_round.png', { width: 84, height: 84 }),
  label('heading', '8+', { fontSize: 34, left: 0, right: 0, top: 18, align: 'center' }),
  label('caption', '', { var: 'labAge', ...small, left: 0, right: 0, top: 84, align: 'center' }),
);

/**
 * Ties the cover to its track in closeCover, and stays clear of the ids in crowd.ts, which end at
 * 35.
 */
const COVER = 80;

/** Covers the page for a moment at the start. */
export const openingCover: Piece = moved(
  COVER,
  box(
    { var: 'boxBefore', width: 720, height: 1280, mouseEnabled: true, visible: false },
    image('wxlocal/login/cream.png', { width: 4000, height: 4000, centerX: 0, centerY: 0 }),
    image('wxlocal/loginScene/shiba_head.png', { centerX: 0, y: 350 }),
    label('title', '健康游戏忠告', {
      stroke: 0,
      color: '#55301f',
      left: 0,
      right: 0,
      y: 600,
      align: 'center',
    }),
    ...ADVICE.map((line, i) => label('body', line, { fontSize: 28, left: 0, right: 0, y: 690 + i * 48, align: 'center' })),
  ),
);

/**
 * Fades for 24 frames, or 0.4 seconds. Only alpha changes, so the page's code still has to hide
 * the box, which would otherwise go on catching taps.
 */
export const closeCover = timeline('close', {
  [COVER]: {
    alpha: [
      { index: 0, value: 1 },
      { index: 24, value: 0, tweenMethod: 'quadIn' },
    ],
  },
});
