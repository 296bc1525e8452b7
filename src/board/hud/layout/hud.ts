import type { Words } from '#content/Words';
import type { LayoutAnimation, PageLayout } from '#engine';
import { badge, box, colors, image, label, mask, middle, move, moved, type Piece, scaled, timeline } from '#ui/kit';

/** The files that the code of both HUDs uses. */
export const HUD_ASSETS = ['game/icons.atlas', 'game/effect.atlas', 'game/ani/DountBoom.ani', 'game/ani/DountHit_01.ani', 'game/ani/DountHit_02.ani'];

/** Ids of the animated nodes. A page numbers its own from 20. */
const [MASK, TIME, COMBO, FLASH, FLASH_2, FRUIT, LIGHT] = [1, 10, 11, 12, 13, 14, 15];

/** The player's strength, in a ring that fills while the next point regenerates. */
const strength = box(
  { name: 'donut_num', x: 22, y: 1078, width: 196, height: 96 },
  image('game/common/chip.png', { x: 44, y: 23, width: 150, height: 50 }),
  box({ var: 'cntText', x: 96, y: 26, width: 94, height: 40 }),
  image('game/hud/strength.png'),
  image('game/hud/strength_ring.png', { name: 'tf', var: 'strengthRing', x: 8, y: 8 }),
  moved(
    LIGHT,
    image('game/effect/glow.png', {
      ...middle,
      var: 'boxLight',
      x: 48,
      y: 48,
      blendMode: 'lighter',
      visible: false,
    }),
  ),
  image('game/icons/strength.png', {
    ...middle,
    name: 'donut',
    var: 'donutImg',
    x: 48,
    y: 47,
    width: 60,
    height: 60,
  }),
  badge({ var: 'costBadge', x: 68, y: -8, visible: false }, { text: 'x2', fontSize: 22 }),
  box({ name: 'bg', var: 'strengthArea', width: 196, height: 96, mouseEnabled: true }),
);

const countdown = (name: string, text: Words, y: number): Piece[] => [
  label('body', text, { x: 26, y, width: 150, color: colors.cream }),
  label('number', '00:00:00', { var: name, right: 26, y: y - 2, width: 140, stroke: 0, align: 'right' }),
];

/** The countdown until strength regenerates. */
const times = box(
  { var: 'timeBox', x: 30, y: 1066, width: 360, height: 128, anchorY: 1, visible: false },
  image('game/common/tip.png', { left: 0, right: 0, top: 0, bottom: 0 }),
  ...countdown('nextTime', { cn: '下一点', en: 'Next +1 in' }, 22),
  ...countdown('allTime', { cn: '全部恢复', en: 'Full in' }, 70),
);

const combo = box(
  { ...middle, var: 'comboLabelBox', name: 'comboLabelBox', x: 545, y: 770, width: 300, height: 80, rotation: -7, visible: false },
  {
    type: 'Label',
    props: { var: 'comboLabel', font: 'font_combo', scaleX: 0.85, scaleY: 0.85, centerX: 0, centerY: 0 },
  },
);

const flash = (colour: 'gold' | 'green', compId: number): Piece =>
  moved(compId, image(`game/hud/flash_${colour}.png`, { ...middle, x: 360, y: 760, alpha: 0, blendMode: 'lighter' }));

/** A streak of light shoots up to the wheel. */
const slash = (name: string, target: number): LayoutAnimation =>
  timeline(name, {
    [target]: {
      y: move(860, [14, 600, 'quadOut']),
      scaleY: move(0.4, [6, 1.2], [14, 0.7]),
      scaleX: move(1.4, [14, 0.3]),
      alpha: move(1, [5, 1], [14, 0]),
    },
  });

/** The fruit comes off the wheel towards the player and turns away to one side. */
const fruit = (name: string, side: number): LayoutAnimation =>
  timeline(name, {
    [FRUIT]: {
      x: move(0, [12, side * 60, 'quadOut'], [30, side * 84], [48, side * 210, 'quadIn']),
      y: move(0, [12, 96, 'backOut'], [30, 104], [48, 330, 'quadIn']),
      rotation: move(0, [12, side * 14, 'quadOut'], [30, side * -6, 'quadInOut'], [48, side * 120, 'quadIn']),
      ...scaled(move(0.5, [12, 1.7, 'backOut'], [30, 1.6], [48, 0.6, 'quadIn'])),
      alpha: move(0, [2, 1], [40, 1], [48, 0]),
    },
  });

const OPEN = 11;

interface HudParts {
  /** Placed in the board's coordinates. */
  field: Piece[];
  /** Placed on the page, above the field. */
  page: Piece[];
  animations?: LayoutAnimation[];
}

/** A board's HUD: strength and hit effects, and the board's own parts. `field` is aligned with the board on every screen size. */
export const hudPage = ({ field, page, animations = [] }: HudParts): PageLayout<Words> => ({
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    mask({ var: 'blackBg', visible: false }),
    box(
      { var: 'field', centerX: 0, width: 720, height: 1280 },
      flash('gold', FLASH),
      flash('green', FLASH_2),
      box({ name: 'fruit', x: 360, y: 560 }, moved(FRUIT, image('game/board/fruit_apple.png', { var: 'fruitImage', ...middle, alpha: 0 }))),
      moved(COMBO, combo),
      ...field,
      strength,
      moved(TIME, times),
    ),
    ...page,
  ],
  animations: [
    timeline('donut_num', {
      [MASK]: { alpha: move(0, [OPEN, 0.5]) },
      [TIME]: { ...scaled(move(0.5, [OPEN, 1, 'backOut'])), alpha: move(0, [6, 1], [OPEN, 1]) },
    }),
    timeline('combo', {
      [COMBO]: {
        ...scaled(move(1.5, [8, 0.92, 'quadOut'], [13, 1])),
        alpha: move(0.3, [4, 1], [56, 1], [70, 0]),
      },
    }),
    slash('daoguangAni', FLASH),
    slash('daoguangAni2', FLASH_2),
    fruit('fruitget01', -1),
    fruit('fruitget02', 1),
    fruit('fruitget03', -0.3),
    timeline('lightAni', {
      [LIGHT]: { ...scaled(move(0.2, [10, 0.6, 'quadOut'], [24, 0.7])), alpha: move(1, [10, 1], [24, 0]) },
    }),
    ...animations,
  ],
});
