/*
 * Describes the popup in which DogAdventureTipView offers to open boxes for diamonds. Both gifts
 * start at the same spot, x 254, and the view moves them apart or hides one. Their picture and
 * count are found by name inside each gift, while the texts and the price are written through
 * vars.
 */
import { box, button, chip, image, label, middle, popup } from '#ui/kit';

/**
 * Corresponds to the DogAdventureTipsUI class that the view extends, so the two names go together.
 */
export const path = 'game/operatingActivities/DogAdventure/DogAdventureTips';
export const bundle = 'DogAdventure';
export const assets = ['game/operatingActivities/dogAdventure.atlas'];

/** The boxes of one kind. */
const gift = (kind: 'Silver' | 'Gold') =>
  box(
    { var: `gift${kind}`, x: 254, y: 130, width: 140, height: 140, ...middle },
    { type: 'Image', props: { name: 'picture', width: 140, height: 140 } },
    label('number', '', { name: 'count', right: -16, bottom: 0, fontSize: 36 }),
  );

/** Asks for diamonds for a treasure box. */
export default popup({
  width: 580,
  height: 640,
  colour: 'orange',
  title: { cn: '宝箱', en: 'Treasure Box' },
  close: false,
  child: [
    image('game/market/stage/blue.png', { width: 508, height: 210, centerX: 0, top: 6 }, gift('Silver'), gift('Gold')),
    chip('game/icons/diamond.png', { right: 16, top: 16, width: 150 }, { var: 'labDiamonds' }),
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
