/*
 * Describes the greeting page as data: a banner, texts, four heads, two reward slots and a claim
 * button, with fireworks laid over them. The timelines find their pieces by number, so a number
 * given to `moved` must match a key in a timeline. The pieces with a `var` are those that the
 * view's code reaches by name.
 */
import { banner, box, button, image, label, move, moved, type Piece, playerHead, popup, slot, timeline } from '#ui/kit';

export const path = 'game/returnPlayer/ReturnReward';
export const bundle = 'RetRewardGift';
export const assets = ['game/returning.atlas', 'game/getprops.atlas', 'game/icons.atlas'];

/** The fireworks: where each bursts, when, and its colour. */
const BURSTS = [
  [90, 110, 8, '#ffe14d'],
  [580, 70, 20, '#ff8fc0'],
  [200, 20, 34, '#8fe3ff'],
  [470, 130, 46, '#b8ff9a'],
] as const;
/**
 * The four bursts take the numbers 10 to 13, and the gifts have 20. More than ten bursts would run
 * into it.
 */
const [FIRST_BURST, GIFTS] = [10, 20];

const burst = ([x, y, , tint]: (typeof BURSTS)[number], i: number): Piece =>
  moved(FIRST_BURST + i, image('game/returning/firework.png', { x, y, tint, anchorX: 0.5, anchorY: 0.5, alpha: 0 }));

/**
 * Heads are 96 wide and start 128 apart, so the fourth spans 384 to 480 and ends flush with its
 * box.
 */
const head = (n: number): Piece => box({ name: `boxHead${n}`, x: (n - 1) * 128, width: 96, height: 96 }, playerHead({ name: 'imgHead', size: 92 }));

/**
 * A burst that starts at 8 grows until 30, is fully visible from 12 to 24 and has faded out at 42.
 * The last one starts at 46 and is gone at 80.
 */
const flash = (start: number) => {
  const size = move(0.2, [start, 0.2], [start + 22, 1.5, 'quadOut']);
  return { scaleX: size, scaleY: size, alpha: move(0, [start, 0], [start + 4, 1], [start + 16, 1], [start + 34, 0]) };
};
/**
 * Ends at the scale it began with, so the loop repeats without a jump.
 */
const pulse = move(1, [30, 1.04, 'quadInOut'], [60, 1, 'quadInOut']);

/** Greets a player who has been away, with a reward. */
export default popup({
  width: 644,
  height: 880,
  colour: 'pink',
  close: false,
  title: { cn: '欢迎回家！', en: 'Welcome Home!' },
  child: [
    banner('game/returning/party.png', { centerX: 0, top: 6 }),
    label('heading', '', { var: 'leave_time', left: 10, right: 10, top: 318, align: 'center', fontSize: 26 }),
    label('body', { cn: '大家都很想你', en: 'Everybody has missed you' }, { left: 10, right: 10, top: 360, align: 'center' }),
    box({ var: 'heads', centerX: 0, top: 404, width: 480, height: 96 }, ...[1, 2, 3, 4].map(head)),
    moved(GIFTS, box({ var: 'rewards', x: 294, y: 584, width: 290, height: 130, anchorX: 0.5, anchorY: 0.5 }, slot(), slot({ x: 160 }))),
    button('primary', { cn: '领取', en: 'Claim' }, { var: 'get_reward_btn', centerX: 0, bottom: 4, width: 300 }),
  ],
  over: [box({ var: 'lihua_box', y: -40, width: 644, height: 300, mouseEnabled: false }, ...BURSTS.map(burst))],
  animations: [
    timeline('lihua_open', Object.fromEntries(BURSTS.map(([, , start], i) => [FIRST_BURST + i, flash(start)]))),
    timeline('loop', { [GIFTS]: { scaleX: pulse, scaleY: pulse } }),
  ],
});
