import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { isAdultDogItem } from '#config/items';
import { getRewardContentByRewardId } from '#config/rewards';
import type { Image, Label } from '#engine';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { SevenDaysViewMediator } from './SevenDaysViewMediator';
import type { SevenDay, SevenDaysRecord } from './wire';

const STATES = {
  [CLAIM_STATE.NOT_REACHED]: 'ordinary',
  [CLAIM_STATE.READY]: 'optional',
  [CLAIM_STATE.CLAIMED]: 'selected',
};
/** The end of a picture's name, by reward. It shows which dog a day brings, if not a Shiba. */
const FORMS: Readonly<Record<number, string>> = {
  1333: '_3',
  1337: '_3',
  1340: '_2',
  1344: '_2',
  1347: '_4',
  1354: '_4',
  1351: '_1',
};

type Day = 1 | 2 | 3 | 4 | 5 | 6 | 7;

/** The rewards of the seven days. Those that can be claimed pulse. */
export class SevenDaysView extends ui.game.home.SevendaysUI {
  static readonly NAME = 'SevenDaysView';
  static readonly mediator = SevenDaysViewMediator;

  dayImage(day: number): Image {
    return this[`imgDay${day as Day}`];
  }

  /** The image of a day that can be claimed. */
  readyDay(day: number): Image | false {
    const image = this.dayImage(day);
    return image.mouseEnabled === true && image;
  }

  updateView({ reward_lst }: SevenDaysRecord): void {
    for (const day of reward_lst) {
      const image = this.dayImage(day.day_num);
      const isReady = day.state === CLAIM_STATE.READY;
      image.skin = getDayImgUrl(day);
      image.getChildByName<Label>('labNum')!.text = amountsOf(day.reward_id);
      image.mouseEnabled = isReady;
      this.pulse(day.day_num, isReady);
    }
  }

  private pulse(day: number, isOn: boolean): void {
    const pulse = this[`pulse${day as Day}`];
    if (isOn && !pulse.isPlaying) pulse.play(0, true);
    else if (!isOn) pulse.reset();
  }
}

function getDayImgUrl({ day_num, reward_id, state }: SevenDay): string {
  return ResManager.getResDir(`home/sevendays/icon_${STATES[state]}_${day_num}${FORMS[reward_id] ?? ''}.png`);
}

/** Empty for a dog. */
function amountsOf(rewardId: number): string {
  const items = getRewardContentByRewardId(rewardId).filter(({ type }) => !isAdultDogItem(type));
  return items.map(({ amount }) => makeSplitNumberText(amount)).join(' + ');
}
