/*
 * Fills one row of the list of earlier bets. The player who was bet on comes first, whichever side
 * they played on, so the row reads as the player's choice against the other. The outcome of the
 * bet also tells who won the match, which decides the greyed head, the text and the coins.
 */
import { GUESSED_RIGHT, GUESSED_WRONG } from '#config/TextId';
import { getTextById } from '#config/texts';
import type { PartOf, RowOf } from '#engine';
import { showHead } from '#ui/components/showHead';
import { colors } from '#ui/kit/colors';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { FightPlayer } from '../battle/wire';
import { seePeakRecord } from '../peak/records/requests';
import { PEAK_PAGE } from '../peak/showContestant';
import { stageName } from './stageName';
import type { PastBet } from './wire';

type Row = RowOf<ui.game.dogBattle.RankQuizPeakUI['historyList']>;

/** The player whom the bet was on, and the other one. */
export function chosenFirst({ left_player_info, right_player_info, bet_player_id }: PastBet) {
  // Unless the bet was on the right player, the order stays as it is.
  const isRight = right_player_info.player_id === bet_player_id;
  return isRight ? [right_player_info, left_player_info] : [left_player_info, right_player_info];
}

export function drawPastBet(row: Row, bet: PastBet): void {
  const { win, top_num, reward_list, record_id } = bet;
  const [chosen, other] = chosenFirst(bet) as [FightPlayer, FightPlayer];
  // The chosen player lost exactly when the bet did, so the two calls get opposite values.
  drawPlayer(row.getChildByName('boxPlayer01'), chosen, !win);
  drawPlayer(row.getChildByName('boxPlayer02'), other, win);
  row.getChildByName('battleName').text = stageName(top_num);
  const result = row.getChildByName('labQuizRes');
  result.text = getTextById(win ? GUESSED_RIGHT : GUESSED_WRONG);
  result.color = win ? colors.good : colors.bad;
  // `reward_list` holds the stake, not the winnings: a stake of 4,000 reads +8,000 after a win and
  // +0 after a loss.
  const won = win ? 2 * reward_list[0]!.amount : 0;
  row.getChildByName('boxGold').getChildByName('goldResult').text = `+${makeSplitNumberText(won)}`;
  const watch = row.getChildByName('btnWatch');
  watch.visible = record_id !== '';
  watch.onClick(row, () => seePeakRecord(record_id, watch), { throttle: 500 });
}

/** The loser is grey. */
function drawPlayer(box: PartOf<Row, 'boxPlayer01'>, player: FightPlayer, hasLost: boolean): void {
  const head = box.getChildByName('boxHead');
  showHead(head, player.player_id, player, PEAK_PAGE);
  head.gray = hasLost;
  box.getChildByName('labelName').text = player.name;
}
