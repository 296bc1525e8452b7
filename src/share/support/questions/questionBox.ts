/*
 * Writes one question record into a cloned box and stacks its parts from top to bottom. The texts
 * are set first, because the positions and the final height are calculated from their measured
 * heights. `KefuView` then uses that height to place the next box.
 */
import { ANSWER_COMES_SOON } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { getTextById } from '#config/texts';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { GENDER } from '#util/gender';
import type { Question } from '../wire';

export type QuestionBox = ui.game.CustomerserviceUI['box_dialog'];

const [PADDING, GAP] = [30, 14];

/** Fills a box with a question and its answer, and sizes it to them. */
export function layOutQuestion(box: QuestionBox, record: Question): void {
  const { userIcon, gender, nickname } = PlayerProxy.getCurPlayerProxy();
  // The record counts seconds, `Date` milliseconds. The date shown is in the device's time zone
  // and isn't padded, as in 2024-3-5.
  const date = new Date(record.timestamp * 1000);
  if (userIcon) box.getChildByName('player_head').skin = userIcon;
  box.getChildByName('gender').skin = ResManager.getResDir(
    `social/icon_gender0${gender === GENDER.MAN ? 1 : 2}.png`,
  );
  box.getChildByName('player_name').text = nickname;
  box.getChildByName('question_time').text = `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;
  box.getChildByName('title_text').text = record.title;

  const [question, answer] = [box.getChildByName('question_text'), box.getChildByName('answer_text')];
  const [line, head, mark] = [
    box.getChildByName('line'),
    box.getChildByName('head'),
    box.getChildByName('iconNew'),
  ];
  question.text = record.question;
  answer.text = record.answer
    ? MessageTextTransUitl.checkString(record.answer)
    : getTextById(ANSWER_COMES_SOON);
  mark.visible = record.new !== 0;
  // Each position builds on the one before. With a question at 132 that is 60 high, the line goes
  // to 192, the head to 192 + 30 = 222 and the answer to 222 + 64 = 286. An answer 40 high then
  // gives a background of 356 and a box of 370.
  line.y = question.y + question.textHeight;
  head.y = mark.y = box.getChildByName('name').y = line.y + line.height;
  answer.y = head.y + head.height;
  box.getChildByName('img_chat_bg').height = answer.y + answer.textHeight + PADDING;
  box.height = box.getChildByName('img_chat_bg').height + GAP;
  // The template is invisible, and so is its clone until now.
  box.visible = true;
}
