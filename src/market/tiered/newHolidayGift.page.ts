/*
 * Describes the pop-up of the monthly gift as plain data: round tabs, a stage with the dog and the
 * packs, then the rewards with their price tiers. Larger shared pieces come from ./layout, while
 * the images placed here carry their own coordinates. Nodes with a var can be reached by that name
 * from the view.
 */
import { image, popup } from '#ui/kit';
import { marketAssets, pill } from '../kit';
import { dayTabs, giftDog, loop, rewardsAndTiers, sparkles, tipBox } from './layout';

export const path = 'game/shop/newHolidayGift';
export const bundle = 'MonthlyGift';
export const assets = [...marketAssets, 'game/dogs.atlas', 'game/dogheads.atlas'];

/**
 * Both dots share one height, so a caller gives only what differs: the name and the x, 40 or 558.
 */
const dot = (name: string, x: number) => image('game/market/spring/img_dot.png', { var: name, x, y: 450, width: 36, height: 36 });

/**
 * Kept in a constant because the export adds the tip box to the children that popup() returns,
 * outside the content passed in here.
 */
const page = popup({
  width: 690,
  height: 1084,
  colour: 'blue',
  props: { centerY: 24 },
  title: { var: 'labTitle', text: { cn: '月度大礼', en: 'Gift of the Month' } },
  close: { var: 'btn_off', right: -8 },
  child: [
    dayTabs({ cn: '第1轮', en: 'Round 1' }, { cn: '第2轮', en: 'Round 2' }, { cn: '第3轮', en: 'Round 3' }),
    image('game/market/spring/img_bg.png', { var: 'monthlyBG', width: 584, height: 350, centerX: 0, top: 80 }),
    image('game/market/pack_value.png', { x: 320, y: 170, width: 270, height: 243 }),
    giftDog(),
    image('game/market/pack_train.png', { var: 'dogFood', x: 50, y: 170, width: 270, height: 243 }),
    pill('purple', 'SSS', { var: 'img_level', width: 96, x: 48, y: 104, rotation: -8 }),
    pill('red', { cn: '2.5倍钻石', en: 'Diamonds x2.5' }, { width: 200, x: 360, y: 378, rotation: -4 }),
    image('game/market/spring/img_element01.png', { var: 'element01', x: -14, y: 350, width: 110, height: 110 }),
    image('game/market/spring/img_element02.png', { var: 'element02', x: 520, y: 66, width: 120, height: 120 }),
    ...sparkles,
    ...rewardsAndTiers(),
    dot('imgdot01', 40),
    dot('imgdot02', 558),
  ],
  animations: [loop],
});

/** The monthly offer, in the season's theme. */
export default { ...page, child: [...page.child!, tipBox] };
