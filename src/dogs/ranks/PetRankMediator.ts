/*
 * Drives the dog leaderboard page by turning taps on tabs, arrows and scope buttons into one
 * selection and showing the matching list. The controls that change the selection end in show(),
 * which updates the page first, draws what the player's ranks already hold and asks the server
 * when they hold nothing. Replies go into that shared store, and the notification handlers redraw
 * from it.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { VexaMediator } from '#scene/VexaMediator';
import type { PetRankView } from './PetRankView';
import { type DogRankEntry, globalRankType, RANKED_DOGS, ZONE_RANK } from './wire';

export enum RANK_SERVER_TYPE {
  /** The player's own server. */
  ZOON,
  GLOBAL,
}

const PLACES = { begin: 0, end: RANKED_DOGS };

const ranks = () => PlayerProxy.getCurPlayerProxy().ranks;

/** Switches between kinds and scopes, and loads each leaderboard once per opening of the page. */
export class PetRankMediator extends VexaMediator<PetRankView> {
  static override readonly NAME = 'PetRankMediator';

  /**
   * Handlers redraw the current selection instead of the one that was asked for, so a late reply
   * for another kind or scope doesn't replace what the player now sees.
   */
  override readonly notifications: NotificationHandlers = {
    UPDATE_ZOON_RANK: () => this.showStored(),
    UPDATE_RANK_LIST: () => this.showStored(),
  };

  private rank_server_type = RANK_SERVER_TYPE.ZOON;

  override init(): void {
    const { view } = this;
    // Stored lists would make show() skip its request, so both stores are emptied before the first
    // one.
    ranks().clearRealtimePetRankData();
    for (const kind of view.kinds) delete ranks().rankData[globalRankType(kind)];
    view.btnClose.onClick(view, view.closeView);
    view.btnCurServer.onClick(this, () => this.show(view.kind, RANK_SERVER_TYPE.ZOON));
    view.btnAllServer.onClick(this, () => this.show(view.kind, RANK_SERVER_TYPE.GLOBAL));
    view.imgLeft.onClick(this, () => this.step(-1), { strict: true });
    view.imgRight.onClick(this, () => this.step(1), { strict: true });
    view.tabs.onMouse(this, ({ type }, index) => type === 'click' && this.show(view.kinds[index]!));
    this.show(view.kind);
  }

  private get isGlobal(): boolean {
    return this.rank_server_type === RANK_SERVER_TYPE.GLOBAL;
  }

  private step(by: number): void {
    const { kinds, kind } = this.view;
    // With 5 kinds, going left from index 0 gives -1, which at() reads as the last; going right
    // from index 4 gives 5 % 5 = 0.
    this.show(kinds.at((kinds.indexOf(kind) + by) % kinds.length)!);
  }

  private show(kind: string, scope = this.rank_server_type): void {
    this.rank_server_type = scope;
    this.view.btnAllServer.selected = this.isGlobal;
    this.view.btnCurServer.selected = this.view.labServer.visible = !this.isGlobal;
    this.view.showKind(kind);
    // Must follow showKind(), since showStored() reads the kind from the view.
    if (this.showStored()) return;
    if (this.isGlobal)
      GameMessageMgr.ask(
        'rank/get_rank',
        { type: globalRankType(kind), ...PLACES },
        (list) => ranks().updateRankList(list),
        { page: this },
      );
    else
      GameMessageMgr.ask(
        'realtime_rank/get_pet_rank',
        { type: ZONE_RANK, pet_type: kind, ...PLACES },
        (list) => ranks().updateRealtimePetRankList(list),
        { page: this },
      );
  }

  /** Returns whether the selected leaderboard has loaded. */
  private showStored(): boolean {
    const { kind } = this.view;
    const zone = ranks().realtimePetRankData[`${ZONE_RANK}_${kind}`];
    const board = this.isGlobal ? ranks().rankData[globalRankType(kind)] : zone;
    if (zone) this.view.updateServerId(zone.show_id);
    this.view.showRanks(board?.list as DogRankEntry[] | undefined);
    return !!board;
  }
}
