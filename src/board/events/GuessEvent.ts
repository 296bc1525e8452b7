/*
 * Asks for the name of another player's dog and shows whether the guess was right. Opening fills
 * up to three buttons and unlocks them after the entrance; a tap locks them again and sends the
 * guess. The index of the tapped button is kept until the result arrives, because it selects the
 * timeline to play.
 */
import { GameLanguage } from '#config/GameLanguage';
import { GUESS_RIGHT_TO_WIN } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { Timeline } from '#engine';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { DogGuess, GuessResult } from '../requests/eventWire';
import type { EventFrame } from './EventFrame';
import { showCard } from './playerCard';

const OPTIONS = ['box1', 'box2', 'box3'] as const;

/** The player picks the name of another player's dog among three. */
export class GuessEvent {
  private chosen = 0;
  /**
   * Kept in the order received, so an index here is also the index of the button in OPTIONS.
   */
  private names: readonly string[] = [];

  constructor(
    private readonly page: ui.game.main.eventUI,
    private readonly frame: EventFrame,
  ) {}

  open({ dog_owner_info: owner, dog_names, right_max_gold }: DogGuess): void {
    const { page, frame } = this;
    this.names = dog_names;
    showCard(page.dogOwner, owner);
    page.starNum.text = owner.star;
    page.profitPrefix.text = GameLanguage.getTextById(GUESS_RIGHT_TO_WIN);
    page.profitAmount.text = `+${makeSplitNumberText(right_max_gold)}`;
    // Centres both together, whichever is longer.
    page.estimate.x = (page.profitPrefix.textWidth - page.profitAmount.textWidth) / 2;
    for (const [i, name] of OPTIONS.entries()) {
      // With only two names, the third button gets an empty name and is hidden.
      const [button, dog_name = ''] = [page.option.getChildByName(name), dog_names[i]];
      button.visible = dog_name !== '';
      button.label = dog_name;
      button.onClick(frame.current, () => this.choose(i, { player_id: owner.player_id, dog_name }));
    }
    // The options open after the entrance, but the confirm button stays locked until the result
    // has played.
    page.option.disabled = page.guessSureBtn.disabled = true;
    notify('PLAY_EFFECT', 'ui_dialog_open');
    frame.play(page.guess1, () => {
      page.option.disabled = false;
    });
  }

  showGuessResult({ right, right_gold, wrong_gold, right_name }: GuessResult): void {
    const { page } = this;
    const isRight = right === 1;
    // Each button has its own timeline, in the order of OPTIONS: a right guess on box2 has index 1
    // and plays right02.
    const timelines = isRight
      ? [page.right01, page.right02, page.right03]
      : [page.wrong01, page.wrong02, page.wrong03];
    page.goldLabel.text = `+${makeSplitNumberText(isRight ? right_gold : wrong_gold)}`;
    notify('PLAY_EFFECT', isRight ? 'ui_settlement' : 'ui_dogname_no');
    this.frame.play(timelines[this.chosen]!, () => {
      // The lookup compares whole strings, so the right name goes through checkString before it is
      // searched for among the options.
      if (!isRight) this.revealName(MessageTextTransUitl.checkString(right_name));
      page.guessSureBtn.disabled = false;
    });
  }

  /** After a wrong guess, the right name gets the tick. */
  private revealName(name: string): void {
    // A name that isn't among the options has index -1, which gives undefined, and then nothing is
    // revealed.
    const box = OPTIONS[this.names.indexOf(name)];
    if (!box) return;
    const option = this.page.option.getChildByName(box);
    const mark = option.getChildByName('mark');
    mark.skin = ResManager.getResDir('icons/tick.png');
    new Timeline(this.page)
      .append(option, { alpha: 1 }, 200)
      .beside(mark, { scaleX: 1, scaleY: 1 }, 200)
      .play();
  }

  private choose(index: number, guess: { player_id: string; dog_name: string }): void {
    this.chosen = index;
    // Locked at the tap, so an event sends one guess.
    this.page.option.disabled = true;
    notify('PLAY_EFFECT', 'common_click');
    notify('GUESS_ITEM_SELECT', guess);
  }
}
