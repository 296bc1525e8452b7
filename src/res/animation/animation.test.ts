/*
 * Checks that keyframe documents become timelines with the right values and durations, for one
 * node and for whole subtrees, and that a driven value stops changing with its node. Small
 * documents and matching display trees are built by hand, converted, played, and then stepped
 * through time with the engine clock. Console errors and warnings are captured in a shared list,
 * which lets the failure cases assert which branch returned null.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { clock, type Keyframe, Node } from '#engine';
import { type AniDocument, AniToTimeLine2 } from './AniToTimeLine2';
import { AllChildsTimeLine, TimeLineList } from './TimeLineGroup';
import { TimeLineWrapper } from './TimeLineWrapper';

/**
 * Detaching these static methods works because they refer to their class by name and never use
 * `this`.
 */
const { getTimeLine, getDeepTimeLine, getAllChildsTimeLine } = AniToTimeLine2;

const keys = (...pairs: [index: number, value: number][]): Keyframe[] =>
  pairs.map(([index, value]) => ({ index, value }));

/** A card with a head and an unnamed light below it, and a second card that the subtree conversions use. */
const card = (compId: number) => ({
  type: 'Box',
  compId,
  props: { name: 'card' },
  child: [
    { type: 'Box', compId: compId + 1, props: { name: 'head' } },
    { type: 'Box', compId: compId + 2, child: [{ type: 'Image', compId: compId + 3 }] },
  ],
});

/**
 * Both cards are named "card", so the compIds show which was used: 10 to 13 for single-node
 * lookups, 20 to 23 for subtrees, whose root is the last match.
 */
function documentOf(nodes: NonNullable<AniDocument['animations']>[number]['nodes']): AniDocument {
  return { child: [card(10), card(20)], animations: [{ name: 'ani1', frameRate: 10, nodes }] };
}

/**
 * Child order must mirror the document's: the light is child 0 of child 1, and has no name to be
 * found by.
 */
function visibleCard(): { root: Node; head: Node; light: Node } {
  const root = new Node();
  const head = root.addChild(Object.assign(new Node(), { childName: 'head' }));
  const light = root.addChild(new Node()).addChild(new Node());
  return { root, head, light };
}

/**
 * Only the first argument of each console call is kept, so expectations list messages without
 * their details.
 */
const reports: string[] = [];
beforeEach(() => {
  reports.length = 0;
  vi.spyOn(console, 'error').mockImplementation((text) => reports.push(text));
  vi.spyOn(console, 'warn').mockImplementation((text) => reports.push(text));
});
afterEach(() => vi.restoreAllMocks());

describe('one node', () => {
  it('animates from the keyframes at a path, all properties in parallel, relative where marked', () => {
    const document = documentOf([
      {
        target: 11,
        keyframes: {
          alpha: keys([0, 0], [20, 1]),
          x: [
            { index: 0, value: 0, label: 'rel' },
            { index: 10, value: 30, label: 'relative' },
          ],
          y: keys([10, 30]),
          scaleX: keys([10, 2]),
          skin: keys([30, 0]),
        },
      },
    ]);
    // At 10 frames a second, frame 20 of `alpha` gives 2000 ms; `skin` at frame 30 would give 3000
    // if it weren't ignored. After 1000 ms, x is 100 + 30, the unlabelled y is exactly 30, and
    // scaleX is 0.5 * 2.
    const node = Object.assign(new Node(), { x: 100, y: 100, scaleX: 0.5 });
    const timeline = getTimeLine(node, 'ani1', 'card.head', document)!;
    expect(timeline.cursor).toBe(2000);
    timeline.play();
    expect([node.x, node.alpha]).toEqual([100, 0]);
    clock.advance(1000);
    expect([node.x, node.y, node.scaleX, node.alpha]).toEqual([130, 30, 1, expect.closeTo(0.5)]);
  });

  it('idles for half a second without a document, and returns nothing for unknown nodes or animations', () => {
    const node = Object.assign(new Node(), { x: 5 });
    const done = vi.fn();
    getTimeLine(node, 'ani1', 'card', null)!.once('complete', node, done).play();
    clock.advance(490);
    expect(done).not.toHaveBeenCalled();
    clock.advance(20);
    expect([done.mock.calls.length, node.x]).toEqual([1, 5]);

    // Only the card itself has keyframes, so "card.head" exists in the document but still yields
    // null.
    const document = documentOf([{ target: 10, keyframes: {} }]);
    expect(getTimeLine(node, 'ani2', 'card', document)).toBeNull();
    expect(getTimeLine(node, 'ani1', 'card.head.eye', document)).toBeNull();
    expect(getTimeLine(node, 'ani1', 'card.head', document)).toBeNull();
    expect(reports).toEqual(['no animations', 'no target ani', 'no target node', 'no target node']);
  });
});

