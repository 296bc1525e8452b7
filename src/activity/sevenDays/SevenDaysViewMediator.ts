/*
 * Loads the record of the seven days, has the page draw it, and turns taps on the day images into
 * claims. Each reply comes back as `UPDATE_SEVENT_DAY_VIEW` and replaces the one kept here, which
 * both claiming and closing rely on. A confirmed claim isn't drawn directly: the request code asks
 * for the states again, and `SEVEN_DAY_REWARD_SEEN` starts the flights once the award has been
 * seen.
 */
import { getItemIcon, isAdultDogItem } from '#config/items';
import { getRewardContentByRewardId } from '#config/rewards';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { DOG_ITEM_OFFSET } from '#dogs/model/rules';
import { askForRoom } from '#dogs/room/askForRoom';
import { homeControl } from '#home/controlBar/homeControl';
import { flyToBar } from '#hud/currency/flyToBar';
import { VexaMediator } from '#scene/VexaMediator';
import { wayBetween } from '#ui/fly/pointIn';
import { isDog } from '#ui/reward/AwardItem';
import { offerNextRound } from './nextRound';
import { sendReqSevenDayGetReward, sendReqSevenDayGetRewardState } from './requests';
import type { SevenDaysView } from './SevenDaysView';
import { type ClaimedDay, itemsOfDay, type SevenDaysRecord } from './wire';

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
      image.onClick(this, () => this.claim(day), { throttle: THROTTLE });
    }
    sendReqSevenDayGetRewardState();
  }

  private updateView(record: SevenDaysRecord): void {
    this.record = record;
    this.view.updateView(record);
  }

  /** Some days bring a dog. */
  private claim(day: number): void {
    // Before the first reply there is no record, so the lists are empty and the reward id is 0.
    // The index `day - 1` needs `reward_lst` to be in day order, without gaps.
    const { reward_lst = [], pet_types = [] } = this.record ?? {};
    const reward = getRewardContentByRewardId(reward_lst[day - 1]?.reward_id ?? 0);
    // On day 7 of the mystery round the configured reward is replaced by the missing dog, so the
    // question about room is asked for the dog that really comes.
    const dog = itemsOfDay(day, pet_types, reward).find(({ type }) => isAdultDogItem(type));
    const claim = () => sendReqSevenDayGetReward(day, this.view.dayImage(day));
    if (dog) askForRoom(this, [dog.type - DOG_ITEM_OFFSET], claim);
    else claim();
  }

  private onBtnClose(): void {
    // Does nothing if no record has arrived or a day is still unclaimed. If the last claim is
    // confirmed after closing, `SevenDaysCommand` makes the offer instead.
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
    // Without a dog or the home's controls there is no flight, and no share notification either.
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
