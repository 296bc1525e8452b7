/*
 * Fills a letter from one result: the reward, the family's place, its prosperity with the change,
 * and up to three members. The letter arrives only after the texts and rows are set, so it doesn't
 * show the layout's blanks.
 */
import { getRewardContentByRewardId } from '#config/rewards';
import { SealedLetter } from '#family/letter/SealedLetter';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { showGoods } from '#ui/reward/showItems';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { FamilyTournamentResult } from '../wire';

/** A letter with the result of a family tournament, and the player's share. */
export class FamilyTournaResultView extends ui.game.championship.QualifyingResultUI {
  private readonly letter = new SealedLetter(this);

  override init(): void {
    super.init();
    this.btnOk.onClick(this, this.closeView);
  }

  showResult(result: FamilyTournamentResult): void {
    const { reward_id, tournament_rank, prosperity, prosperity_change, member_info_list } = result;
    showGoods(this.boxFenhong, getRewardContentByRewardId(reward_id));
    // The rank counts from 0, so the winner's 0 is shown as 1.
    this.number.text = tournament_rank + 1;
    this.hot_number.text = makeSplitNumberText(prosperity);
    // A negative number brings its own sign, so only the others get a plus: -5 gives (-5), 12
    // gives (+12) and 0 gives (+0).
    this.hot_change_number.text = `(${prosperity_change < 0 ? '' : '+'}${prosperity_change})`;
    const rows = [this.boxTop1, this.boxTop2, this.boxTop3];
    for (const [i, row] of rows.entries()) {
      const member = member_info_list[i];
      // A family with fewer than three listed members leaves the remaining rows hidden.
      row.visible = member !== undefined;
      if (!member) continue;
      showHead(row.getChildByName('box_head'), '', member);
      row.getChildByName('Username').text = member.name;
      row.getChildByName('star_num').text = member.contribution_score;
      row.getChildByName('imgGender').setGender(member.gender, member.month_card_lv);
    }
    this.letter.arrive();
  }
}
