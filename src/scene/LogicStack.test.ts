/*
 * Checks how named queues of steps advance, by recording the steps that ran in `ran`. Steps are
 * added first, `triggerStack` starts the queue, and `removeStack` with the running step's name
 * ends it and lets the next one run. The later tests tie the `HOME_SCENE_PRECHECK` queue to the
 * running scene and its open pages.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { leaveRunningScene, setRunningScene } from '#core/scene/currentScene';
import { clock } from '#engine';
import { takeErrors } from '#engine/host/headless.setup';
import { LogicStack } from './LogicStack';
import { UIScene } from './UIScene';
import { BaseUIView } from './view/BaseUIView';

/**
 * Taken off the object and called bare, so these functions must not rely on `this`.
 */
const { addStack, removeStack, triggerStack, clearStack } = LogicStack;
let ran: string[];
const step = (name: string) => () => ran.push(name);

beforeEach(() => {
  ran = [];
});
// The queues and the running scene outlive a test, so leftover steps would run in the next one.
afterEach(() => {
  clearStack('DEFAULT');
  clearStack('HOME_SCENE_PRECHECK');
  setRunningScene(null);
});

it('runs steps in order, each when the one before has ended', () => {
  addStack('DEFAULT', 'ask', step('ask'));
  addStack('DEFAULT', 'note', step('note'), { autoNext: true });
  addStack('DEFAULT', 'show', step('show'));
  addStack('DEFAULT', 'last', step('last'));
  expect(ran).toEqual([]);
  triggerStack('DEFAULT');
  // `show` has not started yet, so this neither ends nor drops it: it still runs once `ask` ends.
  removeStack('DEFAULT', 'show');
  expect(ran).toEqual(['ask']);
  removeStack('DEFAULT', 'ask');
  expect(ran).toEqual(['ask', 'note', 'show']);
  clearStack('DEFAULT');
  removeStack('DEFAULT', 'show');
  expect(ran).toEqual(['ask', 'note', 'show']);
});

// All four steps share a name, so an end counted twice would also end a later twin and let `never`
// run. The thrown error is reported once and ends its step.
it('ends a step once: by itself, by its own function or after an error', () => {
  const endTwice = (end: () => void) => {
    end();
    end();
  };
  addStack('DEFAULT', 'twin', endTwice, { autoNext: true });
  addStack('DEFAULT', 'twin', () => {
    throw new Error('no such page');
  });
  addStack('DEFAULT', 'twin', step('waits'));
  addStack('DEFAULT', 'twin', step('never'));
  triggerStack('DEFAULT');
  expect([takeErrors().length, ran]).toEqual([1, ['waits']]);
});

it('runs a barrier step out of turn', () => {
  addStack('DEFAULT', 'head', step('head'));
  addStack('DEFAULT', 'barrier', step('barrier'), { barrier: true });
  addStack('DEFAULT', 'tail', step('tail'));
  triggerStack('DEFAULT');
  // Ending the barrier must not start `tail`, which still waits for `head`.
  removeStack('DEFAULT', 'barrier');
  expect(ran).toEqual(['head', 'barrier']);
  removeStack('DEFAULT', 'head');
  expect(ran).toEqual(['head', 'barrier', 'tail']);
});

it('keeps the remaining checks for the next entry when their scene is left', () => {
  setRunningScene(new UIScene());
  addStack('HOME_SCENE_PRECHECK', 'ANNOUCE_CHECK', step('announcement'));
  addStack('HOME_SCENE_PRECHECK', 'SEVEN_DAY_CHECK', step('seven days'));
  triggerStack('HOME_SCENE_PRECHECK');
  leaveRunningScene();
  // The step ends after its scene was left, so the next one stays queued until another scene
  // triggers it. The finished announcement does not run again.
  removeStack('HOME_SCENE_PRECHECK', 'ANNOUCE_CHECK');
  expect(ran).toEqual(['announcement']);
  setRunningScene(new UIScene());
  triggerStack('HOME_SCENE_PRECHECK');
  expect(ran).toEqual(['announcement', 'seven days']);
});

it('holds back the checks of an entry while a page is open', () => {
  const scene = new UIScene();
  setRunningScene(scene);
  const page = new BaseUIView();
  page.coverScreen();
  scene.addToScene(page);
  addStack('HOME_SCENE_PRECHECK', 'ANNOUCE_CHECK', step('announcement'));
  triggerStack('HOME_SCENE_PRECHECK');
  clock.tick(1000);
  expect(ran).toEqual([]);
  page.destroy();
  // The earlier trigger is still pending, so closing the page is enough and no second trigger is
  // needed.
  clock.tick(1000);
  expect(ran).toEqual(['announcement']);
});
