import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { LayoutAnimation, PageLayout } from '#engine';
import { closeTimeline, FRAME, MASK, MASK_ALPHA, NIGHT_ALPHA, openTimeline } from './motion';
import { box, image, moved, type Piece, type Props, type Text } from './pieces';
import { banner } from './rows';
import { asLabel, label } from './texts';

/** Larger than any screen, in design units. */
const EVERYWHERE = 4000;

/** A dark layer over a part of a page. It blocks touches. */
export function dimmer(props: Props<'Image'> = {}): Piece {
  const place = { width: EVERYWHERE, height: EVERYWHERE, centerX: 0, centerY: 0 };
  return image('game/common/black.png', { ...place, alpha: MASK_ALPHA, mouseEnabled: true, ...props });
}

/** The dark layer behind a popup, which the page's timelines fade in and out. */
export const mask = (props?: Props<'Image'>): Piece => moved(MASK, dimmer(props));

/** For a page without a window: dark enough for texts to lie directly on it, and a colour that sets off gold. */
export const NIGHT = { skin: 'game/common/white.png', tint: '#2b1136', alpha: NIGHT_ALPHA } as const;
export const nightMask = (props?: Props<'Image'>): Piece => mask({ ...NIGHT, ...props });

/** A page whose content pops open and shut in front of a mask or a picture, with the timelines `open` and `close`. */
export function page(behind: Piece, content: Piece, ...animations: LayoutAnimation[]): PageLayout<Words> {
  const { alpha } = behind.props as Props<'Image'>;
  return {
    type: 'View',
    props: { width: 720, height: 1280 },
    child: [behind, moved(FRAME, content)],
    animations: [openTimeline('open', alpha), closeTimeline('close', alpha), ...animations],
  };
}

const FRAMES = { orange: 'window', blue: 'window_blue', pink: 'window_pink', green: 'window_green' } as const;
const RIBBONS = { orange: 'red', blue: 'gold', pink: 'purple', green: 'gold' } as const;
export type FrameColour = keyof typeof FRAMES;

/** A title on its ribbon. Long ones shrink. */
export function ribbon(
  title: Text | Props<'Label'>,
  { skin = 'game/common/ribbon_red.png', ...props }: Props<'Image'> = {},
): Piece {
  const place = { left: 78, right: 78, top: 6, height: 84, align: 'center', valign: 'middle' } as const;
  const letters = label('title', '', { ...place, ...asLabel(title) });
  return image(skin as PicturePath, props, letters);
}

export function closeButton(props: Props<'Button'> = {}): Piece {
  return { type: 'Button', props: { var: 'btnClose', skin: 'game/common/btn_close.png', ...props } };
}

export interface WindowOptions {
  width: number;
  height: number;
  colour?: FrameColour;
  /** For pages shown before any download: the packaged art set that contains the images. */
  packaged?: 'login' | 'messageBox';
  /** Shown on a ribbon over the top edge. Pass label properties if code sets the text. */
  title?: Text | Props<'Label'>;
  /** Dogs that look over the ribbon. They need 186 above the window. */
  peeking?: PicturePath;
  /** The button in the corner: its properties, or false for none. */
  close?: Props<'Button'> | false;
  /** Properties of the whole window. */
  props?: Props<'Box'>;
  /** Content of the window's sheet, which is 56 narrower than the window and 68 shorter (114 with a ribbon). */
  child: Piece[];
  /** Content drawn over the window's rim, in the window's coordinates. */
  over?: Piece[];
}

/** The width of the window's rim on each side. */
const RIM = { left: 28, right: 28, top: 30, bottom: 38 };
/** How far the rim stands out on each side, so that content as wide as the sheet doesn't touch it. */
const CLEARANCE = 6;
/** Where the sheet's content starts below a ribbon. */
const BELOW_RIBBON = 76;

/** A window frame with its sheet, ribbon and close button. Code may change its size. */
export function windowFrame(options: WindowOptions): Piece {
  const { width, height, title, peeking, close = {}, props, child, over = [] } = options;
  const skins = skinsOf(options);
  const hasTitle = title !== undefined;
  const parts = [
    image(skins.window, { left: -CLEARANCE, right: -CLEARANCE, top: 0, bottom: 0 }),
    box({ ...RIM, ...(hasTitle && { top: BELOW_RIBBON }) }, ...child),
    ...over,
  ];
  if (peeking) parts.push(banner(peeking, { centerX: 0, top: -186 }));
  if (hasTitle) {
    parts.push(
      ribbon(title, { skin: skins.ribbon, width: Math.min(width - 100, 520), centerX: 0, top: -48 }),
    );
  }
  if (close) parts.push(closeButton({ skin: skins.close, right: -16, top: -20, ...close }));
  return box({ width, height, mouseEnabled: true, ...props }, ...parts);
}

function skinsOf({ colour = 'orange', packaged }: WindowOptions) {
  if (packaged) {
    const skin = <N extends string>(name: N) => `wxlocal/${packaged}/${name}.png` as const;
    return { window: skin('window'), ribbon: skin('ribbon'), close: skin('btn_close') };
  }
  return {
    window: `game/common/${FRAMES[colour]}.png`,
    ribbon: `game/common/ribbon_${RIBBONS[colour]}.png`,
    close: 'game/common/btn_close.png',
  } as const;
}

export interface PopupOptions extends WindowOptions {
  mask?: Props<'Image'>;
  /** Whether a tap beside the window closes it. */
  closeOnMask?: boolean;
  /** The page's own timelines, beside `open` and `close`. */
  animations?: LayoutAnimation[];
}

/**
 * A page with one window over a dark mask, which pops open and shut. Its members: `blackBg`, `clickArea` (the window),
 * `btnClose`, `open` and `close`.
 */
export function popup({ closeOnMask, animations = [], ...options }: PopupOptions): PageLayout<Words> {
  const place = { var: 'clickArea', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 };
  const frame = windowFrame({ ...options, props: { ...place, ...options.props } });
  const layout = page(mask({ var: 'blackBg', ...options.mask }), frame, ...animations);
  if (closeOnMask) layout.child!.push({ type: 'uibehavior.AutoCloseComp' });
  return layout;
}
