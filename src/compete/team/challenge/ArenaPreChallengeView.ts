/*
 * Lets the player put together an attacking team while seeing the opponent's, and sends the
 * challenge. `updateView` stores the data, builds a `LineUp` and calls `showTeams`, which ranks
 * the team and passes it on to the details and the picker. From then on a tap on the board or on a
 * filled place goes through `picker.toggle`, which comes back to `showTeams`. `onBtnDone` sends
 * the line-up as it stands, and `onBtnDeploy` replaces it with a proposed one.
 */
import { GameLanguage } from '#config/GameLanguage';
import { OPPONENT_PLACE } from '#config/TextId';
import type { RowOf } from '#engine';
import type { CharColor } from '#ui/CharColorRender';
import * as ui from '#ui/pages';
import { fillPage } from '#util/display/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { challengePlayer } from '../../arena/challenge';
import { proposeTeam } from '../../arena/requests';
import type { PreChallenge } from '../../arena/wire';
import { DogListRender } from '../DogListRender';
import { LineUp } from '../LineUp';
import { inThousands, type RankedDog, rankTeam } from '../rankTeam';
import { showTeamTile } from '../showTeamTile';
import { showBonuses, TeamDetailsRender } from '../TeamDetailsRender';
import { type DefenseDog, TEAM_SIZE, type Team } from '../wire';

type Page = ui.game.dogBattle.FightBeforeUI;
type Enemy = DefenseDog & { color?: CharColor };

/** Shows an opponent's team, and lets the player choose the dogs that attack it. */
export class ArenaPreChallengeView extends ui.game.dogBattle.FightBeforeUI {
  /** Set as soon as the page has opened. */
  declare private team_info: PreChallenge & { rank: number };
  /**
   * Each change of the line-up redraws both teams, since the colours of shared traits may change
   * on either side.
   */
  private readonly picker = new DogListRender(this, () => this.showTeams());
  private readonly details = new TeamDetailsRender(this);
  private readonly team = this.list.onRender(this, this.drawDog);
  private readonly enemies = this.listEnemy.onRender(this, this.drawEnemy);

  override init(): void {
    super.init();
    this.btnBack.onClick(this, this.closeView);
    this.btnDone.onClick(this, this.onBtnDone);
    this.btnDeploy.onClick(this, this.onBtnDeploy);
    this.team.onSelect(this, (index) => {
      const dog = this.team.array[index];
      // The dogs in `list` belong to the edited team, so toggling one takes it out. An empty place
      // holds `undefined` and is passed over.
      if (dog) this.picker.toggle(dog);
    });
  }

  updateView(team_info: PreChallenge & { rank: number }): void {
    this.team_info = team_info;
    // Ranks count from 0, so a `rank` of 0 is shown as place 1.
    this.labTitle.text = GameLanguage.getFormatTextByTextID(OPPONENT_PLACE, { rank: team_info.rank + 1 });
    this.picker.lineUp = new LineUp(team_info.pet_info_list, team_info.team_list);
    // The opponent's strength is the plain sum of `max_hp`, 0 for an empty team; no bonuses are
    // added to it here.
    const strength = this.opponents.reduce((sum, { max_hp }) => sum + max_hp, 0);
    this.labEnemyValue.text = makeSplitNumberText(strength);
    this.showTeams();
  }

  /** On a tablet, the scene is wider than the background. */
  protected override sizeChanged(): void {
    super.sizeChanged();
    fillPage(this, this.imgGrassland);
  }

  private get opponents(): readonly DefenseDog[] {
    // The first team is the one to be fought. Without one, the places are drawn empty.
    return this.team_info.defense_info.battle_list[0] ?? [];
  }

  /** What changes the team, or sends it. */
  private get controls() {
    return [this.btnDone, this.btnDeploy, this.list, this.listDog01];
  }

  /** A trait that dogs of either team share has the same colour on both sides. */
  private showTeams(): void {
    const { version } = this.team_info;
    // Copies, because `rankTeam` is handed them for the colours: `team_info` stays as it arrived,
    // and each redraw starts from dogs without a colour from the last one.
    const enemies: Enemy[] = this.opponents.map((dog) => ({ ...dog }));
    const team = rankTeam(this.picker.lineUp.team, version, enemies);
    this.details.show(team, version);
    this.picker.show(team);
    // Assigned after `rankTeam`, so that the cells are drawn with the shared colours.
    this.enemies.array = Array.from({ length: TEAM_SIZE }, (_, i) => enemies[i]);
  }

  private drawDog(cell: RowOf<Page['list']>, dog: RankedDog | undefined): void {
    showTeamTile(cell.getChildByName('boxHead'), dog);
    showBonuses(cell.getChildByName('boxBuff'), dog);
    // Does nothing unless this dog was added just now, so an ordinary redraw leaves the other
    // tiles still.
    if (dog) this.picker.welcome(cell.getChildByName('boxHead'), dog);
  }

  private drawEnemy(cell: RowOf<Page['listEnemy']>, dog: Enemy | undefined): void {
    showTeamTile(cell.getChildByName('boxHead'), dog);
    const plate = cell.getChildByName('boxValue');
    // The plate is hidden on an empty place, so the 0 written below isn't seen there.
    plate.visible = !!dog;
    plate.getChildByName('labValue').text = inThousands(dog?.max_hp ?? 0);
  }

  private onBtnDone(): void {
    const { defense_info, rank, team_hash, round_id } = this.team_info;
    const { team_list } = this.picker.lineUp;
    // `team_hash` and `round_id` go back just as they came with the opponent.
    const args = { team_list, player_id: defense_info.player_id, rank, team_hash, round_id };
    // The player may have left before the answer arrives, hence the look at `destroyed` before
    // closing.
    challengePlayer(args, () => !this.destroyed && this.closeView(), this.controls);
  }

  private onBtnDeploy(): void {
    const use = (teams: Team[]) => {
      // The setter drops dogs that the player doesn't have; the redraw must follow, as setting the
      // teams doesn't notify the page.
      this.picker.lineUp.team_list = teams;
      this.showTeams();
    };
    proposeTeam(use, { page: this, hold: this.controls });
  }
}
