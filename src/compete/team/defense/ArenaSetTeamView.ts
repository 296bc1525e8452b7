/*
 * Edits defence teams, one for the arena or several in turn for the peak championship, and saves
 * them. `updateView` stores the setup and builds a `LineUp`; `showTeam` makes one team the edited
 * one, ranks it and redraws the details, the board and the buttons. Taps on dogs go through the
 * picker and return to `showTeam`. `mode` decides the rest: in the peak championship the done
 * button walks through the teams before it saves, the page is dressed differently, and other
 * requests are used.
 */
import { GameLanguage } from '#config/GameLanguage';
import { NEXT_TEAM, SAVE_TEAMS } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { showGrade, traitName } from '#dogs/widgets';
import type { RowOf } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { ResManager } from '#res/ResManager';
import { type CharColor, CharColorRender } from '#ui/CharColorRender';
import * as ui from '#ui/pages';
import { fillPage } from '#util/display/pages';
import { proposeTeam, setTeam } from '../../arena/requests';
import { BattleMode } from '../../battle/enums';
import { proposePeakTeam, setPeakTeams } from '../../peak/teamRequests';
import { DogListRender } from '../DogListRender';
import { LineUp } from '../LineUp';
import { type RankedDog, rankTeam } from '../rankTeam';
import type { TeamSetup } from '../TeamCommand';
import { showBonuses, TeamDetailsRender } from '../TeamDetailsRender';
import type { Team } from '../wire';

type Page = ui.game.dogBattle.DogTeamUI;

/** The colours of shared kinds in the peak championship. */
const PEAK_COLOURS: Partial<Record<CharColor, CharColor>> = { darkblue: 'orange', blue: 'green' };

/** Edits the team that defends the player's place in the arena, or their three teams of the peak championship. */
export class ArenaSetTeamView extends ui.game.dogBattle.DogTeamUI {
  /** Set as soon as the page has opened. */
  declare private team_info: TeamSetup;
  /**
   * Called without an index, so a change of dogs keeps the same team in view.
   */
  private readonly picker = new DogListRender(this, () => this.showTeam());
  private readonly details = new TeamDetailsRender(this);
  private readonly team = this.list.onRender(this, this.drawDog);

  override init(): void {
    super.init();
    this.btnBack.onClick(this, this.closeView);
    // In the peak championship this button moves to the next team and finally saves, so without
    // the throttle a quick double tap could pass over a team unseen.
    this.btnDone.onClick(this, this.onBtnDone, { throttle: 300 });
    this.btnDeploy.onClick(this, this.onBtnDeploy);
    this.team.onSelect(this, (index) => {
      const dog = this.team.array[index];
      // A dog shown here is in the edited team, so toggling it takes it out; empty places hold
      // `undefined`.
      if (dog) this.picker.toggle(dog);
    });
    // The place of a button in `teamButtons` is the index of its team.
    for (const [index, button] of this.teamButtons.entries())
      button.onClick(this, () => this.showTeam(index));
  }

  /** Shows the player's teams. An open page goes on showing the team with the same number. */
  updateView(team_info: TeamSetup): void {
    this.team_info = team_info;
    // `isPeak` reads `team_info`, which must therefore be set first.
    if (this.isPeak) this.dressForPeak();
    const { pet_info_list, defense_team_list } = team_info;
    // Taken from the old line-up before it is replaced, because a new `LineUp` starts at team 0.
    const { cur_team_index } = this.picker.lineUp;
    this.picker.lineUp = new LineUp(pet_info_list, defense_team_list);
    this.showTeam(cur_team_index);
  }

  override closeComplete(): void {
    // The defence may have changed while the page was open, so its red point is checked again on
    // closing.
    notify('CHECK_COMMON_RED_POINT', RedPointType.PEAK_ARENA_DEFENSE);
    super.closeComplete();
  }

  /** On a tablet, the scene is wider than the background. */
  protected override sizeChanged(): void {
    super.sizeChanged();
    fillPage(this, this.imgGrassland);
  }

