/*
 * Draws the rows that the mediator hands over. List rows and the player's own row go through the
 * same renderRow, which shows a missing week level as 0.
 */
import type { Node } from '#engine';
import type { RankEntry } from '#player/records/Ranks';
import * as ui from '#ui/pages';
import { showRankedRow } from '#ui/showRankedRow';
import { CrownChallengeRankMediator } from './CrownChallengeRankMediator';
import { LISTED } from './rankRows';

/** The crown challenge's leaderboard of the week, with the player's own row below it. */
export class CrownChallengeRank extends ui.game.main.CrownChallengeRankUI {
  static readonly mediator = CrownChallengeRankMediator;

  private readonly rows = this.rankList.onRender(this, (row, entry: RankEntry) => renderRow(row, entry));

  showRows(rows: readonly RankEntry[]): void {
    this.box_empty.visible = rows.length === 0;
    this.rows.array = rows;
  }

  renderMe(me: RankEntry): void {
    // A missing rank counts as LISTED, so it becomes -1, as does any rank from 100 on. Rank 99 is
    // the last one kept.
    const { rank = LISTED } = me;
    renderRow(this.boxMe, rank < LISTED ? me : { ...me, rank: -1 });
  }
}

const renderRow = (row: Node, entry: RankEntry) => showRankedRow(row, entry, entry.week_challenge_level ?? 0);
