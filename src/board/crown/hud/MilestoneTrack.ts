/*
 * Builds one marker per milestone plus one for the record, then moves them and both bars on each
 * update. TrackScale turns levels into positions, and place applies them to a marker. The info of
 * the last update is kept in before, so that a reward is announced when its condition turns true
 * between two updates. Bubbles are exclusive: showBubble sets them all in one pass.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { getRewardContentByRewardId } from '#config/rewards';
import { notify } from '#core/GameFacade';
import { cloneUIElment, layoutOf, type PartOf } from '#engine';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { CrownLevelInfo } from '../crownLevelInfo';
import { milestonesOf } from '../wire';
import { TrackScale } from './TrackScale';

type Marker = PartOf<ui.game.main.CrownChallengeUI['box_bp'], 'awardItem'>;

/** The record reward's key in the table. */
const RECORD = 0;

/** The day's milestones and the record, above bars for the current level and the day's best. */
export class MilestoneTrack {
  private readonly rewardIds = getGeneralConfig('crown/reward_info') ?? {};
  /**
   * This reads rewardIds, so it must stay declared below it: field initialisers run in order. Key
   * 0 is dropped here, which is why the constructor adds RECORD itself.
   */
  private readonly milestones = milestonesOf(this.rewardIds);
  /** By their key in the table. */
  private readonly markers = new Map<number, Marker>();
  /** The record at the last update. A reward pops up only for a change that the player sees. */
  private before: CrownLevelInfo | null = null;

  constructor(private readonly page: ui.game.main.CrownChallengeUI) {
    for (const key of [...this.milestones, RECORD]) this.markers.set(key, this.createMarker(key));
    page.box_click.onClick(page, () => this.showBubble(null));
  }

  update(info: CrownLevelInfo): void {
    const { page, milestones, before } = this;
    const { level, maxLevel, dayMaxLevel, awardLevel, highAward } = info;
    if (milestones.length === 0) return;
    // The award level wins while it is above 0 and not beyond the best level. With maxLevel 30, an
    // awardLevel of 25 gives 25, but 0 or 31 gives 30.
    const record = awardLevel > 0 && awardLevel <= maxLevel ? awardLevel : maxLevel;
    const recordMarker = this.markers.get(RECORD)!;
    const scale = new TrackScale(milestones, record, page.pb_progress.width, recordMarker.width);
    for (const target of milestones) {
      const isReached = dayMaxLevel >= target;
      place(this.markers.get(target)!, target, scale, isReached);
      // If the day's best rises from 8 to 12, the milestone at 10 is announced. The next update
      // compares with 12 and stays silent.
      if (isReached && before && before.dayMaxLevel < target) this.showReward(target);
    }
    place(recordMarker, record, scale, highAward && dayMaxLevel >= record);
    recordMarker.visible = scale.hasRecord;
    // The strict comparison with false matters: on the first update before is null, the chain
    // gives undefined, and a reward given earlier is not announced again.
    if (scale.hasRecord && highAward && before?.highAward === false) this.showReward(RECORD);
    // The level in play is not passed yet, so the bar ends at the one below it and is empty at
    // level 1. The day's best is a passed level and needs no such step.
    page.pb_progress.value = scale.fractionOf(level - 1);
    page.pb_daymax.value = scale.fractionOf(dayMaxLevel);
    this.before = info;
  }

  private rewardOf(key: number) {
    const id = this.rewardIds[key];
    return id === undefined ? undefined : getRewardContentByRewardId(id)[0];
  }

  private createMarker(key: number): Marker {
    const marker = cloneUIElment(
      layoutOf(ui.game.main.CrownChallengeUI.uiPage),
      this.page.box_bp.getChildByName('awardItem'),
    )!;
    const bubble = marker.getChildByName('box_award');
    const reward = this.rewardOf(key);
    if (key === RECORD) marker.getChildByName('awardPos').skin = 'game/icons/trophy.png';
    if (reward) {
      bubble.getChildByName('img_coin').skin = ResManager.getResDir(reward.icon);
      bubble.getChildByName('lab_num').text = makeSplitNumberText(reward.amount);
    }
    marker.onClick(this.page, () => this.showBubble(bubble.visible ? null : marker));
    return this.page.box_bp.addChild(marker);
  }

  /**
   * Null closes every bubble. The click area is shown just while a bubble is open, so that a click
   * elsewhere can close it.
   */
  private showBubble(shown: Marker | null): void {
    for (const marker of this.markers.values()) marker.getChildByName('box_award').visible = marker === shown;
    this.page.box_click.visible = shown !== null;
  }

  private showReward(key: number): void {
    const amount = this.rewardOf(key)?.amount;
    if (amount) notify('COMMON_GET_AWARD', { data: [{ type: ITEM_PROP_TYPE.COIN, amount }] });
  }
}

function place(marker: Marker, level: number, scale: TrackScale, isReached: boolean): void {
  marker.x = scale.xOf(level);
  marker.visible = true;
  marker.getChildByName('tickImage').visible = isReached;
  marker.getChildByName('awardPosLabel').text = isReached ? '' : String(level);
}
