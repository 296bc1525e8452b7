/*
 * Lays out the page shown after a fight: the outcome on top, the two fighters below it, and the
 * division before and after, with an arrow between. `winnersLight` must stay on this page, because
 * it turns a piece that `outcome()` only draws.
 */
import { box, image, label, middle, nightMask, type Piece, page } from '#ui/kit';
import { fighter, outcome, outcomeAssets, winnersLight } from './layout/result';

export const path = 'game/dogBattle/RankResult';
export const bundle = 'RankResult';
export const assets = outcomeAssets;

/**
 * `as const` keeps `align` the literal 'center' instead of any string.
 */
const text = { align: 'center', height: 44, fontSize: 34 } as const;

/**
 * The label starts 100 left of `x` and is 200 wide, so it is centred on it: 210 gives 110 to 310.
 */
const division = (icon: string, name: string, x: number): Piece[] => [
  image('game/dogBattle/icon_duanwei_1.png', { var: icon, x, y: 930, ...middle }),
  label('number', '', { var: name, x: x - 100, y: 984, width: 200, ...text }),
];

/** How a fight in the arena ended. */
export default page(
  nightMask({ var: 'blackBg' }),
  box(
    { width: 720, height: 1280, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
    outcome(),
    fighter('boxMe', 70, 640),
    image('game/dogBattle/img_vs.png', { x: 360, y: 706, ...middle }),
    fighter('boxEnemy', 410, 640),
    ...division('iconLevelPrev', 'labeNumPrev', 210),
    image('game/dogBattle/img_jiantou.png', { x: 360, y: 934, ...middle }),
    ...division('iconLevelCur', 'labeNumCur', 510),
    label('number', { cn: '点击继续', en: 'Tap to continue' }, { x: 160, y: 1120, width: 400, align: 'center', color: '#ffe3b0', stroke: 0 }),
  ),
  winnersLight,
);
