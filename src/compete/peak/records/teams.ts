/*
 * Draws one team as a row: its number as the caption, then a tile for each of its dogs.
 */
import { GameLanguage } from '#config/GameLanguage';
import { TEAM_NUMBER } from '#config/TextId';
import type { RowOf } from '#engine';
import type * as ui from '#ui/pages';
import type { RankedDog } from '../../team/rankTeam';
import { showTeamTile } from '../../team/showTeamTile';

/** Fills a `teamRow` with a player's team, whose place is `index`. */
export function showTeam(
  row: RowOf<ui.game.dogBattle.PlayerInfo02UI['listTeam']>,
  team: readonly RankedDog[],
  index: number,
): void {
  const list = row.getChildByName('listDog');
  // An `index` of 0 reads as 1.
  row.getChildByName('labelName').text = GameLanguage.getFormatTextByTextID(TEAM_NUMBER, { num: index + 1 });
  // The renderer is set before the dogs, so that they are drawn with it.
  list.onRender(list, (cell, dog: RankedDog) => showTeamTile(cell.getChildByName('boxHead'), dog)).array =
    team;
}
