/*
 * Lays out the popup of an unfinished house: portrait, progress bar with its count, and one button
 * that leads there. The named parts have no content here and wait for the view to fill them.
 */
import { bar, button, image, label, popup } from '#ui/kit';

/**
 * HouseProgressView extends ui.game.home.HomeInProgresUI, so the spelling here and there must stay
 * the same.
 */
export const path = 'game/home/HomeInProgres';

/** How far a house has come. */
export default popup({
  width: 620,
  height: 790,
  colour: 'green',
  title: { var: 'labHouse' },
  child: [
    image('game/effect/glow.png', { width: 520, height: 480, centerX: 0, top: -30 }),
    { type: 'ItemIcon', props: { var: 'imgHouse', side: 420, centerX: 0, centerY: -132 } },
    bar('green', { width: 460, centerX: 0, top: 430 }, { var: 'barProgress' }, { var: 'progressNum' }),
    label(
      'body',
      { cn: '装修完成后，每天都能领取房屋收益', en: 'Once it is finished, this house pays you every day' },
      { left: 30, right: 30, top: 484, height: 70, align: 'center', valign: 'middle', wrap: true },
    ),
    button('primary', { cn: '去装修', en: 'Go there' }, { var: 'Go', width: 300, centerX: 0, bottom: 14 }),
  ],
});
