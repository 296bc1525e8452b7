/*
 * Builds the pieces that the donut pages are made of: a list of cells, the progress bar with its
 * stars, the card for a new donut, and the chip for inspiration. The pieces hold no data. Parts of
 * a cell have a `name`, by which the drawing code looks them up, while parts of the card have a
 * `var`. The card's moving parts also carry numeric ids, which connect them to the tracks of
 * `newDonutTimelines`, so ids and tracks must change together.
 */
import {
  bar,
  box,
  button,
  chip,
  image,
  label,
  list,
  middle,
  move,
  moved,
  type Piece,
  type Props,
  type Text,
  timeline,
} from '#ui/kit';

/**
 * Three cells and two gaps of 6 take 3 * 208 + 12 = 636, which fits the list's default width of
 * 640. At 210 a row would need 642.
 */
const CELL = { width: 208, height: 318 } as const;

/** A donut under its glass cover, with its buttons. Code fills it with `showDonut`. */
function donutCell(canPick: boolean): Piece {
  const small = { size: 'small', width: 96 } as const;
  // The label starts empty because `showPickableDonut` sets its text and colour, and the button's
  // skin, for each donut. It finds both by the names given here, so a renamed part must be renamed
  // there too.
  const pick: Piece = {
    type: 'Button',
    props: {
      name: 'btnPick',
      skin: 'game/main_mengwu/btn_mengwu02.png',
      sizeGrid: '32,49,38,49',
      x: 4,
      y: 236,
      width: 116,
      height: 62,
    },
    child: [
      label('heading', '', {
        name: 'labelPick',
        left: 8,
        right: 8,
        top: 12,
        height: 32,
        align: 'center',
        valign: 'middle',
        fontSize: 24,
      }),
    ],
  };
  // Beside the pick button it runs from x 118 to 206, inside the cell's 208. Alone it is 120 wide
  // from x 44, which puts its middle at 104, straight below the donut's.
  const share = button(
    'secondary',
    { cn: '分享', en: 'Share' },
    { name: 'btnShare', ...small, x: canPick ? 118 : 44, y: 236, width: canPick ? 88 : 120 },
  );
  // The cover comes after the donut so that it lies over it.
  return box(
    { ...CELL, width: canPick ? CELL.width : 206 },
    { type: 'Image', props: { name: 'imgDonut', x: 104, y: 112, width: 120, height: 120, ...middle } },
    image('game/main_mengwu/icon_glass_cover_r.png', {
      name: 'imgLevel',
      x: 4,
      y: 8,
      width: 200,
      height: 220,
    }),
    ...(canPick ? [pick] : []),
    share,
  );
}

/** A scrolling list of donuts, three in a row. */
export const donutList = (props: Props<'List'>, canPick = true): Piece =>
  list(
    {
      width: 640,
      gapX: 6,
      extraCellOffset: 50,
      elasticBackTime: 150,
      elasticDistance: 50,
      selectable: true,
      ...props,
    },
    donutCell(canPick),
  );

/** How much of the collection the player has, and the stars that it has brought. `left` is kept free. */
export const collected = (width: number, left = 24): Piece[] => [
  bar(
    'pink',
    { x: left, y: 22, width: width - 166 - left },
    { var: 'progressCollect', value: 0 },
    { var: 'labelSchedule' },
  ),
  chip('game/common/star.png', { x: width - 146, y: 18, width: 122 }, { var: 'labelStarNum' }),
];

/**
 * A part gets its id through `moved` or `compId`, and the timelines use the same number as the key
 * of its track. A part with another id would stand still.
 */
const [RAYS, DONUT, SIGN, NEW, BUTTONS, CARD] = [10, 11, 12, 13, 14, 15];

