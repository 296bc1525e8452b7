/*
 * Checks how a label measures, breaks, fits and redraws its text. Most tests use the label helper
 * with a font size of 10, so that widths can be worked out by hand: a Chinese character is 10
 * wide, a small letter 5.5 and a space 2.8. Line breaks are read back through linesOf, which joins
 * the pieces of each laid-out line. The last test also needs a host with font files and the clock,
 * because its font loads later.
 */
import { expect, it } from 'vitest';
import { useHost } from '../host/Host';
import { headlessFiles, png } from '../host/headless';
import { clock } from '../kernel/Clock';
import { registerBitmapFont, unregisterBitmapFont } from './bitmapFonts';
import { Label } from './Label';

// Headless character widths, relative to the font size: 0.55, capitals 0.7, spaces 0.28, Chinese 1.
const label = (text: string, props: Partial<Label> = {}) =>
  Object.assign(new Label(text), { fontSize: 10, ...props });

const linesOf = ({ block }: Label) =>
  block.lines.map((line) => line.pieces.map((piece) => piece.text).join(''));

it('measures its size synchronously, and keeps an explicit one', () => {
  const one = label('一二三');
  expect([one.textWidth, one.width, one.height]).toEqual([30, 30, 12]);
  one.width = 100;
  one.text = '一二三四';
  expect([one.textWidth, one.width]).toEqual([40, 100]);
  one.align = 'right';
  // The block is moved by the space left over, 100 - 40.
  expect(one.blockX).toBe(60);
  one.text = '';
  expect([one.textWidth, one.textHeight]).toEqual([0, 0]);
});

// Some widths are tight: '送你 gift' takes 20 + 2.8 + 22 = 44.8 of 45. In the punctuation case three
// characters would fit, but 三 moves down so that the comma doesn't come first.
it.each([
  ['a Latin text at its blanks', 'aaa bbb cc', 45, ['aaa bbb', 'cc']],
  ['a Chinese text anywhere', '一二三四五', 30, ['一二三', '四五']],
  ['punctuation never begins a line', '一二三，四', 30, ['一二', '三，四']],
  ['a word longer than a line', 'aaaaaaaaa', 30, ['aaaaa', 'aaaa']],
  ['mixed text', '送你 gift 一份', 45, ['送你 gift', '一份']],
  ['given lines', 'a\n\nb', 50, ['a', '', 'b']],
])('breaks %s', (_, text, width, lines) => {
  expect(linesOf(label(text, { wrap: true, width }))).toEqual(lines);
});

it('balances centred lines, so that no single letter is left over, without adding a line', () => {
  const centred = (text: string, width: number) =>
    linesOf(label(text, { wrap: true, width, align: 'center' }));
  // Filling the first line would give six characters and one. The second case stays uneven because
  // its line break is given.
  expect(centred('一二三四五六七', 60)).toEqual(['一二三四', '五六七']);
  expect(centred('一二三四五六\n七', 60)).toEqual(['一二三四五六', '七']);
  // Filling would give 'aaaa bb' and 'cc'; the balanced lines are 22 and 24.8 wide.
  expect(centred('aaaa bb cc', 45)).toEqual(['aaaa', 'bb cc']);
});

it('breaks between Chinese phrases or English sentences, unless that makes a line very short', () => {
  const broken = (text: string, align: 'left' | 'center') =>
    linesOf(label(text, { wrap: true, width: 80, align }));
  for (const align of ['left', 'center'] as const)
    expect(broken('一二三，四五六七八。', align)).toEqual(['一二三，', '四五六七八。']);
  // A break after the comma would leave a line of 20 out of 80, so the phrase is ignored: centred
  // text is balanced, and left-aligned text fills its line.
  expect(broken('一，二三四五六七八。', 'center')).toEqual(['一，二三四', '五六七八。']);
  expect(broken('一，二三四五六七八。', 'left')).toEqual(['一，二三四五六七', '八。']);
  // The full stop in 'no.' doesn't count as the end of a sentence, so the line is filled up to
  // 77.2.
  expect(broken('it is no. 7 over here', 'left')).toEqual(['it is no. 7 over', 'here']);
  expect(broken('come home! we wait', 'left')).toEqual(['come home!', 'we wait']);
});

it('emits one event per text change, and keeps its anchor in place', () => {
  const one = label('一二');
  let changes = 0;
  one.on('change', one, () => changes++);
  one.anchorX = 0.5;
  one.text = '一二三四';
  one.changeText('一二三四');
  // The second assignment has the same text and emits nothing. The pivot follows the new width:
  // 0.5 * 40.
  expect([changes, one.pivotX, one.display.pivot.x]).toEqual([1, 20, 20]);
});

it('shrinks a text that is too wide, with overflow shrink', () => {
  const one = label('一二三四五六', { width: 30, overflow: 'shrink' });
  // The text is laid out at size floor(10 * 30 / 60) = 5, in a copy of the style, so fontSize
  // still reads 10.
  expect([one.textWidth, one.fontSize]).toEqual([30, 10]);
});

it('cuts a text that is too wide, with overflow cut', () => {
  const one = label('一二三四五六', { width: 45, overflow: 'cut' });
  // The search tries 3, 4 and 5 letters; 50 is too wide, so 4 remain. The text itself isn't
  // shortened.
  expect([one.textWidth, one.fontSize, one.text]).toEqual([40, 10, '一二三四五六']);
  one.width = 7;
  // Not even one letter fits, which leaves the empty text.
  expect(one.textWidth).toBe(0);
});

it('switches to a bitmap font that is registered later, whether it was drawn before or not', () => {
  const font = '<font><common lineHeight="34"/><char id="49" width="10" height="20" xadvance="12"/></font>';
  const back = useHost(headlessFiles({ 'late.fnt': font, 'late.png': png(64, 64) }));
  // Two equal labels: one is drawn before the font is registered, the other only after it has
  // loaded.
  const [shown, hidden] = [0, 1].map(() => label('11', { font: 'late', anchorX: 0.5 }));
  const draw = (one: Label) => one.display.prepare({} as never);
  const other = label('11');
  draw(shown!);
  draw(other);
  registerBitmapFont('late', 'late.fnt', {});
  clock.advance(100);
  draw(hidden!);
  clock.tick(16);
  for (const { display } of [shown!, hidden!]) {
    // Character 49 is '1' and advances by 12, so '11' is 24 wide and its middle is at 12.
    expect([display.renderPipeId, display.pivot.x]).toEqual(['quads', 12]);
  }
  // Texts in other fonts keep their textures.
  expect(other.display.isEmpty).toBe(false);
  unregisterBitmapFont('late');
  back();
});