describe('a subtree', () => {
  // Subtrees run at 24 frames a second whatever the document says, so the longest member lasts
  // 1000 ms. Target 10 lies outside the last card and is skipped; its frame 99 would otherwise
  // stretch the group.
  const document = documentOf([
    { target: 20, keyframes: { x: keys([12, 10]), scaleX: keys([6, 2]) } },
    { target: 21, keyframes: { x: keys([24, 10]), scaleX: keys([24, 2]) } },
    { target: 10, keyframes: { x: keys([99, 10]) } },
  ]);

  it('matches by name, with only the root relative and all members as long as the longest', () => {
    const { root, head } = visibleCard();
    for (const node of [root, head]) Object.assign(node, { x: 100, scaleX: 0.5 });
    const group = getDeepTimeLine(root, 'ani1', 'card', document)!;
    const done = vi.fn();
    group.on('complete', root, done);
    group.play(true);
    clock.advance(990);
    expect([root.x, root.scaleX, done.mock.calls.length]).toEqual([110, 1, 0]);
    // This reaches 2000 ms, the end of the second pass.
    clock.advance(1010);
    expect(done).toHaveBeenCalledTimes(2);
    group.stop();
    clock.advance(1000);
    expect([root.x, head.x, done.mock.calls.length]).toEqual([100, 100, 2]);
    group.play();
    clock.advance(1000);
    expect([root.x, head.x, head.scaleX]).toEqual([110, 10, 1]);
  });

  it('matches by index, with absolute scales on request', () => {
    const { root, light } = visibleCard();
    light.scaleX = 0.5;
    const deep = documentOf([{ target: 23, keyframes: { scaleX: keys([0, 3]) } }]);
    getAllChildsTimeLine(root, 'ani1', 'card', deep, true)!.play();
    // The key at frame 0 applies on play, without advancing the clock. A relative scale would give
    // 1.5.
    expect(light.scaleX).toBe(3);
    root.getChildAt(1)!.destroyChildren();
    expect(getAllChildsTimeLine(root, 'ani1', 'card', deep)).toBeNull();
    expect(getDeepTimeLine(new Node(), 'ani1', 'card', document)).toBeNull();
    // An unknown root name returns null silently, hence just two reports.
    expect(getDeepTimeLine(root, 'ani1', 'other', document)).toBeNull();
    expect(reports).toEqual(['CHILD PATH NOT FOUND', 'PATH ERROR']);
  });

  it('completes an empty group, and drops one whose root is destroyed', () => {
    for (const Group of [TimeLineList, AllChildsTimeLine]) {
      const root = new Node();
      const group = new Group(root, []);
      const done = vi.fn();
      group.on('complete', root, done);
      group.play();
      clock.advance(50);
      expect(done).toHaveBeenCalledTimes(1);
      root.destroy();
      group.play();
      // Playing after the root has ended destroys the group instead of starting it.
      expect(group.destroyed).toBe(true);
    }
  });
});

it('shows a driven value while its node lives', () => {
  const label = new Node();
  const shown: string[] = [];
  const wrapper = new TimeLineWrapper(label, (value) => {
    shown.push(`${value.toFixed(1)}%`);
    return value;
  });
  wrapper.value = 12.34;
  label.destroy();
  wrapper.value = 50;
  // The stored value is what the setter returned, not the rounded text, and the write of 50 never
  // reaches the setter.
  expect([wrapper.value, shown]).toEqual([12.34, ['12.3%']]);
});