  private get isPeak(): boolean {
    return this.team_info.mode === BattleMode.WHEEL_BATTLE;
  }

  /** What changes the teams, or sends them. */
  private get controls() {
    return [this.btnDone, this.btnDeploy, this.list, this.listDog01];
  }

  private get teamButtons() {
    return [this.Team01, this.Team02, this.Team03];
  }

  private get isLastTeam(): boolean {
    const { cur_team_index, team_list } = this.picker.lineUp;
    // With three teams, true at index 2.
    return cur_team_index === team_list.length - 1;
  }

  private showTeam(index = this.picker.lineUp.cur_team_index): void {
    const { lineUp } = this.picker;
    const { version } = this.team_info;
    // Comes first, since `lineUp.team`, the marks on the board and `isLastTeam` depend on it.
    lineUp.cur_team_index = index;
    const team = rankTeam(lineUp.team, version);
    this.details.show(team, version);
    this.picker.show(team);
    for (const [place, button] of this.teamButtons.entries()) button.selected = place === index;
    // The label tells what a tap will do, as `onBtnDone` makes the same distinction. In the arena
    // the button keeps the label of the layout.
    if (this.isPeak) this.btnDone.label = GameLanguage.getTextById(this.isLastTeam ? SAVE_TEAMS : NEXT_TEAM);
  }

  private drawDog(cell: RowOf<Page['list']>, dog: RankedDog | undefined): void {
    const figure = cell.getChildByName('boxDog').getChildByName('boxFigure');
    figure.visible = !!dog;
    // In the peak championship a kind's darkblue turns orange, its blue green and any other colour
    // gray. The trait's colour isn't passed through this function.
    showBonuses(cell.getChildByName('boxBuff'), dog, (colour) =>
      this.isPeak ? (PEAK_COLOURS[colour] ?? 'gray') : colour,
    );
    // The figure is already hidden and the bonuses are reset, so what an earlier dog left inside
    // the figure isn't seen.
    if (!dog) return;
    this.picker.welcome(figure, dog);
    figure.getChildByName('pet').showDog(dog.type, dog.clothes_id);
    showGrade(figure.getChildByName('imgLv'), dog.evaluate);
    figure.getChildByName('imgTezhi').tint = CharColorRender.getInstance().getColorTint(dog.color);
    figure.getChildByName('labTezhi').text = traitName(dog.tag);
  }

  /** Saves the teams; in the peak championship, only after the last one. */
  private onBtnDone(): void {
    const { team_list, cur_team_index } = this.picker.lineUp;
    // Guards against an answer that arrives after the player has closed the page.
    const saved = () => !this.destroyed && this.closeView();
    if (!this.isPeak) setTeam(team_list, saved, this.controls);
    else if (this.isLastTeam) setPeakTeams(team_list, saved, this.controls);
    else this.showTeam(cur_team_index + 1);
  }

  /** Lets the server fill the team. */
  private onBtnDeploy(): void {
    const { team_list, cur_team_index } = this.picker.lineUp;
    const options = { page: this, hold: this.controls };
    // Replaces the whole list of teams but leaves the index alone, so the player goes on seeing
    // the team for which they asked.
    const use = (teams: Team[]) => {
      this.picker.lineUp.team_list = teams;
      this.showTeam();
    };
    // The peak request also gets the current teams and the index of the edited one, whereas the
    // arena has a single team to fill.
    if (this.isPeak) proposePeakTeam(team_list, cur_team_index, use, options);
    else proposeTeam(use, options);
  }

  /**
   * Runs again with each update of a peak setup, which does no harm as it sets fixed values.
   * Nothing here turns the page back to the look of the arena.
   */
  private dressForPeak(): void {
    this.imgGrassland.skin = ResManager.getResDir('bigColorful/bg_dianfeng.jpg');
    this.imgBoard.skin = ResManager.getResDir('common/window_pink.png');
    this.boxButton.visible = true;
    this.labTitle.visible = false;
  }
}
