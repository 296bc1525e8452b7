import { middle } from '#market/kit';
import { button, image, label, popup } from '#ui/kit';

export const path = 'game/operatingActivities/DogAdventure/DogAdventureTips';
export const bundle = 'DogAdventure';
export const assets = ['game/operatingActivities/dogAdventure.atlas'];

/** Asks for diamonds for a treasure box. */
export default popup({
  width: 580,
  height: 600,
  colour: 'orange',
  title: { cn: '宝箱', en: 'Treasure Box' },
  close: false,
  child: [
    image(
      'game/market/stage/blue.png',
      { width: 508, height: 210, centerX: 0, top: 6 },
      { type: 'Image', props: { var: 'imgGift', x: 254, y: 104, width: 150, height: 150, ...middle } },
    ),
    label('heading', '', { var: 'labText', left: 24, right: 24, top: 226, height: 100, fontSize: 27, align: 'center', valign: 'middle', wrap: true }),
    {
      ...button('primary', '', { var: 'btnAccept', width: 320, centerX: 0, top: 336 }),
      child: [
        image('game/icons/diamond.png', { x: 90, y: 16, width: 56, height: 56 }),
        label('number', '', { var: 'Num', x: 154, y: 20, width: 110, fontSize: 38 }),
      ],
    },
    button('calm', '', { var: 'btnNo', size: 'medium', width: 260, centerX: 0, top: 434 }),
  ],
});
