/*
 * Compares the slotted boxes of each page with the position table, because an entry that has no
 * row there gets no slot and stays hidden. The game has to start first, since that registers the
 * entries.
 */
import { expect, test } from 'vitest';
import positions from '#content/tables/icon/icon_pos';
import { entries } from '#scene/entries';
import type { EntryName } from '#scene/view/entryNames';
import { testGame } from '#testing/testGame';
import * as ui from '#ui/pages';
import { entryBoxesOf } from './EntryBar';

test('every button that takes a slot has a position in a scene of its bar', async () => {
  await testGame();
  const bars = [
    { page: new ui.game.main.Control1UI(), scenes: [positions.ROTARY, positions.CROWN] },
    { page: new ui.game.home.ControlUI(), scenes: [positions.HOME] },
    { page: new ui.game.petBreed.PetCenterUI(), scenes: [positions.BACKYARD] },
  ];
  const missing = bars.flatMap(({ page, scenes }) => {
    // A name needs a row in just one of the page's scenes, on either side.
    const placed = new Set(
      scenes.flatMap((sides) => Object.values(sides).flatMap((side) => Object.keys(side))),
    );
    const slotted = entryBoxesOf(page).filter(({ slotted }) => slotted);
    const names = slotted.map(({ entryName }) => entryName as EntryName);
    // Boxes without a registered entry are skipped, as the bar makes no button for them.
    return names.filter((name) => entries[name] && !placed.has(name));
  });
  expect(missing).toEqual([]);
});
