/*
 * Fills the two ranking lists of the page and switches between them. The row renderers are
 * registered once in the constructor; after that, assigning an `array` draws the rows.
 * `renderCompetitorList` keeps the own family's last entry in `selfRankData`, compares the next
 * list with it, and lets `scoreRise` animate the difference once scrolling is over.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { clock, type Label, tween } from '#engine';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { FamilyCompetitor, FamilyUserRank } from '../wire';
import { showFamily, showMember, showOwnPlace } from './rows';

type Tab = 'unionList' | 'userList';

/**
 * Also the delay before the score starts to count, so that the row has stopped moving by then.
 */
const SCROLL_MS = 500;
const RISE_MS = 300;

/** The rankings of the families and of their members, each on its tab. */
export class Rankings {
  /** The player's own family. */
  selfRankData: FamilyCompetitor | undefined;
  private readonly families;
  private readonly members;

  constructor(private readonly page: ui.game.championship.QualifyingUI) {
    this.families = page.rankList.onRender(page, showFamily);
    this.members = page.rankPersonal.onRender(page, (row, entry: FamilyUserRank) => showMember(row, entry));
    page.btnTabUnion.onClick(page, () => this.switchList('unionList'), { throttle: 200 });
    page.btnTabUser.onClick(page, () => this.switchList('userList'), { throttle: 200 });
    this.switchList('unionList');
  }

  /** Shows the families. The player's own scrolls into view, and counts up to a higher score. */
  renderCompetitorList(list: readonly FamilyCompetitor[]): void {
    // The old entry has to be read before the next lines replace it, or no rise could be found.
    const { page, selfRankData: before } = this;
    const own = list.find(({ meta_data }) => meta_data.is_owner_family);
    this.selfRankData = own;
    this.families.array = list;
    const { MIN_PROSPERITY_CONTRIBUTE_RANK: least = 0 } = getGeneralConfig('tournament/args') ?? {};
    // Without a configured minimum, 0 applies. A player whose family isn't in the list doesn't get
    // the button.
    page.btnRankContribute.visible = own !== undefined && own.meta_data.prosperity >= least;
    if (!own) return;
    // The own family shows as the third row.
    this.families.scrollTo(Math.max(0, own.rank_data.rank - 2), SCROLL_MS);
    // On the first list there is no earlier score, so both values are equal and nothing counts.
    // Later, 1200 followed by 1500 counts from 1200 up to 1500.
    const score = before?.meta_data.tournament_score ?? own.meta_data.tournament_score;
    if (own.meta_data.tournament_score > score) clock.once(SCROLL_MS, page, () => this.scoreRise(score, own));
  }

  renderUserList(list: readonly FamilyUserRank[], me: FamilyUserRank): void {
    this.members.array = list;
    showOwnPlace(this.page.boxMe, me);
  }

  private switchList(tab: Tab): void {
    const { btnTabUnion, btnTabUser, rankList, rankPersonal, boxMe } = this.page;
    // The own place in `boxMe` belongs to the members' tab, so it comes and goes with
    // `rankPersonal`.
    btnTabUnion.selected = rankList.visible = tab === 'unionList';
    btnTabUser.selected = rankPersonal.visible = boxMe.visible = tab === 'userList';
  }

  private scoreRise(from: number, { rank_data, meta_data }: FamilyCompetitor): void {
    // The rank counts from 0 and so serves as the index of the row. If that row has no cell, the
    // animation is skipped; the list already holds the new score.
    const label = this.page.rankList.getCell(rank_data.rank)?.getChildByName<Label>('labelStarNum');
    if (!label) return;
    // The tween needs a numeric property to change. This object offers `score`, whose setter also
    // writes the label, rounded down so that no fractions flash by.
    const count = {
      shown: from,
      get score() {
        return this.shown;
      },
      set score(value: number) {
        this.shown = value;
        label.text = makeSplitNumberText(Math.floor(value));
      },
    };
    // Scrolling may have given the row to another family meanwhile.
    tween(count, { score: meta_data.tournament_score }, RISE_MS, 'circInOut', label).once(
      'complete',
      label,
      () => this.families.refresh(),
    );
  }
}
