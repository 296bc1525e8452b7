/*
 * Provides the frame that pages for choosing a team share. `teamPage` takes a page's own pieces
 * and wraps them with the background, the buttons and the timelines, while `teamRow` and
 * `strength` make pieces to pass in. Each takes props from the page, which are spread last and so
 * override the defaults. The timelines expect a board marked with `BOARD` among the pieces.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, FRAME, image, label, list, MASK, move, moved, type Piece, type Props, type Text, timeline } from '#ui/kit';
import { BOARD } from './board';

/**
 * Five cells fill the width of the page: 5 * 144 = 720.
 */
const CELL = 144;
const CENTRED = { left: 8, right: 8, align: 'center' } as const;

const bonus = (name: string, caption: Text, y: number) =>
  box(
    { name, x: 7, y, width: 130, height: 40 },
    image('game/commonDog/trait/icon_label_tint.png', { name: 'bg', width: 130, height: 40 }),
    label('number', caption, { left: 12, top: 3, width: 62, height: 34, fontSize: 20, stroke: 5 }),
    label('number', '', { name: 'labAdd', right: 12, top: 3, width: 56, height: 34, align: 'right', fontSize: 22, stroke: 5 }),
  );

/** The dogs of the edited team side by side, each above its bonuses. A tap takes a dog out. */
export function teamRow(dog: Piece, height: number, props: Props<'List'>): Piece {
  // The 84 below the dog hold two bonuses of 40 each, at 0 and 42.
  const cell = box(
    { width: CELL, height: height + 84 },
    dog,
    box(
      { name: 'boxBuff', y: height, width: CELL, height: 84 },
      bonus('labPinzhong', { cn: '品种', en: 'Breed' }, 0),
      bonus('labTezhi', { cn: '特质', en: 'Trait' }, 42),
    ),
  );
  return list(
    { var: 'list', width: 5 * CELL, height: height + 84, rows: 1, scrollDirection: 'horizontal', dragEnabled: false, selectable: true, ...props },
    cell,
  );
}

/** A team's strength on a plate. */
export function strength(name: string, skin: PicturePath, props: Props<'Image'>, text: Props<'Label'> = {}): Piece {
  // The label starts at 62 because the icon reaches from -10 to 60.
  return image(
    skin,
    { height: 58, ...props },
    image('game/icons/fight.png', { name: 'icon', x: -10, y: -6, width: 70, height: 70 }),
    label('number', '', { var: name, ...CENTRED, left: 62, top: 7, height: 44, fontSize: 34, ...text }),
  );
}

/** A page over the whole screen, whose board of dogs slides in from below. */
export function teamPage(background: PicturePath, ...child: Piece[]): PageLayout<Words> {
  // Taller than the page and centred on it, the picture runs from -140 to 1420, so it also covers
  // screens that are higher than 1280.
  const grass = image(background, { var: 'imgGrassland', x: 360, y: 640, width: 720, height: 1560, anchorX: 0.5, anchorY: 0.5 });
  const back = { var: 'btnBack', skin: 'game/common/btn_back.png', x: 16, y: 20 };
  const content = box(
    { width: 720, top: 0, bottom: 0, centerX: 0 },
    { type: 'Button', props: back },
    button('calm', '', { var: 'btnCheck', size: 'small', right: 14, y: 30, width: 142 }),
    ...child,
  );
  // Background and content fade together. The board lies inside the content, so it fades with it
  // while it slides.
  const [shows, hides] = [move(0, [10, 1]), move(1, [8, 0])];
  return {
    type: 'View',
    props: { width: 720, height: 1280 },
    child: [moved(MASK, box({ width: 720, height: 1280, centerX: 0, centerY: 0 }, grass)), moved(FRAME, content)],
    animations: [
      timeline('open', { [MASK]: { alpha: shows }, [FRAME]: { alpha: shows }, [BOARD]: { y: move(240, [18, 0, 'backOut']) } }),
      timeline('close', { [MASK]: { alpha: hides }, [FRAME]: { alpha: hides }, [BOARD]: { y: move(0, [8, 160, 'quadIn']) } }),
    ],
  };
}
