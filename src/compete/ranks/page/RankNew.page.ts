/*
 * Lays out the popup of the world leaderboards as plain data, which the view then fills. Elements
 * with a `var` are those that the view reaches as its own fields, so renaming one here breaks it
 * there. Several elements share a place and count on the view to show one at a time: the area tabs
 * and the teaser, or the player's own row and the hint about the hall.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { arrowButton, box, emptyState, image, label, list, move, moved, panel, popup, rankedRow, row, tabs, timeline } from '#ui/kit';
import { REWARD, rewardBox } from './rewardBox';

export const path = 'game/home/RankNew';
export const bundle = 'WorldRank';
export const assets = ['game/commonColorful.atlas', 'game/dress.atlas'];

/**
 * Ties the list to the `switch1` timeline: `moved` and the timeline have to use the same number,
 * or the fade doesn't reach the list.
 */
const LIST = 11;
/**
 * Shared by the list's rows and the player's own row below it, so that both look alike. The view
 * replaces the score's icon when it draws a row.
 */
const ROW = { width: 576, score: 'game/icons/star.png' } as const;

const areaTabs = tabs(
  { var: 'boxAreas', x: 10, width: 604 },
  { var: 'btnRank', label: { cn: '本服排行', en: 'My server' } },
  { var: 'btnFame', label: { cn: '名人堂', en: 'Hall of Fame' } },
);

/** Takes the place of the tabs until the player can see the hall. */
const teaser = row(
  'gold',
  { var: 'singleTopImg', x: 10, width: 604, height: 70 },
  image('game/icons/lock.png', { x: 20, y: 6, width: 48, height: 48 }),
  label('body', '', { var: 'labTeaser', left: 78, right: 20, top: 14 }),
);

/**
 * `text` becomes the label's `var`, while the plate itself only gets a name. The view therefore
 * hides a plate through its label's parent. The label is inset by 12 on either side, so a plate of
 * 130 leaves 106 for the text.
 */
const plate = (text: string, props: { left?: number; right?: number; width: number; top: number }) =>
  image(
    'game/common/plate.png',
    { name: `plate${text}`, height: 40, ...props },
    label('heading', '', { var: text, left: 12, right: 12, top: 2, height: 36, fontSize: 22, align: 'center' }),
  );

/**
 * `btnPerks` and `btnTips` overlap in the lower right corner. That works because the view hides
 * the perks in the hall and shows `boxFameInfo` nowhere else.
 */
const scene = image(
  'game/worldRank/park.png',
  { var: 'imgBg', x: 6, y: 78, width: 612, height: 214 },
  plate('labServer', { left: 14, width: 130, top: 14 }),
  { type: 'Button', props: { var: 'btnPerks', skin: 'game/icons/gift.png', right: 14, top: 142, width: 62, height: 62 } },
  box(
    { var: 'boxFameInfo', left: 0, right: 0, top: 0, height: 214 },
    plate('labelFameTime', { right: 74, width: 240, top: 160 }),
    { type: 'Button', props: { var: 'btnTips', skin: 'game/icons/question.png', right: 14, top: 152, width: 54, height: 54 } },
    image(
      'game/common/plate_gold.png',
      { var: 'imgNum', right: 14, top: 14, width: 92, height: 42 },
      label('heading', '', { name: 'num', left: 8, right: 8, top: 3, fontSize: 24, align: 'center' }),
    ),
  ),
);

const page = popup({
  width: 680,
  height: 1150,
  colour: 'blue',
  closeOnMask: true,
  title: { var: 'labTitle' },
  child: [
    areaTabs,
    teaser,
    scene,
    arrowButton('left', { var: 'btnLeft', x: 26, y: 190, size: 56 }),
    arrowButton('right', { var: 'btnRight', x: 598, y: 190, size: 56 }),
    tabs(
      { x: 10, y: 304, width: 604 },
      { var: 'tab_star', label: { cn: '星星榜', en: 'Stars' } },
      { var: 'tab_petprice', label: { cn: '名犬榜', en: 'Dogs' } },
    ),
    panel(
      { x: 10, y: 376, width: 604, height: 532 },
      moved(LIST, list({ var: 'rankList', x: 14, y: 12, width: 576, height: 508, elasticDistance: 50, elasticBackTime: 150 }, rankedRow(ROW))),
      emptyState({ cn: '榜上还没有人', en: 'Nobody is ranked yet' }, { var: 'boxEmpty', centerX: 0, centerY: 0, visible: false }),
    ),
    rankedRow({ ...ROW, var: 'boxMe', x: 24, y: 918 }),
    row(
      'plain',
      { var: 'boxFameTips', x: 24, y: 918, width: 576, height: 108, visible: false },
      image('game/icons/trophy.png', { x: 22, y: 12, width: 76, height: 76 }),
      label(
        'body',
        { cn: '还差一点点！继续收集星星、培养狗狗，就能登上名人堂。', en: 'Almost there! More stars and better dogs will take you into the hall.' },
        { left: 116, right: 20, top: 18, wrap: true, fontSize: 24 },
      ),
    ),
  ],
  animations: [
    timeline('switch1', { [LIST]: { alpha: move(0, [12, 1]) } }),
    timeline('dianzan', { [REWARD]: { scaleX: move(0.6, [16, 1, 'backOut']), scaleY: move(0.6, [16, 1, 'backOut']), alpha: move(0, [5, 1]) } }),
  ],
});

/** The world leaderboards: the player's server and the hall of fame, each by stars and by dogs. */
export default { ...page, child: [...page.child!, rewardBox] } satisfies PageLayout<Words>;
