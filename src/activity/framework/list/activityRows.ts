import { getGeneralConfig } from '#config/getGeneralConfig';
import { Now } from '#core/serverTime';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { littleActivityMgr } from '../littleActivityMgr';
import type { DigestEntry } from '../wire';
import { type ArenaRow, arenaRow } from './arenaRow';

/** A row of the list: an activity, the dogs' competitions, or the last one, which says that more will come. */
export type ActivityRow = DigestEntry | ArenaRow | 'soon';

/** What the list shows now. */
export function activityRows(): ActivityRow[] {
  const now = Now() / 1000;
  const running = littleActivityMgr
    .getInstance()
    .digest_data.activity_list.filter(
      ({ expire_time, end_time }) => expire_time === undefined || now <= end_time,
    );
  return sdkPlatform()?.isAudit() ? running : [...running, ...arenaRow(), 'soon'];
}

/** The stars at which the next activity opens, or 0 if all are open. */
export function next_activity_open_star(): number {
  const { highestStar } = PlayerProxy.getCurPlayerProxy();
  const stars = Object.values(getGeneralConfig('activity/activity_info') ?? {}).map((info) => info!.iMinStar);
  return stars.sort((a, b) => a - b).find((needed) => needed > highestStar) ?? 0;
}
