import type { Keyframe } from '#engine';
import { image, label, middle, move, moved, type Piece } from '#ui/kit';

// The gate and the terrace as `game/summon/grove.jpg` shows them, in the page's coordinates.
export const GATE = { x: 360, y: 440, size: 400 };
export const TERRACE = { x: 360, y: 848 };

// Ids of the animated nodes that both kinds of tabs share.
export const [SWIRL, RUNES, GATE_GLOW, PILLAR, CIRCLE, FLASH] = [10, 11, 12, 13, 14, 15];

const GATE_PLACE = { x: GATE.x, y: GATE.y };

const gatePart = (skin: 'runes' | 'swirl', size: number): Piece =>
  image(`game/summonParts/${skin}.png`, {
    var: skin === 'runes' ? 'gateRunes' : 'gateSwirl',
    ...GATE_PLACE,
    width: size,
    height: size,
    ...middle,
    blendMode: 'lighter',
  });

/** The light in the gate, and the sign on the terrace that lights up for a summons. Code tints them. */
export const gate: Piece[] = [
  moved(SWIRL, gatePart('swirl', GATE.size)),
  moved(RUNES, gatePart('runes', GATE.size - 20)),
  moved(
    GATE_GLOW,
    image('game/effect/glow.png', { var: 'gateGlow', ...GATE_PLACE, width: 900, height: 900, ...middle, blendMode: 'lighter', alpha: 0 }),
  ),
  {
    type: 'Box',
    props: { ...TERRACE, scaleY: 0.27 },
    child: [
      moved(CIRCLE, image('game/summonParts/runes.png', { var: 'circle', width: 600, height: 600, ...middle, blendMode: 'lighter', alpha: 0 })),
    ],
  },
];

/** The column of light in front of everything, and the flash. */
export const lights: Piece[] = [
  moved(
    PILLAR,
    image('game/summonParts/pillar.png', {
      var: 'pillar',
      x: TERRACE.x,
      y: TERRACE.y + 20,
      width: 420,
      height: 1100,
      anchorX: 0.5,
      anchorY: 1,
      blendMode: 'lighter',
      alpha: 0,
    }),
  ),
  moved(FLASH, image('game/common/white.png', { width: 4000, height: 4000, centerX: 0, centerY: 0, alpha: 0 })),
];

/** The gate's slow turning, for as long as the page is open. */
export const turning: Record<number, Record<string, Keyframe[]>> = {
  [SWIRL]: { rotation: move(0, [720, 360]) },
  [RUNES]: {
    rotation: move(0, [720, -120]),
    alpha: move(0.35, [180, 0.7, 'quadInOut'], [360, 0.35, 'quadInOut'], [540, 0.7, 'quadInOut'], [720, 0.35, 'quadInOut']),
  },
};

/** How many bones the player has, and how many are needed. */
export const boneCount = (text: string, icon: string, y: number): Piece =>
  image(
    'game/common/chip.png',
    { x: 275, y, width: 170 },
    image('game/getprops/icon_gutou_ssss.png', { var: icon, width: 60, height: 60, left: -10, centerY: 0 }),
    label('number', '', { var: text, stroke: 0, left: 50, right: 16, top: 2, height: 42, align: 'center', valign: 'middle' }),
  );
