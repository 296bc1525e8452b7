/*
 * Describes the dog shop as data: a mask, a room with the free and the paid bag, the counters and
 * the timelines that animate the room. Pieces wrapped in moved() carry a number, and the timelines
 * name their targets by the same number. The var names are the handles by which page code reaches
 * a piece, so renaming one affects its users.
 */
import { swing } from '#content/ani/kit/swing';
import type { Words } from '#content/Words';
import { roomWall, tileAssets } from '#dogs/kit';
import type { PageLayout } from '#engine';
import { bar, box, button, chip, image, label, MASK, mask, middle, move, moved, type Piece, ribbon, row, timeline } from '#ui/kit';
import { singleButton, tenButton } from './layout/buttons';
import { oddsBox } from './layout/oddsBox';
import { tenBox, tenBoxTimelines } from './layout/tenBox';

export const path = 'game/petBreed/DogShop';
export const bundle = 'DogShop';
export const assets = tileAssets;

/**
 * These must differ from one another, or a timeline would move the wrong piece.
 */
const [ROOM, FREE_BAG, PAID_BAG, REWARD, REWARD_RAYS, HEADS, BURST] = [10, 11, 12, 13, 14, 15, 16];
const SCREEN = { width: 720, height: 1280 };
/**
 * x 360 is half the screen width. With the anchor at the bottom centre, a bag grows and squashes
 * from the ground at y 966 instead of from its corner.
 */
const STANDING = { x: 360, y: 966, anchorX: 0.5, anchorY: 1 };
const round = (name: string, skin: 'game/common/btn_back.png' | 'game/icons/question.png', x: number, y: number): Piece => ({
  type: 'Button',
  props: { var: name, skin, x, y, width: 78, height: 78 },
});

const ordinary = box(
  { var: 'boxOrdinary', ...SCREEN, mouseThrough: true },
  row(
    'plain',
    { centerX: 0, y: 300, width: 520, height: 92 },
    label('heading', { cn: '每天都有一位新朋友等你', en: 'A new friend is waiting every day' }, { left: 24, right: 24, top: 22, align: 'center' }),
  ),
  moved(FREE_BAG, image('game/dogShop/bag_free.png', STANDING)),
  button('primary', { cn: '免费打开', en: 'Open for free' }, { var: 'btnBuy', centerX: 0, y: 1070, width: 380 }),
);

/**
 * The heads come before the bag image, so they are drawn behind it, and the peek timeline lifts
 * them by 10.
 */
const advanced = box(
  { var: 'boxAdvanced', ...SCREEN, mouseThrough: true },
  moved(
    PAID_BAG,
    box(
      { width: 540, height: 380, ...STANDING },
      moved(HEADS, box({ var: 'boxPet', x: 270 }, image('game/common/new.png', { var: 'imgNew', ...middle, zOrder: 100 }))),
      image('game/dogShop/bag_paid.png'),
    ),
  ),
  singleButton({ var: 'buyBtn1', x: 36, y: 1060 }),
  tenButton({ cn: '抽十只', en: 'Draw 10' }, { var: 'buyBtn10', x: 374, y: 1060 }),
);

/**
 * Rays and gift share the centre 488, 54, so the rays turn around the gift, and they come first to
 * lie behind it.
 */
const progress = row(
  'plain',
  { var: 'boxProgress', centerX: 0, y: 262, width: 560, height: 120 },
  label('heading', { cn: '累计抽取，领取好礼', en: 'Draw dogs to earn a prize' }, { x: 30, y: 14, width: 390, fontSize: 26 }),
  bar('yellow', { x: 26, y: 54, width: 400 }, { var: 'rewardProgress', value: 0 }, { var: 'costNum' }),
  moved(REWARD_RAYS, image('game/effect/rays.png', { x: 488, y: 54, width: 230, height: 230, ...middle, alpha: 0 })),
  moved(REWARD, image('game/icons/gift.png', { var: 'targetimg', x: 488, y: 54, width: 96, height: 96, ...middle })),
  label('number', '', { var: 'goodNum', x: 450, y: 70, width: 90, align: 'right' }),
);

/**
 * Children are drawn in order: the burst covers the bags, while the two round buttons stay above
 * it and above the full-screen boxes.
 */
const room = box(
  { ...SCREEN },
  roomWall('game/dogRooms/shop.jpg'),
  ribbon({ cn: '狗狗商店', en: 'Dog Shop' }, { skin: 'game/common/ribbon_gold.png', centerX: 0, y: 132, width: 440 }),
  ordinary,
  advanced,
  progress,
  moved(BURST, image('game/effect/rays.png', { x: 360, y: 720, width: 900, height: 900, ...middle, alpha: 0 })),
  round('btnShopTips', 'game/icons/question.png', 618, 150),
  round('btn_back', 'game/common/btn_back.png', 16, 20),
);

/**
 * The diamond chip ends at 486 + 210 = 696; right: 44 ends its number at 652, just before the plus
 * button at 654.
 */
const counters = [
  chip('game/icons/ticket.png', { x: 300, y: 36, width: 160 }, { var: 'labTicket' }),
  chip('game/icons/diamond.png', { x: 486, y: 36, width: 210 }, { var: 'labDiamond', right: 44 }),
  { type: 'Button', props: { var: 'add_gems_btn', skin: 'game/common/btn_plus.png', x: 654, y: 34 } } as Piece,
];

const grows = move(0.3, [22, 1, 'backOut']);
/**
 * The burst name is passed whole because the two bags' names follow no common pattern. The mask
 * closes from 0.8, where opening left it. In the daiji timeline the bag doesn't tilt until 100 and
 * rocks until 150, where its stretching ends too, so both tracks finish together.
 */
const bagTimelines = (name: string, burst: string, bag: number) => [
  timeline(`${name}_open`, { [MASK]: { alpha: move(0, [8, 0.8]) }, [ROOM]: { alpha: move(0, [8, 1]) }, [bag]: { scaleX: grows, scaleY: grows } }),
  timeline(`${name}_daiji`, { [bag]: { scaleY: swing(1, 1.03, 2, 150), rotation: move(0, [100, 0], [110, -3], [122, 3], [134, -2], [150, 0]) } }),
  timeline(`${name}_close`, { [MASK]: { alpha: move(0.8, [8, 0]) }, [ROOM]: { alpha: move(1, [8, 0]) } }),
  timeline(burst, {
    [bag]: { scaleX: move(1, [8, 1.15], [20, 0.9]), scaleY: move(1, [8, 0.82], [20, 1.25]) },
    [BURST]: { alpha: move(0, [10, 1], [20, 1]), rotation: move(0, [20, 30]) },
  }),
];

/**
 * The counters come after tenBox so that they are drawn above it, and the odds box comes last,
 * above them.
 */
export default {
  type: 'View',
  props: SCREEN,
  child: [mask({ var: 'imgBlack' }), moved(ROOM, room), tenBox, ...counters, oddsBox],
  animations: [
    ...bagTimelines('Ordinary', 'Ordinary_close_boom', FREE_BAG),
    ...bagTimelines('Advanced', 'Advanced_boom', PAID_BAG),
    timeline('peek', { [HEADS]: { y: swing(0, -10, 1, 110) } }),
    timeline('get_targeting', {
      [REWARD]: { rotation: swing(0, 12, 2, 90) },
      [REWARD_RAYS]: { alpha: move(0, [20, 1], [70, 1], [90, 0]), rotation: move(0, [90, 60]) },
    }),
    ...tenBoxTimelines,
  ],
} satisfies PageLayout<Words>;
