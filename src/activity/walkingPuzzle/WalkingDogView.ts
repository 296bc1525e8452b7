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
    const { day_cnt, userLevel } = this.walk;
    const isBeginner = userLevel === 1;
    this.levelName.text = GameLanguage.getFormatTextByTextID(isBeginner ? FIRST_WALKS : WALK_OF_DAY, {
      val0: day_cnt + 1,
    });
    this.board.drawPoints();
    this.setProgressAward();
    this.help.refreshHintCnt();
    if (isBeginner) explain(day_cnt);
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
