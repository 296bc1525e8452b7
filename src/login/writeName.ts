import { type Box, Label, Timeline } from '#engine';
import { textStyles } from '#ui/kit/texts';

const COLOURS = ['#ff5470', '#ff8a2b', '#ffb81c', '#5cc443', '#37a8ee'] as const;
const SIZE = 90;
/** The period of the letters' wave animation. */
const WAVE_MS = 5000;
const HOP_MS = 130;

/** Writes the game's name into a box, each letter in a colour of its own; now and then they hop in turn. */
export function writeName(box: Box, name: string): void {
  const letters = Array.from(name, (letter, i) => {
    const label = new Label(letter);
    Object.assign(label, textStyles.title, {
      fontSize: SIZE,
      stroke: 13,
      color: COLOURS[i % COLOURS.length],
    });
    return Object.assign(label, { anchorX: 0.5, anchorY: 0.5, rotation: i % 2 ? 3 : -3 });
  });
  const width = letters.reduce((sum, letter) => sum + letter.textWidth, 0);
  const scale = Math.min(1, box.width / width);
  let x = (box.width - width * scale) / 2;
  for (const [i, letter] of letters.entries()) {
    const y = box.height / 2;
    box.addChild(letter.pos(x + (letter.textWidth * scale) / 2, y).scale(scale));
    x += letter.textWidth * scale;
    hop(letter, y, i * HOP_MS);
  }
}

function hop(letter: Label, y: number, late: number): void {
  new Timeline(letter)
    .wait(late)
    .append(letter, { y: y - 18 }, HOP_MS, 'quadOut')
    .append(letter, { y }, HOP_MS * 2, 'quadIn')
    .wait(WAVE_MS - late - HOP_MS * 3)
    .play(0, true);
}
