import { expect, it } from 'vitest';
import { RichText } from './RichText';

/**
 * The markup is assigned last, so it is first read with the style already set.
 */
const rich = (html: string, props: Partial<RichText> = {}) =>
  Object.assign(new RichText(), { fontSize: 10, ...props, html });

const piecesOf = ({ block }: RichText) =>
  block.lines.map((line) => line.pieces.map(({ text, style }) => `${text}/${style.size}/${style.color}`));

it('measures styled runs synchronously, with and without units', () => {
  const one = rich("<span style='font-size:20;font-family:SimHei;color:#ff0000;'>一二</span><b>三</b>");
  expect([one.textWidth, one.textHeight]).toEqual([50, 24]);
  expect(piecesOf(one)).toEqual([['一二/20/#ff0000', '三/10/#000000']]);
  one.html = "一<span style='font-size:30px'>二</span>";
  expect([one.width, one.height]).toEqual([40, 36]);
});

it('wraps at its width and at line breaks, and decodes entities', () => {
  const one = rich('一二三四<br>&lt;b&gt; 5 < 6', { width: 30, leading: 2 });
  expect(piecesOf(one).map((line) => line.map((piece) => piece.split('/')[0]).join(''))).toEqual([
    '一二三',
    '四',
    '<b> 5',
    '< 6',
  ]);
  expect(one.textHeight).toBe(4 * 12 + 3 * 2);
});

it('reserves room for images and places them', () => {
  const one = rich('一<img src="a.png" height="40" width="50">二', { lineHeight: 33 });
  // The width is 10 + 50 + 10, and the image's 40 exceeds the minimum line height of 33.
  expect([one.textWidth, one.textHeight]).toEqual([70, 40]);
  const [image] = one.children;
  expect([image!.x, image!.y]).toEqual([10, 0]);
  one.html = '一';
  expect([one.children.length, one.textHeight]).toEqual([0, 33]);
});
