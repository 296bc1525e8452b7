/*
 * Describes the draw page as data: the machine with its counters and buttons, and two hidden
 * layers above it, one for a draw's capsules and one for the question about paying with diamonds.
 * Small builders make the pieces that occur more than once. Parts that move are tagged with a
 * number, and the timelines at the end refer to them by it. The view fills the empty texts, shows
 * the layers and plays the timelines.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import { arrow, timeLeft } from '#market/kit';
import {
  badge,
  box,
  button,
  dimmer,
  image,
  label,
  middle,
  move,
  moved,
  type Piece,
  type Props,
  popup,
  sparkle,
  sway,
  timeline,
  twinkle,
  windowFrame,
} from '#ui/kit';
import { accessoryAssets, centred, itemTile } from '../kit';

export const path = 'game/petBreed/AccessoriesShop';
export const bundle = 'DogAccessory';
export const assets = [...accessoryAssets, 'game/getprops.atlas', 'game/dogs.atlas'];

/**
 * Numbers that tie a moving part to its timeline, so they must differ. SPARKLES comes last because
 * the sparkles count on from it: four places take 14 to 17. A new part needs a number outside that
 * range.
 */
const [MACHINE, KNOB, DOG, RAYS, SPARKLES] = [10, 11, 12, 13, 14];
const SPARKLE_PLACES = [
  [220, 190],
  [520, 270],
  [470, 130],
  [170, 350],
] as const;
/**
 * Shared by the two layers, which cover the page and stay hidden until code shows them.
 */
const FULL_PAGE = { width: 720, height: 1280, centerX: 0, centerY: 0, visible: false };
const darkness = (alpha: number): Piece => dimmer({ alpha });

/**
 * The inner names are the same in both counters, so they are looked up through the counter's own
 * `var`. The number keeps clear of its neighbours: the icon ends at 48 and the text starts at 52,
 * and the text ends at 190, before the plus button at 196.
 */
function counter(name: string, icon: PicturePath, x: number): Piece {
  return image(
    'game/common/chip.png',
    { var: name, x, y: 8, width: 240 },
    image(icon, { name: 'imgIcon', x: -16, y: -8, width: 64, height: 64 }),
    label('number', '', { name: 'labNum', stroke: 0, left: 52, right: 50, top: 7, align: 'center' }),
    { type: 'Button', props: { name: 'add_gems_btn', skin: 'game/common/btn_plus.png', x: 196, y: -4, width: 56, height: 56 } },
  );
}

function sideButton(name: string, icon: PicturePath, caption: Words, x: number, ...more: Piece[]): Piece {
  // The negative margins make the caption 136 wide on a button of 96, which leaves room for longer
  // words.
  const child = [label('number', caption, { left: -20, right: -20, top: 80, fontSize: 24, stroke: 6, align: 'center' }), ...more];
  return { type: 'Button', props: { var: name, skin: icon, x, y: 92, width: 96, height: 96 }, child };
}

function drawButton(look: 'primary' | 'secondary', caption: Words, count: number, props: Props<'Button'>): Piece {
  // Replaces the children that `button` makes, which is why that gets an empty caption below.
  // `count` is just the text here and doesn't set how many draws are made.
  const child = [
    label('number', caption, { ...centred, top: 12, fontSize: 34 }),
    image('game/getprops/icon_acc_ticket1.png', { name: 'imgTicket', x: 84, y: 52, width: 50, height: 50 }),
    label('number', `x${count}`, { x: 138, y: 60, fontSize: 28, stroke: 6 }),
  ];
  return { ...button(look, '', { y: 828, width: 280, height: 122, ...props }), child } as Piece;
}

/**
 * Named box01 to box10, with the zero that a lookup by name has to include. They have no places of
 * their own here and would lie on top of one another until code spreads them out.
 */
const capsule = (i: number): Piece =>
  box(
    { name: `box${String(i + 1).padStart(2, '0')}`, width: 130, height: 130, ...middle },
    image('game/effect/glow.png', { name: 'glow', x: 65, y: 65, width: 260, height: 260, ...middle }),
    image('game/Accessories/capsule_1.png', { name: 'capsule', x: 65, y: 65, ...middle }),
    itemTile({ x: 65, y: 65, ...middle }, label('number', '', { name: 'labAmount', ...centred, bottom: 8, fontSize: 26 })),
  );

/**
 * `mouseEnabled` lets the layer itself take the tap that skips. The order of the pieces is the
 * drawing order: darkness, rays, capsules, hint.
 */
const tenBox = box(
  { var: 'tenBox', ...FULL_PAGE, mouseEnabled: true },
  darkness(0.72),
  moved(RAYS, image('game/effect/rays.png', { x: 360, y: 600, width: 900, height: 900, alpha: 0.45, ...middle })),
  box({ var: 'boxResults' }, ...Array.from({ length: 10 }, (_, i) => capsule(i))),
  label('number', { cn: '点击跳过', en: 'Tap to skip' }, { ...centred, top: 890 }),
);

/** Leaves the middle free for the tip that comes with the question. */
const ABOVE_TIP = -280;

