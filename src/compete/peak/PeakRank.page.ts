import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { badge, box, closeTimeline, FRAME, image, label, list, moved, openTimeline, type Piece, ribbon, roundButton, tab, tabs } from '#ui/kit';
import { group, match, waiting } from './layout/panels';

export const path = 'game/dogBattle/PeakRank';
export const bundle = 'PeakArenaMainRank';
export const assets = ['game/dress.atlas'];

// Both are built when they are first shown.
const glory = box({ var: 'boxPeak', width: 720, height: 1280 });
const bracket = box({ var: 'boxSchedule', y: 156, width: 720, height: 930 });

const tabSchedule = { name: 'tabSchedule' };
const tabPeak = { name: 'tabPeak', label: { cn: '荣耀巅峰', en: 'Glory' } };

/** The division on show with the stage of the season. With several divisions, a list of them drops down. */
const divisions: Piece = box(
  { var: 'boxQu', centerX: 0, y: 104, width: 420, height: 46 },
  image('game/common/chip.png', { width: 420, height: 48 }),
  {
    type: 'Button',
    props: { name: 'btn_bg', width: 200, height: 48, pressScale: 1 },
    child: [
      label('number', '', { name: 'lab_accept', x: 18, y: 8, width: 146, align: 'center', fontSize: 24, stroke: 0, color: '#ffe784' }),
      image('game/common/arrow_up.png', { name: 'jiantou', x: 190, y: 36, width: 24, height: 26, rotation: 180 }),
    ],
  },
  label('number', '', { name: 'title', x: 204, y: 8, width: 200, align: 'center', fontSize: 24, stroke: 0 }),
  image(
    'game/common/panel.png',
    { name: 'boxDivisions', x: -10, y: 52, width: 220, height: 87, visible: false },
    list(
      { name: 'list_tab', x: 12, y: 15, width: 196, bottom: 15, elasticBackTime: 150 },
      tab({ name: 'btnDivision', width: 196, height: 57, labelStyle: { fontSize: 24, left: 8, right: 8 } }),
    ),
  ),
);

/** The summit. On wide screens, its mirror images stand on both sides; they overlap by one unit to hide the seam. */
const SCENE = 719;
const scene = (centerX: number): Piece =>
  image('game/peakScene/summit.jpg', {
    width: 720,
    height: 1560,
    centerX,
    centerY: 0,
    anchorX: 0.5,
    anchorY: 0.5,
    scaleX: centerX === 0 ? 1 : -1,
  });

/** The peak championship on its summit: the best of the last season, the groups, the bracket and the player's match. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    ...[0, -SCENE, SCENE].map(scene),
    moved(
      FRAME,
      box(
        { width: 720, height: 1280, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
        box({ var: 'boxCenter', width: 720, height: 1280 }, glory, group, waiting, match, bracket),
        ribbon({ cn: '巅峰赛', en: 'Peak Championship' }, { width: 520, centerX: 0, top: 10 }),
        tabs({ var: 'boxPlayer', x: 40, y: 1096, width: 640 }, tabPeak, tabSchedule),
        tabs({ var: 'boxTab', x: 40, y: 1096, width: 640 }, tabPeak, tabSchedule, { name: 'tabSaicheng' }),
        roundButton('game/common/btn_back.png', { cn: '返回', en: 'Back' }, 84, { var: 'btnBack', left: 30 }),
        roundButton(
          'game/icons/coin.png',
          { cn: '竞猜', en: 'Bets' },
          84,
          { var: 'btnQuiz', right: 134, visible: false },
          badge({ name: 'iconRed', x: 56, y: -6, visible: false }),
        ),
        roundButton('game/icons/question.png', { cn: '规则', en: 'Rules' }, 84, { var: 'btnTips', right: 30 }),
        divisions,
      ),
    ),
  ],
  animations: [openTimeline(), closeTimeline()],
} satisfies PageLayout<Words>;
