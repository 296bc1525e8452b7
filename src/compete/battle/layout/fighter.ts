/*
 * Describes the box of one fighter as a tree of pieces: shadow, dog, HP bars and texts. Both sides
 * share the layout, and `side` decides the mirroring, the bar's colour and where the notes stand.
 * Code such as `TraitPlate` finds the parts by their names, so a name, even the trailing space in
 * `labTezhi `, must change in both places.
 */
import { box, image, label, middle, type Piece } from '#ui/kit';

/** A fighter's box. The dog stands in its middle; the texts beside it are outside, away from the opponent. */
export const FIGHTER = { width: 150, height: 168 };
/**
 * Also the point around which the dog is mirrored. Being half the width, 75 keeps a mirrored dog
 * in place.
 */
const MIDDLE = { x: 75, y: 74 };
/**
 * Shared by both bars so that they cover each other exactly. The background adds 3 on each side:
 * it starts at 1 and is 148 wide.
 */
const BAR = { x: 4, y: 146, width: 142 } as const;

const centred = { anchorX: 0.5, anchorY: 0.5, align: 'center' } as const;

/** A dog with its bars. The drawings look to the left, so the dogs on the left are mirrored. */
export function fighter(side: 'attack' | 'defense', name: string, x: number, y: number): Piece {
  const isLeft = side === 'attack';
  // The centre of the notes: -52 on the left, 202 on the right. At 100 wide they span -102 to -2
  // or 152 to 252, which leaves a gap of 2 to the box.
  const beside = isLeft ? -52 : FIGHTER.width + 52;
  const note = { ...centred, x: beside, width: 100, valign: 'middle' } as const;
  // Later pieces lie over earlier ones, so the coloured bar covers the one for lost HP, and the
  // texts cover both. Only the inner `boxDog` is mirrored; on the outer box, the flip would turn
  // the texts around too.
  return box(
    { var: name, name, x, y, ...FIGHTER },
    image('game/dogBattle/img_yinying.png', { x: 13, y: 124 }),
    box(
      { name: 'boxDog', ...MIDDLE, width: 150, height: 148, anchorX: 0.5, anchorY: 0.5, scaleX: isLeft ? -1 : 1 },
      {
        type: 'uibehavior.PetClothesImage',
        props: { name: 'pet', x: 75, y: 146, width: 129, height: 146, anchorX: 0.5, anchorY: 0.96, autoDress: false },
      },
    ),
    image('game/dogBattle/hp_bg.png', { x: BAR.x - 3, y: BAR.y - 3, width: BAR.width + 6, height: 24 }),
    bar('pbMkinBg', 'game/dogBattle/hp_lost.png'),
    bar('pbMkinG', isLeft ? 'game/dogBattle/hp_blue.png' : 'game/dogBattle/hp_red.png'),
    label('number', '', { name: 'labPower', ...centred, x: 75, y: BAR.y + 8, width: 130, fontSize: 24, stroke: 6 }),
    label('number', '', { name: 'labLevel', ...note, y: 34, fontSize: 30, color: '#ffe784' }),
    image('game/dogBattle/img_shuxing_06.png', { name: 'imgTezhi', x: beside, y: 76, ...middle }),
    image('game/dogBattle/img_shuxing_06.png', { name: 'imgTezhi_L', x: beside, y: 76, ...middle, alpha: 0 }),
    label('number', '', { name: 'labTezhi ', ...note, x: beside, y: 75, width: 84, fontSize: 21, stroke: 5 }),
    label('number', '', { name: 'labRank', ...note, y: 116, fontSize: 21, stroke: 5 }),
    label('number', '', { name: 'labPh', ...centred, x: 75, y: 40, width: 200, fontSize: 42, stroke: 9, alpha: 0, strokeColor: '#b3261e' }),
    {
      ...label('number', '', {
        name: 'labBj',
        ...centred,
        x: isLeft ? 35 : 115,
        y: 36,
        width: 240,
        fontSize: 56,
        stroke: 11,
        color: '#ffe784',
        strokeColor: '#a01d5e',
        visible: false,
      }),
      child: [
        label(
          'number',
          { cn: '暴击', en: 'Crit!' },
          { name: 'labBj', ...centred, x: 120, y: -22, width: 200, fontSize: 36, stroke: 9, strokeColor: '#a01d5e' },
        ),
      ],
    },
  );
}

/**
 * The sides of the picture keep their width when it is stretched, so the ends of a bar stay in
 * shape.
 */
function bar(name: string, skin: 'game/dogBattle/hp_lost.png' | 'game/dogBattle/hp_blue.png' | 'game/dogBattle/hp_red.png'): Piece {
  return { type: 'ProgressBar', props: { name, skin, sizeGrid: '0,10,0,10', ...BAR, height: 18 } };
}