/**
 * With its centre 280 above the page's, the window of 400 reaches from 160 to 560 on a page of
 * 1280, and the space below stays free.
 */
const tipsBuy = box(
  { var: 'tipsBuy', ...FULL_PAGE },
  darkness(0.5),
  windowFrame({
    width: 600,
    height: 400,
    colour: 'blue',
    props: { centerX: 0, centerY: ABOVE_TIP },
    close: { var: 'btnCloseTips' },
    child: [
      label('body', '', { var: 'lab01', left: 30, right: 30, top: 20, height: 180, fontSize: 30, wrap: true, align: 'center', valign: 'middle' }),
      button('calm', { cn: '取消', en: 'Cancel' }, { var: 'btnNo', width: 230, left: 24, bottom: 20 }),
      {
        ...button('primary', '', { var: 'btnAccept', width: 250, right: 24, bottom: 20 }),
        child: [
          image('game/icons/diamond.png', { x: 34, y: 14, width: 58, height: 58 }),
          label('number', '', { var: 'Num', left: 90, right: 30, top: 20, fontSize: 36, align: 'center' }),
        ],
      } as Piece,
    ],
  }),
);

/**
 * Swings to 3 and −3 degrees in turn at frames 7 to 49 and is back at 0 at frame 56, the same
 * frame at which the knob finishes its full turn. Changing one length means changing the other.
 */
const rattle = move(0, ...[1, 2, 3, 4, 5, 6, 7].map((i): [number, number] => [i * 7, i % 2 ? 3 : -3]), [56, 0]);

/**
 * Kept apart from the export so that the two layers can be added after the window's own children
 * and are drawn above them. The machine and the dog are anchored at the middle of their lower
 * edge, so rattling, squashing and swaying happen around their feet. `once_ani` and `wiggle` move
 * the machine through different properties, rotation and `scaleY`.
 */
const page = popup({
  width: 690,
  height: 1110,
  colour: 'pink',
  props: { centerY: 24 },
  title: { var: 'labTitle' },
  close: { right: -8 },
  child: [
    counter('imgTicket', 'game/getprops/icon_acc_ticket1.png', 50),
    counter('imgDiamond', 'game/icons/diamond.png', 350),
    image('game/Accessories/pages/accessory_room.png', { var: 'imgRoom', x: 12, y: 70, width: 610, height: 690 }),
    moved(
      MACHINE,
      image(
        'game/Accessories/pages/accessory_machine.png',
        { var: 'boxGacha', x: 350, y: 724, width: 360, height: 560, anchorX: 0.5, anchorY: 1 },
        moved(KNOB, image('game/Accessories/knob.png', { x: 180, y: 400, ...middle })),
      ),
    ),
    moved(DOG, image('game/dogs/1004_adult_sit.png', { var: 'imgHost', x: 128, y: 756, width: 228, height: 258, anchorX: 0.5, anchorY: 1 })),
    ...SPARKLE_PLACES.map(([x, y], i) => sparkle(SPARKLES + i, x, y)),
    sideButton('btnMsg', 'game/icons/gift.png', { cn: '礼包', en: 'Packs' }, 52, badge({ var: 'imgRed', x: 70, y: -4, width: 30, height: 30 })),
    timeLeft({ var: 'time', x: 30, y: 208, width: 180, scaleX: 0.86, scaleY: 0.86 }),
    sideButton('btnBook', 'game/Accessories/book.png', { cn: '图鉴', en: 'Collection' }, 500),
    arrow('left', { var: 'btnLeft', x: 36, y: 430, width: 84, height: 84 }),
    arrow('right', { var: 'btnRight', x: 598, y: 430, width: 84, height: 84 }),
    label('heading', '', { var: 'labHint', ...centred, top: 778, fontSize: 26 }),
    drawButton('primary', { cn: '抽1次', en: 'Draw 1' }, 1, { var: 'buyBtn1', x: 24 }),
    drawButton('secondary', { cn: '抽10次', en: 'Draw 10' }, 10, { var: 'buyBtn10', x: 330 }),
    {
      type: 'uibehavior.GambleAuthLabal',
      props: { ...label('caption', '', { var: 'labLimit', ...centred, top: 958 }).props, gambleKind: 'DogAccessory' },
    } as Piece,
  ],
  animations: [
    timeline('loop_shop', {
      [DOG]: { rotation: sway(-2, 2) },
      [RAYS]: { rotation: move(0, [180, 30]) },
      ...Object.fromEntries(SPARKLE_PLACES.map((_, i) => [SPARKLES + i, twinkle(i)])),
    }),
    timeline('once_ani', { [MACHINE]: { rotation: rattle }, [KNOB]: { rotation: move(0, [56, 360, 'quadInOut']) } }),
    timeline('wiggle', { [MACHINE]: { scaleY: move(1, [6, 0.94, 'quadOut'], [24, 1, 'backOut']) } }),
  ],
});

/** The capsule machine of accessories and toys. Code changes its images by kind. */
export default { ...page, child: [...page.child!, tenBox, tipsBuy] };
