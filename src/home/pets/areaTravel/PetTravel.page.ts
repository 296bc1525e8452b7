/*
 * Describes the page as plain data: a window with a tab for travelling and a tab for the album,
 * with the overlays on top. Nodes with a `var` become fields of the page, which the view, its
 * mediator and `Roads` set. Parts that repeat carry a `name` inside their card or cell and are
 * looked up there with `getChildByName`, so renaming either kind here breaks the code that reads
 * it.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, emptyState, image, label, list, mask, type Piece, row, tabs } from '#ui/kit';
import { centredText, header, petWindow, SHEET, TAB, windowButtons, windowTimelines } from '../page/layout/header';
import { albumCell, backHome, overlays, panelTimelines, seePhoto, travelling } from '../page/layout/panels';
import { AREAS } from '../travel/rules';

export const path = 'game/PetTravel';
export const bundle = 'PetSystemTravel';

const CARD = { width: 310, height: 258 };

/**
 * Builds one area card in a grid of two columns. Index 3 becomes `boxR4` at x = 314 and y = 262.
 * The gold frame, lock and paw start hidden, and `Roads` shows them according to the choice and
 * the lock.
 */
const road = (index: number): Piece =>
  box(
    { var: `boxR${index + 1}`, x: (index % 2) * 314, y: Math.floor(index / 2) * 262, ...CARD, mouseEnabled: true },
    row('plain', CARD),
    row('gold', { name: 'boxSelect', ...CARD, visible: false }),
    image(`game/travelAreas/area_${AREAS[index]!}.png`, { name: 'imgArea', x: 11, y: 12 }),
    image('game/icons/lock.png', { name: 'iconLock', centerX: 0, y: 54, visible: false }),
    image('game/icons/paw.png', { name: 'imgChosen', x: 16, y: 16, width: 64, height: 64, visible: false }),
    label('heading', '', { name: 'labelName', fontSize: 28, x: 22, y: 200, width: 170 }),
    image('game/petPage/camera.png', { name: 'img_line', x: 198, y: 196, width: 40, height: 40 }),
    label('heading', '', { name: 'labelCount', fontSize: 26, right: 18, y: 202, width: 54, align: 'right' }),
  );

/**
 * Starts hidden and appears when the server says that the pet is ready to travel. The second row
 * of cards ends at 262 + 258 = 520, just above the button and the star count.
 */
const ready = box(
  { var: 'boxRegion', width: SHEET, height: TAB.height, visible: false },
  ...AREAS.map((_, index) => road(index)),
  image('game/icons/star.png', { x: 10, y: 554, width: 48, height: 48 }),
  label('heading', '', { var: 'labStarNum', fontSize: 26, x: 62, y: 563, width: 112 }),
  button('primary', { cn: '出发！', en: 'Set off!' }, { var: 'btnGo', centerX: 0, y: 532, width: 250 }),
);

const away = box(
  { y: 80, width: SHEET, height: 330 },
  travelling(label('heading', '', { var: 'labelTopText', fontSize: 38, ...centredText, y: -64 })),
);

/** An area's two places side by side, under its name. */
const areaPhotos = box(
  { width: SHEET, height: 310 },
  label('heading', '', { name: 'photoboxPlaceLine', x: 12, y: 4, width: 400 }),
  list({ name: 'photoboxList', y: 48, width: SHEET, height: 260, rows: 1, gapX: 12, scrollDirection: 'horizontal' }, albumCell()),
);

/**
 * One column of areas, each row holding its own sideways list of photos. The hint under
 * `photoEmpty` takes the place of the rows while the pet has no photos.
 */
const album = box(
  { var: 'boxPhoto', ...TAB, visible: false },
  list({ var: 'pnlPhoto', width: SHEET, height: TAB.height, columns: 1, gapY: 6 }, areaPhotos),
  emptyState(
    { cn: '拍下一半的风景，就能去下一个地区', en: 'Photograph half of a region’s places to open the next' },
    { var: 'photoEmpty', centerX: 0, y: 150 },
  ),
);

/** A pet's travels to the four areas, and their album. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    mask(),
    petWindow(
      ...header(),
      tabs(
        { y: 310, width: SHEET },
        { var: 'tabActivity', label: { cn: '远行', en: 'Explore' } },
        { var: 'tabPhoto', label: { cn: '风景', en: 'Sights' } },
      ),
      box({ var: 'boxActivity', ...TAB }, ready, away, backHome(), seePhoto({ size: 'small', right: 0, y: 550, width: 170 })),
      album,
    ),
    windowButtons(),
    ...overlays(),
  ],
  animations: [...windowTimelines, ...panelTimelines],
} satisfies PageLayout<Words>;
