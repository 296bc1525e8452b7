/** Layout pieces for the components of `#dogs/widgets`. */
import type { PicturePath } from '#content/art/paths';
import { box, button, colors, image, label, type Piece, type Props, row } from '#ui/kit';

/** The atlases that the components draw from in code. Add them to the `assets` of a page that shows dogs. */
export const dogAssets = [
  'game/commonDog.atlas',
  'game/commonDog/trait.atlas',
  'game/dogGrades.atlas',
  'game/dogheads.atlas',
];

const CENTRED = { left: 0, right: 0, align: 'center' } as const;

/** A grade's emblem, anchored at its centre. Code fills it with `showGrade`. */
export function gradeEmblem(width: number, props: Props<'Image'> = {}): Piece {
  return {
    type: 'Image',
    props: { name: 'score', width, height: (width * 220) / 320, anchorX: 0.5, anchorY: 0.5, ...props },
  };
}

/** A trait, 132 wide and 150 high, or 184 with its `worth` below. With `shortcutIcon`, scale it down to a small icon. */
export function traitTile({
  worth = false,
  ...props
}: Props<'uibehavior.PetCharBox'> & { worth?: boolean } = {}): Piece {
  const share = label('heading', '', {
    name: 'labValue01',
    ...CENTRED,
    top: 152,
    fontSize: 26,
    color: colors.gold,
    visible: false,
  });
  return {
    type: 'uibehavior.PetCharBox',
    props: { width: 132, height: worth ? 184 : 150, ...props },
    child: [
      image('game/commonDog/trait/icon_trait_7.png', { name: 'bg' }),
      {
        type: 'Image',
        props: { name: 'iconLv', x: 22, y: props.shortcutIcon ? 22 : 18, width: 88, height: 88 },
      },
      { type: 'Image', props: { name: 'leave1', x: 2, y: -8, width: 128, height: 30 } },
      image('game/commonDog/trait/icon_label_1.png', {
        name: 'bgName',
        x: 4,
        y: 106,
        width: 124,
        height: 44,
      }),
      label('number', '', {
        name: 'name',
        ...CENTRED,
        left: 10,
        right: 10,
        top: 107,
        height: 40,
        fontSize: 24,
        stroke: 6,
      }),
      ...(worth ? [share] : []),
    ],
  };
}

/** A purity ring, 140 across. Code writes its label `labPer`. */
export function purityRing(props: Props<'uibehavior.PetRatioProgress'> = {}): Piece {
  return {
    type: 'uibehavior.PetRatioProgress',
    props: { width: 140, height: 140, progressImg: 'ring', ...props },
    child: [
      image('game/commonDog/img_dial.png'),
      image('game/commonDog/img_ring.png', { name: 'ring', width: 140, height: 140 }),
      label('heading', '', { name: 'labPer', ...CENTRED, left: 30, right: 30, top: 41, fontSize: 32 }),
      label('caption', { cn: '纯度', en: 'Purity' }, { ...CENTRED, top: 77, fontSize: 18 }),
    ],
  };
}

function figure(): Piece[] {
  return [
    image('game/commonDog/img_label_4.png', { name: 'priceBg', centerX: 0, width: 300, height: 64 }),
    image('game/icons/worth.png', { centerX: -146, y: -4, width: 70, height: 70 }),
    {
      type: 'Label',
      props: {
        name: 'labValue01',
        centerX: 12,
        y: 2,
        width: 260,
        height: 56,
        align: 'center',
        valign: 'middle',
      },
    },
  ];
}

/** A worth on its plate, 360 wide and 64 high. */
export function worthPlate(props: Props<'uibehavior.PetBreedPrice'> = {}, ...more: Piece[]): Piece {
  return {
    type: 'uibehavior.PetBreedPrice',
    props: { width: 360, height: 64, ...props },
    child: [...figure(), ...more],
  };
}

/** Low grades lie close together, so the marks alternate above and below the bar, and the first four lean apart. */
function gradeMark(grade: number): Piece {
  const side = grade % 2 ? -1 : 1;
  const x = grade > 4 ? 0 : grade > 2 ? 10 : -10;
  const pin = { x: -2, y: -14, width: 4, height: 28, visible: false };
  return box(
    { name: `evaluateBox${grade}`, y: 14 },
    image('game/effect/glow.png', {
      name: 'now',
      x: x - 44,
      y: side * 30 - 44,
      width: 88,
      height: 88,
      visible: false,
    }),
    image('game/common/black.png', { name: 'next', ...pin, alpha: 0.45 }),
    gradeEmblem(220, { name: 'evaluateImg', x, y: side * 32 }),
  );
}

function worthTrack(width: number, y: number, marks: Piece[] = []): Piece[] {
  const fill = image('game/common/bar_yellow.png', {
    name: 'pricePb',
    x: 6,
    y: y + 6,
    width: width - 12,
    height: 28,
  });
  const bar = { type: 'ProgressBar', props: { ...fill.props, value: 0 }, child: marks } as Piece;
  return [image('game/common/bar.png', { y, width }), bar];
}

/** A worth above its bar: 116 high, or 160 with the grades' `marks`. */
export function worthBar({
  marks = false,
  width = 560,
  ...props
}: Props<'uibehavior.PetBreedPrice'> & { marks?: boolean } = {}): Piece {
  const track = marks
    ? worthTrack(
        width,
        100,
        Array.from({ length: 10 }, (_, i) => gradeMark(i + 1)),
      )
    : worthTrack(width, 74);
  return worthPlate({ width, height: marks ? 160 : 116, ...props }, ...track);
}

