/*
 * Lists the players of one group, with a button whose task depends on whether the group still
 * plays. `show` stores that state, hands over the rows and starts the countdown; `showRow` draws
 * each row from the same state. The order of `group_rank` is taken as the ranking: nothing is
 * sorted here, and a row's index decides its medal and number.
 */
import { GameLanguage } from '#config/GameLanguage';
import {
  FIGHTS_BEGIN_IN,
  GROUP_SCORE,
  NEXT_STAGE_IN,
  PEAK_RECORDS,
  PEAK_SET_TEAMS,
  PLAYER_SERVER,
} from '#config/TextId';
import { playerId } from '#core/playerChange';
import type { RowOf } from '#engine';
import { bindBadge } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { showHead } from '#ui/components/showHead';
import type * as ui from '#ui/pages';
import { getHourMinuteSecondText } from '#util/time/durations';
import { countDown } from '../arena/seasonTime';
import { queryGroupRecords } from './records/requests';
import { PEAK_PAGE } from './showContestant';
import { queryPeakTeams } from './teamRequests';
import type { GroupRow, PeakOpponentInfo } from './wire';

type Page = ui.game.dogBattle.PeakRankUI;
type Row = RowOf<Page['listGroup']>;

/** The places that have a medal. */
const MEDALS = 2;
const THROTTLE = 500;

/** The player's group: while it plays, with the way to their teams; once they are out, with their matches. */
export class GroupPanel {
  /**
   * Read by the rows, and by the button at the time of the tap, so one handler bound once serves
   * both states.
   */
  private isPlaying = true;
  private readonly rows;
  private readonly action;

  constructor(page: Page) {
    this.action = page.boxGroup.getChildByName('box01');
    const button = this.action.getChildByName('btnDone');
    this.rows = page.listGroup.onRender(this, this.showRow);
    bindBadge(this.action.getChildByName('img_red'), RedPointType.PEAK_ARENA_DEFENSE);
    button.onClick(page, () => (this.isPlaying ? queryPeakTeams(button) : queryGroupRecords(button)), {
      throttle: THROTTLE,
    });
  }

  show({ group_rank, state_end_time }: PeakOpponentInfo, isPlaying: boolean): void {
    // Must come before the rows are set, as `showRow` reads it; otherwise they could be drawn for
    // the former state.
    this.isPlaying = isPlaying;
    this.rows.array = group_rank;
    this.rows.scrollTo(group_rank.findIndex(({ player_id }) => player_id === playerId()));
    this.action.getChildByName('btnDone').label = GameLanguage.getTextById(
      isPlaying ? PEAK_SET_TEAMS : PEAK_RECORDS,
    );
    const caption = isPlaying ? FIGHTS_BEGIN_IN : NEXT_STAGE_IN;
    countDown(this.action.getChildByName('labelName'), state_end_time, caption, getHourMinuteSecondText);
  }

  private showRow(row: Row, player: GroupRow, index: number): void {
    const { player_id, name, score, lsid, win } = player;
    const { isPlaying } = this;
    const isOwn = player_id === playerId();
    // Once the group is done, indexes 0 and 1 get `medal_1` and `medal_2` instead of a number, and
    // index 2 shows 3. During play, no row shows its rank.
    const hasMedal = !isPlaying && index < MEDALS;
    row.skin = `game/common/${isOwn ? 'row_own' : 'row'}.png`;
    row.getChildByName('labelRank').visible = false;
    row.getChildByName('imgFight').visible = isPlaying && !isOwn;
    row.getChildByName('imgRank').visible = hasMedal;
    if (hasMedal) row.getChildByName('imgRank').skin = `game/common/medal_${index + 1}.png`;
    row.getChildByName('labelRankNum').text = isPlaying || hasMedal ? '' : index + 1;
    showHead(row.getChildByName('box_head'), player_id, player, PEAK_PAGE);
    row.getChildByName('labelName').changeText(name);
    row.getChildByName('labelStarNum').text = GameLanguage.getFormatTextByTextID(GROUP_SCORE, { score });
    // `lsid` counts from 0, so 0 is shown as 1.
    row.getChildByName('labQu').text = GameLanguage.getFormatTextByTextID(PLAYER_SERVER, { num: lsid + 1 });
    row.getChildByName('labMsg01').visible = isPlaying && !isOwn;
    // A `win` that is neither 1 nor 0, such as undefined, leaves both marks hidden.
    row.getChildByName('labMsg02').visible = !isPlaying && win === 1;
    row.getChildByName('labMsg').visible = !isPlaying && win === 0;
  }
}
