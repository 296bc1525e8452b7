import { banner, box, button, image, label, mask, moved, playerHead, slot, windowFrame } from '#ui/kit';

/** The id of the window, which a timeline pops up. */
export const REWARD = 12;

const MIDDLE = { anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 };

const content = [
  banner('game/worldRank/present.png', { centerX: 0, y: 20 }),
  box(
    { var: 'boxFame', x: 40, y: 256, width: 500, height: 120 },
    playerHead({ name: 'head', x: 20, y: 16, size: 88 }),
    label('body', '', { name: 'name', x: 134, y: 12, width: 366, wrap: true, fontSize: 27 }),
    image('game/icons/star.png', { x: 134, y: 88, width: 34, height: 34 }),
    label('heading', '', { name: 'starNum', x: 174, y: 88, fontSize: 26 }),
  ),
  slot({ var: 'FameMsg', centerX: 0, y: 396 }),
  button(
    'primary',
    { cn: '收下礼物', en: 'Thank you!' },
    { var: 'btnGoHouse', centerX: 0, y: 548, width: 300 },
  ),
];

/** The gift that the champion of the hall of fame sends to everyone after a round. */
export const rewardBox = box(
  { var: 'boxFameRewards', width: 720, height: 1280, centerX: 0, centerY: 0, visible: false },
  mask({ name: 'imgBlack' }),
  moved(
    REWARD,
    windowFrame({
      width: 640,
      height: 790,
      colour: 'pink',
      title: { cn: '名人堂的礼物', en: 'A Gift from the Hall' },
      close: false,
      props: MIDDLE,
      child: content,
    }),
  ),
);
