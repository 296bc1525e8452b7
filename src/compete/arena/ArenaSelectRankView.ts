/*
 * Offers opponents to fight, with the player's tickets and the challenges still free today.
 * `updateView` receives the list from outside; the page itself only asks for a new one, either
 * unchanged after an update of the arena or freshly drawn on a tap. Draws are limited by a time
 * kept in the arena's shared state, so closing the page doesn't shorten the wait. Choosing an
 * opponent hands over to the challenge code, and closing the page clears that choice.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { FREE_CHALLENGES_LEFT, HOURLY_GAIN, REFRESH_IN, REFRESH_LATER, REFRESH_RIVALS } from '#config/TextId';
import { ShowKNumber } from '#config/text/shortNumbers';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { Now } from '#core/serverTime';
import { Handler, type RowOf } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { arenaMgr } from './ArenaMgr';
import { queryPreChallenge } from './challenge';
import { querySelectRank } from './requests';
import { showCompetitor } from './showCompetitor';
import type { ChallengeList, Opponent } from './wire';

type Row = RowOf<ui.game.dogBattle.RankSelectUI['rankList']>;

const THROTTLE = 200;
/**
 * In milliseconds. Two updates a second keep the shown seconds from lagging or skipping visibly.
 */
const TICK = 500;
/** The wait between two draws of new opponents, in seconds. */
const INTERVAL = 5;
const TIP_KEY = 'arena_select_rank_mediator';

/** The opponents that the player can challenge. */
export class ArenaSelectRankView extends ui.game.dogBattle.RankSelectUI {
  /** How many challenges are left for free today. */
  private freeCount = 0;
  /**
   * The row also reads `freeCount`, which isn't part of the opponent.
   */
  private readonly rows = this.rankList.onRender(this, (row, opponent: Opponent) =>
    this.showRow(row, opponent),
  );
  private readonly cooldown = new CountdownRenderer(this.btnRefresh);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView, { throttle: THROTTLE });
    this.btn_Add.onClick(this, () => notify('SHOW_ARENA_PK_SHOP'), { throttle: THROTTLE });
    this.btnRefresh.onClick(this, this.refresh, { throttle: THROTTLE });
    listen(this, {
      // Tickets can change while the list stays the same, so only their number is written again.
      UPDATE_ARENA_PK_TICKET: () => this.updateArenaPkTicket(),
      HIDE_ARENA_SELECT_RANK: () => this.closeView(),
      // A new day brings free challenges.
      UPDATE_ARENA_BASIC_INFO: () => querySelectRank(false, { page: this }),
    });
    this.countDown();
  }

  updateView({ free_cnt, list }: ChallengeList): void {
    // Must be set before the rows, whose buttons show it.
    this.freeCount = free_cnt;
    this.rows.array = list;
    this.updateArenaPkTicket();
  }

  override closeComplete(): void {
    // The player no longer waits for an opponent's team.
    arenaMgr().selected_player_id = '';
    super.closeComplete();
  }

  private updateArenaPkTicket(): void {
    this.labelNum.text = makeSplitNumberText(PlayerProxy.getCurPlayerProxy().bag.arenaPkTicket);
  }

  private showRow(row: Row, opponent: Opponent): void {
    const { defense_fight_point, diff_amount } = opponent;
    showCompetitor(row, opponent, ShowKNumber(defense_fight_point));
    const gain = row.getChildByName('boxGain');
    // Hidden when the server sends no difference. A difference of 0 is still shown, which is why
    // this tests for `undefined`.
    gain.visible = diff_amount !== undefined;
    gain.getChildByName('textRank').text = GameLanguage.getFormatTextByTextID(HOURLY_GAIN, {
      num: diff_amount ?? 0,
    });
    const button = row.getChildByName('btnDone');
    button.label = GameLanguage.getFormatTextByTextID(FREE_CHALLENGES_LEFT, { num: this.freeCount });
    // The button shows either the number of free challenges or the price box: with 2 left the
    // label is visible, with 0 the box takes its place.
    button.labelNode.visible = this.freeCount > 0;
    button.getChildByName('boxPay').visible = this.freeCount === 0;
    button.onClick(this, () => queryPreChallenge(opponent, button), { throttle: THROTTLE });
  }

  private refresh(): void {
    const arena = arenaMgr();
    // Too early a tap gets a tip and leaves the running countdown as it is.
    if (arena.refresh_time > Now()) return tip(REFRESH_LATER, TIP_KEY);
    // Set before the request goes out, so another tap is refused even while the reply is pending.
    // The constant is in seconds: 5 puts the next draw 5000 ms from now.
    arena.refresh_time = Now() + ConstVal('CHALLENGE_LIST_REFRESH_INTERVAL', INTERVAL) * 1000;
    querySelectRank(true, { page: this });
    this.countDown();
  }

  /** Goes on after the page was closed and opened again. */
  private countDown(): void {
    const write = (left: number) => {
      // Whole seconds, rounded down: 4600 ms left shows 4, and the last second shows 0 until
      // `ready` restores the normal label.
      const num = Math.floor(left / 1000);
      this.btnRefresh.label = GameLanguage.getFormatTextByTextID(REFRESH_IN, { num });
    };
    const ready = Handler.once(this, () => {
      this.btnRefresh.label = GameLanguage.getTextById(REFRESH_RIVALS);
    });
    // A time of 0 or one already past starts nothing, and the button keeps its present label.
    const { refresh_time } = arenaMgr();
    if (refresh_time > Now())
      this.cooldown.resetAndStart(refresh_time, (_, left) => write(left), TICK, ready);
  }
}
