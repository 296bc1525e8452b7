/*
 * Switches the page between the lawn and the weekly ranks, and fills the ranks from the player's
 * stored data. Opening the ranks requests them; the rows are drawn later, when UPDATE_RANK_LIST
 * arrives for this kind of rank. The red dot stays until the ranks have been opened once, which is
 * remembered in the user's local storage.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { PlayerProxy } from '#player/PlayerProxy';
import type { RankEntry } from '#player/records/Ranks';
import { showRankedRow } from '#ui/showRankedRow';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import type { WalkingDogView } from './WalkingDogView';
import { WORLD_WALKING_DOG_RANK } from './wire';

const rankCount = 100;
const OPENED = 'rankhasOpend';

const loadRanks = () => notify('REQ_GET_RANK', { type: WORLD_WALKING_DOG_RANK, begin: 0, end: rankCount });

/** The tabs of the page, and the week's best walkers. */
export class RankTab {
  private readonly list;

  constructor(private readonly view: WalkingDogView) {
    this.list = view.rankList.onRender(view, (row, entry: RankEntry) =>
      showRankedRow(row, entry, entry.week_walkdog_cnt ?? 0),
    );
    view.btnWalkDog.selected = true;
    view.btnWalkDog.onClick(this.view, () => this.open(false));
    view.btnRank.onClick(this.view, () => this.open(true));
    view.boxMe.onClick(this.view, () => this.onBtnMe());
    view.rankRed.visible = !LocalStorageMgr.getUserItem(OPENED);
    listen(view, {
      UPDATE_RANK_LIST: (type) => type === WORLD_WALKING_DOG_RANK && this.updateRankList(),
      // A resync reloads the ranks only while they show, since opening them requests them anyway.
      RESYNC_PLAYER: () => view.rankBox.visible && loadRanks(),
    });
  }

  private open(isRank: boolean): void {
    const { view } = this;
    view.rankBox.visible = view.btnRank.selected = isRank;
    view.questionBox.visible = view.btnWalkDog.selected = !isRank;
    if (!isRank) return;
    loadRanks();
    LocalStorageMgr.setUserItem(OPENED, true);
    view.rankRed.visible = false;
  }

  private updateRankList(): void {
    const { rankData } = PlayerProxy.getCurPlayerProxy().ranks;
    // A missing entry counts as an empty list without an own place, so the empty note shows and
    // the player's row hides.
    const { list = [], me } = rankData[WORLD_WALKING_DOG_RANK] ?? {};
    this.list.array = list;
    this.view.box_empty.visible = list.length === 0;
    this.view.boxMe.visible = me !== undefined;
    if (me) showRankedRow(this.view.boxMe, me, me.week_walkdog_cnt ?? 0);
  }

  /** Scrolls to the player's own place. */
  private onBtnMe(): void {
    const rank = PlayerProxy.getCurPlayerProxy().ranks.rankData[WORLD_WALKING_DOG_RANK]?.me?.rank ?? 0;
    // Rank 10 scrolls to index 8, which leaves some rows above it in sight. Ranks 0 and 1 stop at
    // index 0, and from 100 on nothing moves, as the request ends there.
    if (rank < rankCount) this.list.scrollTo(Math.max(0, rank - 2), 300);
  }
}
