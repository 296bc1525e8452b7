/*
 * Draws the score bar, places a reward at each score that is shown, and marks the claimed ones.
 * `draw` is called with the whole photo each time and compares its states with those of the
 * previous call, so that only a new claim is animated. The reward nodes are clones of one hidden
 * template and are kept between calls.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { getRewardContentByRewardId } from '#config/rewards';
import { cloneUIElmentEx, type Label, type Node, tween } from '#engine';
import * as ui from '#ui/pages';
import { showRewardItem } from '#ui/reward/showItems';
import { photoTiers } from './familyPhoto';
import { shownScores } from './rules';
import type { FamilyPhoto } from './wire';

type Page = ui.game.operatingActivities.DogsFamily.DogsFamilyPhotoUI;

const FILL_MS = 300;
const POP_MS = 200;

/** The score bar with its rewards. */
export class TierBar {
  private readonly awards: Node[] = [];
  private lastStatus: CLAIM_STATE[] | null = null;

  constructor(private readonly page: Page) {}

  draw({ score, status, reward_ids, extra_reward }: FamilyPhoto): void {
    const { rewardProgress: bar, gettarget } = this.page;
    const scores = shownScores(photoTiers(), score);
    const [last, full] = [scores.length - 1, scores.at(-1)!];
    // The last shown score is the full bar, so 46 of 100 gives 0.46, and anything beyond it stays
    // at 1.
    const value = Math.min(1, score / full);
    // Only growth is animated; a score that fell, as after a removal, is set at once.
    if (bar.value < value) tween(bar, { value }, FILL_MS, 'linearNone');
    else bar.value = value;
    while (this.awards.length < scores.length) this.awards.push(this.addAward());
    for (const [i, needed] of scores.entries()) {
      const award = this.awards[i]!;
      // Centres the reward on its score. With a bar 580 wide, a score of 50 out of 200 and a
      // reward 72 wide, x is 145 - 36 = 109.
      award.x = (bar.width * needed) / full - award.width / 2;
      award.getChildByName<Label>('awardPosLabel')!.text = needed;
      // The extra tier comes last and has no entry in `reward_ids`, so it falls back to
      // `extra_reward`.
      const [reward] = getRewardContentByRewardId(reward_ids[i] ?? extra_reward);
      if (reward) showRewardItem(award.getChildByName('awardPos')!, reward);
      this.tick(award, status[i] === CLAIM_STATE.CLAIMED, this.lastStatus?.[i] !== CLAIM_STATE.CLAIMED);
    }
    if (status[last] === CLAIM_STATE.CLAIMED) gettarget.reset();
    else gettarget.play(0, true);
    // A copy, so that later changes to the photo's own array can't alter what the next call
    // compares with.
    this.lastStatus = [...status];
  }

  private addAward(): Node {
    const award = cloneUIElmentEx(
      ui.game.operatingActivities.DogsFamily.DogsFamilyPhotoUI.uiPage,
      this.page.awardItem,
    )!;
    // The template is hidden, and so is its clone at first.
    award.visible = true;
    return this.page.boxAwards.addChild(award);
  }

  /** The tick of a reward that has just been claimed pops in. */
  private tick(award: Node, isClaimed: boolean, isNew: boolean): void {
    const tick = award.getChildByName('tickImage')!;
    tick.visible = isClaimed;
    for (const part of award.getChildByName('awardPos')!.children) part.visible = !isClaimed;
    // Without an earlier status this is the first drawing, and old claims just appear.
    if (isClaimed && isNew && this.lastStatus)
      tween(tick.scale(0), { scaleX: 1, scaleY: 1 }, POP_MS, 'backOut');
  }
}
