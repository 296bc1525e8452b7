/*
 * Lays out the pet event page: a mask, four window frames in one centred box, and three timelines.
 * Small builders make the parts that the dialogs share, such as the sender's panel and the
 * present. Pieces with a `var` are the members that the page's code works with, while parts
 * repeated under several parents carry a `name` instead. The frames start hidden, and the code for
 * the event's kind shows the one it needs.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import {
  adButton,
  box,
  button,
  colors,
  type FrameColour,
  genderBadge,
  image,
  label,
  mask,
  middle,
  move,
  moved,
  oddsWheel,
  type Piece,
  type Props,
  page,
  panel,
  playerHead,
  playerName,
  timeline,
  windowFrame,
} from '#ui/kit';

export const path = 'game/home/Petevent';
export const bundle = 'PetEvent';

/**
 * These numbers tie a piece wrapped in `moved` to the timelines that animate it. They must differ,
 * or a timeline would move the wrong piece. `FosterageClose` takes the foster dialog's `scaleX`
 * from 1 to 0, and `FosterageOpen` brings it back to 1.
 */
const [FOSTER, AGAIN] = [10, 11];
/**
 * On a stage 564 wide, this leaves a label 532 wide in which its text is centred.
 */
const CENTRED = { left: 16, right: 16, align: 'center' } as const;

/**
 * `member` and `close` become members of the page, so each dialog needs names of its own.
 */
const dialog = (member: string, close: string, colour: FrameColour, title: Words, height: number, ...child: Piece[]): Piece =>
  windowFrame({
    width: 620,
    height,
    colour,
    title,
    close: { var: close },
    props: { var: member, centerX: 0, centerY: 0, ...middle, visible: false },
    child,
  });

/** The other party and what they say. */
const sender = (member: string, y: number, height = 150): Piece =>
  panel(
    { var: member, y, width: 564, height },
    playerHead({ name: 'box_head', x: 22, y: 28 }),
    genderBadge({ name: 'gender', x: 104, y: 106 }),
    playerName({ name: 'name', x: 140, y: 18 }),
    image('game/icons/star.png', { name: 'starbg', x: 436, y: 14, width: 36, height: 36 }),
    label('heading', '', { name: 'star_num', x: 476, y: 18, width: 76, fontSize: 26 }),
    label('body', '', { name: 'msgtext', x: 140, y: 58, width: 404, height: height - 70, fontSize: 24, wrap: true, overflow: 'shrink' }),
  );

/** A present on its stage, with the number of its packs and its coins. */
const present = (stage: PicturePath, skin: PicturePath, props: Props<'Image'>): Piece =>
  image(
    stage,
    { width: 564, height: 260, ...props },
    image(skin, { name: 'redBagCoinStart', x: 282, y: 104, width: 190, height: 190, ...middle }),
    label('number', '', { name: 'redbag_num', x: 356, y: 120, width: 90, fontSize: 38 }),
    label('number', '', { name: 'gold_num', ...CENTRED, y: 192, fontSize: 48, stroke: 10, color: '#ffe14d' }),
  );

/**
 * `boxQuestion` covers y 430 to 610 and `allrightBtn` starts at 474, so they overlap, and
 * `FosterDialog` shows just one of them. The sender's panel ends at 234 + 180 = 414, which leaves
 * a gap of 16 above the box.
 */
const fosterage = dialog(
  'fosterage',
  'closeBtn',
  'pink',
  { cn: '寄养请求', en: 'A Little Guest' },
  730,
  image('game/visits/pages/foster.png', { width: 564, height: 220 }),
  sender('fosterInfo', 234, 180),
  box(
    { var: 'boxQuestion', y: 430, width: 564, height: 180 },
    label('body', { cn: '谢礼', en: 'Reward' }, { x: 110, y: 10, width: 130, align: 'right' }),
    image('game/icons/coin.png', { x: 252, width: 50, height: 50 }),
    label('heading', '', { var: 'fosterGold', x: 310, y: 6, width: 180, color: colors.gold }),
    button('calm', { cn: '不太方便', en: 'Sorry, no' }, { var: 'disagreeBtn', left: 14, y: 76, width: 256 }),
    button('primary', { cn: '没问题', en: 'Of course' }, { var: 'doneBtn', right: 14, y: 76, width: 256 }),
  ),
  button('primary', { cn: '好的', en: 'All right' }, { var: 'allrightBtn', centerX: 0, y: 474, width: 300 }),
);

/**
 * Both ad buttons of the red bag take this one place beside `redBagBtn`, so at most one of them
 * may be visible.
 */
