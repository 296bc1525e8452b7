import { gloryFrame } from '#compete/peak/rules';
import { PEAK_REACHED, PEAK_TITLE, PEAK_WON } from '#config/TextId';
import type { GameServer } from '#server/GameServer';
import { isNeighbour } from '#server/neighbours/rivals';
import { give } from '#server/player/inventory';
import { textReason } from '#server/refusals';
import { postMail } from '#server/social/mail';
import { toSeconds } from '#server/time/days';

/** How many of a season's best are shown until the next ones are known. */
const GLORY = 8;

/** Remembers a season's best, who wear a frame of glory until the next final. It counts how often they have won it. */
export function crownBest(server: GameServer, nextFinal: number): void {
  const { peak } = server.state.world;
  // Those who got further stand on lower places.
  peak.glory = [...new Set(peak.bracket)].filter((id) => id !== '').slice(0, GLORY);
  for (const [rank, id] of peak.glory.entries()) {
    const player = server.state.player(id)!;
    const avatar = gloryFrame(rank);
    give(server, player, [{ type: Number(avatar), amount: 1 }]);
    const expire_date = toSeconds(nextFinal);
    Object.assign(player, { avatar, avatar_ext_param: player.bag[Number(avatar)], expire_date });
    if (isNeighbour(server, player)) continue;
    const num = 2 ** Math.ceil(Math.log2(rank + 1));
    const content = rank === 0 ? textReason(PEAK_WON) : textReason(PEAK_REACHED, { num });
    postMail({ server, player }, { title: textReason(PEAK_TITLE), content });
  }
}
