/*
 * Lays out the popup for writing a bottle message. The bottle floats between the sea and the
 * waves, and below it come the heading, the input and the send button, whose texts the view fills
 * in.
 */
import { button, image, input, label, move, moved, popup, timeline } from '#ui/kit';

export const path = 'game/Saysomething';
export const bundle = 'Bottle';

/**
 * Ties the timeline to the image it moves; both must use the same number.
 */
const BOTTLE = 10;
/**
 * Both tracks end on the values they start with, -6 and 116, so the loop repeats without a jump.
 */
const bob = timeline('floating', {
  [BOTTLE]: {
    rotation: move(-6, [70, 6, 'sineInOut'], [140, -6, 'sineInOut']),
    y: move(116, [35, 106, 'sineInOut'], [105, 122, 'sineInOut'], [140, 116, 'sineInOut']),
  },
});

/** One line for a message in a bottle. */
export default popup({
  width: 620,
  height: 610,
  colour: 'blue',
  title: { cn: '漂流瓶', en: 'Bottle Post' },
  mask: { var: 'black' },
  props: { centerY: -100 },
  child: [
    image('game/chat/sea.png', { centerX: 0, top: 4 }),
    moved(BOTTLE, image('game/chat/bottle.png', { x: 282, y: 116, anchorX: 0.5, anchorY: 0.5 })),
    image('game/chat/waves.png', { centerX: 0, top: 4 }),
    label('heading', '', { var: 'labelText', left: 12, right: 12, top: 244, align: 'center', fontSize: 30 }),
    input({ var: 'input', width: 520, maxChars: 60, prompt: { cn: '写一句话吧', en: 'Write one line' } }, { centerX: 0, top: 298 }),
    button('primary', '', { var: 'btnSend', width: 280, centerX: 0, bottom: 14 }),
  ],
  animations: [bob],
});
