/*
 * Describes the popup in which a player reads earlier questions and writes a new one.
 * `panel_message` starts empty: `question` is an invisible template that `KefuView` clones for
 * each record. `layOutQuestion` finds the parts of a clone by `name`, while the view and its
 * mediator reach the page's elements by `var`, so a renamed element must be renamed there too. The
 * divider, the agent's head and name, the new mark and the answer have no `y` here, as it depends
 * on the height of the question.
 */
import { box, button, colors, divider, emptyState, image, input, label, panel, playerHead, playerName, popup, row } from '#ui/kit';

export const path = 'game/Customerservice';

/**
 * Shared by the template and the panel, so that a box fills the panel's width. The date, for
 * example, starts at 580 - 184 = 396 and ends at 556, which leaves a margin of 24.
 */
const WIDTH = 580;
/**
 * Used for question and answer alike, so both wrap at 580 - 48 = 532 with 24 free on either side.
 */
const wrapped = { x: 24, width: WIDTH - 48, wrap: true, leading: 6 };

/** The template of a question with its answer. Code moves what lies below the question. */
const question = box(
  { var: 'box_dialog', width: WIDTH, visible: false },
  row('plain', { name: 'img_chat_bg', width: WIDTH }),
  playerHead({ name: 'player_head', size: 56, x: 26, y: 20 }),
  image('game/social/icon_gender01.png', { name: 'gender', x: 96, y: 32, width: 30, height: 30 }),
  playerName({ name: 'player_name', x: 132, y: 32 }),
  label('caption', '', { name: 'question_time', x: WIDTH - 184, y: 34, width: 160, align: 'right' }),
  label('heading', '', { name: 'title_text', fontSize: 28, color: colors.gold, x: 24, y: 92, width: WIDTH - 48 }),
  label('body', '', { name: 'question_text', ...wrapped, y: 132 }),
  box({ name: 'line', x: 20, width: WIDTH - 40, height: 30 }, divider({ left: 0, right: 0, centerY: 0 })),
  image('game/share/agent.png', { name: 'head', x: 22, width: 64, height: 64 }),
  label('heading', { cn: '客服小柯', en: 'Cookie from Support' }, { name: 'name', fontSize: 26, x: 98, width: 340, height: 64 }),
  image('game/common/new.png', { name: 'iconNew', right: 24 }),
  label('body', '', { name: 'answer_text', ...wrapped, color: colors.good }),
);

/** The player's questions to customer service with their answers, above the form for a new one. */
export default popup({
  width: 680,
  height: 1100,
  colour: 'blue',
  title: { cn: '联系客服', en: 'Ask Support' },
  mask: { var: 'black01' },
  close: { var: 'btn_close' },
  child: [
    panel({ left: 8, right: 8, y: 4, height: 650 }),
    emptyState({ cn: '还没有提过问题，有事尽管问！', en: 'No questions yet. Ask us anything!' }, { var: 'boxNothing', centerX: 0, y: 200 }),
    { type: 'Panel', props: { var: 'panel_message', centerX: 0, y: 18, width: WIDTH, height: 622, elasticBackTime: 150, elasticDistance: 50 } },
    question,
    input({ var: 'input_title', width: 608, prompt: { cn: '标题', en: 'Subject' } }, { centerX: 0, y: 666 }),
    image(
      'game/common/input.png',
      { centerX: 0, y: 738, width: 608, height: 140 },
      {
        type: 'TextInput',
        props: {
          var: 'input_question',
          multiline: true,
          fontSize: 26,
          color: colors.text,
          left: 24,
          right: 24,
          top: 16,
          height: 108,
          prompt: { cn: '请描述你遇到的问题', en: 'Describe your problem' },
        },
      },
    ),
    button('primary', { cn: '提交', en: 'Send' }, { var: 'btn_chat', size: 'medium', width: 280, centerX: 0, y: 896 }),
  ],
});
