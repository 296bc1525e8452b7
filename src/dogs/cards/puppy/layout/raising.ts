import { box, button, centredAt, colors, FRAME, image, label, mask, move, moved, type Piece, scaled, timeline } from '#ui/kit';
import { MASK, MASK_ALPHA } from '#ui/kit/motion';
import { grow } from '#ui/reward/layout/celebration';
import { earnFoodBubble, traitTile } from '../../../kit';
import { SHEET, TILE_X, TILE_Y } from '../../layout/parts';

// The ids of animated nodes. The first three are followed by one id per trait.
export const TILES = 20;
const [FLYING, LIGHTS] = [24, 28];
const [SHADE, WHEEL, BUTTON, BUBBLE, GIFT, LID, BURST] = [32, 33, 34, 35, 36, 37, 38];

const slotOf = (i: number) => ({ x: TILE_X[i]! + 66, y: TILE_Y + 70 });

/** The five raises as bowls, with an arrow over the next one. */
export function raiseStrip(): Piece {
  const stages = [1, 2, 3, 4, 5].map((stage) =>
    image(
      'game/icons/food.png',
      { name: `bgStage0${stage}`, x: 118 + stage * 70, y: 4, width: 60, height: 60 },
      image('game/common/arrow_up.png', { name: 'stage', x: 36, y: -8, width: 30, height: 32 }),
    ),
  );
  return image(
    'game/common/panel.png',
    { var: 'part5', x: 14, y: 722, width: SHEET - 28, height: 70 },
    label('heading', { cn: '成长', en: 'Growth' }, { x: 20, y: 19, width: 94, fontSize: 26 }),
    label('heading', '', { name: 'num', x: 116, y: 17, fontSize: 30, color: colors.gold }),
    ...stages,
  );
}

/** The raise button with its cost, the discount, and the bubble that offers to ask friends for dog food. */
export function bottomBar(): Piece {
  const cost = (name: string, x: number) =>
    label('number', '', { var: name, x, y: 10, width: 124, height: 44, align: 'center', fontSize: 26, stroke: 0 });
  return box(
    { var: 'boxBottom', y: 802, width: SHEET, height: 96 },
    image('game/common/chip.png', { x: 34, y: 24, width: 190 }),
    box({ x: 20, y: 14 }, image('game/top_num/icon_dogfood.png', { width: 64, height: 64 }), cost('textNum', 66)),
    box(
      { var: 'boxBuffNum', x: 20, y: -18, visible: false },
      image('game/commonDog/trait/icon_label_2.png', { x: 50, y: 10, width: 154, height: 44 }),
      { type: 'Image', props: { var: 'iconRankbuffTitle', x: 14, y: 4, width: 52, height: 52 } },
      label('number', '', { var: 'textNumNew', x: 66, y: 10, width: 124, height: 40, align: 'center', fontSize: 26, stroke: 6 }),
    ),
    moved(BUTTON, button('primary', { cn: '培养', en: 'Raise' }, { var: 'btnOdds', ...centredAt(416, 48), width: 340 })),
    { type: 'uibehavior.GuideBox', props: { nodeName: 'guide_puppy_raise', x: 246, width: 340, height: 96 } },
    moved(BUBBLE, earnFoodBubble()),
  );
}

/** For each trait: a copy that flies into its slot, and the light that greets it there. */
export function traitEffects(): Piece[] {
  return TILE_X.flatMap((_, i) => {
    const { x, y } = slotOf(i);
    const hidden = { ...centredAt(x, y), alpha: 0, mouseEnabled: false };
    const light = box(
      { x, y, alpha: 0, mouseEnabled: false },
      image('game/effect/glow.png', { ...centredAt(0, 0), width: 260, height: 260, blendMode: 'lighter' }),
      image('game/effect/ring.png', { ...centredAt(0, 0), tint: '#ffd84a' }),
      ...[0, 1, 2, 3, 4].map((n) => image('game/effect/star.png', centredAt(Math.sin(n * 1.257) * 104, -Math.cos(n * 1.257) * 104))),
    );
    return [moved(LIGHTS + i, light), moved(FLYING + i, traitTile({ var: `odds${i + 1}`, ...hidden }))];
  });
}

