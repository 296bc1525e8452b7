import { arrowButton, box, label, levelBadge, type Piece, type Props, panel, row, type Text } from '#ui/kit';

/** What several family pages are composed of. */

/** A family in a list, 584 wide and 132 high. `drawFamily` fills it in; its button is the list's own. */
export function familyRow(button: Piece): Piece {
  return box(
    { width: 584, height: 132 },
    row('plain', { width: 584, height: 128 }),
    levelBadge({ name: 'boxLevel', x: 16, y: 12, size: 96 }),
    label('heading', '', { name: 'name', x: 126, y: 14, width: 272, fontSize: 28 }),
    label('caption', '', { name: 'text', x: 126, y: 52, width: 130 }),
    label('caption', '', { name: 'msg', x: 262, y: 52, width: 136 }),
    label('caption', '', { name: 'body', x: 126, y: 82, width: 272 }),
    button,
  );
}

/** A choice between options, 280 wide and 112 high, for a `Stepper`. */
export function stepper(caption: Text, props: Props<'Box'>): Piece {
  return box(
    { width: 280, height: 112, ...props },
    label('caption', caption, { left: 0, right: 0, align: 'center' }),
    panel({ x: 24, y: 34, width: 232, height: 64 }),
    label('heading', '', { name: 'content', x: 68, y: 48, width: 144, align: 'center', fontSize: 28 }),
    arrowButton('left', { name: 'btnLeft', x: 30, y: 66, size: 60 }),
    arrowButton('right', { name: 'btnRight', x: 250, y: 66, size: 60 }),
  );
}
