import { gloryFrame } from '#compete/peak/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { PEAK_REACHED, PEAK_TITLE, PEAK_WON } from '#config/TextId';
import type { GameServer } from '#server/GameServer';
import { hasPlayed } from '#server/neighbours/results';
import { give } from '#server/player/inventory';
import { textReason } from '#server/refusals';
import { postMail } from '#server/social/mail';
import { toSeconds, WEEK } from '#server/time/days';
import type { PeakSeason } from './season';

/** How many of a season's best are shown until the next ones are known. */
const GLORY = 8;
/** The dog food for the champion, for those who reached the last 2, and so on. */
const PRIZES = [800, 500, 300, 200];

/**
 * Remembers a season's best, when its final ends. Until the next one they wear a frame, which counts how often they have won
 * it. Those who have played also get a prize.
 */
export function crownBest(server: GameServer, season: PeakSeason): void {
  const { peak } = server.state.world;
  // Those who got further stand on lower places.
  peak.glory = [...new Set(peak.bracket)].filter((id) => server.state.player(id)).slice(0, GLORY);
  for (const [rank, id] of peak.glory.entries()) {
    const player = server.state.player(id)!;
    const frame = Number(gloryFrame(rank));
    give(server, player, [{ type: frame, amount: 1 }]);
    const won = {
      avatar: String(frame),
      avatar_ext_param: player.bag[frame],
      expire_date: toSeconds(season.phaseEnd + WEEK),
    };
    Object.assign(player, won);
    if (!hasPlayed(server, player, season)) continue;
    const level = Math.ceil(Math.log2(rank + 1));
    postMail(
      { server, player },
      {
        title: textReason(PEAK_TITLE),
        content: level === 0 ? textReason(PEAK_WON) : textReason(PEAK_REACHED, { num: 2 ** level }),
        reward_list: [{ type: T.DOG_FOOD, amount: PRIZES[level]! }],
      },
    );
  }
}
