import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { banner, centredAt, image, label, moved, type Piece, popup, type Text } from '#ui/kit';
import { move, timeline } from '#ui/kit/motion';

const [RAYS, ICON] = [10, 11];
const [CENTRE, ICON_Y] = [272, 122];

interface PrizePanel {
  title: Text;
  /** The prize's icon. */
  icon: PicturePath;
  /** Names of the members that show the amount and how to earn it. */
  amount: string;
  content: string;
  buttons: Piece[];
}

const wide = { left: 30, right: 30, align: 'center' } as const;
const gold = { width: 280, height: 280, alpha: 0.9 };
/** The light turns and the prize floats. */
const xunhuan = timeline('xunhuan', {
  [RAYS]: { rotation: move(0, [180, 30]) },
  [ICON]: { y: move(ICON_Y, [90, ICON_Y - 12, 'quadInOut'], [180, ICON_Y, 'quadInOut']) },
});

/** Where the button of a panel lies. */
export const buttonPlace = { width: 330, centerX: 0, bottom: 26 };

/** A window with a glowing prize, a description of how to earn it, and action buttons. */
export function prizePanel({ title, icon, amount, content, buttons }: PrizePanel): PageLayout<Words> {
  return popup({
    width: 600,
    height: 640,
    title,
    mask: { var: 'black01' },
    close: { var: 'btnBack' },
    props: { var: 'boxMain' },
    child: [
      banner('game/banners/cheering.png', { centerX: 0, top: 4 }),
      moved(RAYS, image('game/effect/rays.png', { ...centredAt(CENTRE, 136), ...gold })),
      moved(ICON, image(icon, { ...centredAt(CENTRE, ICON_Y), width: 170, height: 170 })),
      label('number', '', { ...wide, var: amount, fontSize: 60, stroke: 12, top: 200 }),
      label('body', '', {
        ...wide,
        var: content,
        top: 306,
        height: 84,
        valign: 'middle',
        wrap: true,
        leading: 8,
      }),
      ...buttons,
    ],
    animations: [xunhuan],
  });
}
