/*
 * Describes the draw tab as a tree of layout pieces: the list of kinds, the wheel with its ring of
 * prize boxes around a dog, the progress of the period and the draw button. It holds no behaviour.
 * Page code finds single nodes by their `var` and the children of repeated pieces by their `name`,
 * so renaming either breaks that code. Nodes wrapped in `moved` carry the ids that the timelines
 * refer to.
 */
import { pill } from '#market/kit';
import { bar, box, button, centredAt, colors, image, label, list, moved, type Piece, row, tabs } from '#ui/kit';
import { gradeEmblem } from '../../kit';
import { Id } from './ids';

/**
 * The distance between the centres of neighbouring boxes. Boxes are 106 wide, which leaves a gap
 * of 4.
 */
const PITCH = 110;
/**
 * Half of the wheel's 610. The outer box centres lie at 305 - 220 = 85 and 305 + 220 = 525, so the
 * boxes span 32 to 578 and stay inside the wheel.
 */
const CENTRE = 305;
const centred = { left: 6, right: 6, align: 'center' } as const;

/** The cells on the edge of a grid of five by five, row by row. */
const EDGE = Array.from({ length: 25 }, (_, i) => [(i % 5) - 2, Math.floor(i / 5) - 2] as const).filter(
  ([column, line]) => Math.abs(column) === 2 || Math.abs(line) === 2,
);

/** The marquee takes the sixth child for the highlight. */
const wheelBox = ([column, line]: readonly [number, number], i: number): Piece =>
  box(
    { var: `boxPethead${String(i + 1).padStart(2, '0')}`, width: 106, height: 106, ...centredAt(CENTRE + column * PITCH, CENTRE + line * PITCH) },
    image('game/petBreed/dogClothesShop/img_dogclothes_box1.png', { name: 'imgBg', width: 106, height: 106 }),
    { type: 'ItemIcon', props: { name: 'imgItem', side: 76, centerX: 0, centerY: -10 } },
    image('game/common/chip.png', { name: 'imgStrip', x: 11, y: 72, width: 150, scaleX: 0.56, scaleY: 0.52 }),
    label('number', '', { name: 'labNum', ...centred, top: 72, fontSize: 20, stroke: 0 }),
    gradeEmblem(96, { x: 53, y: 82 }),
    image('game/clothesShop/highlight.png', { x: -12, y: -12, width: 130, height: 130 }),
    pill('red', { cn: '稀有', en: 'Rare' }, { name: 'imgRare', x: -6, y: 10, width: 84, scaleX: 0.7, scaleY: 0.7, rotation: -12 }),
  );

/**
 * A chip with an item, its odds and an arrow that starts hidden. The arrow is anchored at its
 * bottom centre, so its `y` is the height of its foot.
 */
const odds = (name: string, x: number): Piece =>
  image(
    'game/common/chip.png',
    { var: name, x, y: 408, width: 146 },
    { type: 'ItemIcon', props: { name: 'imgItem', side: 62, x: -8, y: -10 } },
    label('number', '', { name: 'labOdds', x: 52, y: 9, width: 84, fontSize: 24, stroke: 0, align: 'center' }),
    image('game/common/arrow_up.png', { name: 'imgArrow', x: 140, y: 22, width: 30, height: 32, anchorX: 0.5, anchorY: 1, visible: false }),
  );

/**
 * Later children are painted over earlier ones: the rays lie behind the dog, and the chips and
 * boxes in front. The dog is anchored at its feet, whose `y` of 408 is also the top edge of the
 * two odds chips.
 */
const wheel = box(
  { x: 12, y: 70, width: 610, height: 610 },
  image('game/clothesShop/wheel.png', { width: 610, height: 610 }),
  moved(Id.Bulbs, image('game/clothesShop/bulbs.png', { width: 610, height: 610 })),
  moved(Id.Rays, image('game/effect/rays.png', { ...centredAt(CENTRE, 290), width: 290, height: 290, alpha: 0.7 })),
  moved(Id.Dog, {
    type: 'uibehavior.PetClothesImage',
    props: { var: 'imgDog', x: CENTRE, y: 408, width: 225, height: 255, anchorX: 0.5, anchorY: 1 },
  }),
  odds('boxOddsDog', 156),
  gradeEmblem(62, { var: 'imgOddsGrade', x: 180, y: 454 }),
  odds('boxOddsClothes', 312),
  box({}, ...EDGE.map(wheelBox)),
);

