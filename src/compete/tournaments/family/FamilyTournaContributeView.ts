/*
 * Splits the contributors in two: the first three fill the podium boxes, the rest go to the list
 * below. The order is taken as it arrives, since nothing here sorts. The manage button hands the
 * player over to the family panel and closes this page.
 */
import { notify } from '#core/GameFacade';
import { FamilyMgr } from '#family/model/FamilyMgr';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { showRankedRow } from '#ui/showRankedRow';
import type { Contributor } from '../wire';

const PODIUM = 3;

/** Who has contributed how much in the player's family. The best three stand on a podium. */
export class FamilyTournaContributeView extends ui.game.championship.QualifyingRankUI {
  /**
   * Ranks count from 0 here: the first row holds contribute_list[3] and gets 0 + 3 = 3.
   */
  private readonly members = this.ListMember.onRender(
    this,
    (row, { contribution_score, ...member }: Contributor, index) =>
      showRankedRow(row, { ...member, rank: index + PODIUM }, contribution_score),
  );

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView, { throttle: 500 });
    this.btnManage.onClick(this, this.manage);
  }

  updateView(contribute_list: readonly Contributor[]): void {
    const { boxTop1, boxTop2, boxTop3 } = this;
    for (const [i, box] of [boxTop1, boxTop2, boxTop3].entries())
      this.updateTopThreeView(box, contribute_list[i]);
    const others = contribute_list.slice(PODIUM);
    // With three contributors or fewer, nobody is left for the list.
    this.ListMember.visible = others.length > 0;
    this.members.array = others;
  }

  private updateTopThreeView(box: typeof this.boxTop1, member?: Contributor): void {
    box.mouseEnabled = member !== undefined;
    const [head, name, plate, nobody] = [
      box.getChildByName('box_head'),
      box.getChildByName('Username'),
      box.getChildByName('imgStarBg'),
      box.getChildByName('Nothing'),
    ];
    // The box itself stays visible, so an empty place keeps its block and shows the Nothing label
    // in place of head, name and score.
    head.visible = name.visible = plate.visible = member !== undefined;
    nobody.visible = !member;
    if (!member) return;
    showHead(head, member.player_id, member, 'FamilyTournaContributeView');
    name.text = member.name;
    plate.getChildByName('star_num').text = member.contribution_score;
  }

  /** Leads to the list of members on the family's own page. */
  private manage(): void {
    // The tournament page listens for this and closes too. The panel opens before the member view
    // is asked for.
    notify('CLOSE_FAMILY_VIEW');
    this.closeView();
    FamilyMgr.getInstance().openFamilyPanel();
    notify('SHOW_MEMEBER_VIEW');
  }
}
