/*
 * Lays out the page that tells the player how a bet went: a ribbon, a player's head and name, and
 * a coin amount in one centred column over a dark mask. The texts start empty and are reached by
 * their `var` names, while the rays behind them turn with the `shine` timeline.
 */
import { box, button, colors, image, label, middle, move, moved, nightMask, page, playerHead, price, ribbon, timeline } from '#ui/kit';

export const path = 'game/dogBattle/QuiziResult';
export const bundle = 'PeakArenaQuiz';

/**
 * Links the rays image to its track in `shine`; both have to use the same number.
 */
const RAYS = 10;
const CENTRED = { left: 60, right: 60, align: 'center' } as const;

const content = box(
  { width: 720, height: 960, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 },
  moved(RAYS, image('game/effect/rays.png', { var: 'winLight', x: 360, y: 330, width: 720, height: 720, ...middle })),
  ribbon({ var: 'labResult' }, { var: 'result_bg', skin: 'game/common/ribbon_gold.png', width: 520, centerX: 0, top: 30 }),
  playerHead({ var: 'imgHead', size: 200, x: 260, y: 230, mouseEnabled: false }),
  label('title', '', { var: 'labelName', ...CENTRED, top: 470 }),
  label('number', '', { var: 'star_num', ...CENTRED, top: 526, fontSize: 26 }),
  label('number', '', { var: 'label01', ...CENTRED, top: 590, fontSize: 32, color: colors.cream }),
  price('game/icons/coin.png', { var: 'boxGold', centerX: -20, y: 656, scaleX: 1.4, scaleY: 1.4 }, { name: 'gold' }),
  button('primary', { cn: '知道了', en: 'OK' }, { var: 'btnDone', width: 300, centerX: 0, y: 780 }),
);

/** How a bet on the peak championship went. */
export default page(nightMask(), content, timeline('shine', { [RAYS]: { rotation: move(0, [900, 360]) } }));
