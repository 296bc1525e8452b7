/*
 * Lays out the popup of a fate link as three boxes over the same area: the offer, the running task
 * and the gift. All three start invisible, so whoever opens the page has to show the one that fits
 * the link's state. Pieces wrapped in `moved` carry a number, and the timelines at the end address
 * them by that number. The end values of those timelines repeat positions from the boxes, so the
 * two must be changed together.
 */
import {
  banner,
  box,
  button,
  chip,
  colors,
  image,
  label,
  middle,
  move,
  moved,
  type Piece,
  panel,
  playerHead,
  popup,
  slot,
  type Text,
  timeline,
} from '#ui/kit';

export const path = 'game/fateLink/LinkFlows';
export const bundle = 'FateLink';
export const assets = ['game/fateLink.atlas', 'game/getprops.atlas', 'game/icons.atlas', 'game/mainLink.atlas'];

/**
 * The width that the boxes fill; the popup adds 56 for its frame and comes to 644. The positions
 * below rest on it: the right player panel, for example, starts at 410 and is 178 wide, which ends
 * exactly at 588.
 */
const WIDTH = 588;
/**
 * Keys that join a piece to its tracks in the timelines. They must differ from one another, or two
 * pieces would share one movement.
 */
const [USE, HEART, OWN, PARTNER, FACE, GIFT] = [10, 11, 12, 13, 14, 15];
/**
 * Spread into each box first. The four zero edges stretch the box over the whole area, and since
 * all boxes lie on top of each other, none may be visible from the start.
 */
const face = { left: 0, right: 0, top: 0, bottom: 0, visible: false };
const centred = { left: 12, right: 12, align: 'center' } as const;

/** One of the two players, with the wheels that they have played. */
const player = (name: string, x: number, head: Piece, title: Text): Piece =>
  panel(
    { var: name, x, y: 356, width: 178, height: 250 },
    head,
    label('caption', title, { ...centred, top: 130 }),
    label('heading', '', { name: 'name', left: 34, right: 6, align: 'center', top: 160, fontSize: 26 }),
    image('game/commonColorful/icon_gender01.png', { name: 'sex', y: 162, width: 28, height: 28 }),
    label('heading', '', { name: 'num', ...centred, top: 198, fontSize: 30, color: colors.gold }),
  );

/**
 * The two buttons share the bottom row. `btnNotNow` covers 14 to 284; `btnOn` is placed by its
 * middle, so 439 less half of 270 gives 304 to 574. That anchor keeps its sides even while the
 * `loop1` beat scales it.
 */
const offer = box(
  { ...face, var: 'flows1Start' },
  banner('game/fateLink/thread.png', { centerX: 0, top: 6 }),
  label('heading', { cn: '你抽中了一根红线！', en: 'You’ve found a red thread!' }, { ...centred, top: 360 }),
  label(
    'body',
    {
      cn: '它会为你牵来一位有缘人。一小时内两人各玩20个转盘，就能一起领奖，还能见到对方的样子。',
      en: 'It leads to another player. If you both play 20 wheels within the hour, you share a gift and see each other’s faces.',
    },
    { ...centred, top: 420, wrap: true, leading: 8 },
  ),
  moved(USE, button('primary', { cn: '牵线', en: 'Follow it' }, { var: 'btnOn', x: 439, bottom: 8, width: 270, anchorX: 0.5 })),
  button('calm', { cn: '放弃', en: 'Let it go' }, { var: 'btnNotNow', x: 14, bottom: 8, width: 270 }),
);

/**
 * The panels stand at 0 and 410, where the `link` timeline also ends, and the heart fills the gap
 * around the centre, 294. `pop` lies on top of `btnRankPopularity` and takes no mouse input, so
 * that a tap on the number still reaches the button.
 */
