import { UI_ZORDER_POPUP } from '#core/layers';
import { perPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { RankBuffs, RankPerk } from '#player/buffs/wire';
import { openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import type { PerkRankType } from '../wire';
import { RankBuffView } from './RankBuffView';

/** The tiers that have changed since the player last saw them, by leaderboard. */
const changes = perPlayer(() => new Map<PerkRankType, RankPerk>());

/** The tiers that the player has seen in this session. The server may not know yet. */
const seen = perPlayer(() => new Map<PerkRankType, number>());

/** Shows each leaderboard whose tier has changed, one after the other: in the home now, or when the player returns. */
export function showPerkChanges(buffs: RankBuffs): void {
  for (const [type, { oidx, nidx }] of Object.entries(buffs) as [PerkRankType, RankPerk][]) {
    const known = seen().get(type) ?? oidx;
    if (known === nidx) changes().delete(type);
    else changes().set(type, { oidx: known, nidx });
  }
  showNextChange();
}

export function showNextChange(): void {
  if (changes().size > 0) showInTurn(open);
}

function open(): void {
  const [next] = changes();
  if (!next || getRunningScene()?.sceneType !== SceneEnum.HOME_SCENE) return;
  const [type, perk] = next;
  openView(RankBuffView, {
    layer: UI_ZORDER_POPUP,
    opened: (view) => {
      changes().delete(type);
      seen().set(type, perk.nidx);
      GameMessageMgr.ask('user_buff/see_rank_buff', { type, tier: perk.nidx }, undefined, {
        needReSend: true,
      });
      view.showChange(type, perk);
    },
    ended: (how) => how === 'closed' && showNextChange(),
  });
}
