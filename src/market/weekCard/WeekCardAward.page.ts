/*
 * Describes the page on which a week card's daily reward is claimed: the stage, the amount, the
 * days left and one button. Picture, amount and days are filled in by the view, since both kinds
 * of card share the page.
 */
import { button, chip, label, popup } from '#ui/kit';
import { centred, marketAssets, stage, stageMotion } from '../kit';

export const path = 'game/shop/WeekCardAward';
export const bundle = 'WeekCard';
export const assets = [...marketAssets, 'game/top_num.atlas', 'game/gold.atlas'];

const STAGE = 10;

const amount = chip(
  'game/icons/coin.png',
  { var: 'goldDayBox', width: 240, centerX: 0, top: 404, scaleX: 1.4, scaleY: 1.4, anchorX: 0.5, anchorY: 0.5 },
  { var: 'goldDayGet' },
);
// The chip's icon is its first child and gets its name only here. The view needs that name to swap
// the coin for food.
Object.assign(amount.child![0]!.props!, { var: 'imgReward' });

/** The day's reward of a week card. */
export default popup({
  width: 660,
  height: 760,
  colour: 'blue',
  title: { cn: '周卡每日奖励', en: 'Daily Card Reward' },
  child: [
    stage(STAGE, { var: 'boxStage', centerX: 0, top: 6 }, 'game/market/cat.png', 'game/market/pack_gold.png'),
    amount,
    label('caption', '', { var: 'remainDays', ...centred, top: 478, fontSize: 26 }),
    button('primary', { cn: '领取', en: 'Claim' }, { var: 'btnDone', width: 320, centerX: 0, bottom: 18 }),
  ],
  animations: [stageMotion('loop_star', STAGE)],
});
