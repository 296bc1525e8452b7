import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, closeTimeline, FRAME, image, label, move, nightMask, openTimeline, type Piece, playerHead, playerName, timeline } from '#ui/kit';

export const path = 'game/dogBattle/RankResult';
export const bundle = 'RankResult';
export const assets = ['game/dogBattle.atlas', 'game/scaleGradient.atlas'];

const LIGHT = 10;
const middle = { anchorX: 0.5, anchorY: 0.5 };
const text = { align: 'center', height: 34, fontSize: 26 } as const;

function fighter(name: string, x: number): Piece {
  return box(
    { var: name, x, y: 640, width: 240, height: 230 },
    playerHead({ name: 'box_ava', size: 108, x: 66, y: 8 }),
    playerName({
      name: 'labelName',
      width: 240,
      y: 134,
      height: 36,
      align: 'center',
      valign: 'middle',
      color: '#ffffff',
      fontSize: 29,
      maxLength: 8,
      overflow: 'shrink',
    }),
    image('game/icons/home.png', { name: 'unionIcon', x: 24, y: 176, width: 34, height: 34 }),
    label('number', '', { name: 'star_num', x: 62, y: 178, width: 160, height: 32, fontSize: 23, color: '#ffe3b0' }),
  );
}

const division = (icon: string, name: string, x: number): Piece[] => [
  image('game/dogBattle/icon_duanwei_1.png', { var: icon, x, y: 930, ...middle }),
  label('number', '', { var: name, x: x - 100, y: 984, width: 200, ...text }),
];

/** How a fight in the arena ended. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    nightMask({ var: 'blackBg' }),
    {
      ...box(
        { width: 720, height: 1280, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
        box(
          { var: 'boxWin', width: 720, height: 640 },
          { ...image('game/scaleGradient/img_victory04.png', { x: 360, y: 330, ...middle }), compId: LIGHT },
          image('game/scaleGradient/img_victory02.png', { x: 360, y: 190, ...middle }),
          image('game/scaleGradient/img_victory03.png', { x: 360, y: 330, ...middle, scaleX: 1.35, scaleY: 1.35 }),
          image('game/dogBattle/img_victory01.png', { x: 360, y: 96, ...middle }),
          image('game/scaleGradient/img_victory05.png', { x: 360, y: 440, ...middle }),
        ),
        label('title', '', { var: 'labTitle', x: 180, y: 148, width: 360, height: 70, align: 'center', fontSize: 52 }),
        fighter('boxMe', 70),
        image('game/dogBattle/img_vs.png', { x: 360, y: 706, ...middle }),
        fighter('boxEnemy', 410),
        ...division('iconLevelPrev', 'labeNumPrev', 210),
        image('game/dogBattle/img_jiantou.png', { var: 'imgArrow', x: 360, y: 934, ...middle }),
        ...division('iconLevelCur', 'labeNumCur', 510),
        label('number', { cn: '点击继续', en: 'Tap to continue' }, { x: 160, y: 1120, width: 400, align: 'center', color: '#ffe3b0', stroke: 0 }),
      ),
      compId: FRAME,
    },
  ],
  animations: [openTimeline('open', 0.88), closeTimeline('close', 0.88), timeline('loop', { [LIGHT]: { rotation: move(0, [900, 360]) } })],
} satisfies PageLayout<Words>;
