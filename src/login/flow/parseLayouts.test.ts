/*
 * Checks that parseLayouts yields equal pages from each textual form of one file, and null from
 * unusable text.
 */
import { expect, it } from 'vitest';
import { parseLayouts } from './parseLayouts';

/**
 * The percent sign, line break and brace could upset the decoding, the splitting into lines or the
 * search for a page's end.
 */
const layouts = { 'game/A': { type: 'View', props: { text: '狗 100%\n}' } }, 'game/B': { type: 'View' } };
const encoded = (json: string) => json.replace(/[%狗]/g, encodeURIComponent);
const lines = Object.entries(layouts).map(([path, layout]) => `"${path}":${JSON.stringify(layout)}`);

it.each([
  ['a page on each line', `{\n${lines.join(',\n')}\n}`],
  ['one line', JSON.stringify(layouts)],
  ['indented lines', JSON.stringify(layouts, null, 1)],
])('reads a file of %s', (_, json) => {
  const parsed = parseLayouts(encoded(json))!;
  expect({ ...parsed }).toEqual(layouts);
  // What is prepared for a layout is cached by its identity.
  expect(parsed['game/A']).toBe(parsed['game/A']);
});

// The second text lacks its closing line, so byLine gives up and JSON.parse throws.
it.each(['{\n}', `{\n${lines[1]},\n`, '[]', '%'])('rejects %j', (text) => {
  expect(parseLayouts(text)).toBeNull();
});
