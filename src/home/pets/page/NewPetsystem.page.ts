/*
 * Describes the pet page as a tree of pieces, some built here and some taken from the layout
 * modules. A window holds the header, two shortcuts, the tab bar and the three tab bodies, which
 * share one area. The album and the character tab start hidden, so whatever drives the page has to
 * switch them by their vars. The overlays come after the window in the child list, which puts them
 * in front of it.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { badge, box, closeButton, dimmer, emptyState, image, label, list, type Piece, row, tabs } from '#ui/kit';
import { activity } from './layout/activity';
import { header, loveAni, petWindow, SHEET, TAB, windowTimelines } from './layout/header';
import { albumCell, overlays, panelTimelines } from './layout/panels';

export const path = 'game/petBreed/NewPetsystem';
export const bundle = 'PetSystemTravel';

/**
 * The caption is wider than the button and stays centred on it: it starts at -20 and is 128 wide,
 * so its middle is at 44, half of 88. Extra pieces such as a badge come last and so lie over the
 * icon and caption.
 */
const shortcut = (name: string, icon: PicturePath, text: Words, x: number, ...more: Piece[]): Piece => ({
  type: 'Button',
  props: { var: name, skin: 'game/common/btn_round_white.png', x, y: 194, width: 88, height: 88 },
  child: [
    image(icon, { x: 12, y: 6, width: 64, height: 64 }),
    label('number', text, { fontSize: 22, stroke: 6, x: -20, y: 68, width: 128, align: 'center' }),
    ...more,
  ],
});

/**
 * The list and the empty notice sit in the same box and both start hidden. Showing the box alone
 * gives a blank tab; one of the two must be shown as well.
 */
const album = box(
  { var: 'boxPhoto', ...TAB, visible: false },
  list(
    { var: 'photoList', width: SHEET, height: TAB.height, columns: 2, gapX: 12, gapY: 8, elasticDistance: 50, elasticBackTime: 150, visible: false },
    albumCell(),
  ),
  emptyState({ cn: '每次旅行都会带回一张照片', en: 'Every trip brings a photo home' }, { var: 'photoEmpty', centerX: 0, y: 150, visible: false }),
);

/**
 * The index sets the row's place: 0, 1 and 2 give y 8, 214 and 420. A step of 206 with a height of
 * 196 leaves a gap of 10, so a taller row needs a larger step.
 */
const trait = (index: number, icon: PicturePath, title: Words, text: Words): Piece =>
  row(
    'plain',
    { y: 8 + index * 206, width: SHEET, height: 196 },
    image(icon, { x: 28, y: 40, width: 110, height: 110 }),
    label('heading', title, { left: 164, right: 24, y: 30 }),
    label('body', text, { left: 164, right: 24, y: 78, wrap: true }),
  );

const personality = box(
  { var: 'boxPersonalise', ...TAB, visible: false },
  trait(
    0,
    'game/petPage/map.png',
    { cn: '好奇', en: 'Curious' },
    { cn: '行李一收拾好，就想出门看世界。', en: 'Off to see the world as soon as the bag is packed.' },
  ),
  trait(
    1,
    'game/icons/heart.png',
    { cn: '重感情', en: 'Devoted' },
    { cn: '每件行李都让它更爱你一点。', en: 'Loves you a little more for everything you pack.' },
  ),
  trait(
    2,
    'game/petPage/camera.png',
    { cn: '爱拍照', en: 'Photogenic' },
    { cn: '不管走多远，都记得给你带张照片。', en: 'Never comes home without a photo for you.' },
  ),
);

/** One pet: its name and love over the tabs of its travel, album and character. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    dimmer({ var: 'clickMask', alpha: 0 }),
    petWindow(
      ...header(),
      shortcut(
        'btnAreaTravel',
        'game/petPage/map.png',
        { cn: '远行', en: 'Explore' },
        366,
        badge({ var: 'redAreaTravel', right: -8, top: -8, visible: false }),
      ),
      shortcut('btnPhoto', 'game/petPage/camera.png', { cn: '拍照', en: 'Photo' }, 490),
      tabs(
        { y: 310, width: SHEET },
        { var: 'tabActivity', label: { cn: '旅行', en: 'Travel' } },
        { var: 'tabPhoto', label: { cn: '相册', en: 'Album' } },
        { var: 'tabPersonalise', label: { cn: '个性', en: 'Character' } },
      ),
      activity(),
      album,
      personality,
    ),
    ...overlays(closeButton({ var: 'btnBack02', skin: 'game/common/btn_back.png', left: -10, top: -90 })),
  ],
  animations: [...windowTimelines, loveAni, ...panelTimelines],
} satisfies PageLayout<Words>;