/** A worth's bar alone, 40 high, for a page that writes the figure elsewhere. */
export function worthBarOnly({ width = 560, ...props }: Props<'uibehavior.PetBreedPrice'>): Piece {
  return {
    type: 'uibehavior.PetBreedPrice',
    props: { width, height: 40, ...props },
    child: worthTrack(width, 0),
  };
}

/** A dog as a list row, 150 high: head, grade, name, purity, worth and traits. The right 130 are free for `more`. */
export function dogRow(
  { width = 580, ...props }: Props<'uibehavior.PetBreedInfoBox'> = {},
  ...more: Piece[]
): Piece {
  const small = { shortcutIcon: true, scaleX: 0.34, scaleY: 0.34, y: 84, mouseEnabled: false };
  return {
    type: 'uibehavior.PetBreedInfoBox',
    props: { width, height: 150, ...props },
    child: [
      row('plain', { width, height: 150 }),
      image('game/commonDog/frame_lv1.png', {
        name: 'frame',
        x: 12,
        y: 10,
        width: 160,
        height: 164,
        scaleX: 0.78,
        scaleY: 0.78,
      }),
      { type: 'Image', props: { name: 'Puppy01', x: 27, y: 20, width: 94, height: 94 } },
      gradeEmblem(104, { x: 118, y: 110 }),
      label('heading', '', { name: 'name', x: 170, y: 14, width: width - 430, fontSize: 28 }),
      label('caption', '', { name: 'labPer', x: width - 256, y: 20, width: 120, align: 'right' }),
      label('heading', '', {
        name: 'labValue01',
        x: 170,
        y: 50,
        width: width - 310,
        fontSize: 24,
        color: colors.gold,
      }),
      ...[0, 1, 2, 3].map((i) => traitTile({ name: `btnOdds0${i + 1}`, x: 170 + i * 50, ...small })),
      ...more,
    ],
  };
}

/** The bubble of an `EarnFoodBubble`, above a card's bottom bar. The page's timeline `qipao` pops it up. */
export function earnFoodBubble(): Piece {
  return image(
    'game/common/speech.png',
    {
      var: 'earnFoodBox',
      x: 302,
      y: 4,
      anchorX: 0.5,
      anchorY: 1,
      width: 420,
      height: 230,
      visible: false,
      mouseEnabled: true,
    },
    label(
      'body',
      { cn: '狗粮不够？请好友帮帮忙', en: 'Out of dog food? Ask your friends' },
      { ...CENTRED, left: 24, right: 24, top: 24 },
    ),
    label('caption', '', { var: 'normalNum', ...CENTRED, top: 62 }),
    button(
      'secondary',
      { cn: '求助好友', en: 'Ask friends' },
      { var: 'unlockBtn', size: 'medium', width: 240, centerX: 0, y: 100 },
    ),
  );
}

/** The atlases of a page with `dogTile`s. */
export const tileAssets = [...dogAssets, 'game/dogLevels.atlas'];

/**
 * A dog on a small card, 160 by 196: head, grade, label trait, kind, level and rank, or an empty place. Code fills it
 * with `showDogTile`.
 */
export function dogTile(props: Props<'Box'> = {}, ...more: Piece[]): Piece {
  const letters = { ...CENTRED, left: 8, right: 8, top: 0, fontSize: 22, stroke: 5 };
  return box(
    { width: 160, height: 196, ...props },
    image('game/commonDog/frame_lv1.png', { name: 'bg' }),
    { type: 'Image', props: { name: 'Puppy01', x: 20, y: 24, width: 120, height: 120 } },
    image('game/commonDog/trait/icon_label_1.png', {
      name: 'imgTezhi',
      x: 18,
      y: 146,
      width: 124,
      height: 44,
    }),
    label('number', '', {
      name: 'labTezhi',
      ...letters,
      left: 22,
      right: 22,
      top: 147,
      height: 40,
      fontSize: 28,
    }),
    gradeEmblem(104, { name: 'imgLv', x: 118, y: 20 }),
    image('game/commonDog/trait/icon_kind_tint.png', { name: 'imgKind', x: 4, y: 62, visible: false }),
    image(
      'game/dogLevels/frame_7.png',
      { name: 'frameDengji', y: 112, visible: false },
      label('number', '', { name: 'labDengji', ...letters, height: 34 }),
    ),
    image(
      'game/common/plate_gold.png',
      { name: 'boxRanking', y: -2, width: 96, scaleX: 0.66, scaleY: 0.66, visible: false },
      image('game/icons/crown.png', { x: -6, y: -4, width: 48, height: 48 }),
      label('heading', '', { name: 'labRanking', ...CENTRED, left: 42, right: 10, top: 2 }),
    ),
    ...more,
  );
}

/** A whole adult, anchored at its feet. Code sets its skin; the page needs `game/dogs.atlas`. */
export function sittingDog(width: number, props: Props<'Image'>): Piece {
  return { type: 'Image', props: { width, height: (width * 340) / 300, anchorX: 0.5, anchorY: 1, ...props } };
}

/** A `sittingDog` that can wear clothes. */
export function dressedDog(...args: Parameters<typeof sittingDog>): Piece {
  return { ...sittingDog(...args), type: 'uibehavior.PetClothesImage' } as Piece;
}

/** The wall of a room. Mirrored copies beside it fill screens that are wider than a phone's. */
export function roomWall(skin: PicturePath, props: Props<'Box'> = {}): Piece {
  const [width, height] = [720, 1600];
  const wall = (side: number) =>
    image(skin, { x: width * (side + 0.5), width, height, anchorX: 0.5, scaleX: side ? -1 : 1 });
  return box({ width, height, centerX: 0, centerY: 0, ...props }, ...[-1, 0, 1].map(wall));
}
