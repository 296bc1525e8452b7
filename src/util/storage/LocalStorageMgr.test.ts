/*
 * Checks stored values and the travel records built on them, from the public methods down to the
 * host's storage. Most tests install a memory store through useHost and keep the returned function
 * in `undo`, which runs after each test together with the restoring of mocks. Wrapping the store's
 * setItem lets a test refuse or count writes.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { setPlayer } from '#core/playerChange';
import { useHost } from '#engine';
import { memoryStore } from '#engine/host/plain';
import { LocalStorageMgr } from './LocalStorageMgr';
import * as travels from './petTravels';

/**
 * Does nothing until a test installs a host, as the first one doesn't.
 */
let undo = () => {};
afterEach(() => {
  undo();
  vi.restoreAllMocks();
});

it('reads back texts and records, and nothing as null', () => {
  expect([LocalStorageMgr.setItem('count', 1), LocalStorageMgr.setItem('on', true)]).toEqual([true, true]);
  expect([LocalStorageMgr.getItem('count'), LocalStorageMgr.getItem('on')]).toEqual(['1', 'true']);
  LocalStorageMgr.setJSON('record', { stars: [3] });
  expect(LocalStorageMgr.getJSON('record')).toEqual({ stars: [3] });
  LocalStorageMgr.setItem('record', '{"stars":[');
  LocalStorageMgr.removeItem('count');
  expect([LocalStorageMgr.getJSON('record'), LocalStorageMgr.getItem('count')]).toEqual([null, null]);
});

it('retries a failed write a few times', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const store = memoryStore();
  // Two refusals are the most that three attempts can survive. The retry loop catches nothing and
  // only looks for false, so the storage has to turn the thrown error into false.
  let refusals = 2;
  const setItem = (key: string, value: string) => {
    if (refusals-- > 0) throw new Error('busy');
    store.setItem(key, value);
  };
  undo = useHost({ storage: { ...store, setItem } });
  expect([LocalStorageMgr.setItem('a', 'b'), LocalStorageMgr.getItem('a')]).toEqual([true, 'b']);
  // Infinity stays Infinity when decremented, so every attempt fails and the old value remains.
  refusals = Number.POSITIVE_INFINITY;
  expect([LocalStorageMgr.setJSON('a', 'c'), LocalStorageMgr.getItem('a')]).toEqual([false, 'b']);
});

it('keeps the values of two players on one device separate', () => {
  undo = useHost({ storage: memoryStore() });
  setPlayer('ann');
  LocalStorageMgr.setUserItem('seen', 1);
  LocalStorageMgr.set_PLAYER_ID();
  setPlayer('ben');
  // The user item's key ends in the player's id, so ben finds nothing under his own. PLAYER_ID has
  // one key for the whole device and still names ann.
  expect([LocalStorageMgr.getUserItem('seen'), LocalStorageMgr.get_PLAYER_ID()]).toEqual([null, 'ann']);
  setPlayer('ann');
  expect(LocalStorageMgr.getUserItem('seen')).toBe('1');
});

it('reads a shared value as it was written, or its default', () => {
  undo = useHost({ storage: memoryStore() });
  expect([LocalStorageMgr.get_FIRST_WEEK_CARD(), LocalStorageMgr.get_WEEK_CARD_APPEAR_STAR()]).toEqual([
    false,
    null,
  ]);
  LocalStorageMgr.set_FIRST_WEEK_CARD(true);
  // A stored 0 must not read as the default: the reader falls back with ??, which replaces only
  // null and undefined.
  LocalStorageMgr.set_WEEK_CARD_APPEAR_STAR(0);
  expect([LocalStorageMgr.get_FIRST_WEEK_CARD(), LocalStorageMgr.get_WEEK_CARD_APPEAR_STAR()]).toEqual([
    true,
    0,
  ]);
});

it("remembers what happens on a dog's travel", () => {
  const store = memoryStore();
  const setItem = vi.fn(store.setItem);
  undo = useHost({ storage: { ...store, setItem } });
  // No record exists yet, so these three changes return before they write.
  travels.updateNextEmergency(1, 2, 30, 500);
  travels.setToCurEmergency(1, 2);
  travels.updateChoice(1, 2, 1);
  expect(setItem).not.toHaveBeenCalled();

  expect(travels.getPetTravelSpecific(1, 2)).toEqual(travels.getPetTravelSpecific(1, 2));
  // The first access creates and stores the record; the second only reads it.
  expect(setItem).toHaveBeenCalledTimes(1);
  travels.updateNextEmergency(1, 2, 30, 500);
  travels.setToCurEmergency(1, 2);
  travels.updateChoice(1, 2, 1);
  // Emergency 30 is already the current one, so repeating this keeps the answer 1.
  travels.setToCurEmergency(1, 2);
  expect(travels.getPetTravelSpecific(1, 2)).toMatchObject({
    curEmergencyId: 30,
    emergencyCnt: 1,
    choice: 1,
  });
  travels.updateNextEmergency(1, 2, 31, 900);
  // Emergency 31 is new, so the answer falls back to -1, while the list and count keep 30 as well.
  travels.setToCurEmergency(1, 2);
  expect(travels.getPetTravelSpecific(1, 2)).toEqual({
    nextEmergencyTime: 900,
    nextEmergencyId: 31,
    curEmergencyId: 31,
    emergencyIds: [30, 31],
    emergencyCnt: 2,
    choice: -1,
  });
});
