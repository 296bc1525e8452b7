/*
 * Shows a defense's teams, each with its total value and ratio. `updateView` turns the raw teams
 * into ranked ones, and the renderer computes the totals from those and fills the row through
 * `showTeam`.
 */
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { type RankedDog, rankTeam, teamTotals } from '../../team/rankTeam';
import type { PeakDefense } from '../wire';
import { showTeam } from './teams';

/** The teams that the player's opponent brought to their last match, with their strength. */
export class PeakArenaLastTeamView extends ui.game.dogBattle.PeakLasttimeTeamUI {
  private readonly teams = this.listTeam.onRender(this, (row, team: RankedDog[], index) => {
    // The totals are taken from the ranked team, so `rankTeam` has to run before a team reaches
    // the list.
    const { value, ratio } = teamTotals(team);
    const plate = row.getChildByName('boxValue');
    showTeam(row, team, index);
    plate.getChildByName('labValue').text = makeSplitNumberText(value);
    plate.getChildByName('boxRatio').getChildByName('labAdd').text = ratio;
  });

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
  }

  updateView({ battle_list, version }: PeakDefense): void {
    // Teams are ranked with the `version` that came with them in the same answer.
    this.teams.array = battle_list.map((team) => rankTeam(team, version));
    this.boxNothing.visible = battle_list.length === 0;
  }
}
