/*
 * Checks how server messages become text, how text is measured and cut, and how rich text lines
 * are laid out. Tables and warnings are set up afresh for each test, so the expected results
 * follow from the small tables below.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { RichTextMaker } from '#config/text/RichTextUtil';
import { type Label, Node } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { useTables } from '#testing/testTables';
import { TextUtils } from './TextUtils';

let warnings: string[] = [];
beforeEach(() => {
  GameLanguage.init();
  warnings = [];
  vi.spyOn(GameLogger, 'LogWarning').mockImplementation((text) => void warnings.push(text));
  useTables({
    'text/text_cn': {
      1: '{data.name}送你{data.gift}，{data.name}真好',
      2: '{data.num}根骨头',
      100277: '看不懂的消息',
    },
    'rich_text/text': {
      count: { cTEXT: '[big,{data.now}][cn][small,/{data.top}, full]', iX: 10, iY: 5 },
      wide: { cTEXT: '[big,{data.now}][small,/{data.top}]', iX: 30 },
      broken: { cTEXT: 'x[big,a][nope,b][big,c]' },
    },
    'rich_text/style': { big: { iSIZE: 40, cCOLOR: '#ff0000' }, small: { iSIZE: 20, iY: 12 } },
  });
});
afterEach(() => vi.restoreAllMocks());

/**
 * The gift is itself a message in JSON: text 2 turns into "3根骨头", which then fills its place in
 * text 1, where the name is used twice.
 */
const gift = { text_id: 1, meta: { name: '小明', gift: JSON.stringify({ text_id: 2, meta: { num: 3 } }) } };

test.each<[unknown, unknown]>([
  ['plain words', 'plain words'],
  ['12', '12'],
  ['null', ''],
  [undefined, ''],
  ['{"text_id":1}', '{"text_id":1}'],
  [JSON.stringify(gift), '小明送你3根骨头，小明真好'],
  [gift, '小明送你3根骨头，小明真好'],
])('the server message %j is turned into text', (message, text) => {
  expect(MessageTextTransUitl.checkString(message)).toBe(text);
});

// Undefined stands for "unchanged". Id 404 has no row and shows text 100277 instead; a missing
// value or an extra key leaves the JSON as it was.
test.each<[object, string | undefined]>([
  [{ text_id: 2, meta: { num: 3 } }, '3根骨头'],
  [{ text_id: 404, meta: {} }, '看不懂的消息'],
  [{ text_id: 2, meta: {} }, undefined],
  [{ text_id: 2, meta: { num: 3 }, more: 1 }, undefined],
])('the message %j is rendered or left unchanged', (message, text) => {
  const msg = JSON.stringify(message);
  expect(MessageTextTransUitl.messageToText(msg)).toBe(text ?? msg);
});

test('a value that is missing leaves its placeholder and a warning', () => {
  // The value of `a` looks like a placeholder but isn't filled again, hence one warning for `b`
  // and not two.
  expect(MessageTextTransUitl.renderText('{data.a}{data.b}', { a: '{data.b}' })).toBe('{data.b}{data.b}');
  expect(warnings).toEqual(['RenderText: b not exist in {data.a}{data.b}']);
  expect(MessageTextTransUitl.renderText('{data.a}', {})).toBe('{data.a}');
});

test('lengths count wide characters twice, and a cut never splits one', () => {
  expect(TextUtils.flexibleTextLength('四个汉字12')).toBe(10);
  // A limit counts wide characters, so 5 leaves room for a length of 10.
  const cuts = [0, 2, 4, 5].map((limit) => TextUtils.cutTextLength('四个汉字12', limit));
  expect(cuts).toEqual(['', '四个', '四个汉字', '四个汉字12']);
  // Limit 2 is a length of 4. After "a" the emoji doesn't fit into the remaining 3 and is dropped
  // whole.
  expect(TextUtils.cutTextLength('a🐶b', 2)).toBe('a');
});

function piecesOf(parent: Node): (string | number)[][] {
  return parent.children.map((child) => {
    const { text, x, y, fontSize } = child as Label;
    return [text, x, y, fontSize];
  });
}

test('a line shows its pieces side by side, in their styles, and takes new values', () => {
  const parent = new Node().size(400, 50);
  const line = RichTextMaker.makeRichTextById(parent, 'count', { now: '<b>', top: 30 })!;
  // The second piece starts where the first ends, at 10 + width, and its style's iY of 12 is added
  // to the line's 5.
  const width = (parent.children[0] as Label).textWidth;
  expect(piecesOf(parent)).toEqual([
    ['<b>', 10, 5, 40],
    ['/30, full', 10 + width, 17, 20],
  ]);
  line.updateText('wide', { now: 7, top: 30 });
  expect(piecesOf(parent)[0]).toEqual(['7', 30, 0, 40]);
  // The row given on creation still counts here: its offsets 10 and 5 return after the update from
  // `wide`.
  line.updateRichText({ now: 8, top: 30 });
  expect(piecesOf(parent)[0]).toEqual(['8', 10, 5, 40]);
  line.updateText('broken', {});
  line.removefromParent();
  expect([parent.children.length, warnings.at(-1)]).toEqual([0, 'update text cannot match']);
});

test('a centred line ignores its offsets, and a missing style ends the line', () => {
  const parent = new Node().size(400, 50);
  RichTextMaker.makeRichTextById(parent, 'broken', {}, true);
  const width = (parent.children[0] as Label).textWidth;
  // "x" stands outside the brackets and yields no label; "c" comes after the missing style, so
  // only "a" is centred.
  expect(piecesOf(parent)).toEqual([['a', (400 - width) / 2, 0, 40]]);
  expect(RichTextMaker.makeRichTextById(parent, 'nothing', {})).toBeUndefined();
});