/** The wheel that picks the trait to raise. Trait n is under the needle when the wheel is at -90 n degrees. */
export function turntable(): Piece {
  const tiles = [0, 1, 2, 3].map((i) => {
    const angle = (i * Math.PI) / 2;
    const place = { ...centredAt(Math.sin(angle) * 128, -Math.cos(angle) * 128), rotation: i * 90, scaleX: 0.86, scaleY: 0.86 };
    return traitTile({ name: `btnOdds0${i + 1}`, ...place });
  });
  const wheel = box(
    { x: 360, y: 600 },
    image('game/effect/rays.png', { ...centredAt(0, 0), width: 1000, height: 1000, alpha: 0.7 }),
    box({ var: 'wheel' }, image('game/dogCards/turntable.png', centredAt(0, 0)), ...tiles),
    image('game/dogCards/needle.png', centredAt(0, -252)),
  );
  return box({ var: 'boxTurntable', width: 720, height: 1280, visible: false }, moved(SHADE, mask({ alpha: 0.55 })), moved(WHEEL, wheel));
}

export function gift(): Piece {
  return box(
    { var: 'boxGift', x: 360, y: 740, visible: false },
    moved(BURST, image('game/effect/rays.png', { ...centredAt(0, -120), width: 1300, height: 1300, blendMode: 'lighter' })),
    moved(
      GIFT,
      box({}, image('game/dogCards/gift_box.png', centredAt(0, -110)), moved(LID, image('game/dogCards/gift_lid.png', centredAt(0, -262)))),
    ),
  );
}

/** `tezhi1` to `tezhi4` light a trait's slot; `tezhi5` to `tezhi8` fly the raised trait into it. */
const traitTimelines = TILE_X.flatMap((_, i) => {
  const { x, y } = slotOf(i);
  return [
    timeline(`tezhi${i + 1}`, {
      [LIGHTS + i]: { ...scaled(move(0.5, [40, 1.3, 'quadOut'])), alpha: move(1, [14, 1], [40, 0]), rotation: move(0, [40, 40]) },
      [TILES + i]: scaled(move(1.25, [24, 1, 'backOut'])),
    }),
    timeline(`tezhi${i + 5}`, {
      [FLYING + i]: {
        x: move(330, [18, 330], [35, x, 'quadIn']),
        y: move(290, [18, 250, 'quadOut'], [35, y, 'quadIn']),
        ...scaled(move(0.2, [14, 1.35, 'backOut'], [35, 1])),
        alpha: move(0, [4, 1], [35, 1], [36, 0]),
      },
    }),
  ];
});

export const raisingTimelines = [
  ...traitTimelines,
  timeline('BtnAni', { [BUTTON]: scaled(move(1, [50, 1.04, 'quadInOut'], [100, 1, 'quadInOut'])) }),
  timeline('qipao', { [BUBBLE]: grow(0, 20) }),
  timeline('zhuanpan1', { [SHADE]: { alpha: move(0, [14, 0.55]) }, [WHEEL]: grow(0, 24) }),
  timeline('zhuanpan2', {
    [SHADE]: { alpha: move(0.55, [44, 0.55], [58, 0]) },
    [WHEEL]: scaled(move(1, [8, 1.08, 'quadOut'], [20, 1], [44, 1], [58, 0, 'quadIn'])),
  }),
  // The gift drops, rattles and bursts open, and the card springs out of it.
  timeline('open_gift', {
    // Hides the yard, where the new dog is already standing.
    [MASK]: { alpha: move(0.96, [100, 0.96], [126, MASK_ALPHA]) },
    [GIFT]: {
      y: move(-900, [22, 0, 'quadIn']),
      scaleY: move(1, [22, 1], [27, 0.76], [40, 1, 'backOut'], [78, 1], [88, 0.8], [94, 1.15]),
      rotation: move(0, [42, 0], [48, -7], [54, 7], [60, -9], [66, 9], [72, -11], [78, 0]),
      alpha: move(1, [100, 1], [112, 0]),
    },
    [LID]: { y: move(-262, [88, -262], [112, -760, 'quadOut']), rotation: move(0, [88, 0], [112, 50]) },
    [BURST]: { ...grow(88, 20), alpha: move(1, [110, 1], [126, 0]) },
    [FRAME]: grow(100, 26),
  }),
];
