/*
 * Lays out the message box page: a dark mask and, above it, a 720 by 1280 area where four variants
 * share one centre. Code shows one variant at a time and then finds its parts by name, so names
 * such as `labTitle`, `labContent` and `btnConfirm` are a contract with `fillQuestion` and
 * `ShowLongMsg`. Labels start empty and are filled when the box opens.
 */
import { box, button, label, mask, type Piece, type Props, page, windowFrame } from '#ui/kit';

export const path = 'game/MessageBox';
/** Inlined, because the box must be able to report that the layout file failed to load. */
export const inline = true;

const WIDTH = 600;
const MARGIN = 28;

/** One variant of the box, centred on the page. Its height follows the text. */
function form(name: string, height: number, closes: boolean, ...child: Piece[]): Piece {
  return windowFrame({
    width: WIDTH,
    height,
    packaged: 'messageBox',
    title: { name: 'labTitle' },
    close: closes && { var: undefined, name: 'btnClose' },
    props: { var: name, centerX: 0, centerY: 0 },
    child,
  });
}

/** Short texts are centred vertically. */
const text = (height: number): Piece =>
  label('body', '', {
    name: 'labContent',
    left: MARGIN,
    right: MARGIN,
    top: 18,
    height,
    fontSize: 28,
    align: 'center',
    valign: 'middle',
    wrap: true,
    leading: 8,
  });

/**
 * Both looks share the height and the bottom distance, so a key's top edge is 16 + 84 = 100 above
 * the bottom. The rows above rely on that: the cost row starts at 126 and the long panel ends at
 * 116.
 */
function key(look: 'primary' | 'calm', name: string, place: Props<'Button'>): Piece {
  const skin = look === 'primary' ? 'green' : 'blue';
  return button(look, '', {
    name,
    skin: `wxlocal/messageBox/btn_${skin}.png`,
    height: 84,
    bottom: 16,
    ...place,
  });
}

/**
 * Both variants with a cost or a second button use these same two objects, so an edit here changes
 * both. The gap between the keys is 600 - 2 * 28 - 2 * 232 = 80.
 */
const twoKeys = [key('calm', 'btnCancel', { left: MARGIN, width: 232 }), key('primary', 'btnConfirm', { right: MARGIN, width: 232 })];

/**
 * It has no width here, because `showCost` sets one once the amount is known.
 */
const cost = box(
  { name: 'boxCost', centerX: 0, bottom: 126, height: 48 },
  { type: 'ItemIcon', props: { name: 'imgCost', side: 48 } },
  label('heading', '', { name: 'labCost', x: 58, height: 48, valign: 'middle' }),
);

const paragraphs: Piece[] = [
  { type: 'Panel', props: { name: 'pnlContent', left: MARGIN, right: MARGIN, top: 12, bottom: 116 } },
  button('primary', '', { name: 'btnConfirm', skin: 'wxlocal/messageBox/btn_green.png', width: 260, height: 84, centerX: 0, bottom: 16 }),
];

export default page(
  mask({ var: 'blackBg', skin: 'wxlocal/messageBox/img_black.png' }),
  box(
    { width: 720, height: 1280, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 },
    form('showBox', 360, true, text(100), key('primary', 'btnConfirm', { centerX: 0, width: 260 })),
    form('twoBtnBox', 360, false, text(100), ...twoKeys),
    form('twoBtnBox2', 412, true, text(76), cost, ...twoKeys),
    form('showLong', 860, false, ...paragraphs),
  ),
);
