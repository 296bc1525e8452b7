import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { RankBuffs } from '#player/buffs/wire';
import { openView } from '#scene/view/openView';
import { RealtimeRankView } from './page/RealtimeRankView';
import { showPerkChanges } from './perks/showPerkChanges';
import { WorldPlaces } from './WorldPlaces';
import { RANK_AREA, RANK_TYPE, type WorldRankType } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the world leaderboards, on the stars of the player's server unless the body says otherwise. */
    SHOW_WORLD_RANK: { area?: RANK_AREA; type?: WorldRankType };
  }
}

const names = ['SHOW_WORLD_RANK', 'SHOW_RANK_BUFF_VIEW'] as const;

/** Opens the world leaderboards and the news of their perks. */
export class RankCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_world_rank({
    area = RANK_AREA.LOCAL_AREA_RANK,
    type = RANK_TYPE.WORLD_STAR_RANK,
  }: {
    area?: RANK_AREA;
    type?: WorldRankType;
  }): void {
    WorldPlaces.getInstance().load();
    openView(RealtimeRankView, { layer: UI_ZORDER_POPUP, opened: (view) => view.show(area, type) });
  }

  _do_show_rank_buff_view(buffs: RankBuffs): void {
    showPerkChanges(buffs);
  }
}