const task = box(
  { ...face, var: 'flows3Processing' },
  banner('game/fateLink/thread.png', { centerX: 0, top: 6 }),
  moved(
    PARTNER,
    player('playerInfo2', 0, image('game/mainLink/img_secret_head.png', { centerX: 0, top: 22, width: 96, height: 96 }), {
      cn: '有缘人',
      en: 'Your match',
    }),
  ),
  moved(
    HEART,
    box(
      { x: 294, y: 465, width: 220, height: 198, ...middle },
      image('game/fateLink/heart.png'),
      image('game/fateLink/heart_left.png', { var: 'left01', width: 110, height: 198 }),
      image('game/fateLink/heart_right.png', { var: 'right01', x: 110, width: 110, height: 198 }),
    ),
  ),
  moved(OWN, player('playerInfo1', 410, playerHead({ var: 'headOwn', size: 88, x: 45, y: 26 }), { cn: '我', en: 'You' })),
  label('heading', '', { var: 'labHeadline', x: 184, y: 566, width: 220, align: 'center', fontSize: 26 }),
  chip('game/icons/clock.png', { x: 24, y: 626, width: 200 }, { var: 'time' }),
  button('secondary', '', { var: 'btnRankPopularity', x: 236, y: 622, size: 'small', width: 352 }),
  label('number', '', { var: 'pop', x: 250, y: 632, width: 324, align: 'center', fontSize: 24, mouseEnabled: false }),
  button('calm', { cn: '聊天', en: 'Chat' }, { var: 'btnContact', x: 14, bottom: 8, width: 270 }),
  button('primary', { cn: '去玩转盘', en: 'Play wheels' }, { var: 'btnGo', x: 304, bottom: 8, width: 270 }),
);

/**
 * Both panels are placed by their middles, so they grow from there when `get` plays. They cover 30
 * to 280 and 308 to 558, which leaves 30 free on either side.
 */
const gift = box(
  { ...face, var: 'flows4Gift' },
  banner('game/fateLink/thread.png', { centerX: 0, top: 6 }),
  label('heading', { cn: '终于见面啦！', en: 'Nice to meet you!' }, { ...centred, top: 352 }),
  moved(
    FACE,
    panel(
      { x: 155, y: 524, width: 250, height: 240, ...middle },
      playerHead({ var: 'headPartner', size: 120, x: 65, y: 30 }),
      label('heading', '', { var: 'labPartner', ...centred, top: 178, fontSize: 28 }),
    ),
  ),
  moved(
    GIFT,
    panel(
      { x: 433, y: 524, width: 250, height: 240, ...middle },
      box({ var: 'rewards', x: 61, y: 26 }, slot()),
      label('body', '', { var: 'popularitySum', ...centred, top: 182, color: colors.good }),
    ),
  ),
  button('primary', { cn: '领取', en: 'Claim' }, { var: 'btnGet', centerX: 0, bottom: 8, width: 300 }),
);

const pop = (start: number) => {
  // The first key holds the size at 0 until `start`; without it the growth would begin at frame 0.
  // `pop(10)` therefore grows from frame 10 to 30 and `pop(26)` from 26 to 46, so the gift follows
  // the face.
  const size = move(0, [start, 0], [start + 20, 1, 'backOut']);
  return { scaleX: size, scaleY: size };
};
const beat = (to: number, frames: number) => {
  // Two pulses and a rest. With 80 frames the peaks fall on 12 and 36, the size is back at 1 on 24
  // and 48, and the last key stretches the rest to frame 80. Starting and ending at 1 lets it
  // repeat without a jump.
  const size = move(1, [frames * 0.15, to, 'quadOut'], [frames * 0.3, 1], [frames * 0.45, to, 'quadOut'], [frames * 0.6, 1], [frames, 1]);
  return { scaleX: size, scaleY: size };
};

/** The fate link: the offer to start one, its task, and the reward. */
export default popup({
  width: WIDTH + 56,
  height: 920,
  colour: 'pink',
  title: { cn: '命运牵线', en: 'Fate Link' },
  child: [offer, task, gift],
  animations: [
    timeline('loop1', { [USE]: beat(1.05, 80) }),
    // The two find each other.
    timeline('link', {
      [PARTNER]: { x: move(-90, [26, 0, 'backOut']), alpha: move(0, [12, 1]) },
      [OWN]: { x: move(500, [26, 410, 'backOut']), alpha: move(0, [12, 1]) },
      [HEART]: pop(20),
    }),
    timeline('loop3', { [HEART]: beat(1.07, 80) }),
    timeline('get', { [FACE]: pop(10), [GIFT]: pop(26) }),
  ],
});
