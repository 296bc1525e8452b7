/*
 * Builds ranked rows from the layout kit, fills them and reads the parts back by name. One test
 * fills the same row three times to find leftovers, the other checks how a long name is shortened.
 * `./components` is imported for its side effects alone.
 */
import { beforeEach, expect, test } from 'vitest';
import { setPlayer } from '#core/playerChange';
import { buildNode, type Image, type Label, type Node } from '#engine';
import { useTables } from '#testing/testTables';
import { GENDER } from '#util/gender';
import './components';
import { rankedRow } from './kit';
import { showRankedRow } from './showRankedRow';

beforeEach(() =>
  useTables({ 'item/item': { 10001: { cName: '', cIcon: 'icons/coin.png', iKind: 1, iCategory: 0 } } }),
);

test('a reused row keeps nothing of its former player', () => {
  const options = { width: 584, score: 'game/icons/star.png', badge: true, rewards: 2 } as const;
  const row = buildNode<Image>(rankedRow(options));
  const part = <T extends Node = Image>(name: string) => row.getChildByName<T>(name)!;
  // Reads the row anew at each call. A hidden medal gives `false`, so a skin left on an invisible
  // image doesn't matter.
  const shown = () => ({
    skin: row.skin.split('/').pop(),
    medal: part('imgRank').visible && part('imgRank').skin.split('/').pop(),
    place: part<Label>('labelRankNum').text,
    unranked: part('labelRank').visible,
    badge: part('boxBadge').visible,
    rewards: [1, 2].filter((i) => part(`boxItem${i}`).visible),
    frame: part<Node & { frameType: string }>('box_head').frameType,
  });
  const ann = { player_id: 'ann', name: 'Ann', icon: 'ann.png', gender: GENDER.WOMAN, avatar: '70001' };
  const rewards = [{ type: 10001, amount: 5 }];
  // Makes Ann the current player, so her row gets `row_own.png` and Bob's the plain background.
  setPlayer('ann');
  // Ranks start at 0, so rank 1 is the second place: `medal_2.png` and no number. One reward for
  // two slots leaves the second hidden.
  showRankedRow(row, { ...ann, rank: 1 }, 12345, { badge: { icon: 'a.png', text: 3 }, rewards });
  expect(shown()).toEqual({
    skin: 'row_own.png',
    medal: 'medal_2.png',
    place: '',
    unranked: false,
    badge: true,
    rewards: [1],
    frame: '70001',
  });
  // Bob comes without badge, rewards or avatar, so all that Ann had must disappear. Rank 3 is the
  // first without a medal and is written as 4.
  showRankedRow(row, { player_id: 'bob', name: 'Bob', rank: 3 }, 7);
  expect(shown()).toEqual({
    skin: 'row.png',
    medal: false,
    place: '4',
    unranked: false,
    badge: false,
    rewards: [],
    frame: '',
  });
  showRankedRow(row, { player_id: 'bob', name: 'Bob' }, 7);
  expect(shown()).toMatchObject({ medal: false, place: '', unranked: true });
});

test('a long name is cut rather than shrunk until nobody can read it', () => {
  const row = buildNode<Image>(
    rankedRow({ width: 600, score: 'game/icons/star.png', badge: true, rewards: 2 }),
  );
  showRankedRow(row, { player_id: 'ann', name: '云朵棉花糖和草莓甜甜圈', rank: 0 }, 7);
  const name = row.getChildByName<Label>('labelName')!;
  // Five of the eleven characters are left. The font may shrink, but has to stay above 15.
  expect(name.text).toBe('云朵棉花糖...');
  expect(name.fontSize).toBeGreaterThan(15);
});
