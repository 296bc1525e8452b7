/*
 * Lists the player's fights with the opponent, the outcome and how long ago each took place. The
 * page loads its own data when it opens and again whenever the arena's basic data changes. A reply
 * replaces the whole list, and a row's button starts the replay by its record id.
 */
import { FIGHT_LOST, FIGHT_WON } from '#config/TextId';
import { ShowKNumber } from '#config/text/shortNumbers';
import { getTextById } from '#config/texts';
import { getFromTimeTextBySecond } from '#config/time/durationTexts';
import { listen } from '#core/listen';
import { Now } from '#core/serverTime';
import type { RowOf } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import * as ui from '#ui/pages';
import { seeRecord } from './challenge';
import { showCompetitor } from './showCompetitor';
import type { FightRecord } from './wire';

type Row = RowOf<ui.game.dogBattle.RankRecordingUI['recordList']>;

const THROTTLE = 200;
/**
 * Assigned onto the label together with the text. Rows of a list are reused, so both outcomes must
 * set the same properties, or a lost fight could keep the green of a won one.
 */
const WON = { color: '#7ff14a', strokeColor: '#3f890e' };
const LOST = { color: '#f37d6c', strokeColor: '#bc302e' };

/** The player's latest fights, each of which can be watched again. */
export class ArenaRecordListView extends ui.game.dogBattle.RankRecordingUI {
  private readonly rows = this.recordList.onRender(this, (row, record: FightRecord) =>
    this.showRow(row, record),
  );

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView, { throttle: THROTTLE });
    // Each midnight may bring attacks.
    listen(this, { UPDATE_ARENA_BASIC_INFO: () => this.reload() });
    this.reload();
  }

  reload(): void {
    const show = ({ list }: { list: FightRecord[] }) => {
      // Replaces the old rows instead of adding to them, and the note for an empty list follows
      // the same reply.
      this.rows.array = list;
      this.boxNothing.visible = list.length === 0;
    };
    GameMessageMgr.ask('pet_arena/get_record_list', {}, show, { page: this, key: 'get_record_list' });
  }

  private showRow(
    row: Row,
    { record_id, player_info, player_rank, fight_point, win, create_time }: FightRecord,
  ): void {
    showCompetitor(row, player_info, ShowKNumber(fight_point), player_rank);
    // Must come after `showCompetitor`, which is given the rank and fills the row. This page
    // doesn't show the rank's label.
    row.getChildByName('labelRank').visible = false;
    Object.assign(
      row.getChildByName('labRec'),
      { text: getTextById(win ? FIGHT_WON : FIGHT_LOST) },
      win ? WON : LOST,
    );
    // `Now()` is in milliseconds and `create_time` in seconds. At 1,000,000 ms, a fight created at
    // 940 s is 60 s old.
    row.getChildByName('labTime').text = getFromTimeTextBySecond(Math.floor(Now() / 1000) - create_time);
    const button = row.getChildByName('btnWatch');
    button.onClick(this, () => seeRecord(record_id, button), { throttle: THROTTLE });
  }
}
