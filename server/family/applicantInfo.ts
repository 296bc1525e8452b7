/*
 * Joins what an application stores with the applicant's current profile card and, where there is
 * one, their last peak rank.
 */
import type { FamilyApplicantInfo } from '#family/wire';
import type { GameServer } from '#server/GameServer';
import { cardOf } from '../social/players/profiles';
import { lastPeakRank } from './battle/peak';
import type { Applicant } from './families';

/** What leaders get to see of a player who asks to join. */
export function applicantInfo(
  server: GameServer,
  { user_id, timestamp, viewed_list }: Applicant,
): FamilyApplicantInfo {
  const player = server.state.player(user_id)!;
  const { month_card_lv, ...card } = cardOf({ server, player });
  const rank = lastPeakRank(server, player);
  // Without a rank the key is left out altogether, while a rank of 0 is still sent.
  return {
    ...card,
    ...(rank !== undefined && { last_week_user_family_rank: rank }),
    timestamp,
    viewed_list,
  };
}
