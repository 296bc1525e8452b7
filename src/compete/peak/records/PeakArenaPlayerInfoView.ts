/*
 * Shows a competitor's head, name, stars, gender and family above their ranked teams. `updateView`
 * fills everything from one defense record, and an empty `battle_list` leaves the profile in place
 * but shows the empty message instead of teams.
 */
import { notify } from '#core/GameFacade';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { showFamily } from '../../arena/showCompetitor';
import { rankTeam } from '../../team/rankTeam';
import type { PeakDefense } from '../wire';
import { showTeam } from './teams';

/** A competitor with their teams, but without the teams' strength. */
export class PeakArenaPlayerInfoView extends ui.game.dogBattle.PlayerInfo02UI {
  /**
   * `showTeam` serves as the renderer itself, because it takes the row, the team and the index in
   * the order in which the list passes them.
   */
  private readonly teams = this.listTeam.onRender(this, showTeam);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnInfo.onClick(this, () => notify('show_basic_info', this.box_ava));
  }

  updateView({ battle_list, player_info, version }: PeakDefense): void {
    const { player_id, name, star, gender, month_card_lv } = player_info;
    this.teams.array = battle_list.map((team) => rankTeam(team, version));
    this.boxNothing.visible = battle_list.length === 0;
    showHead(this.box_ava, player_id, player_info);
    this.labelName.text = name;
    this.labStar.text = star;
    this.imgSex.setGender(gender, month_card_lv);
    showFamily(this.unionIcon, this.star_num, player_info);
  }
}
