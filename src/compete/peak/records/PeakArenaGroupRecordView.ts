/*
 * Lists group matches in a popup, one row for each record. `updateView` hands the records to the
 * list, whose renderer fills a row with the opponent, the points, the outcome and the server. The
 * row's button passes the record's id to `seePeakRecord`, which asks for the match itself.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { GROUP_MATCH_WON, PLAYER_SERVER } from '#config/TextId';
import * as ui from '#ui/pages';
import { showRankedRow } from '#ui/showRankedRow';
import type { GroupMatch } from '../wire';
import { showWon } from './battles';
import { seePeakRecord } from './requests';

/** The player's matches in the group stage with the points that each brought. */
export class PeakArenaGroupRecordView extends ui.game.dogBattle.PeakRankRecordingUI {
  private readonly matches = this.listRank.onRender(
    this,
    (row, { win, player_info, record_id }: GroupMatch) => {
      // Without the config entry or one of its fields the points fall back to 0, and the row reads
      // "+0".
      const { GROUP_WIN_SCORE = 0, GROUP_LOSE_SCORE = 0 } = getGeneralConfig('pet_arena/args') ?? {};
      showRankedRow(row, player_info, `+${win ? GROUP_WIN_SCORE : GROUP_LOSE_SCORE}`);
      row.getChildByName('labelRank').visible = false;
      showWon(row.getChildByName('labRec'), win !== 0, GROUP_MATCH_WON);
      // `lsid` counts from 0 and the text from 1, so 0 is shown as server 1.
      const server = GameLanguage.getFormatTextByTextID(PLAYER_SERVER, { num: player_info.lsid + 1 });
      row.getChildByName('labServer').text = server;
      const button = row.getChildByName('btnWatch');
      button.onClick(this, () => seePeakRecord(record_id, button));
    },
  );

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
  }

  updateView(record_list: readonly GroupMatch[]): void {
    this.matches.array = record_list;
    this.boxNothing.visible = record_list.length === 0;
  }
}
