import { getItemIcon } from '#config/items';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { homeControl } from '#home/controlBar/homeControl';
import { flyToBar } from '#hud/currency/flyToBar';
import { VexaMediator } from '#scene/VexaMediator';
import { wayBetween } from '#ui/fly/pointIn';
import { isDog } from '#ui/reward/AwardItem';
import { offerNextRound } from './nextRound';
import { sendReqSevenDayGetReward, sendReqSevenDayGetRewardState } from './requests';
import type { SevenDaysView } from './SevenDaysView';
import type { ClaimedDay, SevenDaysRecord } from './wire';

const THROTTLE = 1000;
const CURRENCIES_DAY = 6;
const BURSTS = 5;

/** Claims the days' rewards, and offers another round once all seven have been claimed. */
export class SevenDaysViewMediator extends VexaMediator<SevenDaysView> {
  static override readonly NAME = 'SevenDaysViewMediator';
  private record: SevenDaysRecord | undefined;

  override readonly notifications: NotificationHandlers = {
    UPDATE_SEVENT_DAY_VIEW: (record) => this.updateView(record),
    SEVEN_DAY_REWARD_SEEN: (claimed) => this.flyReward(claimed),
    NEW_DAY: sendReqSevenDayGetRewardState,
    RESYNC_PLAYER: sendReqSevenDayGetRewardState,
  };

  override init(): void {
    notify('TRY_CLOSE_TASK_LIST');
    this.view.btnClose.onClick(this, this.onBtnClose);
    for (let day = 1; day <= 7; day++) {
      const image = this.view.dayImage(day);
      image.onClick(this, () => sendReqSevenDayGetReward(day, image), { throttle: THROTTLE });
    }
    sendReqSevenDayGetRewardState();
  }

  private updateView(record: SevenDaysRecord): void {
    this.record = record;
    this.view.updateView(record);
  }

  private onBtnClose(): void {
    offerNextRound(this.record);
    this.view.closeView();
  }

  /** Currencies fly to their counters, and a new dog to the yard. */
  private flyReward({ day_num, reward }: ClaimedDay): void {
    const image = this.view.dayImage(day_num);
    if (day_num === CURRENCIES_DAY) {
      flyToBar('coin', image, BURSTS, 1.2);
      flyToBar('dogFood', image, BURSTS);
    }
    const dog = reward.find(isDog);
    const yard = homeControl()?.view.btnBreed;
    if (!dog || !yard) return;
    const look = { itemNum: 1, itemScale: 1, offScaleX: 0.6, offScaleY: 1, fadeScale: 1 };
    notify('FLY_IMG', {
      parent: this.view,
      ...wayBetween(this.view, image, yard),
      ...look,
      resUrl: getItemIcon(dog.type),
    });
    notify('TRY_FIRST_PET_SHARE');
  }
}
