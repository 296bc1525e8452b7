/*
 * Builds the panels of the building overlay in which looks are chosen: the colour list of one
 * piece, the two ticket counters and the box of sets. Nodes with a `var` become fields of the
 * overlay, and those with a `name` are looked up inside their parent. The panels start hidden, so
 * the overlay has to show the one it needs.
 */
import { bar, box, button, chip, image, label, list, type Piece, windowFrame } from '#ui/kit';
import { CELL, lookCell, unlockBox } from '../../looks/layout';
import { areaTabs } from '../../looks/tabsLayout';

/**
 * Shared by both windows. With the anchor at the bottom centre, a change of height moves the top
 * edge and leaves the lower edge where it is.
 */
const docked = { anchorX: 0.5, anchorY: 1, centerX: 0, bottom: 12, visible: false };

/** The looks of one piece of furniture. Its width follows their number. */
export const colorList = (): Piece =>
  windowFrame({
    width: 640,
    height: 392,
    colour: 'green',
    close: { var: 'btnCloseColors' },
    props: { var: 'furnishingBox', ...docked },
    child: [
      label('heading', '', { var: 'labColors', left: 20, right: 20, top: CELL.height + 18, fontSize: 28, align: 'center' }),
      list({ var: 'furnishingList', left: 8, right: 8, top: 10, height: CELL.height, scrollDirection: 'horizontal', selectable: true }, lookCell()),
      button('primary', { cn: '就这个', en: 'This one' }, { var: 'btnSureColor', size: 'medium', width: 240, centerX: 0, bottom: 8 }),
    ],
    over: [unlockBox('boxUnlockColor')],
  });

/** The player's mansion tickets, each with a button that offers more. */
export function mansionTickets(): Piece {
  // One name yields three: `haozhai1` is the group, `haozhai1Num` its number and `haozhai1Add` its
  // plus button. Renaming a counter therefore renames fields the overlay reads.
  const counter = (name: string, icon: 1 | 2, x: number) =>
    box(
      { name, x, width: 190, height: 52 },
      chip(`game/getprops/icon_haozhai_ticket_${icon}.png`, { width: 180 }, { var: `${name}Num`, right: 44 }),
      { type: 'Button', props: { var: `${name}Add`, skin: 'game/common/btn_plus.png', right: 0, top: -2 } },
    );
  // The second counter starts at 220 and is 190 wide, which fills the 410 exactly.
  return box(
    { var: 'numHaozhai', width: 410, height: 52, centerX: 0, top: 286, visible: false },
    counter('haozhai1', 1, 0),
    counter('haozhai2', 2, 220),
  );
}

/** The colours of the whole house, or the pieces of a set, area by area. */
export const setBox = (): Piece =>
  windowFrame({
    width: 688,
    height: 572,
    colour: 'pink',
    close: { var: 'btnCloseSets' },
    props: { var: 'setBox', ...docked },
    child: [
      image('game/icons/home.png', { x: 22, y: 2, width: 48, height: 48 }),
      bar('pink', { x: 80, y: 8, width: 470 }, { var: 'setProgress' }, { var: 'labSetProgress' }),
      areaTabs('setTabList', { x: 4, y: 58, width: 624 }),
      list(
        { var: 'setFurnitureList', centerX: 0, top: 136, width: 4 * CELL.width, height: 2 * CELL.height + 8, columns: 4, selectable: true },
        lookCell(),
      ),
    ],
    over: [unlockBox('boxFurnitureTicket')],
  });
