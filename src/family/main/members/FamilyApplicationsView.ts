/*
 * Fills the popup of applicants and lets a leader accept them. On opening it draws what the proxy
 * already holds, then asks the server for the current list, and each update notice draws it again.
 * A tap on a row sends the request, and the answer comes back as a notice that is stored by player
 * and read when the rows are next drawn.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import {
  APPLICANT_ACCEPTED,
  APPLICANT_IS_MEMBER,
  APPLICANT_TAKEN,
  APPLICANT_TOO_MANY,
  MOST_APPLICATIONS,
  NO_RANK_LAST_WEEK,
  RANK_LAST_WEEK,
  type TextId,
} from '#config/TextId';
import { listen } from '#core/listen';
import type { RowOf } from '#engine';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { FamilyRet } from '../../enums';
import { FamilyProxy } from '../../model/FamilyProxy';
import {
  sendReqGetFamilyCandidates,
  sendReqPermitJoin,
  sendReqSetFamilyCandidatesViewd,
} from '../../model/membership';
import type { FamilyApplicantInfo } from '../../wire';

/** What has become of an applicant. After any other answer, the leader may try again. */
const RESULTS: { readonly [R in FamilyRet]?: TextId } = {
  [FamilyRet.OK]: APPLICANT_ACCEPTED,
  [FamilyRet.FAMILY_APPLY_HAS_FAMILY]: APPLICANT_TAKEN,
  [FamilyRet.FAMILY_ALREADY_MEMBER]: APPLICANT_IS_MEMBER,
  [FamilyRet.FAMILY_MAX_NUM]: APPLICANT_TOO_MANY,
};

/** The players who ask to join, whom leaders accept here. */
export class FamilyApplicationsView extends ui.game.union.ApplicationsUI {
  /** The answers of the server by player. Rows are reused, so they can't keep them. */
  private readonly results = new Map<string, FamilyRet>();

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    const val0 = ConstVal('FAMILY_APPLY_LIST_LEN', 30);
    this.integral.text = GameLanguage.getFormatTextByTextID(MOST_APPLICATIONS, { val0 });
    this.family_application_list
      .onRender(this, (row, applicant: FamilyApplicantInfo) => this.applicationItemRender(row, applicant))
      .identifyBy(({ player_id }) => player_id);
    // Listening starts before the request goes out, so its answer can't arrive unheard.
    listen(this, {
      UPDATE_FAMILY_APPLICANTS: () => this.showApplicationList(),
      PERMIT_APPLICATION_RET: ({ player_id, ret_code }) => this.permitApplicationRet(player_id, ret_code),
    });
    this.showApplicationList();
    sendReqGetFamilyCandidates();
  }

  /**
   * Runs on every update, so the applicants are reported as seen only while the proxy counts new
   * ones; otherwise each redraw would send the report again.
   */
  private showApplicationList(): void {
    const applicants = FamilyProxy.getInstance().getCandidates();
    this.family_application_list.array = [...applicants];
    this.nothing.visible = applicants.length === 0;
    if (FamilyProxy.getInstance().hasNewApplicants) sendReqSetFamilyCandidatesViewd();
  }

  private permitApplicationRet(player_id: string, ret_code: FamilyRet): void {
    this.results.set(player_id, ret_code);
    this.family_application_list.refresh();
  }

  private applicationItemRender(
    row: RowOf<FamilyApplicationsView['family_application_list']>,
    applicant: FamilyApplicantInfo,
  ): void {
    const { player_id, name, gender, star, last_week_user_family_rank: rank } = applicant;
    showHead(row.getChildByName('box_head'), player_id, applicant, 'family member list');
    row.getChildByName('gender').setGender(gender, 0);
    row.getChildByName('name').text = name;
    row.getChildByName('star_num').text = star;
    row.getChildByName('rank').text = rankText(rank);

    // A row has three states: without an answer the button is live, an answer listed in RESULTS
    // puts its text in the button's place, and any other answer leaves the button there but gray.
    const result = this.results.get(player_id);
    const resultText = result === undefined ? undefined : RESULTS[result];
    const [button, label] = [row.getChildByName('btnFire'), row.getChildByName('integral')];
    label.text = resultText ? GameLanguage.getTextById(resultText) : '';
    button.visible = !resultText;
    button.gray = result !== undefined;
    // Bound on each draw, because a reused row may now belong to another player.
    button.onClick(this, () => sendReqPermitJoin(player_id, { hold: button }), { strict: true });
  }
}

/** How well the applicant did last week, as a percentage with up to two decimals. */
function rankText(rank = 0): string {
  if (rank <= 0) return GameLanguage.getTextById(NO_RANK_LAST_WEEK);
  // Cuts off instead of rounding up: 0.12345 gives 123450, then 1234.5, then 1234, and so 12.34%.
  // The inner rounding removes floating-point error first, which could otherwise cost a hundredth.
  const per = `${Math.floor(Math.round(rank * 1e6) / 100) / 100}%`;
  return GameLanguage.getFormatTextByTextID(RANK_LAST_WEEK, { per });
}
