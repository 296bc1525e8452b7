/*
 * Builds the strip in which an area is picked: a horizontal list of tabs with an arrow button at
 * either end. The names inside a tab are the ones drawAreaTab looks up, so they must change
 * together.
 */
import { badge, box, image, label, list, type Piece, type Props } from '#ui/kit';

/** A strip of area tabs between two arrows, `btn_switch01` and `btn_switch02`. */
export function areaTabs(member: string, props: Props<'Box'>): Piece {
  // One image serves both sides, mirrored by a scaleX of -1. Its anchor is its centre, placed at
  // the middle of the 56 by 68 button, so mirroring doesn't shift it.
  const arrow = (name: string, place: Props<'Button'>, scaleX: number): Piece => ({
    type: 'Button',
    props: { var: name, width: 56, height: 68, ...place },
    child: [
      image('game/common/arrow.png', {
        x: 28,
        y: 34,
        width: 44,
        height: 50,
        anchorX: 0.5,
        anchorY: 0.5,
        scaleX,
      }),
    ],
  });
  const tab = box(
    { width: 144, height: 68 },
    image('game/common/btn_tab_middle_0.png', { name: 'imgTab', left: 2, right: 2 }),
    label('heading', '', {
      name: 'title',
      left: 14,
      right: 14,
      top: 1,
      height: 56,
      fontSize: 21,
      // Two lines fit the tab.
      leading: -8,
      align: 'center',
      valign: 'middle',
      wrap: true,
      overflow: 'shrink',
    }),
    badge({ name: 'imgRed', right: 0, top: 0, width: 28, height: 28, visible: false }),
  );
  return box(
    { height: 68, ...props },
    list(
      { var: member, left: 58, right: 58, height: 68, scrollDirection: 'horizontal', selectable: true },
      tab,
    ),
    arrow('btn_switch01', { left: 0 }, -1),
    arrow('btn_switch02', { right: 0 }, 1),
  );
}
