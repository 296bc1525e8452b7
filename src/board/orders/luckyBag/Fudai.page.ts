/*
 * Lays out the lucky bag popup and the animation that opens a bag. The popup holds the next bag's
 * reward and price above three claw boxes. `rewardPanel` supplies the layer with the win, preceded
 * here by two claws that clap the bag open. Empty labels and several pictures are placeholders
 * that FuDaiView and its mediator fill in by name.
 */
import type { PicturePath } from '#content/art/paths';
import { box, button, colors, image, label, move, moved, type Piece, panel, popup, row } from '#ui/kit';
import { around, GOLD } from '../../events/layout/pieces';
import { rewardPanel } from '../layout/rewardPanel';

export const path = 'game/main/Fudai';
export const bundle = 'FuDai';
export const assets = ['game/getprops.atlas'];

/**
 * These ids share one timeline with the reward panel's own 20 to 25, so they must stay clear of
 * those.
 */
const [LEFT_CLAW, RIGHT_CLAW, BAG] = [10, 11, 12];
/** The frame in which the claws meet the bag. */
const CLAP = 34;

const clawSkin = (n: 1 | 2 | 3): PicturePath => `game/main/order/icon_zhua0${n}.png`;

/**
 * Inner pieces carry a `name`, not a `var`, because the three boxes repeat them and they are
 * looked up inside each box. Places 0, 1 and 2 start at x 5, 205 and 405.
 */
function claw(name: string, place: number, n: 1 | 2 | 3): Piece {
  const action = { size: 'small', width: 150, centerX: 0 } as const;
  return row(
    'plain',
    { var: name, x: 5 + place * 200, y: 618, width: 194, height: 296 },
    image(clawSkin(n), { centerX: 0, top: 18 }),
    label('heading', '', { name: 'num', left: 14, right: 14, top: 110, fontSize: 30, align: 'center' }),
    button('secondary', '', { name: 'btnGive01', ...action, top: 152 }),
    button('calm', { cn: '求助', en: 'Ask' }, { name: 'btnFind01', ...action, top: 214 }),
  );
}

/**
 * Makes `icon01` and `num01`, or `icon02` and `num02`; the picture set here is replaced when the
 * price is shown.
 */
const need = (n: number, x: number): Piece[] => [
  image(clawSkin(1), { var: `icon0${n}`, x, y: 14, width: 76, height: 76 }),
  label('heading', '', { var: `num0${n}`, x: x + 84, y: 32, width: 110, fontSize: 34 }),
];

/**
 * From 120, a claw waits until frame 10, reaches the bag's centre at 360 in frame 34 and is gone
 * by frame 36.
 */
const clap = (from: number) => ({ x: move(from, [10, from], [CLAP, 360, 'backIn']), alpha: move(1, [CLAP, 1], [CLAP + 2, 0]) });
/**
 * Holds still until the clap, then grows to 1.5 by frame 42 while the bag fades out over the same
 * frames.
 */
const swell = move(1, [CLAP, 1], [CLAP + 8, 1.5, 'quadOut']);

const success = rewardPanel(
  { cn: '福袋打开啦', en: 'Lucky you!' },
  CLAP + 4,
  { [LEFT_CLAW]: clap(120), [RIGHT_CLAW]: clap(600), [BAG]: { scaleX: swell, scaleY: swell, alpha: move(1, [CLAP, 1], [CLAP + 8, 0]) } },
  moved(BAG, image('game/entries/lucky_bag.png', around(360, 640, 220, 220))),
  moved(LEFT_CLAW, image(clawSkin(1), { var: 'aniClaw1', ...around(120, 640, 130, 130) })),
  moved(RIGHT_CLAW, image(clawSkin(2), { var: 'aniClaw2', ...around(600, 640, 130, 130) })),
);

/**
 * Takes only the animations of the reward layer. Its node is appended in the export, after the
 * popup's own pieces, so that it covers them.
 */
const page = popup({
  width: 660,
  height: 1040,
  title: { cn: '爪印福袋', en: 'Lucky Bag' },
  close: { var: 'btn_back' },
  props: { centerY: 20 },
  child: [
    image('game/orders/fortune.png', { centerX: 0, top: 0 }),
    box(
      { centerX: 0, top: 272, width: 360, height: 44 },
      image('game/icons/coin.png', { var: 'icon_gold', width: 44, height: 44 }),
      label('number', '', { var: 'gold_num', x: 50, y: 4, width: 140, fontSize: 32, color: GOLD }),
      image('game/icons/strength.png', { var: 'icon_dount', x: 230, width: 44, height: 44 }),
      label('number', '', { var: 'dount_num', x: 280, y: 4, width: 80, fontSize: 32 }),
    ),
    panel(
      { centerX: 0, top: 328, width: 594, height: 104 },
      label('body', { cn: '需要', en: 'Needs' }, { x: 30, y: 36, width: 100 }),
      ...need(1, 150),
      ...need(2, 370),
    ),
    panel(
      { var: 'nothing', centerX: 0, top: 268, width: 594, height: 164, skin: 'game/common/panel_white.png' },
      label(
        'heading',
        { cn: '今天的福袋开完啦，明天再来', en: 'All opened. Come back tomorrow!' },
        { left: 24, right: 24, centerY: 0, align: 'center' },
      ),
    ),
    button('primary', { cn: '打开福袋', en: 'Open' }, { var: 'btn_reward', width: 320, centerX: 0, top: 446 }),
    label('caption', '', { var: 'remainder', left: 20, right: 20, top: 552, fontSize: 26, color: colors.gold, align: 'center' }),
    claw('boxWang', 0, 2),
    claw('boxMao', 1, 1),
    claw('boxZhu', 2, 3),
  ],
  animations: success.animations,
});

/** The next bag with its reward and price, above the player's claws. */
export default { ...page, child: [...page.child!, success.node] };
