import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { showFamily } from '../../arena/showCompetitor';
import type { Battle, FightPlayer } from '../../battle/wire';
import type { PeakMatch } from '../wire';
import { showBattle, watchBattle } from './battles';

/** A battle's row with the gap below it, and the rest of the window. */
const [ROW, AROUND_BATTLES] = [290, 330];
/** Centres the stars of a player without a family. */
const STARS_ALONE = 54;

/** A match with its battles, each of which can be watched again. Its winner is on the left. */
export class PeakArenaFightRecordView extends ui.game.dogBattle.PeakFightRecordingUI {
  /** Set as soon as the page has opened. */
  declare private match: PeakMatch;
  private readonly battles = this.listDog.onRender(this, (row, _: Battle, index) => {
    showBattle(row, this.match, index + 1);
    row.getChildByName('btnWatch').onClick(this, () => watchBattle(this.match, index + 1));
  });

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
  }

  updateView(match: PeakMatch): void {
    this.match = match;
    const { winner_player_id, attack_player_info, defense_player_info, process_list } = match;
    const players = [attack_player_info, defense_player_info];
    const winner = players.find(({ player_id }) => player_id === winner_player_id)!;
    const wins = process_list.filter((battle) => battle.winner_player_id === winner_player_id).length;
    this.showPlayer(this.boxMe, winner);
    this.showPlayer(this.boxEnemy, players.find((player) => player !== winner)!);
    this.labScore.text = `${wins}:${process_list.length - wins}`;
    this.battles.array = process_list;
    this.listDog.height = process_list.length * ROW;
    this.clickArea.height = this.listDog.height + AROUND_BATTLES;
  }

  private showPlayer(box: this['boxMe'], player: FightPlayer): void {
    showHead(box.getChildByName('box_ava'), player.player_id, player);
    box.getChildByName('labelName').text = player.name;
    const about = box.getChildByName('boxAbout');
    about.getChildByName('labStar').text = player.star;
    showFamily(about.getChildByName('unionIcon'), about.getChildByName('star_num'), player);
    about.x = player.family_name ? 0 : STARS_ALONE;
  }
}
