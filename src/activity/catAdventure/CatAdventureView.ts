/*
 * Draws the page in two forms: the ground with its copters and energy rewards, and the flight with
 * its balloons, height and collected rewards. The mediator decides which one is seen, assigns
 * onPick, and calls burst with a callback that runs once the balloons are open. Both forms end in
 * riseTo, which compares the new level with the one drawn before to choose how the sky moves.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { getRewardContentByRewardId } from '#config/rewards';
import { externalTextId, type TextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { clock, cloneUIElmentEx, type Node, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { showRewardItem } from '#ui/reward/showItems';
import { pickOne } from '#util/random';
import { showRoundTime } from '../framework/frame';
import { Little_Activity_Id } from '../framework/wire';
import { Balloons } from './Balloons';
import { CatAdventureMediator } from './CatAdventureMediator';
import { args, levelRow, metres, top } from './catAdventure';
import { EnergyRewards } from './EnergyRewards';
import { amountIn, type BalloonContent } from './rules';
import type { CatAdventureData } from './wire';

/** The sky at each height: the lowest level at which it is seen. */
const SKIES = [
  [20, 'catSky/night.jpg'],
  [10, 'catSky/dusk.jpg'],
  [1, 'catSky/day.jpg'],
  [0, 'sceneBg/img_main_bg01.jpg'],
] as const;
/**
 * The first match wins, so SKIES must run from the highest start down. Level 12 misses 20 and
 * matches 10, which gives the dusk. The last row starts at 0, so any level from 0 up finds a sky
 * and the assertion holds.
 */
const skyAt = (level: number) => SKIES.find(([from]) => level >= from)![1];

/** When the clouds cover the page, and the sky behind them may change. */
const COVERED_MS = 420;
/** How far the sky sinks with each level. */
const SINK = 12;

/** The cat before and during its flight. */
export class CatAdventureView extends ui.game.operatingActivities.CatAdventure.CatAdventureMainUI {
  static readonly mediator = CatAdventureMediator;

  readonly energy = new EnergyRewards(this);
  /** Runs when the player taps a balloon. */
  onPick: (index: number) => void = () => {};
  /**
   * The arrow looks onPick up at each tap. Passing the field itself would keep the empty default,
   * because the mediator assigns its own function later.
   */
  private readonly balloons = new Balloons(this, (index) => this.onPick(index));
  private readonly rewards = this.select_reward_list.onRender(this, (cell, item: ItemAmount) => {
    showRewardItem(cell, item);
  });
  private level = 0;

  override init(): void {
    this.heightProgressBar.setShowTip(metres);
    this.heightProgressBar.init(0, top());
    super.init();
    this.before_loop.play(0, true);
    this.fly_loop.play(0, true);
    const [prize] = getRewardContentByRewardId(args()?.CAT_ADVENTURE_FINAL_REWARD_ID ?? 0);
    if (prize) showRewardItem(this.boxFinalAward, prize);
    this.labTop.text = metres(top());
    showRoundTime(this.activityTime, Little_Activity_Id.cat_adventure);
  }

  /** Creates a mark of the height bar. */
  createHeadMoveDegreeBox(): Node {
    const mark = cloneUIElmentEx(
      ui.game.operatingActivities.CatAdventure.CatAdventureMainUI.uiPage,
      this.degreeMark,
    )!;
    // Only the copy is made visible, so the mark it is cloned from can stay hidden on the page.
    mark.visible = true;
    return mark;
  }

  showBefore(data: CatAdventureData): void {
    this.boxBefore.visible = true;
    this.boxMain.visible = false;
    this.textNun.text = amountIn(data.activity_items, T.DRAGON_FLY);
    this.dialogReady.text = say(args()?.['0M_CALLOUT_ID']);
    this.energy.show(data);
    this.riseTo(0);
  }

  /** Shows a level with its balloons closed. */
  showLevel({ level, reward_list }: CatAdventureData): void {
    this.boxBefore.visible = false;
    this.boxMain.visible = true;
    this.labHeight.text = metres(level);
    this.heightProgressBar.showDegree(level);
    this.dialogTxt.text = say(pickOne(args()?.CAT_CALLOUT ?? [0]));
    this.rewards.array = reward_list;
    this.balloons.close(levelRow(level)?.iGold === 1);
    this.riseTo(level);
  }

  reveal(contents: readonly BalloonContent[]): void {
    this.balloons.reveal(contents);
  }

  /** Opens the balloons. What the picked one held flies to the other rewards. */
  burst(
    picked: number,
    contents: readonly BalloonContent[],
    data: CatAdventureData,
    ended: () => void,
  ): void {
    const [won] = data.level_reward_list;
    notify('PLAY_EFFECT', won ? 'game_cat_explorer_balloon' : 'game_cat_explorer_eagle');
    this.balloons.open(picked, contents, () => {
      // Without a won item the eagle has come: nothing flies and the list stays as it is. With
      // one, the list changes only now, so it doesn't give the result away before the balloons are
      // open.
      if (won) {
        const fly = {
          parent: this,
          itemNum: 1,
          src: this.balloons.goodsAt(picked),
          dest: this.select_reward_list,
        };
        notify('FLY_ITEM', { ...fly, itemType: won.type });
        this.rewards.array = data.reward_list;
      }
      ended();
    });
  }

  /** Changes the sky behind passing clouds, or lets it sink a little. */
  private riseTo(level: number): void {
    // Both skies are worked out before this.level is overwritten. Afterwards they would be the
    // same, and the clouds would not come.
    const [sky, before] = [skyAt(level), skyAt(this.level)];
    // Over ten levels centerY runs from -60 to 48. Level 3 gives 12 * 3 - 60 = -24, and level 10
    // starts again at -60 behind the clouds.
    const sink = { centerY: SINK * (level % 10) - 5 * SINK };
    this.level = level;
    if (sky === before) return void tween(this.imgSky, sink, COVERED_MS, 'quadOut');
    this.cloud_up.play();
    clock.once(COVERED_MS, this.imgSky, () => {
      this.imgSky.skin = ResManager.getResDir(sky);
      this.imgSky.centerY = sink.centerY;
    });
  }
}

const say = (id: number = 0): string => getTextById(externalTextId(id) as TextId);
