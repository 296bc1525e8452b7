/*
 * Runs the dog's meal from opening to verdict. It asks for the feeding info on opening and shows
 * either the result of a meal already eaten or a `FoodChoice` to serve from. After a successful
 * feeding the eating animation plays first, and then the view shows the result. The player may
 * close the page while the request is running, so the reply has a second way to show the reward.
 * `activeId` must be set before the times and the next meal are worked out.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { mergeItems } from '#config/items';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { flyToBar } from '#hud/currency/flyToBar';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PetID } from '#player/records/homePet';
import { VexaMediator } from '#scene/VexaMediator';
import { getHourMinuteSecondText } from '#util/time/durations';
import { type MealTimes, nextMealTime } from '../rules';
import type { FeedingInfo, MealResult } from '../wire';
import { FoodChoice } from './FoodChoice';
import type { PetFeedingView } from './PetFeedingView';

const pet_id = PetID.DEFAULT_DOG;
const TEXT = {
  noMeal: 100333,
  noFood: 100335,
  hours: 101050,
  window: 101040,
  startsIn: 101103,
  nextIn: 101106,
} as const;
const MEALS_A_DAY = 4;
/** The time that the dog eats: 35 frames of its timeline. */
const EATING_MS = (35 * 1000) / 60;

const mealTimes = (): MealTimes => ConstVal('PET_MEAL_TIME', []);
const format = GameLanguage.getFormatTextByTextID.bind(GameLanguage);

/** Loads the meal that is being served, and feeds the dog. */
export class PetFeedingViewMediator extends VexaMediator<PetFeedingView> {
  static override readonly NAME = 'PetFeedingViewMediator';

  private activeId = 0;
  /**
   * Remembers a successful feeding until the page is removed.
   */
  private wasFed = false;

  override init(): void {
    const { view } = this;
    for (const button of [view.btn_close, view.btnOK]) button.onClick(view, view.closeView);
    const onRefused = (refusal: Refusal) => {
      showReason(refusal);
      view.closeView();
    };
    GameMessageMgr.ask('pet_feed/get_feeding_info', { pet_id }, (info) => this.updateViewInfo(info), {
      page: this,
      onRefused,
    });
  }

  /** The dog on the map says its thanks once it can be seen again. */
  override onRemove(): void {
    super.onRemove();
    if (this.wasFed) notify('PET_FEED');
  }

  /**
   * Wraps round after the last meal of the day: meal 2 is followed by 3, and meal 4 by 1.
   */
  private get nextMeal(): number {
    return (this.activeId % MEALS_A_DAY) + 1;
  }

  private updateViewInfo({ active_id, meal_list, next_theme }: FeedingInfo): void {
    const { view } = this;
    // `active_id` counts from 1. An id of 0 finds no meal, and then the page stays without foods
    // and says that nothing is being served.
    const meal = meal_list[active_id - 1];
    if (!meal) return tip(TEXT.noMeal, '__invalid_feed_time');
    this.activeId = active_id;
    this.showTimes();
    view.updateTheme(meal.theme);
    view.updateNextTheme(this.nextMeal, next_theme);
    // Foods already in `meal_info` mean that this meal has been eaten, so there is nothing left to
    // choose.
    if (meal.meal_info.length > 0) return view.updateResult(meal);
    const choice = new FoodChoice(view, meal.food_info);
    view.boxFeed.visible = true;
    view.btnFeed.onClick(this, () => this.feed(choice));
  }

  /** Shows the meals' hours, or on a channel with players all over the world, a countdown. */
  private showTimes(): void {
    const { view } = this;
    const meals = mealTimes();
    if (sdkPlatform()?.hasSpecialEntry(SPECIAL_ENTRY.GLOBAL_TIME))
      return this.countDownTo(nextMealTime(meals, Now()));
    const [start, end] = meals[this.nextMeal - 1] ?? [];
    view.nextTimeLabel.text = format(TEXT.window, { val0: `${start}:00 - ${end}:00` });
    // The text lists the starting hours of a full day, so it is left out when the config holds
    // another number of meals.
    if (meals.length === MEALS_A_DAY)
      view.lab_text01.text = format(
        TEXT.hours,
        meals.map(([hour]) => hour),
      );
  }

  private countDownTo(nextFeedTime: number): void {
    const draw = () => {
      // Times are in milliseconds and rounded down to seconds, so 90,500 left shows as 90 seconds.
      // Once the time has passed, it stays at zero.
      const left = getHourMinuteSecondText(Math.max(0, Math.floor((nextFeedTime - Now()) / 1000)));
      this.view.lab_text01.text = format(TEXT.nextIn, [left]);
      this.view.nextTimeLabel.text = `${getTextById(TEXT.startsIn)} ${left}`;
    };
    clock.loop(1000, this, draw);
    // Draws at once, since the loop first fires after a second.
    draw();
  }

  private feed(choice: FoodChoice): void {
    const food_list = choice.chosen;
    notify('PLAY_EFFECT', 'common_click');
    // An empty table sends no request.
    if (food_list.length === 0) return tip(TEXT.noFood, '_feed_empty');
    // The coins are synced and the feeding is noted whether or not the page is still open.
    const fed = (result: MealResult) => {
      notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.COIN]);
      this.wasFed = true;
      if (this.view.isOpen) return this.updateAfterDoFeed(choice, result);
      // The page is gone, so the general award popup shows both rewards, merged into one list.
      notify('COMMON_GET_AWARD', { data: mergeItems([...result.reward, ...result.top_reward]) });
    };
    GameMessageMgr.ask('pet_feed/do_feed', { pet_id, active_id: this.activeId, food_list }, fed, {
      needReSend: true,
      hold: this.view.btnFeed,
      key: '__do_feed_tips',
    });
  }

  private updateAfterDoFeed(choice: FoodChoice, result: MealResult): void {
    const { view } = this;
    // Keeps the amounts from being changed while the dog eats.
    view.boxFeed.disabled = true;
    choice.hideUnchosen();
    view.eat.play();
    notify('PLAY_PET_LIVE');
    // Waits about 583 ms, until the foods have faded out. Showing the result sooner would cut the
    // animation short, as it hides their panel.
    clock.once(EATING_MS, this, () => {
      view.updateResult(result);
      flyToBar('coin', view.rewardNum, 1);
    });
  }
}
