/*
 * Unread visit records become at most two short notices, one for raids stopped by the bell and one
 * for thefts, which queue up for a single banner. A StripCountdown gives each notice its time and
 * then asks for the next, until the queue is empty and the banner hides.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { totalOf } from '#config/items';
import { RAIDS_LOST_COINS, RAIDS_STOPPED } from '#config/TextId';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import type { Notifications } from '#core/Notifications';
import { setImage } from '../../components/parts';
import { VisitRecordType } from '../../visits/enums';
import type { VisitSummary } from '../../visits/wire';
import type { Hub } from './Hub';
import { StripCountdown } from './StripCountdown';

interface Notice {
  icon: string;
  message: string;
}

const SHOW_MS = 5000;

/** Sums up who came while the player was away, one notice after another. */
export class VisitorNotices {
  private readonly visitorNotifyQueue: Notice[] = [];
  private readonly countdown: StripCountdown;

  constructor(private readonly hub: Hub) {
    this.countdown = new StripCountdown(hub.labVisitorTime);
  }

  handleUnreadVisitRecord({ unread_visit_record = [] }: Notifications['REQ_UNREAD_RECORD_CHECK_RET']): void {
    this.visitorNotifyQueue.push(...noticesOf(unread_visit_record));
    // A visible banner means that a countdown is already running and will reach the new notices.
    // Playing one here as well would cut the current notice short.
    if (!this.hub.visitorTips.visible) this.playNext();
  }

  private playNext(): void {
    const { hub } = this;
    const notice = this.visitorNotifyQueue.shift();
    // An empty queue hides the banner, which also lets the next batch of records start playing at
    // once.
    hub.visitorTips.visible = !!notice;
    if (!notice) return;
    setImage(hub.imgVisitor, notice.icon);
    hub.labVisitor.text = notice.message;
    this.countdown.start(SHOW_MS, () => this.playNext());
  }
}

function noticesOf(records: readonly VisitSummary[]): Notice[] {
  const blocked = records.filter(({ type }) => type === VisitRecordType.AlarmBellBlocked);
  const thefts = records.filter(({ type }) => type === VisitRecordType.Stolen);
  const loot = thefts.flatMap(({ msg_meta }) => msg_meta?.reward_list ?? []);
  const lost = { coins: toBigNumberShortString(totalOf(loot, T.COIN)), food: totalOf(loot, T.DOG_FOOD) };
  const kinds = [
    [blocked, RAIDS_STOPPED, 'icons/bell.png'],
    [thefts, RAIDS_LOST_COINS, 'icons/food_bag.png'],
  ] as const;
  return kinds.flatMap(([visits, text, icon]) => {
    // Visitors are counted by user_id, so records from a, a and b give 2. The loot is summed over
    // all thefts, repeat visits included.
    const count = new Set(visits.map(({ user_id }) => user_id)).size;
    return count > 0 ? { icon, message: GameLanguage.getFormatTextByTextID(text, { count, ...lost }) } : [];
  });
}
