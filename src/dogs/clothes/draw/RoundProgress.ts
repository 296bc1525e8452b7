/*
 * Shows the state of a draw period on the page: how far the bar has filled, which reward marks are
 * reached and how long the period still runs. The constructor clones one mark per row of the
 * reward table, and `show` only repaints those nodes, so it can run again with each new round.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardShowById } from '#config/rewards';
import { ENDS_IN } from '#config/TextId';
import { cloneUIElmentEx, type Label } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showTimeBySecond } from '#util/time/durations';
import { setImage } from '../../components/parts';
import type { DrawRound } from '../wire';
import type { Page } from './pool';

/** The draws of the period on a bar with reward marks, and the time that is left. */
export class RoundProgress {
  private readonly countdown: CountdownRenderer<Label>;
  private readonly marks: { node: Page['boxMark']; score: number }[];

  /** `refresh` runs when the period ends. */
  constructor(
    private readonly page: Page,
    private readonly refresh: () => void,
  ) {
    this.countdown = new CountdownRenderer(page.labTime);
    // Integer keys come out of `Object.values` in ascending order, so the position of a mark
    // follows its row id. `show` relies on that when it pairs mark `i` with `reward_info[i]`.
    this.marks = Object.values(getGeneralConfig('backyard_pet_clothes/reward_info') ?? {}).map((row) => ({
      node: page.boxMarks.addChild(cloneUIElmentEx(page._viewUIPath!, page.boxMark)!),
      score: row!.iScore,
    }));
  }

  show({ draw_count, end_time, reward_info }: DrawRound): void {
    const { proScore, labScore, boxMarks } = this.page;
    const scores = this.marks.slice(0, reward_info.length).map(({ score }) => score);
    // The last score in use is the full length of the bar. Without rewards it falls back to 1,
    // which keeps the divisions below from dividing by zero.
    const last = scores.at(-1) ?? 1;
    proScore.value = Math.min(1, draw_count / last);
    // Names the next mark still ahead. With scores 10, 30 and 60, a count of 30 reads 30/60, and a
    // count of 70 reads 70/60.
    labScore.text = `${draw_count}/${scores.find((score) => score > draw_count) ?? last}`;
    for (const [i, { node, score }] of this.marks.entries()) {
      const prize = reward_info[i] && getRewardShowById(reward_info[i].reward_id)?.[0];
      const isReached = draw_count >= score;
      node.visible = i < scores.length;
      node.x = (boxMarks.width * score) / last;
      node.getChildByName('imgDone').visible = isReached;
      node.getChildByName('labNum').text = prize && !isReached ? `x${prize.amount}` : '';
      setImage(node.getChildByName('imgItem'), isReached ? '' : prize?.icon);
    }
    // `end_time` is in seconds while the countdown works in milliseconds, hence the factor here
    // and the division in the callback.
    this.countdown.refreshAt(end_time * 1000, this.refresh, (label, ms) => {
      label!.text = `${GameLanguage.getTextById(ENDS_IN)} ${showTimeBySecond(Math.floor(ms / 1000))}`;
    });
  }
}
