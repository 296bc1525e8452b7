/*
 * Describes the crown challenge's HUD as data: a tree of pieces and the timelines that move them.
 * A piece wrapped in `moved` gets a number, and the timelines address it by that number. The `var`
 * names are the fields through which the view and its mediator reach the pieces, so renaming one
 * here breaks the code that uses it. The knife rows start hidden and without width, and are filled
 * while the game runs.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, colors, image, label, list, middle, move, moved, type Piece, playerHead, ribbon, scaled, timeline } from '#ui/kit';
import { result, resultAnimations } from './layout/result';
import { track } from './layout/track';

export const path = 'game/main/CrownChallenge';
export const bundle = 'CrownGameBase';
export const assets = ['game/sceneBg/img_main_bg02.jpg', 'game/ani/CrownChallengeAni.ani', 'game/ani/CrownHit.ani', 'game/ani/DountBoom.ani'];

/**
 * COUNT is the first of four numbers in a row, 14 to 17, one for each countdown text, so further
 * targets must stay clear of that range.
 */
const [BANNER, GAIN, PEOPLE, PLACES, COUNT] = [10, 11, 12, 13, 14];
/** The countdown's steps, and the frames that each takes. */
const COUNTDOWN = ['3', '2', '1', 'GO!'];
/**
 * At 60 frames a second this is about 667 ms, the interval at which the mediator plays the
 * countdown's sounds. The two must change together.
 */
const BEAT = 40;

/**
 * The lit picture lies over the unlit one, so toggling `light` is enough to show a knife as used.
 * Tests find it by that name too.
 */
const slot = (name: string, kind: '01' | '02') =>
  box(
    { name, width: 34, height: 70, visible: false },
    image(`game/main/crownchallenge/img_power${kind}B.png`),
    image(`game/main/crownchallenge/img_power${kind}.png`, { name: 'light' }),
  );

/**
 * The negative offsets make the panel follow the row's width: a row 100 wide gets a panel 132
 * wide. The negative `zOrder` keeps it behind the knives.
 */
const tray = image('game/common/panel_dark.png', { left: -16, right: -16, top: -6, bottom: -6, zOrder: -1, alpha: 0.8 });
const caption = { fontSize: 22, stroke: 6, left: -20, right: -20, align: 'center' } as const;

/**
 * Takes no mouse input, because it covers the board's area and would otherwise catch the presses
 * that throw knives.
 */
const field = box(
  { var: 'field', centerX: 0, width: 720, height: 1280, mouseEnabled: false },
  image('game/challenge/watcher.png', { x: 6, y: 776 }),
  box(
    { var: 'box_knife01', width: 0, centerX: 0, y: 1094, height: 70, visible: false },
    tray,
    label('number', { cn: '打中所有皇冠才能过关', en: 'Hit every crown to pass' }, { ...caption, left: -100, right: -100, y: -36 }),
  ),
  box(
    { var: 'box_knife02', width: 0, right: 40, y: 950, height: 70, visible: false },
    tray,
    label('number', { cn: '备用飞刀', en: 'Spare knives' }, { ...caption, y: -36 }),
  ),
  moved(
    GAIN,
    box(
      { var: 'img_add', ...middle, width: 100, height: 70, visible: false },
      image('game/main/crownchallenge/img_power02.png'),
      label('number', '', { var: 'lab_add', x: 38, y: 12, fontSize: 40 }),
    ),
  ),
  moved(
    PEOPLE,
    box(
      { var: 'box_people', y: 690, width: 720, height: 150, visible: false },
      label('number', { cn: '超越了', en: 'You overtook' }, { left: 0, right: 0, align: 'center' }),
      list(
        { var: 'list_players', centerX: 0, y: 44, width: 120, height: 116 },
        box({ width: 120, height: 116 }, playerHead({ name: 'img_head', size: 96, x: 12, y: 10 })),
      ),
    ),
  ),
  ...COUNTDOWN.map((text, i) =>
    moved(
      COUNT + i,
      label('title', text, { ...middle, x: 360, y: 770, width: 400, fontSize: 150, stroke: 22, color: '#ffe784', align: 'center', alpha: 0 }),
    ),
  ),
);

const rank: Piece[] = [
  { type: 'Button', props: { var: 'btn_rank', skin: 'game/icons/rank.png', right: 24, top: 12 } },
  image(
    'game/common/chip.png',
    { var: 'top_btn3', right: 8, top: 108, width: 132, visible: false },
    label('caption', { cn: '排名', en: 'No.' }, { name: 'lab_msg', x: 14, y: 10, width: 46, color: colors.cream, align: 'center' }),
    label('number', '', { name: 'lab_num', x: 60, y: 6, width: 58, stroke: 0, align: 'center' }),
  ),
  moved(
    PLACES,
    box(
      { var: 'box_surpass', right: 20, top: 160, width: 110, height: 48, visible: false, mouseEnabled: false },
      image('game/common/arrow_up.png', { width: 44, height: 44 }),
      label('number', '', { var: 'lab_surpass', x: 48, y: 2, width: 62, fontSize: 36, color: '#b9ec72' }),
    ),
  ),
];

/**
 * Step i starts at frame 1 + 40i. For "GO!", i is 3: it starts at frame 121 at double size,
 * reaches normal size at 133, is opaque from 126 to 151 and gone at 161. A step ends on the frame
 * where the next begins, so two texts never show together. The first key repeats the starting
 * value, which keeps a waiting text invisible until its turn.
 */
const beat = (i: number) => {
  const start = 1 + i * BEAT;
  return {
    ...scaled(move(2, [start, 2], [start + 12, 1, 'backOut'])),
    alpha: move(0, [start, 0], [start + 5, 1], [start + BEAT - 10, 1], [start + BEAT, 0]),
  };
};
/**
 * Shared by `chaoyue` and `surpass`. The fade from frame 80 to 96 matches the frames in which
 * `chaoyue` slides the overtaken players out.
 */
const appear = move(0, [8, 1], [80, 1], [96, 0]);

/** The crown challenge's HUD. `field` is aligned with the board on every screen size. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    field,
    moved(BANNER, ribbon({ var: 'level' }, { skin: 'game/common/ribbon_purple.png', name: 'box_bottom', centerX: 0, y: 10, width: 420 })),
    box({ var: 'box_click', centerX: 0, centerY: 0, width: 4000, height: 4000, mouseEnabled: true, visible: false }),
    track,
    result,
    { type: 'Button', props: { var: 'btn_back', skin: 'game/common/btn_back.png', left: 24, top: 20 } },
    ...rank,
    slot('levelKnife', '01'),
    slot('savedKnife', '02'),
  ],
  animations: [
    timeline('open', { [BANNER]: { y: move(-140, [22, 10, 'backOut']) } }),
    timeline('daojishi', Object.fromEntries(COUNTDOWN.map((_, i) => [COUNT + i, beat(i)]))),
    timeline('power', {
      [GAIN]: { x: move(360, [28, 590, 'quadInOut']), y: move(1110, [14, 880, 'quadOut'], [28, 985, 'quadIn']), alpha: move(1, [24, 1], [28, 0]) },
    }),
    timeline('chaoyue', { [PEOPLE]: { x: move(240, [16, 0, 'backOut'], [80, 0], [96, -240, 'quadIn']), alpha: appear } }),
    timeline('surpass', { [PLACES]: { alpha: appear } }),
    ...resultAnimations,
  ],
} satisfies PageLayout<Words>;
