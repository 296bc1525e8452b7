/*
 * Draws one area's furniture score as a bar with a reward icon at each grade, and turns a tap on a
 * claimable icon into a claim request. Scores, grades and statuses are read afresh on each redraw;
 * the strip itself keeps just the area, its icons and the guiding hand. Nothing here writes a
 * status: the tap sends a notification, and the icon changes when one of the three notifications
 * heard in the constructor leads to a redraw.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getRewardContentByRewardId } from '#config/rewards';
import { ALREADY_CLAIMED, AREA_OF_HOUSE, SCORE_NOT_REACHED } from '#config/TextId';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { buildNode, type PartOf, resetToLayout, Timeline } from '#engine';
import { PointingHand } from '#hud/guide/PointingHand';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { lastHouse } from '../data/PlayerHomeData';
import { houseOfArea } from '../data/rules';
import { houseName } from '../houses/houseLooks';
import { getHouseAreaInfo } from '../tables/houses';
import { FurnitureScoreManager, gradesOf } from './FurnitureScoreManager';
import { areaKey, GradeStatus, maxScore } from './rules';

/** The members of a page with a `scoreStrip`. */
type Page = Pick<
  ui.game.home.HomeUserBtn1UI,
  'prgressNew' | 'furnitureScoreProgress' | 'furnitureScoreLab' | 'labScore' | 'boxAwards'
>;
type Icon = PartOf<Page['boxAwards'], 'awardItem'>;

/** An area's furniture score with the rewards of its grades, which a tap claims. It follows the scores by itself. */
export class ScoreStrip {
  /**
   * 0 until an area is first drawn, which makes `redraw` do nothing. `hide` leaves it set, so a
   * hidden strip goes on following the scores.
   */
  private area = 0;
  /**
   * Reused from one area to the next. The list grows to the largest number of grades drawn so far,
   * and surplus icons are hidden.
   */
  private readonly progressRewardIconList: Icon[] = [];
  private hand: PointingHand | null = null;

  constructor(private readonly page: Page) {
    const redraw = () => this.area && this.updateFurnitureScoreProgress(this.area);
    listen(page.prgressNew, {
      UPDATE_HOME_PROGRESS: redraw,
      ON_FURNITURE_SCORE_CHANGE: redraw,
      UPDATE_FURNITURE_SCORE_VIEW: redraw,
    });
  }

  show(area: number): void {
    this.page.prgressNew.visible = true;
    this.updateFurnitureScoreProgress(area);
  }

  hide(): void {
    this.page.prgressNew.visible = false;
    this.pointAt(undefined);
  }

  updateFurnitureScoreProgress(area: number): void {
    const { page, progressRewardIconList: icons } = this;
    const [house, key] = [houseOfArea(area), areaKey(area)];
    const [score, max] = [FurnitureScoreManager.getInstance().getScore(key), maxScore(house, lastHouse())];
    this.area = area;
    page.furnitureScoreProgress.value = score / max;
    page.labScore.text = `${score}/${max}`;
    page.furnitureScoreLab.text = GameLanguage.getFormatTextByTextID(AREA_OF_HOUSE, {
      house: houseName(house),
      area: getHouseAreaInfo(area).areaName,
    });

    // The hand is a child of an icon, so it goes before the icons are reset and filled for what
    // may be another area.
    this.pointAt(undefined);
    const grades = gradesOf(key);
    const template = page.boxAwards.getChildByName('awardItem').builtFrom!;
    while (icons.length < grades.length) icons.push(page.boxAwards.addChild(buildNode<Icon>(template)));
    for (const [index, icon] of icons.entries()) {
      // `drawReward` returns early for claimed and open grades and sets just what differs from the
      // layout, so traces of an earlier draw must be undone first. This has to precede `visible`,
      // as the layout hides `awardItem`.
      resetToLayout(icon);
      const grade = grades[index];
      icon.visible = grade !== undefined;
      if (!grade) continue;
      // Places the icon in proportion to the full score: with a width of 528, a grade at 50 of 100
      // lands at 264.
      icon.x = (page.boxAwards.width * grade.iGrade) / max;
      icon.getChildByName('awardPosLabel').text = grade.iGrade;
      // Without `offAll`, a reused icon would gather one handler per draw, some with a former
      // area's key.
      icon
        .offAll('click')
        .onClick(icon, () => onClickProgressRewardIcon(icon, key, index), { throttle: 500 });
      drawReward(
        icon.getChildByName('awardPos'),
        grade.iReward,
        FurnitureScoreManager.getInstance().getStatus(key, index),
      );
    }
    // The strip soon goes away, so the first reward of all would be found by chance.
    const scores = FurnitureScoreManager.getInstance();
    if (!scores.hasClaimed())
      this.pointAt(icons.find((_, index) => scores.getStatus(key, index) === GradeStatus.claimable));
  }

  /**
   * Without an icon this just removes the hand. The visibility check keeps redraws of a hidden
   * strip from adding one.
   */
  private pointAt(icon: Icon | undefined): void {
    this.hand?.destroy();
    this.hand = null;
    if (icon && this.page.prgressNew.visible) this.hand = icon.addChild(new PointingHand()).pos(8, 26);
  }
}

function drawReward(box: PartOf<Icon, 'awardPos'>, rewardId: number, status: GradeStatus): void {
  const [item] = getRewardContentByRewardId(rewardId);
  const isClaimed = status === GradeStatus.claimed;
  box.getChildByName('tickImage').visible = isClaimed;
  if (isClaimed || !item) return;
  box.getChildByName('goods').skin = ResManager.getResDir(item.icon);
  box.getChildByName('awardNum').text = toBigNumberShortString(item.amount);
  if (status !== GradeStatus.claimable) return;
  box.getChildByName('imgRed').visible = true;
  box.getChildByName('imgSlot').skin = 'game/common/slot_4.png';
  new Timeline(box).append(box, { scaleX: 1.16, scaleY: 1.16 }, 400, 'sineInOut').play(0, true, 'alternate');
}

function onClickProgressRewardIcon(icon: Icon, key: string, index: number): void {
  const status = FurnitureScoreManager.getInstance().getStatus(key, index);
  if (status === GradeStatus.claimable)
    notify('QUERY_FURNITURE_SCORE_PROGRESS_REWARD', { key, index, hold: icon });
  else tip(status === GradeStatus.claimed ? ALREADY_CLAIMED : SCORE_NOT_REACHED);
}
