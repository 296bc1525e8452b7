/*
 * Turns notifications about the arena into open pages or requests. Pages that need data get it
 * through `opened`, once their view exists, while the plain ones load or read their own. The
 * ticket shop is refused when today's purchases have reached the limit. The result of a fight
 * carries callbacks, and the handler tracks whether it was seen so that the right one runs when
 * the page ends.
 */
import { TICKETS_SOLD_OUT } from '#config/TextId';
import { tip } from '#config/tip';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP, UI_ZORDER_TOP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { openView } from '#scene/view/openView';
import { leaveReplay } from '../battle/leaveReplay';
import { ArenaMainRankView } from './ArenaMainRankView';
import { ArenaMenuView } from './ArenaMenuView';
import { arenaMgr } from './ArenaMgr';
import { ArenaPKShopView } from './ArenaPKShopView';
import { ArenaRankResultView } from './ArenaRankResultView';
import { ArenaRecordListView } from './ArenaRecordListView';
import { ArenaSeedPlayerView } from './ArenaSeedPlayerView';
import { ArenaSelectRankView } from './ArenaSelectRankView';
import { queryArenaBasicInfo } from './requests';
import { getArenaTicketDayNum } from './tables';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the competitions of dogs. */
    SHOW_ARENA_ENTRY: void;
    /** Loads the arena's season and the player's place. */
    QUERY_ARENA_BASIC_INFO: void;
    SHOW_ARENA_RECORD_LIST: void;
    SHOW_ARENA_SEED_PLAYER: void;
  }
}

/**
 * Each name has a method below called `_do_` plus the name in lower case, so the two must be
 * changed together. `as const` keeps the literal names, from which the type argument of `Handles`
 * is made.
 */
const names = [
  'SHOW_ARENA_ENTRY',
  'QUERY_ARENA_BASIC_INFO',
  'SHOW_ARENA_MAIN_RANK',
  'SHOW_ARENA_SELECT_RANK',
  'SHOW_ARENA_PK_SHOP',
  'SHOW_ARENA_RECORD_LIST',
  'SHOW_ARENA_SEED_PLAYER',
  'SHOW_RANK_RESULT',
] as const;

const layer = UI_ZORDER_POPUP;

/** Opens the pages of the arena. */
export class ArenaCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_arena_entry(): void {
    // One layer below the other arena pages, so that they cover the menu while it stays open.
    openView(ArenaMenuView, { layer: UI_ZORDER_POPUP - 1 });
  }

  _do_query_arena_basic_info(): void {
    queryArenaBasicInfo();
  }

  _do_show_arena_main_rank(ladder: Notifications['SHOW_ARENA_MAIN_RANK']): void {
    openView(ArenaMainRankView, { layer, keepsPlace: true, opened: (view) => view.updateView(ladder) });
  }

  _do_show_arena_select_rank(list: Notifications['SHOW_ARENA_SELECT_RANK']): void {
    openView(ArenaSelectRankView, { layer, keepsPlace: true, opened: (view) => view.updateView(list) });
  }

  _do_show_arena_pk_shop(): void {
    // Before the counts are loaded, nothing counts as bought and the shop may open. With a limit
    // of 6, a count of 6 already gives the tip.
    const bought = arenaMgr().arena_challenge?.pay_cnt ?? 0;
    if (bought >= getArenaTicketDayNum()) tip(TICKETS_SOLD_OUT, 'arena_select_rank_mediator');
    else openView(ArenaPKShopView, { layer });
  }

  _do_show_arena_record_list(): void {
    openView(ArenaRecordListView, { layer });
  }

  _do_show_arena_seed_player(): void {
    openView(ArenaSeedPlayerView, { layer });
  }

  /** If the page can't open, what follows the result goes on without it. */
  _do_show_rank_result({ result, callback, interrupted }: Notifications['SHOW_RANK_RESULT']): void {
    // Tells the two endings apart in `ended`. A tap on the result runs `seen` before the page
    // closes, so `interrupted` is skipped then.
    let isSeen = false;
    const seen = () => {
      isSeen = true;
      callback?.();
    };
    openView(ArenaRankResultView, {
      layer: UI_ZORDER_TOP,
      opened: (view) => view.showResult(result, seen),
      ended: (how) => {
        // No view exists to call `seen` or to leave the replay on a tap, so both are done here.
        if (how === 'failed') {
          seen();
          leaveReplay();
        } else if (!isSeen) interrupted?.();
      },
    });
  }
}
