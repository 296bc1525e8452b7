import { badge, image, label, list, type Piece } from '#ui/kit';

/** All seven fit on the page. */
const CELL = 100;

/** The running events, side by side. */
export const tabBar = (): Piece =>
  list(
    { var: 'tabPanel', x: 10, y: 114, width: 700, height: 108, rows: 1, scrollDirection: 'horizontal' },
    {
      type: 'Box',
      props: { width: CELL, height: 108, mouseEnabled: true },
      child: [
        image('game/openEvent/btn_tab_02.png', { name: 'plate', x: 3, y: 34, width: CELL - 6, height: 74 }),
        image('game/icons/gift.png', { name: 'icon', centerX: 0, y: 0, width: 68, height: 68 }),
        label('number', '', { name: 'title', left: 5, right: 5, bottom: 8, fontSize: 21, stroke: 5, align: 'center' }),
        badge({ name: 'img_red', x: CELL - 38, y: 14, scaleX: 0.8, scaleY: 0.8 }),
      ],
    },
  );
