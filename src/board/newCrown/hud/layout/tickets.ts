import { box, image, label, middle, type Piece, type Props } from '#ui/kit';

/** A level ticket with its number. */
export const tickets = (props: Props<'Box'>): Piece =>
  box(
    { name: 'boxGoods01', ...middle, width: 220, height: 120, ...props },
    image('game/getprops/icon_tongguanka.png', { name: 'goodImg', width: 120, height: 120 }),
    label('number', '', { name: 'goodsNum', x: 120, y: 24, width: 100, fontSize: 60, stroke: 11, color: '#ffe784' }),
  );
