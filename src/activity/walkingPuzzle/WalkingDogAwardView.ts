/*
 * Fills the award popup from the server's result and the walk that is still loaded. Opening it
 * draws the finished path and plays the effect; show then sets the title, the coins and the
 * comparison, and keeps the day's count for the title of a share. Closing it lets the mediator ask
 * for the next puzzle.
 */
import { GameLanguage } from '#config/GameLanguage';
import { SHARE_WALK_DONE, WALK_DONE_AFTER, WALK_DONE_BEFORE, WALK_TIME } from '#config/TextId';
import { getTextById } from '#config/texts';
import { Now } from '#core/serverTime';
import { tween } from '#engine';
import { sendActionStatistic } from '#net/serviceRequests';
import { SHARE_TYPE } from '#platform/share/enums';
import { AniProxy } from '#res/animation/AniProxy';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { renderText } from '#util/text/renderText';
import { Board } from './Board';
import { shareWalk } from './shareWalk';
import { walkingDog } from './WalkingDogManager';
import type { WalkResult } from './wire';

/** Shows what a finished walk has brought. The next one follows when it closes. */
export class WalkingDogAwardView extends ui.game.home.WalkingDogAwardUI {
  private walks = 0;

  override init(): void {
    super.init();
    this.btnNextQuestion.onClick(this, () => this.closeView());
    this.btnShare.onClick(this, this.onBtnShare, { throttle: 1000 });
    sendActionStatistic('PageView', 'walk_dog');
    // Draws from the shared walk, so this has to happen before the next puzzle is loaded, which
    // would replace the finished path.
    new Board(this.complete_map, walkingDog()).drawPoints();
    AniProxy.playLiHua(this);
  }

  show({ day_cnt, user_level, level_reward: [coins], beaten }: WalkResult): void {
    this.walks = day_cnt;
    this.awardLevelName.text = `${getTextById(WALK_DONE_BEFORE)}${day_cnt}${getTextById(WALK_DONE_AFTER)}`;
    // An empty reward list leaves coins undefined, and the note takes the panel's place.
    this.levelReward.visible = coins !== undefined;
    this.cannotGetReward.visible = coins === undefined;
    if (coins) this.countTo(coins.amount);
    // Rounded down and capped: 87.6 gives 87, and 100 gives 99. A share of 0.8 becomes 0, which
    // hides the line, as does user level 1.
    const percentage = Math.min(99, Math.floor(beaten));
    this.msgRichBox.visible = user_level > 1 && percentage > 0;
    // Runs from the puzzle's arrival to this moment, so it includes the commit and the pause
    // before the award. A span of 12340 ms reads 12.3.
    const time = ((Now() - walkingDog().userLevelTime) / 1000).toFixed(1);
    this.msgRichBox.text = GameLanguage.getFormatTextByTextID(WALK_TIME, { time, percentage });
  }

  private countTo(amount: number): void {
    const label = this.levelRewardLabel;
    // The tween needs a numeric property, so the setter turns each step into formatted text and
    // the getter reads the label back, with 0 for text that isn't a number.
    const counter = {
      set value(value: number) {
        label.text = makeSplitNumberText(Math.round(value));
      },
      get value() {
        return Number(label.text) || 0;
      },
    };
    tween(counter, { value: amount }, 500, 'circInOut', this);
  }

  private onBtnShare(): void {
    shareWalk(this.imgLawn, {
      id: SHARE_WALK_DONE,
      title: renderText(getTextById(SHARE_WALK_DONE), { Time: this.walks }),
      shareType: SHARE_TYPE.SHARE_WALK_DOG_COMMIT,
      component: 'commit success',
    });
  }
}
