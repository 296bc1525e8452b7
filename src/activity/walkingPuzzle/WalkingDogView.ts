import { GameLanguage } from '#config/GameLanguage';
import { getRewardShowById } from '#config/rewards';
import { FIRST_WALKS, WALK_OF_DAY } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { cloneUIElmentEx, type Label, type Node, stage } from '#engine';
import * as ui from '#ui/pages';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { Board } from './Board';
import { HelpButton } from './HelpButton';
import { RankTab } from './RankTab';
import { type WalkingDogManager, walkingDog } from './WalkingDogManager';
import { WalkingDogViewMediator } from './WalkingDogViewMediator';

/** The guides of the first two walks. */
const GUIDES = [10012, 10013];
const EXPLAINED = 'walkdog_guide';

/** Starts the guide of a beginner's walk, unless they have seen it. */
function explain(walk: number): void {
  const guide = GUIDES[walk];
  if (!guide || Number(LocalStorageMgr.getUserItem(EXPLAINED)) >= guide) return;
  LocalStorageMgr.setUserItem(EXPLAINED, guide);
  notify('TRIGGER_GUIDE', guide);
}

/** The daily walk. The player leads a dog over every stone of a lawn, in one stroke. */
export class WalkingDogView extends ui.game.home.WalkingDogUI {
  static readonly mediator = WalkingDogViewMediator;

  readonly walk: WalkingDogManager = walkingDog();
  readonly board = new Board(this.pointCanvas, this.walk);
  private readonly help = new HelpButton(this);

  override init(): void {
    super.init();
    new RankTab(this);
    listen(this, {
      REFRESH_HINT_CNT: (count) => this.help.refreshHintCnt(count),
      SHOW_PROGRESS_TIP: () =>
        stage.once('anyPress', this.commitProgress, () => this.commitProgress.hideItemReward()),
    });
  }

  /** Shows the puzzle that has been loaded last. */
  show(): void {
    this.board.drawPoints();
    this.showDay();
    if (this.isBeginner) explain(this.walk.day_cnt);
  }

  /** Shows which walk of the day it is, and the day's rewards and hints. */
  showDay(): void {
    this.levelName.text = GameLanguage.getFormatTextByTextID(this.isBeginner ? FIRST_WALKS : WALK_OF_DAY, {
      val0: this.walk.day_cnt + 1,
    });
    this.setProgressAward();
    this.help.refreshHintCnt();
  }

  private get isBeginner(): boolean {
    return this.walk.userLevel === 1;
  }

  /** Draws the day's rewards along their bar. */
  setProgressAward(): void {
    const { day_cnt, awardListState } = this.walk;
    const reward_progress = Object.entries(awardListState).map(([walks, { reward_id, reward_state }]) => ({
      index: Number(walks),
      status: reward_state,
      details: [
        {
          reward_list: (getRewardShowById(reward_id) ?? []).map(({ icon, amount }) => ({
            icon,
            attr: amount,
          })),
        },
      ],
    }));
    const max_num = Math.max(1, ...reward_progress.map(({ index }) => index));
    const progress = { cur_num: Math.min(day_cnt, max_num), max_num, reward_progress };
    if (day_cnt === 0) this.commitProgress.resetProgressVaule();
    this.commitProgress.initProgressItemList(progress);
    for (const [i, { index }] of reward_progress.entries())
      this.commitProgress.giftItemList[i]!.getChildByName<Label>('awardPosLabel')!.text = index;
    this.commitProgress.updateProgress(progress);
  }

  /** Makes a gift for the bar. */
  createProgressItem(): Node {
    return cloneUIElmentEx('game/home/WalkingDog', this.awardItem)!;
  }
}
