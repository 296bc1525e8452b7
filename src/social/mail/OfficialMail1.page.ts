/*
 * Lays out the letter that `MailView` fills: heading, scrolling body, three reward boxes and one
 * button. `mailLine` stays invisible, as it is just the template from which the view clones each
 * paragraph. The button has no text here because its label depends on the mail.
 */
import { box, button, colors, divider, image, label, panel, popup, slot } from '#ui/kit';

export const path = 'game/OfficialMail1';
export const bundle = 'OfficialMail';
export const assets = ['game/getprops.atlas', 'game/icons.atlas', 'game/common.atlas'];

/**
 * The names run from `boxReward01` to `boxReward03` and must match the view's `SLOTS`. There is no
 * x, since the view centres the boxes by how many are filled.
 */
const reward = (n: number) =>
  box(
    { name: `boxReward0${n}`, y: 14, width: 128, height: 128 },
    slot({ name: 'slot', width: 128, height: 128 }),
    image('game/icons/tick.png', { name: 'iconCarry', x: 76, y: -6, width: 56, height: 56 }),
  );

/** One mail, as a letter with its rewards attached. */
export default popup({
  width: 660,
  height: 1030,
  mask: { var: 'black01' },
  props: { centerY: 30 },
  child: [
    image('game/chat/airmail.png', { centerX: 0, top: 6 }),
    image('game/chat/stamp.png', { right: 26, top: 34 }),
    label('heading', '', { var: 'mailTitle', x: 24, y: 48, width: 440, fontSize: 36 }),
    label('caption', '', { var: 'mailTime', x: 24, y: 100, width: 440 }),
    divider({ left: 16, right: 16, top: 146 }),
    { type: 'Panel', props: { var: 'panel', x: 8, y: 160, width: 588, height: 520, elasticDistance: 50, elasticBackTime: 150 } },
    label('body', '', { var: 'mailLine', width: 548, x: 19, wrap: true, leading: 10, color: colors.text, visible: false }),
    panel({ var: 'boxReward', left: 12, right: 12, top: 690, height: 156 }, ...[1, 2, 3].map(reward)),
    button('primary', '', { var: 'btnDone', width: 300, centerX: 0, bottom: 10 }),
  ],
});
