/*
 * Fills the eight seats of the summit from a list in order of rank, shows the empty seat wherever
 * no player is left, and counts down to the next season or the next glory time, depending on the
 * state.
 */
import { GLORY_IN, NEXT_SEASON_IN } from '#config/TextId';
import type * as ui from '#ui/pages';
import { countDown } from '../arena/seasonTime';
import type { FightPlayer } from '../battle/wire';
import { PeakArenaState as Stage } from './enums';
import { gloryFrame } from './rules';
import { showContestant } from './showContestant';
import type { PeakDigest } from './wire';

const SEATS = 8;

/** The summit, on which the best of the last season stand. */
export class GloryPanel {
  constructor(private readonly page: ui.game.dogBattle.PeakRankUI) {}

  show(best: readonly FightPlayer[], digest: PeakDigest, reload: () => void): void {
    const { boxPeak, labGloryTime } = this.page;
    const empty = boxPeak.getChildByName('boxNothing');
    for (let rank = 0; rank < SEATS; rank++) {
      const player = best[rank];
      // Ranks count from 0 and box names from 1: rank 0 fills `boxPlayer01`, rank 7 `boxPlayer08`.
      const box = boxPeak.getChildByName(`boxPlayer0${rank + 1}`)!;
      box.visible = player !== undefined;
      empty.getChildAt(rank)!.visible = !box.visible;
      // The later keys win: whatever avatar the player has, the rank's frame replaces it.
      if (player) showContestant(box, { ...player, avatar: gloryFrame(rank), avatar_ext_param: 0 });
    }
    const { state, next_start_time, next_glory_time } = digest;
    const isOver = [Stage.NONE, Stage.INIT, Stage.FINISH].includes(state);
    if (isOver) countDown(labGloryTime, next_start_time, NEXT_SEASON_IN, reload);
    else countDown(labGloryTime, next_glory_time, GLORY_IN, reload);
  }
}
