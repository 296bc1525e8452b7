import { afterEach, expect, it, vi } from 'vitest';
import { useHost } from '#engine';
import { memoryStore } from '#engine/host/plain';
import { LocalStorageMgr } from './LocalStorageMgr';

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

it('tries a refused write again, a few times', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const store = memoryStore();
  let refusals = 2;
  const setItem = (key: string, value: string) => {
    if (refusals-- > 0) throw new Error('busy');
    store.setItem(key, value);
  };
  undo = useHost({ storage: { ...store, setItem } });
  expect([LocalStorageMgr.setItem('a', 'b'), LocalStorageMgr.getItem('a')]).toEqual([true, 'b']);
  refusals = Number.POSITIVE_INFINITY;
  expect([LocalStorageMgr.setJSON('a', 'c'), LocalStorageMgr.getItem('a')]).toEqual([false, 'b']);
});
