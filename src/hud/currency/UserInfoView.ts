import { reqSubTaskStar } from '#config/subTasks';
import { UI_ZORDER_TOP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, DESIGN_HEIGHT, DESIGN_WIDTH, FrameAnimation, type Timeline } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { sceneClasses } from '#scene/sceneClasses';
import { getMediator, VexaMediator } from '#scene/VexaMediator';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { ShownAmount } from '#ui/fly/ShownAmount';
import * as ui from '#ui/pages';
import { makeSplitNumberText, toBigNumberString } from '#util/text/numberTexts';
import { type CounterRow, countersOf, inOrder } from './counters';
import { StartFlyView } from './StartFlyView';
import { UserInfoViewMediator } from './UserInfoViewMediator';

const [FIRST_X, GAP] = [40, 30];
/** The right padding of an amount's text, with and without the plus button. */
const [BESIDE_PLUS, ALONE] = [40, 14];
/** How long landed stars remain, invisible, while their counter glows. */
const STARS_END_MS = 1000;

/**
 * The currency bar at the top of a scene. The most recently built bar is the active one: features reach it as the view
 * of `UserInfoViewMediator`, and rewards fly to its icons.
 *
 *     const landed = userInfoView.coins.differ(-gain); // the number waits until this is called
 */
export class UserInfoView extends ui.game.main.Top_numberUI {
  readonly stars = new ShownAmount(this, (value) => {
    this.starTextLabel.text = makeSplitNumberText(value);
  });
  readonly coins = new ShownAmount(this, (value) => {
    this.coinTextLaebl.text = makeSplitNumberText(value);
  });
  readonly dogFood = new ShownAmount(this, (value) => {
    this.labDogFood.text = toBigNumberString(Math.floor(value));
  });
  readonly diamonds = new ShownAmount(this, (value) => {
    this.labDiamond.text = toBigNumberString(Math.floor(value));
  });
  private goldRain: FrameAnimation | null = null;

  constructor() {
    super();
    for (const amount of [this.coins, this.dogFood, this.diamonds]) amount.set(0);
    clock.frameOnce(1, this, this.takeOver);
  }

  // The displayed numbers. Setting one redraws its label.

  get coinsValue(): number {
    return this.coins.value;
  }
  set coinsValue(value: number) {
    this.coins.value = value;
  }
  get dogFoodValue(): number {
    return this.dogFood.value;
  }
  set dogFoodValue(value: number) {
    this.dogFood.value = value;
  }
  get diamondValue(): number {
    return this.diamonds.value;
  }
  set diamondValue(value: number) {
    this.diamonds.value = value;
  }

  /** Shows a scene's counters. */
  showCounters(row: CounterRow): void {
    let x = FIRST_X;
    for (const { name, place } of inOrder(row)) {
      const counter = this.num.getChildByName(name);
      if (!counter) continue;
      counter.visible = place > 0;
      if (!counter.visible) continue;
      counter.x = x;
      x += counter.width + GAP;
    }
    // Four counters are wider than a phone screen.
    this.num.scale(Math.min(1, DESIGN_WIDTH / x));
    this.showPlusButtons();
  }

  /** The counters lead to the shop once the player has it. */
  showPlusButtons(): void {
    const hasShop = PlayerProxy.getCurPlayerProxy().views.viewShouldShow(VIEW_TYPE.MARKET);
    for (const button of [this.add_dogfood_btn, this.add_gold_btn, this.add_gems_btn]) {
      button.getChildByName('img_add').visible = hasShop;
    }
    for (const label of [this.labDogFood, this.coinTextLaebl, this.labDiamond]) {
      label.right = hasShop ? BESIDE_PLUS : ALONE;
    }
  }

  /** Prepares one to three stars, which fly to their counter when the returned timeline plays. */
  getStarFlyAniCommon(starNum: number): Timeline {
    return this.addStars(new ui.game.home.StarflyUI(), starNum);
  }

  /** Prepares the stars earned by a step of a home task. */
  getStartFlyAni(subtaskid: string | number): Timeline {
    const atHome = getRunningScene()?.sceneType === SceneEnum.HOME_SCENE;
    const page = atHome ? new ui.game.home.StarflyUI() : new StartFlyView();
    page.zOrder = UI_ZORDER_TOP;
    return this.addStars(page, Number.parseInt(reqSubTaskStar(subtaskid)?.split(':')[1] ?? '', 10));
  }

  playGoldRainAni(): void {
    if (!this.goldRain) {
      this.goldRain = this.addChild(new FrameAnimation());
      this.goldRain.zOrder = 9999;
      this.goldRain.pos(DESIGN_WIDTH / 2, DESIGN_HEIGHT / 2);
      this.goldRain.load(ResManager.getResDir('ani/GoldRain.ani'));
    }
    this.goldRain.play();
  }

  private addStars(page: StartFlyView | ui.game.home.StarflyUI, starNum: number): Timeline {
    this.addChild(page);
    const flight = { 2: page.starFlyAni2, 3: page.starFlyAni3 }[starNum] ?? page.starFlyAni;
    return flight.once('complete', page, () => clock.once(STARS_END_MS, page, page.destroy));
  }

  /** Replaces the previous bar as the active one. */
  private takeOver(): void {
    const scene = getRunningScene();
    const row = scene && countersOf(sceneClasses.get(scene.sceneType)?.NAME ?? '');
    if (row) this.showCounters(row);
    getMediator<UserInfoViewMediator>(UserInfoViewMediator.NAME)?.userInfoView.destroy();
    VexaMediator.registerViewMediator(this, UserInfoViewMediator);
  }
}
