/*
 * Runs whole draws on a ring of eight boxes and compares the events sent and the boxes left lit.
 * Each box gets six children because the highlight is the child at index 5.
 */
import { expect, test } from 'vitest';
import { clock, Node } from '#engine';
import { TurnTable } from './TurnTable';

// `lit` is in ring order, not in the order won. An unknown first prize is never reached, so that
// draw ends without `last`.
test.each([
  { won: ['c'], events: ['end'], lit: ['c'] },
  { won: ['f', 'b'], events: ['last', 'end'], lit: ['b', 'f'] },
  { won: ['b', 'c', 'a'], events: ['b', 'last', 'end'], lit: ['a', 'b', 'c'] },
  { won: ['unknown'], events: ['end'], lit: [] },
  { won: ['unknown', 'd'], events: ['end'], lit: ['d'] },
])('a draw of $won ends with $lit lit, even at a low frame rate', ({ won, events, lit }) => {
  const [page, pond, seen] = [new Node(), [...'abcdefgh'], [] as unknown[]];
  const boxes = pond.map(() => page.addChild(new Node()));
  for (const box of boxes) for (let i = 0; i < 6; i++) box.addChild(new Node());
  const table = new TurnTable(page);
  table.setTurntableItem(boxes);
  table.setPond(pond);
  table.on('EVENT_GEN_REWARD', page, (prize) => seen.push(prize));
  table.on('EVENT_GEN_LAST_REWARD', page, () => seen.push('last'));
  table.on('EVENT_END_REWARD', page, () => seen.push('end'));
  table.draw(won, 30);
  // At 30 boxes a second, a 50 ms frame covers 1.5 boxes, so some frames must pass two.
  for (let frame = 0; frame < 200; frame++) clock.advance(50);
  expect([seen, table.isDrawing()]).toEqual([events, false]);
  expect(pond.filter((_, i) => boxes[i]!.children[5]!.visible)).toEqual(lit);
});
