import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { image, label, mask, type Piece, page } from '#ui/kit';

/** Places a label across the sheet. */
export const line = { left: 30, right: 30, align: 'center' } as const;

/** The layout of a sheet that stands in for a host's dialog, at the bottom of the local page. */
export function testSheet(title: Words, height: number, ...child: Piece[]): PageLayout<Words> {
  const heading = label('number', title, { ...line, top: 8 });
  const sheet = image(
    'game/common/panel_white.png',
    { width: 640, height, centerX: 0, bottom: 40, anchorX: 0.5, anchorY: 0.5, mouseEnabled: true },
    image('game/common/btn_blue_s.png', { width: 300, centerX: 0, top: -26 }, heading),
    ...child,
  );
  return page(mask(), sheet);
}