/**
 * The template that `RoundProgress` clones for every reward mark. It stays hidden itself, and each
 * clone gets its own visibility and `x`, while its height on the bar and its scale of 0.54 come
 * from here. `RoundProgress` looks up `imgItem`, `labNum` and `imgDone` by name.
 */
const mark = image(
  'game/common/slot.png',
  { var: 'boxMark', width: 130, height: 130, scaleX: 0.54, scaleY: 0.54, ...centredAt(0, 0), visible: false },
  { type: 'ItemIcon', props: { name: 'imgItem', side: 90, centerX: 0, centerY: -10 } },
  label('number', '', { name: 'labNum', ...centred, bottom: 4, fontSize: 40, stroke: 10 }),
  image('game/icons/tick.png', { name: 'imgDone', centerX: 0, centerY: -4, width: 96, height: 96 }),
);

/**
 * The box of the marks is inset by 6 at both ends of the bar: 136 to 554 within 130 to 560. Its
 * width of 418 is the scale for the marks, so the last one in use lands at its right end; a change
 * to the bar's width has to be made there too.
 */
const progress = row(
  'plain',
  { var: 'boxProgress', x: 12, y: 688, width: 610, height: 128, visible: false },
  label('caption', { cn: '本期抽取', en: 'Draws' }, { x: 14, y: 24, width: 110, align: 'center' }),
  label('heading', '', { var: 'labScore', x: 14, y: 54, width: 110, align: 'center', color: colors.gold }),
  bar('pink', { x: 130, y: 28, width: 430 }, { var: 'proScore', value: 0 }),
  box({ var: 'boxMarks', x: 136, y: 46, width: 418 }, mark),
  label('caption', '', { var: 'labTime', x: 130, y: 85, width: 430, align: 'center' }),
);

/**
 * Shared by two labels on the draw button, which therefore lie on top of each other.
 */
const caption = { ...centred, top: 10, fontSize: 32 };
/**
 * The diamond and the ticket share this place as well, so showing one calls for hiding the other.
 */
const icon = { x: 104, y: 52, width: 44, height: 44 };

/**
 * `child` comes after the spread and so replaces whatever children the kit's button brings along.
 */
const drawButton = {
  ...button('primary', '', { var: 'btnDraw', width: 340, height: 116 }),
  child: [
    label('number', '', { name: 'text', ...caption }),
    label('number', { cn: '买金币送抽奖', en: 'Buy coins, get a spin' }, { name: 'boxApp', ...caption, fontSize: 28 }),
    image('game/icons/diamond.png', { var: 'imgDiamond', ...icon }),
    image('game/getprops/icon_choujiangquan.png', { var: 'imgTicket', ...icon }),
    label('number', '', { var: 'labPrice', centerX: 0, y: 56, width: 90, align: 'center', stroke: 6 }),
  ],
} as Piece;

/** The draw tab of the clothes page. */
export const drawTab = moved(
  Id.Draw,
  box(
    { var: 'boxDraw', visible: false },
    list({ var: 'listKinds', x: 12, width: 610, height: 68, rows: 1, gapX: 4, scrollDirection: 'horizontal' }, tabs({ width: 149 }, '').child![0]!),
    wheel,
    progress,
    { type: 'uibehavior.GuideBox', props: { nodeName: 'guide_clothes_draw', x: 147, y: 822, width: 340, height: 116 }, child: [drawButton] },
    {
      type: 'uibehavior.GambleAuthLabal',
      props: { ...label('caption', '', { x: 17, y: 936, width: 600, align: 'center' }).props, gambleKind: 'DogClothes' },
    } as Piece,
  ),
);
