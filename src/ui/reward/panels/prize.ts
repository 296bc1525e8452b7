import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, label, type Piece, type Props, popup, type Text } from '#ui/kit';
import { move, timeline } from '#ui/kit/motion';

const [RAYS, ICON] = [10, 11];

interface PrizePanel {
  title: Text;
  /** What there is to win, and the label of its amount. */
  icon: PicturePath;
  amount: Props<'Label'>;
  /** The label that says how. */
  content: Props<'Label'>;
  buttons: Piece[];
}

/** A window with one shining prize, what to do for it and the buttons for that. Its light moves with `xunhuan`. */
export function prizePanel({ title, icon, amount, content, buttons }: PrizePanel): PageLayout<Words> {
  const middle = { x: 262, y: 150, anchorX: 0.5, anchorY: 0.5 };
  const rays = image('game/effect/rays.png', {
    ...middle,
    width: 430,
    height: 430,
    tint: '#ffb84a',
    alpha: 0.7,
  });
  const prize = image(icon, { ...middle, y: 138, width: 170, height: 170 });
  return popup({
    width: 580,
    height: 620,
    title,
    mask: { var: 'black01' },
    close: { var: 'btnBack' },
    props: { var: 'boxMain' },
    child: [
      box(
        { width: 524, height: 300 },
        { ...rays, compId: RAYS },
        image('game/effect/glow.png', { ...middle, width: 330, height: 330 }),
        { ...prize, compId: ICON },
        label('number', '', {
          ...{ fontSize: 60, stroke: 12, left: 0, right: 0, top: 206, align: 'center' },
          ...amount,
        }),
      ),
      label('body', '', {
        ...{
          left: 30,
          right: 30,
          top: 296,
          height: 84,
          align: 'center',
          valign: 'middle',
          wrap: true,
          leading: 8,
        },
        ...content,
      }),
      ...buttons,
    ],
    animations: [
      timeline('xunhuan', {
        [RAYS]: { rotation: move(0, [180, 30]) },
        [ICON]: { y: move(138, [90, 126, 'quadInOut'], [180, 138, 'quadInOut']) },
      }),
    ],
  });
}

/** Where the button of the panel lies. */
export const buttonPlace = { width: 330, centerX: 0, bottom: 26 };
