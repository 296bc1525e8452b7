/*
 * Asks the server whether to announce today's battle, and queues the window if the answer is good.
 * `end` is called on each path, be it no family, an answer with any code or a refusal, so whatever
 * waits for it can go on.
 */
import { GO } from '#config/TextId';
import { getTextById } from '#config/texts';
import { UI_ZORDER_TIPS } from '#core/layers';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { openView } from '#scene/view/openView';
import { showNext } from '#scene/view/PopUpQueue';
import { FamilyMgr } from '../../model/FamilyMgr';
import { type BattleNotice, UnionBattleTipsView } from './UnionBattleTipsView';

/** On entering the home: announces the day's battle once, and lets the next check run meanwhile. */
export function checkBattle(end: () => void): void {
  if (!PlayerProxy.getCurPlayerProxy().family_id) return end();
  const answered = ({ ret_code, is_peak }: { ret_code: number; is_peak: 0 | 1 }) => {
    if (ret_code === 0) ShowUnionBattleTips(is_peak === 1);
    end();
  };
  GameMessageMgr.ask('family_pk/daily_notice', {}, answered, { onRefused: end });
}

function ShowUnionBattleTips(isPeak: boolean): void {
  const screen = isPeak ? 'SHOW_PEAK_BATTLE_FIGHTING' : 'SHOW_BATTLE_FIGHTING';
  const notice: BattleNotice = {
    label: getTextById(GO),
    isPeak,
    go: () => FamilyMgr.getInstance().openFamilyPanel(screen),
  };
  // The window waits its turn in the popup queue, and is filled once it has opened. `end` doesn't
  // wait for either.
  showNext(() =>
    openView(UnionBattleTipsView, { layer: UI_ZORDER_TIPS, opened: (view) => view.show(notice) }),
  );
}
