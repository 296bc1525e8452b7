/*
 * Fills the rows of both rankings and the player's own row. Each function passes rank, score and
 * rewards to `showRankedRow`, then fills the children that are particular to its kind of row,
 * finding them by the names given in the layout. Lists reuse their rows, so whatever depends on
 * the entry has to be set again on each call, including what is hidden or empty.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getFamilyTournamentRankLevel } from '#config/ranks';
import { getRewardContentByRewardId } from '#config/rewards';
import { CONTRIBUTORS_PASSED } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import type { RowOf } from '#engine';
import { sharePercent } from '#family/battle/rules';
import { ResManager } from '#res/ResManager';
import { drawFamilyLevel } from '#ui/components/drawFamilyLevel';
import type * as ui from '#ui/pages';
import { showRankedRow } from '#ui/showRankedRow';
import type { FamilyCompetitor, FamilyUserRank } from '../wire';

type Page = ui.game.championship.QualifyingUI;

/** The arrows have pictures for so many divisions up and down. */
const [MOST_UP, MOST_DOWN] = [2, 8];

/** A family's place, its division, and how that will change. */
export function showFamily(row: RowOf<Page['rankList']>, entry: FamilyCompetitor): void {
  const { rank_data, meta_data, prosperity_change, reward_id } = entry;
  const { id, name, score, prosperity, tournament_score, is_owner_family } = meta_data;
  const now = getFamilyTournamentRankLevel(prosperity);
  // The division that the family would have if its pending change were applied now. The arrow
  // compares it with the present one.
  const coming = getFamilyTournamentRankLevel(prosperity + prosperity_change);
  // The own family's row carries the player's id instead of the family's. A missing division
  // leaves out the badge, and a missing reward gives an empty list.
  showRankedRow(
    row,
    { rank: rank_data.rank, name, player_id: is_owner_family ? playerId() : id },
    tournament_score,
    {
      badge: now && { icon: ResManager.getResDir(now.cRankNameIcon) },
      rewards: reward_id ? getRewardContentByRewardId(reward_id) : [],
    },
  );
  const badge = row.getChildByName('boxLevel');
  drawFamilyLevel(badge, score);
  badge.onClick(row, () => notify('SHOW_COMMON_FAMILY_DETAIL_INFO', { family_id: id }));
  const arrow = row.getChildByName('hotnum');
  // Without both divisions there is nothing to compare. Setting this for each entry also clears
  // the arrow that a reused row may still show.
  arrow.visible = now !== undefined && coming !== undefined;
  if (now && coming)
    arrow.skin = ResManager.getResDir(`championship/${arrowFor(coming.iRankIdx - now.iRankIdx)}.png`);
}

/** A member's place among those of all families. */
export function showMember(row: RowOf<Page['rankPersonal']>, entry: FamilyUserRank): void {
  // If the table or the level is missing, the row is drawn without rewards.
  const reward = getGeneralConfig('family/rank_user_reward')?.[entry.reward_level]?.iReward;
  showRankedRow(row, entry, entry.contribution, {
    rewards: reward ? getRewardContentByRewardId(reward) : [],
  });
  row.getChildByName('labNote').text = entry.family_name;
}

/** The player's own place, and the share of players whom they have passed. */
export function showOwnPlace(row: Page['boxMe'], entry: FamilyUserRank): void {
  // `boxMe` is built like a row of the list, with the tag added, so the same function can fill it.
  showMember(row, entry);
  const text = GameLanguage.getFormatTextByTextID(CONTRIBUTORS_PASSED, {
    val0: sharePercent(entry.percentage),
  });
  row.getChildByName('tag').getChildByName('labPercent').text = text;
}

function arrowFor(steps: number): string {
  if (steps === 0) return 'icon_bubian';
  // Steps beyond the pictures use the last one: 5 up gives `icon_up2`, 3 down gives `icon_down3`,
  // and 10 down gives `icon_down8`.
  return steps > 0 ? `icon_up${Math.min(steps, MOST_UP)}` : `icon_down${Math.min(-steps, MOST_DOWN)}`;
}
