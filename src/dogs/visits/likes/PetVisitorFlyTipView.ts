import { GameLanguage } from '#config/GameLanguage';
import { mergeItems } from '#config/items';
import { NEIGHBOURS_LIKED_YARD } from '#config/TextId';
import { clock } from '#engine';
import * as ui from '#ui/pages';
import { getRandomInt, pickOne } from '#util/random';
import { VisitRecordType } from '../enums';
import { showGains } from '../parts';
import type { VisitRecord } from '../wire';
import { FlyTip } from './FlyTip';

const LANES = [50, 150, 250, 350];
const MOST_TIPS = 11;
const TICK_MS = 600;

/** Lets the likes that the player's yard has received fly by, and closes after the last. It takes no touches. */
export class PetVisitorFlyTipView extends ui.game.petBreed.petVisitortipsUI {
  readonly flyTipPool: FlyTip[] = [];
  private readonly flyTipDataQueue: VisitRecord[] = [];

  override init(): void {
    super.init();
    clock.loop(TICK_MS, this, this.trySendOneFlyTip);
  }

  handleVisitRecord(visitRecords: readonly VisitRecord[]): void {
    const likes = visitRecords.filter(({ type }) => type === VisitRecordType.Like);
    const rewards = mergeItems(likes.flatMap(({ msg_meta }) => msg_meta.reward_list ?? []));
    this.flyTipDataQueue.push(...likes.slice(0, MOST_TIPS));
    showGains(
      rewards.sort((a, b) => a.type - b.type),
      GameLanguage.getTextById(NEIGHBOURS_LIKED_YARD),
    );
  }

  override playOpenSound(): void {}

  override playCloseSound(): void {}

  /** The fewer lanes are free, the likelier a tick is skipped, so that the tips come at uneven distances. */
  private trySendOneFlyTip(): void {
    const { flyTipPool: pool, flyTipDataQueue: queue } = this;
    if (queue.length === 0) {
      if (!pool.some((tip) => tip.isFlying)) this.closeView();
      return;
    }
    const free = LANES.filter((lane) => !pool.some((tip) => tip.blocks(lane)));
    if (free.length >= getRandomInt(1, 3)) this.getIdleFlyTip().fly(queue.shift()!, pickOne(free));
  }

  private getIdleFlyTip(): FlyTip {
    const idle = this.flyTipPool.find((tip) => !tip.isFlying);
    if (idle) return idle;
    const tip = new FlyTip(this.screen);
    this.flyTipPool.push(tip);
    return tip;
  }
}
