/*
 * Checks how a `Bag` stores the amounts it is given and which notifications it sends for them.
 * Each test starts with an empty bag and a small set of config tables, feeds in amounts, and
 * compares the totals and the recorded notifications. The notifications are compared in order, so
 * the sequence of the calls matters.
 */
import { beforeEach, expect, test } from 'vitest';
import { ITEM_CATEGORY, ITEM_KIND } from '#config/ITEM_KIND';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { UIScene } from '#scene/UIScene';
import { recordNotifications } from '#testing/notifications';
import { useTables } from '#testing/testTables';
import { Bag } from './Bag';

const item = (iKind = ITEM_KIND.KIND_PROP, iCategory = ITEM_CATEGORY.CATEGORY_NONE) => ({ iKind, iCategory });
const RING = 701;
const APPLE = 702;
/**
 * Deliberately absent from the item table below, so that the bag ignores it.
 */
const UNKNOWN = 999;

let bag: Bag;
beforeEach(() => {
  useTables({
    'item/item': {
      [T.KEY]: item(),
      [T.CHOOSE_PET_TICKET_SS]: item(),
      [T.PUZZLE_FRAG_3]: item(),
      [RING]: item(ITEM_KIND.KIND_ATTR_ITEM),
      [APPLE]: item(ITEM_KIND.KIND_PROP, ITEM_CATEGORY.CATEGORY_FRUIT),
    },
    'buff/star_buff': { 10: { iPercent: 5 }, 20: { iPercent: 10 } },
    'global/args': { PHYSICAL_RECOVERY_UPPER_LIMIT: 30 },
  });
  bag = new Bag();
});
const sync = (type: number, amount: number) => bag.syncProp([{ type, amount }]);

test('each item sends its own change notification', () => {
  const heard = recordNotifications(
    ...(['UPDATE_COIN', 'UPDATE_DIAMOND', 'UPDATE_FRUIT_ITEM', 'UPDATE_ARENA_PK_TICKET'] as const),
    ...([`UPDATE_PLAYER_PROP_${T.KEY}`, 'SHOW_CHOOSE_PET_TICKETS', 'UPDATE_FRAG_CNT'] as const),
  );
  const list = [T.COIN, T.DIAMOND_ITEM_TYPE, APPLE, T.ARENA_PK_TICKET, T.KEY, T.PUZZLE_FRAG_3, UNKNOWN];
  // The puzzle piece also sends its own `UPDATE_PLAYER_PROP_` notification, but only the names
  // listed above are compared.
  bag.syncProp(list.map((type) => ({ type, amount: 5 })));
  // A ticket amount of 0 is stored silently; only the 1 that follows asks for the page to open.
  sync(T.CHOOSE_PET_TICKET_SS, 0);
  sync(T.CHOOSE_PET_TICKET_SS, 1);
  expect(heard).toEqual([
    ['UPDATE_COIN', true],
    ['UPDATE_DIAMOND', true],
    ['UPDATE_FRUIT_ITEM'],
    ['UPDATE_ARENA_PK_TICKET'],
    [`UPDATE_PLAYER_PROP_${T.KEY}`, { type: T.KEY, amount: 5 }],
    ['UPDATE_FRAG_CNT'],
    ['SHOW_CHOOSE_PET_TICKETS', { type: T.CHOOSE_PET_TICKET_SS, amount: 1 }],
  ]);
  expect([bag.coin, bag.arenaPkTicket, bag.hasItem(APPLE), bag.hasItem(UNKNOWN)]).toEqual([
    5,
    5,
    true,
    false,
  ]);
});

