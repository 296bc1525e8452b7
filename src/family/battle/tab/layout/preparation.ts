/*
 * Lays out the screen for the time outside a fight. The player's own family stays at the top, and
 * below it four boxes share one place: the choice of a rival, the chosen rival, and the notices
 * for a missed battle and for a peak battle. They start hidden, so the code that drives the tab
 * should show one and hide the rest. A shared builder gives the three notices the same panel,
 * picture and text.
 */
import { box, button, colors, image, label, levelBadge, list, type Piece, panel, playerHead, row, type Text } from '#ui/kit';
import { centred, ROOM } from './sizes';

/** The player's own family, above what the day has to offer. */
export const ownFamily: Piece = row(
  'gold',
  { var: 'boxMine', width: ROOM.width, height: 132 },
  levelBadge({ name: 'imgLevel', x: 18, y: 12, size: 100 }),
  label('heading', '', { name: 'imgName', x: 134, y: 18, width: 310, fontSize: 32 }),
  image('game/icons/home.png', { x: 132, y: 64, width: 44, height: 44 }),
  label('heading', '', { name: 'num', x: 182, y: 70, width: 90, fontSize: 27, color: colors.gold }),
  image('game/icons/trophy.png', { x: 280, y: 64, width: 44, height: 44 }),
  label('heading', '', { name: 'num2', x: 330, y: 70, width: 116, fontSize: 27, color: colors.gold }),
  button('secondary', { cn: '排行', en: 'Ranking' }, { name: 'btnRankDetail', x: 456, y: 26, width: 150, size: 'medium' }),
);

/**
 * Gives imgStar01 at x 128, imgStar02 at 164 and so on up to imgStar05 at 272. Code that lights
 * the stars depends on these names, which count from 1.
 */
const star = (place: number): Piece =>
  image('game/union/icon_star.png', {
    name: `imgStar0${place}`,
    x: 128 + (place - 1) * 36,
    y: 98,
    width: 38,
    height: 38,
  });

/**
 * Repeated by pkList for the rivals on offer, so its parts are found by name within one row. The
 * five stars are spread in as direct children, on the same level as the labels.
 */
const candidate = row(
  'plain',
  { width: ROOM.width, height: 158 },
  levelBadge({ name: 'imgLevel', x: 16, y: 24, size: 98 }),
  label('heading', '', { name: 'imgName', x: 130, y: 16, width: 270, fontSize: 29 }),
  image('game/icons/home.png', { x: 126, y: 54, width: 40, height: 40 }),
  label('heading', '', { name: 'num', x: 172, y: 59, width: 90, fontSize: 25, color: colors.gold }),
  ...[1, 2, 3, 4, 5].map(star),
  image('game/icons/coin.png', { x: 424, y: 16, width: 52, height: 52 }),
  label('heading', '', { name: 'award', x: 482, y: 26, width: 130, fontSize: 28, color: colors.gold }),
  button('primary', { cn: '选它', en: 'Choose' }, { name: 'btnChal', x: 418, y: 72, width: 188, size: 'medium' }),
);

/**
 * Leaves 8 under the 132 of the own family's row. Together with the boxes' height of 680 it fills
 * the room exactly: 140 + 680 = 820.
 */
const BELOW = 140;

/** What a day without a fight shows: a picture, what it is about, and a countdown. */
function notice(
  name: string,
  skin: 'game/bigColorful/img_union_battle.png' | 'game/bigColorful/img_pic_dianfeng1.png',
  text: Text,
  ...more: Piece[]
): Piece {
  // Extra pieces are drawn on top of the panel and must find room between the end of the text at
  // 392 and the panel's end at 672. An empty text still leaves a label called text, which can be
  // filled later, as the peak notice needs.
  return box(
    { var: name, y: BELOW, width: ROOM.width, height: 680, visible: false },
    panel({ width: ROOM.width, height: 672 }),
    image(skin, { x: 30, y: 24, width: 564, height: 270 }),
    label('body', text, {
      name: 'text',
      x: 40,
      y: 308,
      width: 544,
      height: 84,
      wrap: true,
      align: 'center',
      valign: 'middle',
    }),
    ...more,
  );
}

