/*
 * Supplies the leader's avatar, stars and opening words. Both functions read the tournament
 * manager when called, so its data has to be loaded before. `hintText` picks at random, and two
 * calls for the same hint can give different lines.
 */
import {
  LEADER_AT_THE_TOP,
  LEADER_CHEERS,
  LEADER_ON_LAST_DAY,
  LEADER_WANTS_PROSPERITY,
  MORE_PROSPERITY_WANTED,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import type { Label } from '#engine';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { showHead } from '#ui/components/showHead';
import { renderText } from '#util/text/renderText';
import { LeaderHint } from '../enums';
import { tournamentMgr } from '../TournamentMgr';

/** Shows the avatar and the stars of the family's leader. */
export function showLeader(head: PlayerHeadBox, stars: Label): void {
  const leader = tournamentMgr().family_leader_info;
  // Without a known leader, the head and the label keep what they showed before.
  if (!leader) return;
  showHead(head, '', { icon: leader.icon });
  stars.text = leader.star;
}

/** What the leader says when the tournament is opened. */
export function hintText(hint: LeaderHint): string {
  if (hint === LeaderHint.LAST_DAY) return getTextById(LEADER_ON_LAST_DAY);
  // Three equal chances: two lines that ask for prosperity, and `undefined` for the cheer.
  const line = [LEADER_WANTS_PROSPERITY, MORE_PROSPERITY_WANTED, undefined][Math.floor(Math.random() * 3)];
  if (!line) return getTextById(LEADER_CHEERS);
  const next = tournamentMgr().getNextRankInfo();
  // The line names the score of the next rank. If there is no next rank, the leader speaks of
  // being at the top instead.
  return next ? renderText(getTextById(line), { amount: next.next_score }) : getTextById(LEADER_AT_THE_TOP);
}
