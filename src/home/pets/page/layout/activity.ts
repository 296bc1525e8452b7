/*
 * Lays out the travel tab as overlapping pieces, one for each state: packing, on the road, back
 * home, photo to see, and no trip. They start hidden, and the code that drives the page makes the
 * fitting one visible. Pieces with a var are reached as members of the page, while those inside a
 * list row carry a name instead.
 */
import { bar, box, button, colors, emptyState, image, label, list, type Piece, panel, row } from '#ui/kit';
import { centredText, SHEET, TAB } from './header';
import { backHome, seePhoto, travelling } from './panels';

const gain = { fontSize: 28, color: colors.good, y: 73, width: 70 };

/**
 * The template of a row in activityList. Its parts have names because the row is repeated and each
 * cell looks up its own children. The text of btnDo is a separate label on top of it: the button
 * spans 18 to 188 from the right edge and the label 34 to 172, so both are centred at 103.
 */
const condition = row(
  'plain',
  { width: SHEET, height: 134 },
  panel({ x: 14, y: 12, width: 104, height: 104 }),
  { type: 'Image', props: { name: 'imgGoods', x: 18, y: 16, width: 96, height: 96 } },
  image('game/icons/coin.png', { x: 136, y: 18, width: 44, height: 44 }),
  label('heading', '', { name: 'labelNum', x: 188, y: 21, width: 220 }),
  image('game/icons/heart.png', { name: 'imgLove', x: 138, y: 70, width: 40, height: 40 }),
  label('heading', '', { name: 'loveNum', x: 188, ...gain }),
  image('game/icons/star.png', { name: 'imgStar', x: 270, y: 68, width: 40, height: 40 }),
  label('heading', '', { name: 'starNum', x: 316, ...gain }),
  button('primary', '', { name: 'btnDo', size: 'medium', right: 18, y: 26, width: 170 }),
  image('game/icons/tick.png', { name: 'imgDone', right: 178, y: 36, width: 52, height: 52 }),
  label('number', '', { name: 'labelBtnText', fontSize: 30, right: 34, y: 42, width: 138, align: 'center' }),
);

/**
 * Shared by boxLock, btnGo and btnSeePhoto, which therefore cover the same spot; showing two at
 * once would stack them. The activity list ends at 104 + 418 = 522, 10 above it.
 */
const bottom = { centerX: 0, y: 532, width: 360 };

/**
 * The list's height of 418 holds three whole rows: 3 * 134 + 2 * 6 = 414.
 */
const packing = box(
  { var: 'boxPack', width: SHEET, height: TAB.height, visible: false },
  label('heading', '', { var: 'labelCollect', fontSize: 28, ...centredText, y: 2 }),
  bar('green', { x: 90, y: 44, width: 420 }, { var: 'progressTask' }),
  image('game/petPage/backpack.png', { var: 'imgBag', x: 490, y: 24, width: 72, height: 72 }),
  list({ var: 'activityList', y: 104, width: SHEET, height: 418, columns: 1, gapY: 6 }, condition),
  button('off', { cn: '先收拾行李', en: 'Pack first' }, { var: 'boxLock', ...bottom }),
  button('primary', { cn: '出发！', en: 'Set off!' }, { var: 'btnGo', ...bottom }),
);

/**
 * Two buttons of 270 with margins of 30 leave a gap of 24 in the 624 wide sheet. They lie in the
 * same band as labelOutcome, which runs from y 166 to 256, so the choices and the outcome can't be
 * read together.
 */
const choice = { size: 'medium', y: 176, width: 270 } as const;

const emergency = row(
  'gold',
  { var: 'boxEmergency', y: 346, width: SHEET, height: 284, visible: false },
  { type: 'Image', props: { var: 'imgEmergency', x: 30, y: 36, width: 110, height: 110 } },
  label('heading', '', { var: 'labelEmergency', fontSize: 30, left: 164, right: 24, y: 26, height: 130, wrap: true, valign: 'middle' }),
  label('body', '', { var: 'labelOutcome', fontSize: 28, left: 30, right: 30, y: 166, height: 90, wrap: true, align: 'center', valign: 'middle' }),
  button('calm', '', { var: 'btnEmergencyChoice1', left: 30, ...choice }),
  button('secondary', '', { var: 'btnEmergencyChoice2', right: 30, ...choice }),
);

/**
 * Has no var and is not switched off. The emergency box is a later child and spans y 346 to 630,
 * so when visible it covers this panel, which spans 350 to 622. Changing the order or either size
 * would let the panel show through.
 */
const noNews = panel(
  { y: 350, width: SHEET, height: 272 },
  image('game/icons/mail.png', { centerX: 0, y: 56 }),
  label('caption', { cn: '一路顺风，暂时没有新消息', en: 'All is well. No news so far' }, { fontSize: 26, ...centredText, y: 170 }),
);

/** The tab of the pet's travel, in each of its states. */
export const activity = (): Piece =>
  box(
    { var: 'boxActivity', ...TAB },
    packing,
    travelling(noNews, emergency),
    backHome(),
    seePhoto(bottom),
    emptyState({ cn: '暂时没有旅行计划', en: 'No trip is planned' }, { var: 'boxNotask', centerX: 0, y: 150, visible: false }),
  );
