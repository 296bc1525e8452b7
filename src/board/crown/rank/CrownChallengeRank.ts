import type { ListOf } from '#engine';
import type { RankEntry } from '#player/records/Ranks';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { CrownChallengeRankMediator } from './CrownChallengeRankMediator';
import { LISTED } from './rankRows';

type Page = ui.game.main.CrownChallengeRankUI;
type Row = Page['rankList'] extends ListOf<infer Cell> ? Cell : never;

const MEDALS = 3;

/** The crown challenge's leaderboard of the week, with the player's own row below it. */
export class CrownChallengeRank extends ui.game.main.CrownChallengeRankUI {
  static readonly mediator = CrownChallengeRankMediator;

  private readonly rows = this.rankList.onRender(this, (row, entry: RankEntry) => renderRow(row, entry));

  showRows(rows: readonly RankEntry[]): void {
    this.box_empty.visible = rows.length === 0;
    this.rows.array = rows;
  }

  renderMe(me: RankEntry): void {
    const { rank = -1 } = me;
    const isListed = rank >= 0 && rank < LISTED;
    renderRow(this.boxMe, me);
    this.boxMe.getChildByName('labelRank').visible = !isListed;
    if (!isListed) this.boxMe.getChildByName('labelRankNum').visible = false;
  }
}

function renderRow(
  row: Row,
  { rank = -1, player_id, name, icon, gender, month_card_lv, week_challenge_level = 0 }: RankEntry,
): void {
  const hasMedal = rank >= 0 && rank < MEDALS;
  row.getChildByName('imgRank').visible = hasMedal;
  if (hasMedal) row.getChildByName('imgRank').skin = `game/commonColorful/icon_rank${rank + 1}.png`;
  row.getChildByName('labelRankNum').visible = !hasMedal;
  row.getChildByName('labelRankNum').text = String(rank + 1);
  row.getChildByName('labelStarNum').text = String(week_challenge_level);
  row.getChildByName('labelName').text = name;
  row.getChildByName('imgSex').setGender(gender, month_card_lv);
  showHead(row.getChildByName('box_head'), player_id, { icon });
}
