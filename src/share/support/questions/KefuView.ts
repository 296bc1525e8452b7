/*
 * Keeps the player's questions and draws one box for each, newest first. The list is replaced by
 * `updateQuestions` or extended by `askKefuRet`, and both then rebuild the whole panel through
 * `redraw`. A new question is checked by `problemOf` before it is sent, and appears only after the
 * server has stored it.
 */
import { ConstVal } from '#config/ConstVal';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { cloneUIElmentEx } from '#engine';
import * as ui from '#ui/pages';
import { renderText } from '#util/text/renderText';
import type { Ask, Question } from '../wire';
import { KefuMediator } from './KefuMediator';
import { layOutQuestion } from './questionBox';

const TEXT = {
  noTitle: 101172,
  longTitle: 101173,
  longQuestion: 101174,
  title: 101175,
  noQuestion: 101176,
} as const;

/** Lets the player ask customer service, and read the answers. */
export class KefuView extends ui.game.CustomerserviceUI {
  static readonly mediator = KefuMediator;

  private questions_data: Question[] = [];

  /** Runs each time the page is requested. */
  begin(): void {
    notify('UPDATE_KEFU_REDPOINT', { show: false });
    this.input_title.text = getTextById(TEXT.title);
  }

  updateQuestions(questions: readonly Question[]): void {
    // An empty list leaves the questions already held in place. The copy keeps the sort in
    // `redraw` from reordering the caller's array.
    if (questions.length > 0) this.questions_data = [...questions];
    this.redraw();
  }

  askQuestion(): void {
    const ask = { title: this.input_title.text, ask: this.input_question.text };
    const problem = problemOf(ask);
    if (problem) notify('SHOW_TIPS', { text: problem });
    else notify('ASK_QUESTION', ask);
  }

  askKefuRet({ title, ask, timestamp }: Ask & { timestamp: number }): void {
    this.questions_data.push({ title, question: ask, answer: '', timestamp, new: 0 });
    this.redraw();
    this.input_title.text = getTextById(TEXT.title);
    this.input_question.text = '';
  }

  private redraw(): void {
    const { panel_message: panel, questions_data: questions } = this;
    // Loops over a copy, so that boxes leaving `children` on the way don't make it skip others.
    for (const box of [...panel.children]) box.destroy();
    this.boxNothing.visible = questions.length === 0;
    let top = 0;
    // Sorts in place, so a question that `askKefuRet` has just appended moves to the top: times
    // 100 and 300 are drawn as 300, 100.
    for (const question of questions.sort((a, b) => b.timestamp - a.timestamp)) {
      const box = cloneUIElmentEx(KefuView.uiPage, this.box_dialog)!;
      layOutQuestion(box, question);
      box.y = top;
      top += box.height;
      panel.addChild(box);
    }
    panel.refresh();
    panel.slideTo(0);
  }
}

/**
 * Returns the text of the first problem, or undefined if the question can be sent. Empty fields
 * come before length; with a title limit of 20, 20 characters pass and 21 don't. A limit of
 * Infinity is never exceeded.
 */
function problemOf({ title, ask }: Ask): string | undefined {
  if (!title) return getTextById(TEXT.noTitle);
  if (!ask) return getTextById(TEXT.noQuestion);
  for (const [text, maxLetter, tooLong] of [
    [title, ConstVal('CUSTOMER_TITLE_MAX_LEN', Infinity), TEXT.longTitle],
    [ask, ConstVal('CUSTOMER_CONTENT_MAX_LEN', Infinity), TEXT.longQuestion],
  ] as const) {
    if (text.length > maxLetter) return renderText(getTextById(tooLong), { maxLetter });
  }
  return undefined;
}
