/*
 * Lays out the level counter with its dots, the rack of remaining knives, and the keyframes for
 * reaching a level. The dot and the knife are separate hidden pieces, apart from the boxes they
 * belong to. Both show their state through a child named light, which covers a dark image of the
 * same size.
 */
import { box, colors, image, label, middle, move, moved, type Piece, scaled, textStyles, timeline } from '#ui/kit';

const [RING, GLOW, LEVEL] = [20, 21, 22];
/**
 * The ring and the glow are invisible at rest. Their timelines end at alpha 0 again, so nothing
 * has to hide them afterwards.
 */
const light = { ...middle, alpha: 0, blendMode: 'lighter' } as const;

const digits = { ...textStyles.number, fontSize: 50, stroke: 9, color: '#ffe784', align: 'center', valign: 'middle' } as const;

/**
 * The laurels are children of the number, so they grow with it when a timeline scales it. They
 * stand about 50 to either side of its middle (16.5), and the right one is the left one mirrored.
 */
const counter: Piece = {
  type: 'Label',
  compId: LEVEL,
  props: { name: 'level', text: '1', ...digits, ...middle, x: 124, y: 36, width: 33, height: 60 },
  child: [
    image('game/levels/laurel.png', { name: 'left', ...middle, x: -34, y: 32 }),
    image('game/levels/laurel.png', { name: 'right', ...middle, x: 66, y: 32, scaleX: -1 }),
  ],
};

/** The main level between two laurels, above a dot for each sub-level. */
export const track = box(
  { var: 'box_bottom', name: 'box_bottom', x: 236, y: 1088, width: 248, height: 100, visible: false },
  image('game/levels/plaque.png'),
  image('game/levels/plaque.png', { name: 'frame', alpha: 0, blendMode: 'lighter' }),
  moved(GLOW, image('game/effect/glow.png', { ...light, x: 124, y: 36 })),
  label('number', { cn: '关卡', en: 'LEVEL' }, { fontSize: 20, stroke: 6, color: colors.cream, left: 60, right: 60, y: -13, align: 'center' }),
  counter,
  box({ name: 'point', ...middle, x: 124, y: 76, width: 13, height: 13, scaleX: 1.7, scaleY: 1.7 }),
  box({ var: 'pointEffect' }, moved(RING, image('game/effect/ring.png', light))),
);

export const dot = box(
  { name: 'pointItem', width: 13, height: 13, visible: false },
  image('game/levels/dot.png', { width: 13, height: 13 }),
  image('game/levels/dot_lit.png', { name: 'light', width: 13, height: 13 }),
);

/** The remaining throws, in a rack beside the ready knife. The rack grows upwards with the wheel's knives. */
export const knives = box(
  { name: 'knife', x: 452, y: 1046, visible: false },
  image('game/common/panel_dark.png', { name: 'rack', anchorY: 1, x: -38, y: 22, width: 76, alpha: 0.8 }),
);

/**
 * Shared by both images of a knife, so that the bright one covers the spent one exactly until it
 * is hidden.
 */
const mark = { ...middle, rotation: -90, scaleX: 0.85, scaleY: 0.95 } as const;

export const knife = box(
  { name: 'knifeItemNew', visible: false },
  image('game/hud/knife_gone.png', mark),
  image('game/hud/knife.png', { name: 'light', ...mark }),
);

/**
 * The ring closes in on its point and vanishes at frame 20. In the second timeline the number
 * swells to 1.6 and returns to its own size, while the glow spreads and fades.
 */
export const trackAnimations = [
  timeline('reach', { [RING]: { ...scaled(move(0.6, [20, 0.08, 'quadIn'])), alpha: move(0, [8, 1], [19, 1], [20, 0]) } }),
  timeline('reach_2', {
    [LEVEL]: scaled(move(1, [8, 1.6, 'quadOut'], [30, 1, 'backOut'])),
    [GLOW]: { ...scaled(move(0.3, [36, 1.3, 'quadOut'])), alpha: move(0, [4, 1], [36, 0]) },
  }),
];
