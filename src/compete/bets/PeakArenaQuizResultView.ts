/*
 * Shows whether a bet was won, with the player it was placed on and, after a win, the amount.
 * `showResult` fills the page once it is open, and the done button closes it.
 */
import { GUESSED_RIGHT, GUESSED_WRONG } from '#config/TextId';
import { getTextById } from '#config/texts';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { chosenFirst } from './drawPastBet';
import { stageName } from './stageName';
import type { PastBet } from './wire';

/** Tells the player how their bet went. */
export class PeakArenaQuizResultView extends ui.game.dogBattle.QuiziResultUI {
  override init(): void {
    super.init();
    this.btnDone.onClick(this, this.closeView);
  }

  showResult(bet: PastBet): void {
    const { win, top_num, reward_list } = bet;
    // Takes the first of the match's two players, the one the bet was on. What remains in `look`
    // is passed on for drawing the head.
    const [{ player_id, name, family_name, ...look }] = chosenFirst(bet) as [PastBet['left_player_info']];
    this.labResult.text = getTextById(win ? GUESSED_RIGHT : GUESSED_WRONG);
    this.result_bg.skin = `game/common/ribbon_${win ? 'gold' : 'blue'}.png`;
    showHead(this.imgHead, player_id, look);
    this.imgHead.gray = !win;
    this.labelName.text = name;
    this.star_num.text = family_name;
    this.label01.text = stageName(top_num);
    this.winLight.visible = this.boxGold.visible = win;
    // Twice the first reward's amount: 500 gives 1000. This is worked out after a loss too, when
    // the box is hidden, so the list must never be empty.
    this.boxGold.getChildByName('gold').text = `+${makeSplitNumberText(2 * reward_list[0]!.amount)}`;
    if (win) this.shine.play(0, true);
  }
}
