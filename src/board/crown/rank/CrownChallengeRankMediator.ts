/*
 * Takes the stored leaderboard, has rankRows sort and number it, and hands the result to the view.
 * This runs once on opening, with whatever is stored by then, and again whenever a list of this
 * rank type arrives.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { PlayerProxy } from '#player/PlayerProxy';
import { VexaMediator } from '#scene/VexaMediator';
import { updateCrownLevelInfo } from '../crownLevelInfo';
import { RANK_TYPE } from '../wire';
import type { CrownChallengeRank } from './CrownChallengeRank';
import { LISTED, rankRows } from './rankRows';

/** Fills the crown challenge's leaderboard, and passes the player's place on to the HUD. */
export class CrownChallengeRankMediator extends VexaMediator<CrownChallengeRank> {
  static override readonly NAME = 'CrownChallengeRankMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_RANK_LIST: (type) => type === RANK_TYPE && this.updateRankList(),
  };

  override init(): void {
    this.view.btnClose.onClick(this.view, this.view.closeView);
    this.updateRankList();
  }

  private updateRankList(): void {
    const stored = PlayerProxy.getCurPlayerProxy().ranks.rankData[RANK_TYPE];
    // Without the player's own entry nothing is drawn, and the view stays as it was.
    if (!stored?.me) return;
    const { rows, me } = rankRows(stored.list, stored.me);
    const { rank = -1 } = me;
    this.view.showRows(rows);
    this.view.renderMe(me);
    // An unranked -1 is passed on too. From 100 on, no place is sent.
    if (rank < LISTED) updateCrownLevelInfo({ myRank: rank });
  }
}