/** Presents a new donut on a plate, with its buttons at `buttonsY`. `extra` lies beside it. */
export function newDonut(next: Text, buttonsY: number, ...extra: Piece[]): Piece {
  // At 980 wide around x 360, the rays reach 130 past either side of the 720 wide card, so at full
  // size the image's left and right edges stay off the card while it turns.
  const rays = image('game/effect/rays.png', {
    x: 360,
    y: 590,
    width: 980,
    height: 980,
    tint: '#ffd873',
    alpha: 0.75,
    ...middle,
  });
  // The label is a child of the sign, so it grows along with it in `chouka` and needs no track of
  // its own.
  const name = image(
    'game/main_mengwu/img_brandnew01.png',
    { var: 'imgGot', x: 360, y: 276, width: 540, ...middle },
    label('title', '', {
      var: 'labelGot',
      left: 90,
      right: 90,
      top: 8,
      height: 84,
      align: 'center',
      valign: 'middle',
    }),
  );
  // The tilt of 12 belongs to the box, and the `NEW` track changes only its scale, so the tilt
  // lasts through the animation.
  const isNew = box(
    { var: 'boxNew', x: 560, y: 424, width: 140, height: 84, rotation: 12, ...middle },
    image('game/common/new.png', { width: 140, height: 92 }),
  );
  // The buttons span 60 to 350 and 370 to 660, which leaves 60 free at both ends of the row. One
  // shared box lets a single track fade them in together.
  const buttons = box(
    { x: 0, y: buttonsY, width: 720, height: 120, mouseThrough: true },
    box(
      { var: 'boxShowoff', x: 60, width: 290, height: 96 },
      button('secondary', { cn: '炫耀一下', en: 'Show off' }, { var: 'btnShowoff', width: 290 }),
    ),
    box(
      { var: 'boxMake', x: 370, width: 290, height: 96 },
      button('primary', next, { var: 'btnMake', width: 290 }),
    ),
  );
  // Later pieces lie over earlier ones: the donut over the plate, and the buttons over whatever a
  // caller passes as `extra`. The card has an id of its own because `chouka3` shrinks it to 0.7
  // and fades it to 0 as a whole. `chouka` therefore starts by setting its alpha and scale back to
  // 1, or the next donut would stay invisible.
  return moved(
    CARD,
    box(
      { var: 'boxResult', width: 720, height: 1280, x: 360, y: 640, mouseThrough: true, ...middle },
      moved(RAYS, rays),
      image('game/main_mengwu/plate.png', { x: 360, y: 800, width: 500, height: 163, ...middle }),
      {
        type: 'Image',
        props: { var: 'imgDonut', x: 360, y: 600, width: 400, height: 400, ...middle },
        compId: DONUT,
      },
      moved(SIGN, name),
      image('game/main_mengwu/icon_r.png', {
        var: 'imgLevel',
        x: 360,
        y: 868,
        width: 150,
        height: 82,
        ...middle,
      }),
      moved(NEW, isNew),
      ...extra,
      moved(BUTTONS, buttons),
    ),
  );
}

/** The donut appears (`chouka`), turns on its plate (`chouka2`) and leaves (`chouka3`). */
export const newDonutTimelines = [
  timeline('chouka', {
    [CARD]: { alpha: move(1), scaleX: move(1), scaleY: move(1) },
    [RAYS]: {
      scaleX: move(0, [30, 1, 'quadOut']),
      scaleY: move(0, [30, 1, 'quadOut']),
      rotation: move(-60, [50, 0, 'quadOut']),
    },
    [DONUT]: {
      scaleX: move(0, [6, 0], [30, 1, 'backOut']),
      scaleY: move(0, [6, 0], [30, 1, 'backOut']),
      rotation: move(-200, [34, 0, 'quadOut']),
    },
    [SIGN]: {
      scaleX: move(0, [18, 0], [34, 1, 'backOut']),
      scaleY: move(0, [18, 0], [34, 1, 'backOut']),
    },
    [NEW]: {
      scaleX: move(0, [34, 0], [46, 1, 'backOut']),
      scaleY: move(0, [34, 0], [46, 1, 'backOut']),
    },
    [BUTTONS]: { alpha: move(0, [38, 0], [50, 1]) },
  }),
  timeline('chouka2', {
    [RAYS]: { rotation: move(0, [720, 120]) },
    [DONUT]: { rotation: move(0, [360, 180], [720, 360]) },
  }),
  timeline('chouka3', {
    [CARD]: {
      alpha: move(1, [16, 0, 'quadIn']),
      scaleX: move(1, [16, 0.7, 'quadIn']),
      scaleY: move(1, [16, 0.7, 'quadIn']),
    },
  }),
];

/** The inspiration that the player has, and what the next donut costs. */
export const inspiration = (name: string, props: Props<'Image'>): Piece =>
  chip('game/icons/inspiration.png', { width: 200, ...props }, { var: name, color: '#e2f9ff' });

export { middle };
