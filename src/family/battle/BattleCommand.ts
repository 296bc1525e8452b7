import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP, UI_ZORDER_TIPS } from '#core/layers';
import { Handler } from '#engine';
import { GameMessageMgr, readQuietly } from '#net/GameMessageMgr';
import { findView, isPageLoading, openView } from '#scene/view/openView';
import { isSceneFree, showInTurn } from '#scene/view/PopUpQueue';
import { JoinFamilyView } from '../join/JoinFamilyView';
import { MainFamilyView } from '../main/MainFamilyView';
import { askFamily } from '../model/askFamily';
import { FamilyDetailView } from './detail/FamilyDetailView';
import { FamilyPetFightView } from './fight/FamilyPetFightView';
import { FamilyRankView } from './rank/FamilyRankView';
import { FamilyBattleResultView } from './result/FamilyBattleResultView';
import type { FamilyBattleResult, S2CFamilyDetail, S2CFamilyPkPreFight } from './wire';

interface FamilyRef {
  family_id: string;
  /** Who wrote the message that shows the family. */
  user_id?: string;
  /** 1 for the ranking. */
  scene_type?: number;
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the fight against a member's dogs, or starts it anew. */
    SHOW_FAMILY_PREFIGHT: S2CFamilyPkPreFight;
    /** Opens the letter after a battle, if one waits for the player. */
    QUERY_FAMILY_BATTLE_RESULT: void;
    SHOW_FAMILY_RANK: void;
    SHOW_PK_FAMILY_DETAIL_INFO: FamilyRef;
    SHOW_COMMON_FAMILY_DETAIL_INFO: FamilyRef;
  }
}

const names = [
  'SHOW_FAMILY_PREFIGHT',
  'QUERY_FAMILY_BATTLE_RESULT',
  'SHOW_FAMILY_RANK',
  'SHOW_PK_FAMILY_DETAIL_INFO',
  'SHOW_COMMON_FAMILY_DETAIL_INFO',
] as const;

/** Opens the pages of the family battles. */
export class BattleCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_family_prefight(fight: S2CFamilyPkPreFight): void {
    openView(FamilyPetFightView, {
      layer: UI_ZORDER_POPUP,
      opened: (view) => view.initFightState(fight),
      // The battle may have ended during the fight.
      ended: (how) => how === 'closed' && askForResult(),
    });
  }

  _do_query_family_battle_result(): void {
    askForResult();
  }

  _do_show_family_rank(): void {
    openView(FamilyRankView, { layer: UI_ZORDER_POPUP - 1 });
  }

  _do_show_pk_family_detail_info(family: FamilyRef): void {
    this._do_show_common_family_detail_info(family);
  }

  _do_show_common_family_detail_info(family: FamilyRef): void {
    const show = (detail: S2CFamilyDetail) =>
      openView(FamilyDetailView, { layer: UI_ZORDER_POPUP + 2, opened: (view) => view.updateView(detail) });
    askFamily('family/get_family_detail', family, show);
  }
}

/**
 * The letter belongs to the family's page, which may still be loading, or to the page for joining one. If the player has gone on
 * to another page, it waits for its turn.
 */
function askForResult(): void {
  const show = ({ result }: { result?: FamilyBattleResult }) => {
    if (!result || findView(FamilyBattleResultView) || findView(FamilyPetFightView)) return;
    const isAtFamily = findView(MainFamilyView) ?? findView(JoinFamilyView);
    if (isAtFamily || isPageLoading() || isSceneFree()) openLetter(result);
    else showInTurn(askForResult);
  };
  GameMessageMgr.ask('family_pk/battle_result', {}, show, readQuietly);
}

function openLetter(result: FamilyBattleResult): void {
  openView(FamilyBattleResultView, {
    layer: UI_ZORDER_TIPS,
    hidden: true,
    opened: (view) => view.setResultData(result),
    ended: (how) => how === 'closed' && claimFinalReward(result),
  });
}

/** Pays what a letter brings. Another battle's may wait behind it. */
function claimFinalReward({ is_peak }: FamilyBattleResult): void {
  GameMessageMgr.ask(
    'family_pk/get_final_reward',
    { is_peak },
    ({ reward_list }) => {
      if (reward_list.length === 0) return;
      const next = Handler.once(null, askForResult);
      notify('COMMON_GET_AWARD', { data: reward_list, callback: next });
    },
    { needReSend: true },
  );
}
