/*
 * Lays out the starter offer's window: day tabs, a stage with the dog and its speech bubble, then
 * the rewards and four tiers. The tabs, rewards, tiers and tip box come from `./layout`, with the
 * names by which `TierPanel` looks them up.
 */
import { image, label, popup } from '#ui/kit';
import { marketAssets, pill } from '../kit';
import { dayTabs, giftDog, loop, rewardsAndTiers, sparkles, tipBox } from './layout';

export const path = 'game/shop/FirstCharge';
export const bundle = 'FirstCharge';
export const assets = [...marketAssets, 'game/dogs.atlas', 'game/dogheads.atlas'];

/**
 * Kept apart from the export so that the tip box can be appended last, as a child of the page
 * itself, and lie above the window.
 */
const page = popup({
  width: 690,
  height: 1084,
  colour: 'pink',
  props: { centerY: 24 },
  title: { cn: '首充送名犬', en: 'First Purchase Gift' },
  close: { var: 'btn_off', right: -8 },
  child: [
    dayTabs({ cn: '第1天', en: 'Day 1' }, { cn: '第2天', en: 'Day 2' }, { cn: '第3天', en: 'Day 3' }),
    image('game/market/stage/orange.png', { width: 584, height: 350, centerX: 0, top: 80 }),
    image('game/market/pack_gems.png', { x: 356, y: 222, width: 220, height: 198 }),
    giftDog(),
    image(
      'game/common/chat_other.png',
      { x: 290, y: 102, width: 296, height: 116 },
      label('heading', '', { var: 'dialogTxt', left: 34, right: 20, top: 10, height: 90, fontSize: 24, wrap: true, valign: 'middle' }),
    ),
    pill('red', { cn: '3倍钻石', en: 'Diamonds x3' }, { width: 180, x: 380, y: 378, rotation: -4 }),
    ...sparkles,
    ...rewardsAndTiers(),
  ],
  animations: [loop],
});

/** The starter offer: a dog and three times the diamonds, on each of three days. */
export default { ...page, child: [...page.child!, tipBox] };
