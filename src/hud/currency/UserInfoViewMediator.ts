/*
 * Draws the player's amounts on the currency bar and starts the flights towards it. Notifications
 * lead to small handlers, and these read the current figures from the player's bag rather than
 * from the notification; a star gain is the exception, since it carries its own number. `init`
 * draws everything once, binds the clicks, then asks for a sync, whose figures come in through the
 * same handlers. Star gains go through `StarCounter`, which holds what is still in flight, while
 * coin flights and the gold rain leave the coin figure alone.
 */
import { getSubTaskInfo } from '#config/subTasks';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers, Notifications } from '#core/Notifications';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { type Button, clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { VexaMediator } from '#scene/VexaMediator';
import { wayBetween } from '#ui/fly/pointIn';
import { pulse } from '#ui/fly/pulse';
import { showStarBuffView } from '../starBonus/showStarBuffView';
import { GiftNews } from './GiftNews';
import { StarCounter } from './StarCounter';
import type { UserInfoView } from './UserInfoView';

declare module '#core/Notifications' {
  interface Notifications {
    /** A step of a home task is done: its stars fly to their counter. */
    UPDATE_STAR_AFTER_TASK_DONE: string | number;
    /** Stars have been counted, so the home redraws its progress. */
    UPDATE_PROGRESS_BAR: void;
    /** Coins of an event have landed. */
    ADD_GOLD_FEED_BACK: void;
    PLAY_GOLD_RAIN: void;
    /** Starts or stops the gift messages. */
    START_PLAY_ROLL_SCREEN_MSG: void;
    STOP_PLAY_ROLL_SCREEN_MSG: void;
  }
}

/** The scenes in which stars raise the coins earned, so that their counter opens the list of bonuses. */
const BOARDS = [SceneEnum.GAME_SCENE, SceneEnum.NEW_CROWN_SCENE];
/**
 * Passed as the counting time when an update asks for animation; otherwise 0 is passed.
 */
const COUNT_MS = 500;
const CLICK_PAUSE_MS = 500;
/**
 * The delay from the start of the gold rain to its closing sound.
 */
const RAIN_LANDS_MS = 750;
/** The interval between the bar's own coin bursts. */
const WAVE_MS = 100;

/** Keeps the currency bar in sync with the player's amounts, and flies gains to it. */
export class UserInfoViewMediator extends VexaMediator<UserInfoView> {
  static override readonly NAME = 'UserInfoViewMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_COIN: (doAni) => this.doUpdateCoin(doAni),
    UPDATE_DOGFOOD: (doAni) => this.doUpdateDogFood(doAni),
    UPDATE_DIAMOND: (doAni) => this.doUpdateDiamond(doAni),
    // The flight starts before `update`, and `update` runs even without a flight. A `needAdd` of
    // false makes the flight purely visual, whereas leaving it out lets the stars count.
    UPDATE_STAR: (gain) => {
      if (gain?.doAni) this.doUpdateStartAni(gain.star, gain.needAdd);
      this.stars.update();
    },
    UPDATE_STAR_AFTER_TASK_DONE: (subtaskid) => this.doUpdateStarAfterTaskDone(subtaskid),
    UPDATE_SUGAR: () => this.doUpdateSugar(),
    UPDATE_VIEW_DATA: () => this.view.showPlusButtons(),
    ADD_GOLD_FEED_BACK: () => pulse(this.view.imgCoin, 1.2, 1),
    PLAY_FLY_COIN_ANI: () => this.playFlyCoinAni(),
    PLAY_GOLD_RAIN: () => this.playGoldRainAni(),
    START_PLAY_ROLL_SCREEN_MSG: () => this.giftNews.run(),
    STOP_PLAY_ROLL_SCREEN_MSG: () => this.giftNews.stop(),
  };

  /**
   * Field initialisers run straight after the base constructor, so the view must be available by
   * then and not first in `init`.
   */
  private readonly stars = new StarCounter(this.view);
  private readonly giftNews = new GiftNews(this);

  get userInfoView(): UserInfoView {
    return this.view;
  }

  /**
   * The update methods get no argument here, so the bar opens on the bag's amounts at once instead
   * of counting up to them.
   */
  override init(): void {
    this.doUpdateCoin();
    this.doUpdateDogFood();
    this.stars.update();
    this.doUpdateSugar();
    this.doUpdateDiamond();
    this.bindShop();
    // The scene is looked up once, as the bar starts. In other scenes the star gets no click
    // handler here.
    if (BOARDS.includes(getToScene())) this.view.star.onClick(this, showStarBuffView);
    notify('REQ_SYNC_BASIC_INFO');
    this.giftNews.run();
  }

  /** Sends coins from the middle of the screen to their counter. */
  playFlyCoinAni(maxAnimNum = 3): void {
    // The first wave has a delay of 0 and each wave flies two bursts. The default of 3 thus gives
    // six bursts, at 0, 100 and 200 ms, and 0 gives none.
    for (let wave = 0; wave < maxAnimNum; wave++) {
      clock.once(wave * WAVE_MS, this, () => {
        this.flyCoins();
        this.flyCoins();
      });
    }
  }

  private doUpdateCoin(doAni = false): void {
    const { coin, virtualCoins } = PlayerProxy.getCurPlayerProxy().bag;
    // Coins won on the board show before the server's figure includes them: 1,200,000 and 50
    // virtual coins read 1,200,050.
    this.view.coins.set(coin + virtualCoins, doAni ? COUNT_MS : 0);
  }

  private doUpdateDogFood(doAni = false): void {
    this.view.dogFood.set(PlayerProxy.getCurPlayerProxy().bag.dogFood, doAni ? COUNT_MS : 0);
  }

  private doUpdateDiamond(doAni = false): void {
    this.view.diamonds.set(PlayerProxy.getCurPlayerProxy().bag.diamond_cnt, doAni ? COUNT_MS : 0);
  }

  /** Shields: a mark for each. */
  private doUpdateSugar(): void {
    const { sugar } = PlayerProxy.getCurPlayerProxy().bag;
    // With 2 shields, marks 1 and 2 show and mark 3 is hidden; more than three look like three. A
    // mark that the page lacks is skipped.
    for (const i of [1, 2, 3]) {
      const mark = this.view.star.getChildByName(`sugar${i}`)?.getChildByName('sugarImg');
      if (mark) mark.visible = i <= sugar;
    }
  }

  private doUpdateStartAni(starNum: number, needAdd?: boolean): void {
    this.stars.fly(this.view.getStarFlyAniCommon(starNum), starNum, needAdd);
  }

  private doUpdateStarAfterTaskDone(subtaskid: string | number): void {
    const task = getSubTaskInfo(subtaskid);
    // The number of stars comes from the task's configured reward. A step that isn't configured
    // flies nothing.
    if (task) this.stars.fly(this.view.getStartFlyAni(subtaskid), task.reward.amount);
  }

  private playGoldRainAni(): void {
    notify('PLAY_EFFECT', 'ui_money_come');
    this.view.playGoldRainAni();
    clock.once(RAIN_LANDS_MS, this, () => notify('PLAY_EFFECT', 'ui_money_end'));
  }

  private flyCoins(): void {
    const { view } = this;
    const from = view.getChildByName('flyGoldIcon');
    // The coins start at a child that is found by name, so a bar without it sends none.
    if (!from) return;
    // The way is measured in the node that is also the coins' parent. Change both together, or the
    // coins start and land in the wrong place.
    notify('FLY_COIN', {
      parent: view,
      endNode: view.imgCoin,
      itemNum: 100,
      itemScale: 1,
      offScaleX: 1.5,
      offScaleY: 1.7,
      ...wayBetween(view, from, view.imgCoin),
      fadeScale: 0,
    });
  }

  private bindShop(): void {
    const { add_dogfood_btn, add_gold_btn, add_gems_btn } = this.view;
    // Binds one button to its currency. The button only announces the wish; whether a shop opens
    // is up to the handler of `GO_TO_SHOP`.
    const lead = (button: Button, currency: Notifications['GO_TO_SHOP']) =>
      button.onClick(this, () => notify('GO_TO_SHOP', currency), { throttle: CLICK_PAUSE_MS });
    lead(add_dogfood_btn, 'dog food');
    lead(add_gold_btn, 'gold');
    lead(add_gems_btn, 'diamonds');
  }
}
