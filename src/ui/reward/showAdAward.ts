import { clock, type Handler, holdClicks } from '#engine';
import { AD_POS } from '#platform/AD_POS';
import { WatchADType } from '#platform/share/watchAdLog';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { ShownAmount } from '../fly/ShownAmount';
import { watchAd } from '../watchAd';
import type { AwardItem } from './AwardItem';
import type { CommonGetAwardView } from './CommonGetAwardView';
import { showRewardItem } from './showItems';

export interface AdAward {
  /** Only the first item is shown. */
  data: readonly AwardItem[];
  /** The player has watched the ad: claims twice the reward. */
  double_callback?: Handler;
  /** The player declined, or the page ended before they chose: claims the normal reward. */
  single_callback?: Handler;
  /** Counts the amount up to its double before the page closes. */
  rise_ani?: boolean;
}

const RISE_MS = 1000;
const LOG = { page: 'commongetawardView', control: 'ad btn', type: WatchADType.BREED_DOGFOOD_DOUBLE_REWARD };

/** Offers to double a reward for watching an ad. `done` claims the normal reward. */
export function showAdAward(view: CommonGetAwardView, award: AdAward, done: Handler): void {
  const { commonADBox, btnShowoff, btnDouble, btnSingle, open_commonAd: opening } = view;
  const { data: rewards, double_callback, rise_ani } = award;
  const slot = commonADBox.getChildByName('item2');
  const shown = new ShownAmount(view, (value) => {
    slot.getChildByName('labelNum').text = makeSplitNumberText(value);
  });
  const { amount } = rewards[0]!;
  showRewardItem(slot, rewards[0]!);
  shown.set(amount);

  const double = () => {
    holdClicks(btnDouble, btnSingle);
    done.clear();
    double_callback?.run();
    if (!rise_ani) return view.onBtnShowoff();
    shown.set(2 * amount, RISE_MS);
    clock.once(RISE_MS, view, view.onBtnShowoff);
  };
  btnDouble.onClick(view, () => {
    const ad = { pos: AD_POS.BREED_DOGFOOD_AD, hold: [btnDouble, btnSingle], log: LOG };
    watchAd(ad, () => view.destroyed || double());
  });
  btnSingle.onClick(view, view.onBtnShowoff);

  btnShowoff.visible = false;
  commonADBox.visible = true;
  view.present({ rewards, opening, ending: view.close_commonAd, done });
}
