/*
 * Draws the summit by walking the page's own boxes, giving each the player at the same index or
 * turning on its counterpart in `boxNothing`, and then starts the countdown that suits the state.
 */
import { GLORY_IN, NEXT_SEASON_IN } from '#config/TextId';
import * as ui from '#ui/pages';
import { countDown } from '../arena/seasonTime';
import type { FightPlayer } from '../battle/wire';
import { PeakArenaState as Stage } from './enums';
import { gloryFrame } from './rules';
import { showContestant } from './showContestant';
import type { PeakDigest } from './wire';

/** The summit, on which the best of the last season stand. */
export class GloryView extends ui.game.dogBattle.PeakGloryUI {
  constructor() {
    super();
    this.shine.play(0, true);
  }

  show(best: readonly FightPlayer[], digest: PeakDigest): void {
    // The page sets the number of seats: a player beyond the last box isn't drawn, and
    // `boxNothing` needs a child for each box.
    for (const [rank, box] of this.boxPlayers.children.entries()) {
      const player = best[rank];
      box.visible = player !== undefined;
      this.boxNothing.getChildAt(rank)!.visible = !box.visible;
      if (player) showContestant(box, { ...player, avatar: gloryFrame(rank), avatar_ext_param: 0 });
    }
    const { state, next_start_time, next_glory_time } = digest;
    const isOver = [Stage.NONE, Stage.INIT, Stage.FINISH].includes(state);
    if (isOver) countDown(this.time, next_start_time, NEXT_SEASON_IN);
    else countDown(this.time, next_glory_time, GLORY_IN);
  }
}
