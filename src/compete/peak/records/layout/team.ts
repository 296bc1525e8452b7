/*
 * Builds the team row that the pages of the last teams and of a competitor share, with room for a
 * page's own pieces at the end.
 */
import { box, label, list, type Piece, row } from '#ui/kit';
import { teamTile } from '../../../team/layout/tile';

/**
 * Five cells of 112 with four gaps of 2 fill the list's width of 568 exactly, which matters
 * because the list can't be dragged.
 */
const cell = box({ width: 112, height: 138 }, teamTile({ name: 'boxHead', scaleX: 0.7, scaleY: 0.7 }));

/** One of a player's three teams. */
export const teamRow = (...more: Piece[]): Piece =>
  row(
    'plain',
    { width: 596, height: 212 },
    label('heading', '', { name: 'labelName', x: 20, y: 12, width: 200, fontSize: 28 }),
    list(
      {
        name: 'listDog',
        x: 14,
        y: 56,
        width: 568,
        height: 138,
        rows: 1,
        gapX: 2,
        scrollDirection: 'horizontal',
        dragEnabled: false,
        mouseEnabled: false,
      },
      cell,
    ),
    ...more,
  );