test('synced amounts are totals, even for items with attributes; added amounts accumulate', () => {
  const rings = [1, 2].map((amount) => ({ type: RING, amount }));
  bag.syncProp(rings);
  // Syncing the same list again must still give 1 + 2 = 3, not 6, because `syncProp` empties the
  // entries of an attribute item before it adds the new ones.
  bag.syncProp(rings);
  expect(bag.getItemAmount(RING)).toBe(3);
  sync(T.COIN, 10);
  // Each gain is added to the total left by the one before: 10 + 3 = 13, then 13 + 4 = 17.
  bag.addProp([
    { type: T.COIN, amount: 3 },
    { type: T.COIN, amount: 4 },
  ]);
  expect(bag.coin).toBe(17);
  // Loading the item list drops the rings, which it doesn't mention, but keeps the coins, which
  // are a currency.
  bag.loadBag([{ type: T.KEY, amount: 1 }]);
  expect([bag.coin, bag.getItemAmount(RING), bag.getItemAmount(T.KEY)]).toEqual([17, 0, 1]);
});

test('a correction keeps every entry of an item with attributes, and announces only what differs', () => {
  const key = { type: T.KEY, amount: 1 };
  bag.loadBag([key, { type: APPLE, amount: 4 }]);
  const heard = recordNotifications('UPDATE_FRUIT_ITEM', `UPDATE_PLAYER_PROP_${T.KEY}`);
  // The key stays at 1 and is silent, the apples are missing from the list and fall from 4 to 0,
  // and the rings rise from 0 to 1 + 2.
  bag.correctBag([key, ...[1, 2].map((amount) => ({ type: RING, amount }))]);
  expect([RING, APPLE].map((type) => bag.getItemAmount(type))).toEqual([3, 0]);
  expect(heard).toEqual([['UPDATE_FRUIT_ITEM']]);
});

test('strength counts down to its next point below the limit', () => {
  const heard = recordNotifications('UPDATE_OR_START_STRENGTH_LOOP', 'STOP_STRENGTH_LOOP');
  const times = { lastTime: 1000, nextTime: 301_000 };
  const notifiedAt = (strength: number, withTimes: boolean) => {
    bag.updateStrength(strength, withTimes ? times : undefined);
    // `splice(0)` also empties the record, so each call returns only its own notifications.
    return heard.splice(0).map(([name]) => name.split('_').at(0));
  };
  expect([notifiedAt(29, true), notifiedAt(30, true), notifiedAt(-1, true)]).toEqual([
    ['UPDATE'],
    ['STOP'],
    ['STOP'],
  ]);
  // Without times, exactly 30 leaves the countdown alone, whereas with times it stops it.
  expect([
    notifiedAt(29, false),
    notifiedAt(30, false),
    notifiedAt(31, false),
    notifiedAt(-1, false),
  ]).toEqual([...[[], [], ['STOP'], ['STOP']]]);
});

test('more stars give a bonus or a better rank, and dialogues are paused only if a message is shown', () => {
  const heard = recordNotifications('SET_DIALOG_AUTO_OPEN', 'SHOW_STAR_BUFF_MSG', 'REQ_GET_USER_RANK_PLACE');
  const notifiedAt = (star: number) => {
    bag.updateStar(star);
    return heard.splice(0).map(([, body]) => body);
  };
  // The first 9 has no earlier amount to compare with, and the second is no rise. From 9 to 25
  // both 10 and 20 are passed, but only the bonus for 20 is announced. 26 reaches no new bonus, so
  // the rank is requested instead, and a fall to 3 is silent.
  expect([notifiedAt(9), notifiedAt(9), notifiedAt(25), notifiedAt(26), notifiedAt(3)]).toEqual([
    ...[[], [], [false, { star: 20, percent: 10 }], ['world_rank'], []],
  ]);
  class Login extends UIScene {
    override readonly sceneType = SceneEnum.LOGIN;
  }
  class Visit extends UIScene {
    override readonly isVisit = true;
  }
  for (const Scene of [Login, Visit]) {
    setRunningScene(new Scene());
    // Going from 3 to 12 passes the bonus at 10, yet nothing is announced while logging in or
    // visiting.
    expect([notifiedAt(3), notifiedAt(12)]).toEqual([[], []]);
  }
  // `beforeEach` doesn't reset the running scene, so it is cleared here.
  setRunningScene(null);
});
