/*
 * Draws what the mediator hands over: the theme with its wishes, the next meal, and the result
 * with its coins. It decides nothing about feeding itself. `updateResult` serves both a meal just
 * eaten and one found eaten on opening, and it swaps the panels and starts the coins counting up.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { getTextById } from '#config/texts';
import { type Label, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import { getChildEx } from '#scene/lookup';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { MealResult, Portion } from '../wire';
import { foodIcon } from './FoodChoice';
import { PetFeedingViewMediator } from './PetFeedingViewMediator';

/**
 * In the order of the meals, from the first to the fourth; these are parts of the pictures' file
 * names.
 */
const MEAL_IMAGES = ['zaocan', 'wucan', 'wancan', 'xiaoye'];
const COUNT_UP_MS = 1000;

const themeRow = (themeId: number) => getGeneralConfig('pet/pet_feed_theme')?.[themeId];

/** The dog's meal: its theme, and then its result. */
export class PetFeedingView extends ui.game.home.Petsystem.PetFeedingUI {
  static readonly mediator = PetFeedingViewMediator;

  private AccumulatelevelReward = 0;
  private readonly eaten = this.resultList.onRender(this, (cell, { type, amount }: Portion) => {
    cell.getChildByName('imgGoods').skin = foodIcon(type);
    cell.getChildByName('labelNum').text = makeSplitNumberText(amount);
  });

  /** The reward as it counts up. */
  get AccumulateCoins(): number {
    return this.AccumulatelevelReward;
  }
  /**
   * The tween writes here on each step. The field keeps the fraction and just the text is rounded,
   * so 49.6 reads as +50.
   */
  set AccumulateCoins(coins: number) {
    this.AccumulatelevelReward = coins;
    this.rewardNum.text = `+${makeSplitNumberText(Math.round(coins))}`;
  }

  /**
   * An unknown theme leaves its box hidden.
   */
  updateTheme(themeId: number): void {
    const theme = themeRow(themeId);
    if (!theme) return;
    this.boxTheme.visible = true;
    this.lab_zhuti.text = theme.cName;
    for (const n of [1, 2, 3]) {
      const line = getChildEx<Label>(this.boxTheme, `lab_yaoqiu0${n}`)!;
      const wish = theme.cPreTips[n - 1];
      // Hides the wish's whole box, so that no paw is left without a text. A theme with two tips
      // shows two wishes.
      line.parent!.visible = wish !== undefined;
      line.text = wish ? getTextById(wish) : '';
    }
  }

  /** `meal` is the next meal's number, from 1. */
  updateNextTheme(meal: number, themeId: number): void {
    this.nextImg.skin = `game/home/petsystem/zh_${MEAL_IMAGES[meal - 1]}.png`;
    this.nextTheme.text = themeRow(themeId)?.cName ?? '';
  }

  updateResult({ meal_info, meal_ret, reward, top_reward, text }: MealResult): void {
    const verdict = getGeneralConfig('pet/pet_feed_ret')?.[meal_ret];
    // Adds the first item of each reward list, an empty list counting as 0: 100 and 50 give 150.
    // The constant's name matters, as it names the property that the tween below drives.
    const AccumulateCoins = (reward[0]?.amount ?? 0) + (top_reward[0]?.amount ?? 0);
    this.boxFeed.visible = false;
    this.boxResult.visible = true;
    // Fits the list to its cells, so that it stays centred in the page: three foods make 310.
    this.resultList.width = 100 * meal_info.length + 10;
    this.eaten.array = meal_info;
    tween<PetFeedingView>(this, { AccumulateCoins }, COUNT_UP_MS);
    // Without a row for the verdict the foods and coins still show, but the stamp, the dog's face
    // and its words stay as they were.
    if (!verdict) return;
    this.result.skin = ResManager.getResDir(verdict.cIcon);
    this.petImg.skin = ResManager.getResDir(verdict.cPetEmj);
    this.petLabel.text = MessageTextTransUitl.messageToText(text);
  }
}
