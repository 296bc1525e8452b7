/*
 * Checks which announcement is due, and how showing one holds up the entry into the home. The
 * first test goes through the table and the stored closed id, without a view. The second runs the
 * real step stack and taps the button; the last sends a notification for an id that has no row.
 * Storage, clock and stage are set up anew before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { setLocalServerTimeDiff } from '#core/serverTime';
import { clock, type Label, stage, useHost } from '#engine';
import { memoryStore } from '#engine/host/plain';
import { tap } from '#engine/input/testing';
import { LogicStack } from '#scene/LogicStack';
import { findView } from '#scene/view/openView';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import { AnnounceView } from './AnnounceView';
import { dueAnnouncement, markClosed } from './dueAnnouncement';
import { checkAnnouncement } from './showAnnouncement';

const NOW = 1_000_000;
let steps: string[];

beforeEach(() => {
  useHost({ storage: memoryStore() });
  // `NOW` is in seconds like the table's bounds, while the wall clock counts milliseconds.
  clock.wallTime = () => NOW * 1000;
  setLocalServerTimeDiff(0);
  stage.destroyChildren();
  testScene();
  steps = [];
});

/**
 * Without `closed`, the mark left by an earlier call in the same test still applies.
 */
const newest = (table: object, closed?: number) => {
  useTables({ 'annouce/content': table });
  if (closed !== undefined) markClosed(closed);
  return dueAnnouncement();
};

test('the newest active announcement is due until the player closes it', () => {
  const later = { iBeginTime: NOW + 1 };
  const ending = { iEndTime: NOW, iBeginTime: 0 };
  expect(newest({})).toBeUndefined();
  expect(newest({ 0: {} })).toBe(0);
  expect(newest({ 0: {} }, 0)).toBeUndefined();
  // With 5 closed, 3 is too old and 8 begins a second from now. 6 ends exactly now, which still
  // counts as active.
  expect(newest({ 3: {}, 6: ending, 8: later }, 5)).toBe(6);
  // The mark is still 5. 7 ended a second ago, and 10 must beat 9 as a number, since as text "9"
  // would sort higher.
  expect(newest({ 6: {}, 7: { iEndTime: NOW - 1 }, 10: {}, 9: {} })).toBe(10);
  expect(newest({ 9: {} }, 10)).toBeUndefined();
});

/** Enters the home, whose next step waits for the announcement. */
function enterHome(): AnnounceView | null {
  LogicStack.addStack('HOME_SCENE_PRECHECK', 'ANNOUCE_CHECK', checkAnnouncement);
  LogicStack.addStack('HOME_SCENE_PRECHECK', 'POP_IN_HOME', () => steps.push('next'), { autoNext: true });
  LogicStack.triggerStack('HOME_SCENE_PRECHECK');
  clock.advance(500);
  return findView(AnnounceView);
}

test('an announcement opens once, and the scene entry continues when it is closed', () => {
  const text = { type: 'rich_text', content: 'New <b>donuts</b>' };
  useTables({ 'annouce/content': { 4: { cHeading: 'News', cParseContent: [text], cFootTime: 'Today' } } });
  const view = enterHome()!;
  const foot = view.panel.children.at(-1)!.getChildByName<Label>('labelFootTime')!;
  expect([view.visible, view.labelHeading.text, foot.text, steps]).toEqual([true, 'News', 'Today', []]);
  tap(view.btnDone);
  clock.advance(500);
  // The elements are evaluated in order: `splice` empties `steps` before the second entry, so the
  // last element holds only that entry's step. No view opens then, because closing stored id 4.
  expect([view.destroyed, steps.splice(0), enterHome(), steps]).toEqual([true, ['next'], null, ['next']]);
});

test('an unknown announcement shows nothing', () => {
  notify('TRIGGER_ANNOUCE', 12);
  clock.advance(500);
  expect(findView(AnnounceView)).toBeNull();
});
