/*
 * Lays out the tournament page as data: a popup with the banner, the countdown, the prize pool,
 * the gift track, the task boxes, the rankings and three buttons. A piece's var is the name under
 * which the view and its helpers reach it, so renaming one means changing them too. The
 * celebration is added after the popup's own children, which puts it on top of them.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { banner, image, label, type Piece, type Props, popup, trackRow } from '#ui/kit';
import { celebration, celebrationTimeline } from './layout/celebration';
import { notJoined } from './layout/notJoined';
import { rankings } from './layout/rankings';
import { boxBegin, boxEnd, boxTask, hintTimeline, readyTimeline } from './layout/taskBox';

/**
 * Matches ui.game.championship.QualifyingUI, the class that the view extends.
 */
export const path = 'game/championship/Qualifying';
export const bundle = 'Tournament';
/**
 * The two ani files are the fireworks that Celebration loads by name when a task is done.
 */
export const assets = [
  'game/championship.atlas',
  'game/championship/leve.atlas',
  'game/commonColorful.atlas',
  'game/getprops.atlas',
  'game/icons.atlas',
  'game/unionLevel.atlas',
  'game/ani/lihuaLeft.ani',
  'game/ani/lihuaRight.ani',
];

/**
 * Shared by the caption and the time of the countdown, so they sit on one line. In the 280 wide
 * plate the caption ends at 14 + 120 = 134 and the time begins at 280 - 14 - 126 = 140.
 */
const line = { top: 4, height: 34, fontSize: 22 } as const;

/** A button on the banner. Without its plate, it would look like a part of the picture. */
const tile = (icon: PicturePath, caption: Words, props: Props<'Button'>): Piece => ({
  type: 'Button',
  props: { y: 16, width: 80, height: 86, ...props },
  child: [
    image('game/common/slot.png', { width: 80, height: 80 }),
    image(icon, { x: 15, y: 8, width: 50, height: 50 }),
    label('number', caption, { left: -14, right: -14, bottom: 0, fontSize: 21, stroke: 6, align: 'center' }),
  ],
});

/**
 * Texts left empty here, such as timeKind and SloganNum, are filled by the view. The level picture
 * is a placeholder that renderList replaces or hides.
 */
const page = popup({
  width: 680,
  height: 1180,
  closeOnMask: true,
  close: { var: 'btnBack' },
  title: { cn: '小区赛', en: 'Family Cup' },
  child: [
    banner('game/championship/pages/tugOfWar.png', { x: 6, y: 6 }),
    image('game/championship/leve/level_1.png', { var: 'titleLeve', x: 22, y: 16, width: 72, height: 75 }),
    image(
      'game/common/plate.png',
      { var: 'titleBox', x: 20, y: 182, width: 280, height: 40 },
      label('heading', '', { var: 'timeKind', left: 14, width: 120, ...line }),
      label('heading', '', { var: 'time', right: 14, width: 126, ...line, align: 'right' }),
    ),
    image(
      'game/common/plate_gold.png',
      { x: 416, y: 182, width: 186, height: 40 },
      label('heading', { cn: '奖池', en: 'Pool' }, { x: 14, top: 4, width: 50, fontSize: 22 }),
      label('heading', '', { var: 'SloganNum', right: 14, top: 4, width: 104, fontSize: 22, align: 'right' }),
    ),
    trackRow({ var: 'boxProgress', x: 16, y: 236, width: 592 }),
    boxTask,
    boxBegin,
    boxEnd,
    ...rankings,
    notJoined,
    tile('game/icons/home.png', { cn: '小区', en: 'Family' }, { var: 'btnFamily', x: 106 }),
    tile('game/icons/rank.png', { cn: '贡献', en: 'Helpers' }, { var: 'btnRankContribute', x: 428 }),
    tile('game/icons/gift.png', { cn: '奖励', en: 'Rewards' }, { var: 'btn_dont', x: 520 }),
  ],
  animations: [hintTimeline, readyTimeline, celebrationTimeline],
});

/** The family tournament: the player's task, and how the families and their members stand. */
export default { ...page, child: [...page.child!, celebration] } satisfies PageLayout<Words>;
