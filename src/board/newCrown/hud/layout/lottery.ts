/*
 * Lays out the level lottery, a page with four chests, a row for the tickets won and a diamond
 * counter, together with its keyframes. The chest number is the thread through it: it gives a
 * chest its place, its images and its component ids, and the opening and upgrade timelines work
 * out the same ids from it. The page starts hidden, and its opening and closing timelines move the
 * machine as a whole.
 */
import { box, button, chip, colors, image, label, middle, move, moved, nightMask, type Piece, ribbon, scaled, timeline } from '#ui/kit';
import { tickets } from './tickets';

const [MACHINE, SHADE, BULBS] = [40, 41, 42];
/**
 * The literal tuple is also the source of the ChestNumber type, so a number added here reaches the
 * layout and both sets of timelines.
 */
const CHESTS = [1, 2, 3, 4] as const;
type ChestNumber = (typeof CHESTS)[number];

/**
 * Steps of 100 keep the chests apart from each other and from ids 40 to 42 above. Chest 2, for
 * example, gets 200 to 204.
 */
const idsOf = (n: number) => ({ closed: 100 * n, open: 100 * n + 1, light: 100 * n + 2, prize: 100 * n + 3, hint: 100 * n + 4 });

const lettering = { left: 12, right: 12, y: 13, fontSize: 30, stroke: 6, strokeColor: '#2f7a2c', align: 'center' } as const;

/**
 * One piece serves all four chests, so it can't hold anything that differs between them. It starts
 * as free, with the price hidden. The price ignores the mouse, so that a tap on it still reaches
 * the button.
 */
const openButton: Piece = box(
  { name: 'btnBuy', x: 30, y: 172, width: 190, height: 76 },
  button('primary', '', { size: 'medium', width: 190 }),
  label('number', { cn: '免费', en: 'Free' }, { name: 'text04', ...lettering }),
  box(
    { name: 'price', width: 190, height: 76, visible: false, mouseEnabled: false },
    image('game/icons/diamond.png', { x: 38, y: 9, width: 46, height: 46 }),
    label('number', '', { name: 'labNum', ...lettering, left: 80, right: 30 }),
  ),
);

/**
 * Odd chests stand on the left and even ones on the right, with 3 and 4 in the lower row: chest 3
 * is at x 104, y 660.
 */
function chest(n: ChestNumber): Piece {
  const ids = idsOf(n);
  // The open and the closed chest share this place, so that one can replace the other. The anchor
  // near the foot makes the chest rock and grow from the ground.
  const place = { anchorX: 0.5, anchorY: 0.85, x: 125, y: 150 };
  return box(
    { name: `box${n}`, x: n % 2 ? 104 : 366, y: n > 2 ? 660 : 396, width: 250, height: 252 },
    moved(ids.light, image('game/effect/rays.png', { name: 'lightBox', ...middle, x: 125, y: 92, blendMode: 'lighter' })),
    moved(ids.open, image(`game/levels/chest_${n}_open.png`, { name: 'baoxiang02', ...place })),
    moved(ids.closed, image(`game/levels/chest_${n}.png`, { name: 'baoxiang01', ...place })),
    moved(ids.prize, tickets({ x: 130, y: 56 })),
    label('number', { cn: '已开启', en: 'Opened' }, { name: 'text05', left: 20, right: 20, y: 188, align: 'center', color: colors.cream }),
    openButton,
    moved(
      ids.hint,
      label('number', { cn: '奖励提升', en: 'Bigger prize!' }, { left: 0, right: 0, y: 40, align: 'center', color: '#b9ec72', alpha: 0 }),
    ),
  );
}

/** A fairground machine with four chests, above the tickets won so far. */
export const lottery = moved(
  MACHINE,
  box(
    { var: 'boxSuccess01', ...middle, centerX: 0, centerY: 0, width: 720, height: 1280, visible: false },
    moved(SHADE, nightMask({ name: 'blackBg' })),
    image('game/levels/machine.png', { x: 40, y: 120 }),
    moved(BULBS, image('game/levels/machine_lights.png', { x: 40, y: 120 })),
    ribbon({ cn: '过关抽奖', en: 'Level Lottery' }, { skin: 'game/common/ribbon_gold.png', centerX: 0, y: 196, width: 480 }),
    label('body', '', { name: 'goodsNum', x: 130, y: 322, width: 460, fontSize: 24, wrap: true, align: 'center', color: colors.cream }),
    ...CHESTS.map(chest),
    box(
      { var: 'boxAwardMine', x: 90, y: 1000, width: 540, height: 120 },
      image('game/common/panel.png', { x: -24, y: -10, width: 588, height: 128 }),
      tickets({ x: 120, y: 52 }),
      button('secondary', { cn: '领取并离开', en: 'Take & leave' }, { name: 'btnDone', x: 240, y: 6, width: 300 }),
    ),
    chip('game/icons/diamond.png', { var: 'imgDiamond', centerX: 0, y: 1134, width: 200 }, { var: 'labDiamond' }),
  ),
);

/** The chest shakes, bursts open and raises its tickets. */
function opening(n: ChestNumber) {
  const { closed, open, light, prize } = idsOf(n);
  // The two chests change places within one frame, from 25 to 26, when the shaking has ended. The
  // open one is already at 1.3 by then and settles to 1, while the light and the tickets grow from
  // nothing.
  return timeline(`opencheck0${n}`, {
    [closed]: { rotation: move(0, [5, -9], [10, 9], [15, -12], [20, 12], [25, 0]), alpha: move(1, [25, 1], [26, 0]) },
    [open]: { alpha: move(0, [25, 0], [26, 1]), ...scaled(move(1, [25, 1.3], [40, 1, 'backOut'])) },
    [light]: { ...scaled(move(0, [25, 0], [42, 0.56, 'quadOut'])), rotation: move(0, [60, 40]) },
    [prize]: scaled(move(0, [27, 0], [42, 0.9, 'backOut'], [60, 0.56, 'quadIn'])),
  });
}

/** The chest hops, and a hint rises from it. */
function upgrade(n: ChestNumber) {
  const { closed, hint } = idsOf(n);
  // The hop starts and ends at 150, the y of the chest in its layout, so the chest lands where it
  // stood.
  return timeline(`addcheck0${n}`, {
    [closed]: { y: move(150, [9, 124, 'quadOut'], [26, 150, 'bounceOut']) },
    [hint]: { y: move(50, [70, -6, 'quadOut']), alpha: move(0, [6, 1], [54, 1], [70, 0]) },
  });
}

export const lotteryAnimations = [
  timeline('open_success01', { [MACHINE]: { ...scaled(move(0.7, [16, 1, 'backOut'])), alpha: move(0, [6, 1]) } }),
  timeline('close_success01', { [MACHINE]: { ...scaled(move(1, [9, 0.8, 'quadIn'])), alpha: move(1, [9, 0]) } }),
  timeline('lottery_loop', { [BULBS]: { alpha: move(1, [30, 0.1, 'quadInOut'], [60, 1, 'quadInOut']) } }),
  ...CHESTS.map(opening),
  ...CHESTS.map(upgrade),
];
