/*
 * Draws one match onto the bets page and runs the choice of a stake until a bet goes through.
 * `show` has to come first, since it stores the quiz that the stepper and the player cards read;
 * it then either fixes the stake already bet or starts the stepper at level 1. A tap on a card's
 * button goes through `confirm` and a message box to `placeBet`. Its reply reaches `celebrate`,
 * which hands the new quiz to `placed` before it starts an animation.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { BET_PLACED, CHOOSE_STAKE, CONFIRM_BET, PLACE_BET } from '#config/TextId';
import { getTextById } from '#config/texts';
import { ANI_FRAME_INTERVAL, Handler, tween } from '#engine';
import { showHead } from '#ui/components/showHead';
import { ShowMsg } from '#ui/message/ShowMsg';
import type * as ui from '#ui/pages';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { PEAK_PAGE } from '../peak/showContestant';
import { placeBet } from './requests';
import type { Quiz, QuizPlayer } from './wire';

type Page = ui.game.dogBattle.RankQuizPeakUI;

const COUNT_MS = 10 * ANI_FRAME_INTERVAL;

/** The two players of the match, and the stake that the player chooses. */
export class QuizMatch {
  /**
   * Set by `show`, before `drawPlayer` and `setLevel` read it.
   */
  private quiz!: Quiz;
  /**
   * Multiplies the base amount into the stake, and is also what the server is sent; `setLevel`
   * keeps it between 1 and the stage's highest.
   */
  private level = 1;
  /** What both players' badges show. */
  private coins = 0;

  /** `placed` shows the match again once the player has bet on it. */
  constructor(
    private readonly page: Page,
    private readonly placed: (quiz: Quiz) => void,
  ) {
    page.quizAddBtn.onClick(page, () => this.setLevel(this.level + 1));
    page.quizMinusBtn.onClick(page, () => this.setLevel(this.level - 1));
  }

  /** The shares of the bets are shown only once the player has bet. */
  show(quiz: Quiz): void {
    const { page } = this;
    const hasBet = quiz.bet_player_id !== '';
    this.quiz = quiz;
    page.quizGoldTips.text = getTextById(hasBet ? BET_PLACED : CHOOSE_STAKE);
    page.quizAddBtn.visible = page.quizMinusBtn.visible = !hasBet;
    // `shownPercent` reads this 1, 2 or 3 back from storage. It isn't drawn again once the player
    // has bet, so a one-sided split keeps its figures when the match is shown later.
    if (!hasBet) LocalStorageMgr.set_quiz_rand_num(1 + Math.floor(Math.random() * 3));
    this.drawPlayer(page.player01, quiz.left_player_info!);
    this.drawPlayer(page.player02, quiz.right_player_info!);
    if (hasBet) this.showStake(quiz.reward_list[0]!.amount);
    else this.setLevel(1);
  }

  private get stake(): number {
    return this.level * (getGeneralConfig('pet_arena/quiz_args')?.PEAK_ARENA_QUIZ_BASE_AMOUNT ?? 0);
  }

  private setLevel(level: number): void {
    const { page, quiz } = this;
    // Without a row for this stage the highest level is 1, which greys both stepper buttons.
    const highest = getGeneralConfig('pet_arena/peak_arena_quiz')?.[quiz.top_num]?.iMaxLevel ?? 1;
    // With a highest level of 5, asking for 6 stays at 5 and asking for 0 stays at 1.
    this.level = Math.max(1, Math.min(level, highest));
    page.quizMinusBtn.gray = page.quizMinusBtn.disabled = this.level <= 1;
    page.quizAddBtn.gray = page.quizAddBtn.disabled = this.level >= highest;
    page.quizGoldLabel.text = makeSplitNumberText(this.stake);
    // The label above has the final stake at once, while the badges count towards it: the values
    // that the tween writes pass through the `betgoldshow` setter.
    const count = tween(
      this as { betgoldshow: number },
      { betgoldshow: this.stake },
      COUNT_MS,
      'circInOut',
      page,
    );
    count.play();
  }

  private showStake(amount: number): void {
    this.page.quizGoldLabel.text = makeSplitNumberText(amount);
    this.betgoldshow = amount;
  }

  get betgoldshow(): number {
    return this.coins;
  }
  /**
   * Redraws both badges on each write. Rounding down keeps whole thousands during the count, so
   * 3,999.5 reads 3k and 4,000 reads 4k.
   */
  set betgoldshow(value: number) {
    this.coins = value;
    for (const card of [this.page.player01, this.page.player02])
      card.getChildByName('imgGold').getChildByName('gold').text = `${Math.floor(value / 1000)}k`;
  }

  private drawPlayer(card: Page['player01'], player: QuizPlayer): void {
    const { player_id, name, star, family_id, family_name, support_ratio } = player;
    const { bet_player_id } = this.quiz;
    const hasBet = bet_player_id !== '';
    const isChosen = player_id === bet_player_id;
    showHead(card.getChildByName('boxHead'), player_id, player, PEAK_PAGE);
    card.getChildByName('labelName').text = name;
    card.getChildByName('labUnion').text = family_id ? family_name : '';
    card.getChildByName('star').text = star;
    card.getChildByName('iconCai').visible = isChosen;
    // Before the bet both badges show the stake on offer; afterwards only the chosen player keeps
    // one.
    card.getChildByName('imgGold').visible = !hasBet || isChosen;
    card.getChildByName('supportRate').visible = hasBet;
    card.getChildByName('supportRate').text = `${shownPercent(support_ratio)}%`;
    const button = card.getChildByName('btnDone');
    button.visible = !hasBet;
    // The cards outlive a single `show`, so the handler from the previous drawing has to go, or
    // one tap would also ask about the player drawn before.
    button.offAll('click').onClick(this.page, () => this.confirm(player), { throttle: 500 });
  }

  private confirm({ player_id, name }: QuizPlayer): void {
    // Read once as the question opens, so the cost in the box and the level that is sent belong
    // together.
    const { page, level, stake } = this;
    const text = GameLanguage.getFormatTextByTextID(CONFIRM_BET, { name });
    const cost = { item_id: T.COIN, item_amount: stake };
    const buttons = [page.player01, page.player02].map((card) => card.getChildByName('btnDone'));
    // The reply can arrive after the page was closed, and then there is nothing left to draw on.
    const bet = () => placeBet(player_id, level, buttons, (quiz) => !page.destroyed && this.celebrate(quiz));
    ShowMsg(text, [getTextById(PLACE_BET)], Handler.once(page, bet), null, 'quiz_bet', 1, cost);
  }

  private celebrate(quiz: Quiz): void {
    // The match is redrawn with its shares first, and then the chosen player's card jumps.
    this.placed(quiz);
    if (quiz.bet_player_id === quiz.left_player_info?.player_id) this.page.good_L.play();
    else this.page.good_R.play();
  }
}

/** A one-sided split doesn't read 0 against 100 percent. */
function shownPercent(share: number): number {
  // 0.57 * 100 is slightly less than 57.
  const percent = Math.floor(share * 100 + 1e-6);
  // With an offset of 2, shares of 0 and 1 read 2% and 98%, which still add up to 100.
  const offset = LocalStorageMgr.get_quiz_rand_num();
  if (percent <= 0) return offset;
  return percent >= 100 ? 100 - offset : percent;
}
