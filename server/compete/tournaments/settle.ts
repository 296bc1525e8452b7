/*
 * Closes a season of the family tournament. Finished but unclaimed tasks are turned into points
 * first, because the member ranking, the family standing and the gifts are all computed from
 * points. Members are then rewarded by mail for their place among all contributors, and each
 * family's contributors get their gifts, a letter and a claimable result. Last, the standing is
 * stored in the world state, from where later calls of standing read it.
 */
import { FAMILY_TOURNAMENT, type FamilyCompetitor } from '#compete/tournaments/wire';
import { FAMILY_TOURNAMENT_NAME, MEMBER_REWARD, MEMBER_REWARD_FOR } from '#config/TextId';
import type { GameServer } from '#server/GameServer';
import { keepResult } from '#server/neighbours/results';
import { addPoints, isNeighbour } from '#server/neighbours/rivals';
import { rewardItems } from '#server/player/inventory';
import { textReason } from '#server/refusals';
import { postMail } from '#server/social/mail';
import { cardOf } from '#server/social/players/profiles';
import { type Family, familyOf } from '../../family/families';
import { familyGifts } from './familyGifts';
import { mailGifts } from './gifts';
import { membersByContribution, rewardLevel } from './members';
import { contributors, type FamilySeason, standing, takesPart } from './standing';
import { isTaskDone, rowOf } from './tasks';
import { claimUntil } from './turns';

const LISTED_MEMBERS = 3;

/** Ends a family tournament: families gain or lose prosperity, and everybody who has contributed is rewarded. */
export function settleFamilies(server: GameServer, season: FamilySeason): void {
  // This has to come before the rankings below, or the points of unclaimed tasks would be missing
  // from places and rewards.
  countFinishedTasks(server, season);
  rewardMembers(server, season);
  // The list is computed once, before any prosperity changes, so its entries keep the prosperity
  // from before the settlement. The letters add the change to that value.
  const list = standing(server, season);
  for (const entry of list) {
    const family = server.state.world.families[Number(entry.meta_data.id)]!;
    sendLetters(server, season, family, entry);
    family.prosperity += entry.prosperity_change;
  }
  // From here on, standing returns this list for the season once it is no longer running, so later
  // changes in members or prosperity do not alter the result.
  server.state.world.family_tournament_final = { season: season.number, list };
}

/** What a member has finished counts for their family, whether or not they have claimed it. */
function countFinishedTasks(server: GameServer, season: FamilySeason): void {
  // A finished task counts only if its season is the one that seasonOf still reports and its
  // family was founded early enough to take part.
  for (const player of server.state.allPlayers()) {
    const actor = { server, player };
    const family = familyOf(actor);
    const isMember = family !== undefined && takesPart(family, season);
    // This is false or undefined unless all three conditions hold, so the check below covers a
    // missing family, an unfinished task and an unknown one.
    const row = isMember && isTaskDone(actor) && rowOf(actor, player.family_task.id);
    if (row) addPoints(server, player, FAMILY_TOURNAMENT, row.iTaskScore);
  }
}

/** The places in the ranking of all members are rewarded by mail. */
function rewardMembers(server: GameServer, season: FamilySeason): void {
  // Neighbours stay in the list and count towards its length, so they shape places and tiers even
  // though they get no mail.
  const all = membersByContribution(server, season);
  for (const entry of all) {
    const level = rewardLevel(server, entry, all.length);
    // Level 0 means no tier, so it has to be skipped before the lookup in the reward table.
    if (level === 0 || isNeighbour(server, entry.one)) continue;
    const { iReward } = server.table('family/rank_user_reward')[level]!;
    postMail(
      { server, player: entry.one },
      {
        title: textReason(MEMBER_REWARD),
        content: textReason(MEMBER_REWARD_FOR, { place: entry.place }),
        reward_list: rewardItems(server, iReward),
      },
    );
  }
}

/** Everybody who has contributed gets their share with a letter. */
function sendLetters(
  server: GameServer,
  season: FamilySeason,
  family: Family,
  entry: FamilyCompetitor,
): void {
  const { reward_id, prosperity_change, meta_data, rank_data } = entry;
  const members = contributors(server, family, season);
  // The best come first in the list, so the slice takes the top contributors. The same array goes
  // into the letter of each member of the family.
  const best = members.slice(0, LISTED_MEMBERS).map(({ one, score }) => {
    const { icon, gender, month_card_lv, name } = cardOf({ server, player: one });
    return { icon, gender, month_card_lv, name, contribution_score: score };
  });
  for (const { one: player, score } of members) {
    if (score === 0 || isNeighbour(server, player)) continue;
    const actor = { server, player };
    // The family is passed on explicitly, because the default would be the one that the player
    // belongs to now, which may differ from the one they competed for.
    mailGifts(actor, familyGifts(actor, season, family));
    player.family_letter = {
      reward_id,
      tournament_rank: rank_data.rank,
      prosperity: meta_data.prosperity + prosperity_change,
      prosperity_change,
      member_info_list: best,
    };
    // The rank in the standing counts from 0 and the place in a result from 1, so rank 0 is kept
    // as place 1.
    keepResult(actor, season, {
      place: rank_data.rank + 1,
      score,
      reward_list: rewardItems(server, reward_id),
      claim_until: claimUntil(season),
      title: FAMILY_TOURNAMENT_NAME,
    });
  }
}
