/*
 * Puts sets on furniture positions, either as a local preview or after the server has agreed. Both
 * ways store the set through the home's `updatePosSet` and then send a notification with the
 * affected positions in `posSetData`. A preview leaves the owned sets alone. A server reply
 * extends them, so it must look for a newly owned set before it stores anything.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { SET_UNLOCKED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { showReason } from '#net/GameMessageMgr';
import { homeData } from '../data/homeData';
import type { SetResult } from '../data/wire';
import { getHomeSetInfo, getSetPosIdByPrefix } from '../tables/furnitureSets';
import { askOwnHome } from './askOwnHome';
import type { PreviewOptions, SetChoice } from './notifications';

/** Previews sets. It changes the model, but unlocks nothing. */
export function updateTaskPosSetLocal(choices: readonly SetChoice[], extData?: PreviewOptions): void {
  const home = homeData();
  const set_info = choices.map((choice) => {
    // No owned sets are passed here, so `paidSet` stays as it was and a later reply can still tell
    // that a set is new.
    home.updatePosSet(choice.pos_id, choice.set_id);
    const pos = home.posInfo.get(choice.pos_id);
    return { ...choice, ...(pos && { level: pos.level, color: pos.color }) };
  });
  // Only an explicit `false` silences the notification; a missing `updateUI` does not. The model
  // has changed by now either way.
  if (!set_info[0] || extData?.updateUI === false) return;
  notify('UPDATE_TASK_POS_SET_LOCAL', { setId: set_info[0].set_id, posSetData: { set_info, extData } });
}

export function sendReqSetTaskPosSet(choices: readonly { posId: string; setId: string }[]): void {
  const set_info = choices.map(({ posId, setId }) => ({ pos_id: posId, set_id: setId }));
  if (set_info.length > 0) askOwnHome('home/set_pos_set', { set_info }, updateTaskPosSetNet);
}

/** Applies the sets that the server has confirmed, and shows why it refused the others. */
export function updateTaskPosSetNet({ set_info }: { set_info: readonly SetResult[] }): void {
  // The refusal text given here and the celebration are for a reply with exactly one result. A
  // batch of two or more shows its refusals one by one in the loop and celebrates nothing.
  const only = set_info.length === 1 ? set_info[0] : undefined;
  if (only?.reason) return showReason(only, '__updateTaskPosSetNetRetErrMsg');
  // This has to precede the loop, because `updatePosSet` merges the reply's sets into `paidSet`,
  // after which none of them would look new.
  const newSet = only && celebrateNewSet(only);

  const applied: SetResult[] = [];
  for (const result of set_info) {
    const { reason, pos_id, set_id, paid_set } = result;
    // A refused result is shown and skipped, while the rest still apply. A position that the home
    // doesn't know makes `updatePosSet` return false, so it is missing from `applied` too.
    if (reason) showReason(result);
    else if (homeData().updatePosSet(pos_id, set_id, [set_id, ...paid_set])) applied.push(result);
  }
  if (newSet) notify('REQ_SYNC_PROP', [T.COIN, T.FURNITURE_TICKET]);
  if (!applied[0]) return;
  const setId = newSet ?? applied[0].set_id;
  notify('UPDATE_TASK_POS_SET_NET', { setId, isNewSet: Boolean(newSet), posSetData: { set_info: applied } });
}

/** Returns the set that the player has just unlocked, if any, after flying its stars. */
function celebrateNewSet({ pos_id, paid_set }: SetResult): string | undefined {
  const pos = homeData().posInfo.get(pos_id);
  // With `paidSet` ['a'] and a reply of ['a', 'b'], this finds 'b'. An unknown position finds
  // nothing, so there is no celebration.
  const setId = pos && paid_set.find((id) => !pos.paidSet.includes(id));
  if (!setId) return undefined;
  const [piece = ''] = getSetPosIdByPrefix(pos_id, setId);
  // A set without an entry or a star count gives 0, and text that isn't a number gives NaN.
  // Neither passes the test below, so no stars fly, but the tip still appears.
  const star = Number(getHomeSetInfo(piece)?.cGetStar ?? 0);
  if (star > 0) notify('UPDATE_STAR', { doAni: true, star });
  tip(SET_UNLOCKED, '__unlock_set_success');
  return setId;
}
