/*
 * Lays out the pop-up that lists the rewards of several gifts, three to a row, above a button that
 * closes it. The view takes the list's columns, gap and height from here to centre a short list.
 */
import { box, button, image, list, popup } from '#ui/kit';

export const path = 'game/union/UnionGIftReward';
export const bundle = 'UnionGiftReward';

/**
 * The cell is itself the tray, whose skin the view swaps for precious items. Its side of 150 must
 * match the view's CELL. Three cells and two gaps of 14 make the list's width of 478.
 */
const reward = image(
  'game/common/slot.png',
  { name: 'bg', width: 150, height: 150 },
  { type: 'ItemIcon', props: { name: 'imgGoods', side: 96, centerX: 0, centerY: -12 } },
  {
    type: 'Label',
    props: {
      name: 'labelNum',
      font: 'Game Display',
      fontSize: 28,
      color: '#ffffff',
      stroke: 7,
      strokeColor: '#55301f',
      left: 6,
      right: 6,
      bottom: 12,
      align: 'center',
    },
  },
);

/** What several gifts held together. */
export default popup({
  width: 600,
  height: 560,
  colour: 'pink',
  title: { cn: '礼物大丰收', en: 'Your Gifts' },
  close: false,
  child: [
    box(
      { var: 'mainBox', width: 544, height: 446 },
      list(
        { var: 'list', centerX: 0, y: 20, width: 478, height: 312, columns: 3, gapX: 14, gapY: 12, elasticDistance: 50, elasticBackTime: 150 },
        reward,
      ),
      button('primary', { cn: '收下', en: 'Collect' }, { var: 'done', centerX: 0, y: 344, width: 280 }),
    ),
  ],
});
