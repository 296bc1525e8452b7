/*
 * Lays out the pop-up for a single offer: the stage on top, the items beneath it, then the
 * countdown or the VIP perks, and the price at the bottom. `box_main` and `boxPerks` start at
 * almost the same height, 534 and 530, so showing both at once would make them overlap.
 */
import { box, FRAME, image, label, move, popup, timeline } from '#ui/kit';
import { centred, itemRow, mainPriceTag, marketAssets, pill, stage, stageMotion, timeLeft, vipPerks } from '../kit';

export const path = 'game/shop/Gift_package';
export const bundle = 'Market';
export const assets = marketAssets;

const STAGE = 10;
const shrink = move(1, [8, 0.1, 'quadIn']);

const lack = pill('red', { cn: '不够用？马上补充', en: 'Running low? Top up!' }, { var: 'boxLack', width: 280, x: 48, y: 26 });
// The `!` relies on `pill` having made a list of children. At x -28 and 52 wide, the icon sticks
// out over the pill's left edge by 28.
lack.child!.push(image('game/icons/coin.png', { var: 'imgLack', x: -28, y: -8, width: 52, height: 52 }));

/** One offer: a flash-sale gift, the VIP card or a training pack. */
export default popup({
  width: 660,
  height: 850,
  colour: 'pink',
  title: { var: 'labMsg' },
  child: [
    stage(STAGE, { var: 'boxStage', centerX: 0, top: 6 }, 'game/market/corgi.png', 'game/market/pack_value.png'),
    lack,
    itemRow(140, { var: 'boxItems', left: 0, right: 0, top: 372 }),
    box(
      { var: 'box_main', left: 0, right: 0, top: 534, height: 40 },
      timeLeft({ var: 'boxCountdown', width: 190, centerX: 0 }),
      label(
        'caption',
        { cn: '机会只有这一次，错过就没有啦', en: 'A one-time offer: now or never!' },
        { var: 'labOnce', ...centred, top: 4, fontSize: 26 },
      ),
    ),
    vipPerks({ var: 'boxPerks', centerX: 0, top: 530 }),
    mainPriceTag({ var: 'boxPrice', bottom: 36 }),
  ],
  // Played over `close`: a gift that stays on offer shrinks away instead of fading.
  animations: [stageMotion('idle', STAGE), timeline('close2', { [FRAME]: { scaleX: shrink, scaleY: shrink } })],
});