const BONUS = { right: 4, y: 456, width: 296 };
const redbag = dialog(
  'redbag',
  'closeRedbagBtn',
  'orange',
  { cn: '红包来啦', en: 'A Red Packet' },
  690,
  present('game/visits/pages/red_stage.png', 'game/petEvents/red_bag.png', { var: 'redBagPresent' }),
  sender('redBagInfo', 276),
  button('primary', { cn: '打开', en: 'Open' }, { var: 'redBagBtn', x: 4, y: 456, width: 244 }),
  adButton('secondary', { cn: '双倍领取', en: 'Double it' }, { var: 'redBagBtnDouble', ...BONUS }),
  adButton('secondary', { cn: '全额追回', en: 'Get it all' }, { var: 'redBagOrigin', ...BONUS }),
);

/**
 * The stage is 260 high, so the sender's panel at 276 follows it after a gap of 16, as in the red
 * bag dialog.
 */
const returnPresent = dialog(
  'returnPresent',
  'closeReturnBtn',
  'green',
  { cn: '一份回礼', en: 'A Thank-You' },
  690,
  present('game/visits/pages/gift_stage.png', 'game/petEvents/gift.png', { var: 'returnGift' }),
  sender('returnInfo', 276),
  button('primary', { cn: '收下', en: 'Collect' }, { var: 'returnRedbagBtn', centerX: 0, y: 456, width: 300 }),
);

/**
 * Slots are 130 wide at steps of 138, so the fourth runs from 424 to 554, inside the panel's 564.
 * A head of 76 centred in a slot starts 27 further in, at 37 for the first, exactly over the empty
 * head drawn there. A change to the step or the sizes must be made in both places.
 */
const thiefSlot = (i: number): Piece =>
  box(
    { x: 10 + i * 138, y: 58, width: 130, height: 120 },
    playerHead({ name: 'box_head', size: 76, centerX: 0 }),
    label('heading', '', { name: 'num', left: 0, right: 0, y: 90, fontSize: 22, align: 'center', color: colors.gold }),
  );

/**
 * Both verdicts share one place and start hidden, so the outcome must show one and leave the other
 * hidden.
 */
const verdict = (member: string, text: Words, color: string): Piece =>
  label('title', text, { var: member, x: 352, y: 442, width: 200, align: 'center', color, visible: false });

/**
 * The first try and the repeated try share this place, so their buttons must take turns.
 */
const TRY = { centerX: 0, y: 668, width: 340 };
/**
 * `boxThieves` at y 166 and `boxTurntable` at 160 fill the same area below the sender, so they
 * must take turns as well. They end at 642 and 660, just above the button at 668.
 */
const thief = dialog(
  'thief',
  'closeStealBtn',
  'orange',
  { cn: '抢红包', en: 'Grab a Share' },
  900,
  sender('playerInfo', 0),
  box(
    { var: 'boxThieves', y: 166 },
    present('game/visits/pages/red_stage.png', 'game/petEvents/red_bag.png', { var: 'stealPresent' }),
    panel(
      { y: 276, width: 564, height: 200 },
      label('body', '', { var: 'msg', ...CENTRED, y: 14 }),
      ...[0, 1, 2, 3].map((i) => image('game/common/head_empty.png', { x: 37 + i * 138, y: 58, width: 76, height: 76, alpha: 0.4 })),
      box({ var: 'thieves' }, ...[0, 1, 2, 3].map(thiefSlot)),
    ),
  ),
  box(
    { var: 'boxTurntable', y: 160, width: 564, height: 500 },
    oddsWheel({ var: 'wheel', x: 282, y: 220, ...middle, scaleX: 0.95, scaleY: 0.95 }, 'game/petEvents/wheel_win.png'),
    image('game/icons/coin.png', { x: 30, y: 442, width: 52, height: 52 }),
    label('heading', '', { var: 'stake', x: 90, y: 444, width: 150, fontSize: 38, color: colors.gold }),
    verdict('sucImg', { cn: '抢到啦！', en: 'Got it!' }, '#ffe14d'),
    verdict('failImg', { cn: '没抢到…', en: 'Missed…' }, colors.white),
  ),
  button('primary', { cn: '抢一点', en: 'Try my luck' }, { var: 'stealRedbagBtn', ...TRY }),
  moved(AGAIN, adButton('secondary', { cn: '再抢一次', en: 'Try again' }, { var: 'stealAgainBtn', ...TRY })),
);

/**
 * `mouseThrough` lets a click beside the dialogs reach the mask behind this box.
 */
const dialogs = box(
  { width: 720, height: 1280, centerX: 0, centerY: 0, ...middle, mouseThrough: true },
  moved(FOSTER, fosterage),
  redbag,
  returnPresent,
  thief,
);

/** The four dialogs of pet events, of which one shows at a time. */
export default page(
  mask({ var: 'imgBlackFull' }),
  dialogs,
  timeline('FosterageClose', { [FOSTER]: { scaleX: move(1, [12, 0, 'quadIn']) } }),
  timeline('FosterageOpen', { [FOSTER]: { scaleX: move(0, [14, 1, 'backOut']) } }),
  timeline('jiesuan', { [AGAIN]: { alpha: move(0, [14, 1]) } }),
);