/**
 * The caller picks a height that keeps the plate of 72 inside the panel: at 560 it ends at 632, at
 * 490 at 562.
 */
const countdown = (y: number): Piece =>
  image(
    'game/common/plate_gold.png',
    { name: 'banner', x: 92, y, width: 440, height: 72 },
    label('heading', '', { name: 'time', ...centred, top: 16, fontSize: 30 }),
  );

/**
 * The countdown starts at 560, since the rival's row above it ends at 402 + 136 = 538. The award
 * here is called golgnum, unlike award in the list of candidates, so the two can't be filled by
 * the same lookup.
 */
const chosen = notice(
  'boxGet',
  'game/bigColorful/img_union_battle.png',
  {
    cn: '对手已经选好，开战后一起冲进他们家吧！',
    en: 'Your rival is chosen. Once the fight begins, storm their house together!',
  },
  row(
    'plain',
    { name: 'boxTarget', x: 20, y: 402, width: 584, height: 136 },
    levelBadge({ name: 'imgLevel', x: 18, y: 14, size: 98 }),
    label('heading', '', { name: 'imgName', x: 130, y: 20, width: 250, fontSize: 30 }),
    image('game/icons/home.png', { x: 126, y: 66, width: 40, height: 40 }),
    label('heading', '', { name: 'num', x: 172, y: 71, width: 120, fontSize: 26, color: colors.gold }),
    label('caption', { cn: '完胜奖励', en: 'For a full win' }, { x: 390, y: 22, width: 180, align: 'center' }),
    image('game/icons/coin.png', { x: 404, y: 54, width: 54, height: 54 }),
    label('heading', '', { name: 'golgnum', x: 464, y: 66, width: 110, fontSize: 30, color: colors.gold }),
  ),
  countdown(560),
);

/**
 * The list ends at 50 + 496 = 546, 10 above the panel that holds the clock and two lines of text.
 * Those lines are 40 apart and start blank. The panel comes before them so that it lies behind.
 */
const choice = box(
  { var: 'boxChoosetarget', y: BELOW, width: ROOM.width, height: 680, visible: false },
  label('heading', '', { name: 'target', ...centred, top: 4, fontSize: 30 }),
  list(
    {
      var: 'pkList',
      y: 50,
      width: ROOM.width,
      height: 496,
      gapY: 8,
      elasticDistance: 150,
      elasticBackTime: 50,
    },
    candidate,
  ),
  panel({ y: 556, width: ROOM.width, height: 112 }),
  image('game/icons/clock.png', { x: 22, y: 582, width: 60, height: 60 }),
  label('body', '', { name: 'choose', x: 96, y: 572, width: 510, fontSize: 25 }),
  label('body', '', { name: 'gongda', x: 96, y: 612, width: 510, fontSize: 25 }),
);

/** Before the fight, and for families that take no part in it. */
export const preparation = box(
  { var: 'prepareBattleBox', ...ROOM, visible: false },
  ownFamily,
  choice,
  chosen,
  notice(
    'boxNotget',
    'game/bigColorful/img_union_battle.png',
    {
      cn: '今天的对决已经开始了，下一轮再大显身手吧！',
      en: 'Today’s battle began without your family. You’ll be in the next one!',
    },
    countdown(490),
  ),
  notice(
    'boxPeak',
    'game/bigColorful/img_pic_dianfeng1.png',
    '',
    playerHead({ name: 'imgHead', x: 200, y: 416, size: 92 }),
    label('caption', { cn: '小区长', en: 'Leader' }, { x: 312, y: 420, width: 250 }),
    image('game/icons/star.png', { x: 308, y: 452, width: 44, height: 44 }),
    label('heading', '', { name: 'title', x: 358, y: 458, width: 200, color: colors.gold }),
    countdown(540),
  ),
);
