import { bar, box, colors, FRAME, image, label, move, moved, type Piece, type Props, row, timeline, windowFrame } from '#ui/kit';

/** The window of a pet's pages lies below the currency bar. Its sheet is `SHEET` wide. */
export const WINDOW = { width: 680, height: 1090, centerX: 0, centerY: 50 } as const;
export const SHEET = 624;
/** Where the content of a tab lies on the sheet. */
export const TAB = { y: 388, width: SHEET, height: 634 } as const;
export const centredText = { left: 16, right: 16, align: 'center' } as const;

const LOVE = 10;

export function petWindow(...child: Piece[]): Piece {
  const props = { var: 'boxMain', ...WINDOW, anchorX: 0.5, anchorY: 0.5 };
  return moved(FRAME, windowFrame({ ...WINDOW, close: false, props, child }));
}

const imageButton = (skin: string, props: Props<'Button'>): Piece => ({ type: 'Button', props: { skin, ...props } });

/** The window's close button, and beside the pet the arrows to the cat and the dog. */
export const windowButtons = (): Piece =>
  box(
    { ...WINDOW, zOrder: 999 },
    imageButton('game/common/btn_close.png', { var: 'btnBack01', right: -16, top: -20 }),
    box({ x: 92, y: 190, scaleX: -1 }, imageButton('game/common/arrow.png', { var: 'btnLeft' })),
    imageButton('game/common/arrow.png', { var: 'btnRight', x: 286, y: 190 }),
  );

const card = row(
  'plain',
  { x: 286, y: 16, width: 322, height: 176 },
  label('heading', '', { var: 'petName', fontSize: 38, x: 22, y: 14, width: 220 }),
  imageButton('game/petPage/pencil.png', { var: 'btnName', right: 12, y: 12, width: 60, height: 60 }),
  label('caption', '', { var: 'labelVariety', fontSize: 24, x: 22, y: 62, width: 220 }),
  bar('pink', { x: 56, y: 106, width: 248 }, { var: 'progress' }, { var: 'loveNum' }),
  moved(LOVE, image('game/icons/heart.png', { var: 'imgLove', x: 48, y: 126, width: 72, height: 72, anchorX: 0.5, anchorY: 0.5 })),
  label('number', '', { var: 'labelLevel', x: 24, y: 107, width: 48, align: 'center', strokeColor: colors.bad }),
);

/** The pet in its garden, beside its name, level and love. */
export const header = (): Piece[] => [
  image('game/petPage/garden.png'),
  box({ var: 'dog', width: 430, height: 344 }),
  box({ var: 'banner_bg', width: 430, height: 382 }),
  card,
];

const beat = move(1, [8, 1.4, 'quadOut'], [24, 1, 'backOut']);
export const loveAni = timeline('loveAni', { [LOVE]: { scaleX: beat, scaleY: beat } });

const [grow, shrink] = [move(0.8, [14, 1, 'backOut']), move(1, [8, 0.8, 'quadIn'])];
export const windowTimelines = [
  timeline('open', { [FRAME]: { scaleX: grow, scaleY: grow, alpha: move(0, [4, 1]) } }),
  timeline('close', { [FRAME]: { scaleX: shrink, scaleY: shrink, alpha: move(1, [8, 0]) } }),
];
