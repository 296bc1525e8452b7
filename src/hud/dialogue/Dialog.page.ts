/*
 * Builds three variants of one dialogue box with `speech`, which differ in their height and in
 * what their bubble holds. All start hidden and use the same child names inside, so whichever is
 * open can be filled in the same way. The timelines find their parts by node id, so the ids must
 * stay distinct across the page and agree between layout and timelines.
 */
import { swing } from '#content/ani/kit/swing';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, colors, image, label, move, moved, type Piece, timeline } from '#ui/kit';
import { backdrop, bubble, content, paw, tapLabel } from './layout/bubble';

export const path = 'game/Dialog';
export const bundle = 'Dialog';

const PAW = 10;
/** The node ids of each box's speaker; its bubble has the next one. */
const [TEXT, TWO, THREE] = [20, 30, 40];
/**
 * The bubbles are anchored here by their lower edge, so more answers make a box grow upwards: the
 * heights 270, 398 and 484 put its top at 970, 842 and 756.
 */
const BOTTOM = 1240;
/**
 * Used for the buttons' rows, at 196, 282 and 368, and for the height that each answer adds to its
 * box.
 */
const OPTION_STEP = 86;
/**
 * Both the resting place of the speaker and the end of the slide, so the two can't drift apart.
 */
const BUST_X = 200;

/**
 * The index picks style, name and row; there are styles for 0 to 2 only. The label starts empty
 * and needs its text at run time.
 */
const option = (index: number): Piece => ({
  ...button((['primary', 'secondary', 'calm'] as const)[index]!, '', {
    name: `btnSure${index}`,
    size: 'medium',
    x: 54,
    y: 196 + index * OPTION_STEP,
    width: 580,
  }),
  child: [label('number', '', { name: 'labelOption', left: 28, right: 28, top: 15, align: 'center', stroke: 6 })],
});

function speech(id: number, name: string, height: number, ...child: Piece[]): Piece {
  // The speaker's lower edge lies 36 below this line. The bubble comes later in the box, so it is
  // drawn over that edge.
  const top = BOTTOM - height;
  const bust: Piece = {
    type: 'Image',
    compId: id,
    props: { name: 'imgBust', x: BUST_X, y: top + 36, width: 400, height: 440, anchorX: 0.5, anchorY: 1 },
  };
  const plate = image(
    'game/dialog/name.png',
    { name: 'imgName', x: 392, y: -30, width: 250 },
    label('number', '', { name: 'labelName', left: 24, right: 24, top: 12, align: 'center', stroke: 6, strokeColor: '#a8421c' }),
  );
  const text = content({ x: 48, y: 52, width: 592 });
  return box(
    { var: name, width: 720, height: 1280, visible: false },
    bust,
    moved(id + 1, bubble({ name: 'qipao', x: 360, y: BOTTOM, height, anchorX: 0.5, anchorY: 1 }, plate, text, ...child)),
  );
}

/**
 * Its label shares the name `labelOption` with those in the buttons, so reach it through
 * `boxPercent`.
 */
const percent = box(
  { name: 'boxPercent', left: 48, right: 86, bottom: 36, height: 30, visible: false },
  label('caption', '', { name: 'labelOption', left: 0, right: 0, align: 'right', color: colors.gold }),
);

/** The speaker slides in while the bubble pops up. */
const opening = (name: string, id: number) =>
  timeline(name, {
    [id]: { x: move(-160, [18, BUST_X, 'backOut']), alpha: move(0, [8, 1]) },
    [id + 1]: { scaleX: move(0.8, [14, 1, 'backOut']), scaleY: move(0.6, [14, 1, 'backOut']), alpha: move(0, [6, 1]) },
  });

/**
 * Squashes the speaker and returns to full size. The anchor at the bottom keeps the lower edge in
 * place.
 */
const nod = { scaleY: move(0.95, [16, 1, 'backOut']), scaleX: move(1.03, [16, 1, 'backOut']) };
const pulse = swing(0.85, 1.1, 1, 50);

/** The story's conversations: one box for plain lines, and one each for two and three answers. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    backdrop(),
    box(
      { var: 'boxMain', width: 720, height: 1280 },
      speech(TEXT, 'boxText', 270, tapLabel(), percent, moved(PAW, paw())),
      speech(TWO, 'boxOption2', 226 + 2 * OPTION_STEP, option(0), option(1)),
      speech(THREE, 'boxOption3', 226 + 3 * OPTION_STEP, option(0), option(1), option(2)),
    ),
  ],
  animations: [
    opening('boxtext', TEXT),
    opening('boxoption2', TWO),
    opening('boxoption3', THREE),
    timeline('nod', { [TEXT]: nod, [TWO]: nod, [THREE]: nod }),
    timeline('hint', { [PAW]: { scaleX: pulse, scaleY: pulse } }),
  ],
} satisfies PageLayout<Words>;
