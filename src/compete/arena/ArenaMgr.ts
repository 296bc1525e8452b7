import { GameLanguage } from '#config/GameLanguage';
import { externalTextId } from '#config/TextId';
import { perPlayer } from '#core/playerChange';
import type { Image, Label } from '#engine';
import { ResManager } from '#res/ResManager';
import { getArenaConfByRank } from './tables';
import type { ArenaDigest, ChallengeCounts } from './wire';

/** What the client knows of the player's arena. */
export class ArenaMgr {
  /** Null until it is first loaded. */
  arena_digest: ArenaDigest | null = null;
  arena_challenge: ChallengeCounts | null = null;
  /** The opponent that was chosen last, or ''. A late reply for another one is ignored. */
  selected_player_id = '';
  /** Until when new opponents can't be drawn, in server milliseconds. */
  refresh_time = 0;

  /** Shows a place's division; hides both nodes without a place. */
  static renderDivision(icon: Image, name: Label, rank: number | undefined): void {
    const row = rank === undefined ? undefined : getArenaConfByRank(rank + 1);
    icon.visible = name.visible = !!row;
    if (!row) return;
    icon.skin = ResManager.getResDir(row.cDivisionIcon);
    name.text = GameLanguage.getFormatTextByTextID(externalTextId(row.iDivisionName), { rank: rank! + 1 });
    name.color = row.cDivisionColor;
    name.strokeColor = row.cDivisionBorder;
  }
}

export const arenaMgr = perPlayer(() => new ArenaMgr());
