/*
 * Checks masks, filters, page lookup, hit areas, strict clicks and screen styles against one
 * shared stage. Each test starts with a fresh 100 by 40 box on it. Afterwards the stage is emptied
 * and sized back to 720 by 1280, so neither nodes nor a changed size reach the next test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { getScreenStyle, UI_SCREEN_STYLE } from '#core/scene/screen';
import { Graphics, Node, stage, View } from '#engine';
import { press, tap, touch } from '#engine/input/testing';
import { AddStrictClickListen } from '../input';
import { Filter } from './Filter';
import { AddCircleMask, CreateOrUpdateRectMask, MaskDirection } from './masks';
import { ExtendViewFullScreenHit, getCompParentView, getStageCenter } from './pages';

let box: Node;
beforeEach(() => {
  box = stage.addChild(new Node().size(100, 40));
});
afterEach(() => {
  stage.destroyChildren();
  stage.size(720, 1280);
});

test('masks clip to a circle or to a fraction of a bar', () => {
  AddCircleMask(box);
  // The radius is half the shorter side, 20, around (50, 20): (50, 1) is 19 away and shows, (75,
  // 20) is 25 away and doesn't.
  expect([box.shows(50, 20), box.shows(50, 1), box.shows(75, 20)]).toEqual([true, true, false]);
  const circle = box.mask;
  AddCircleMask(box);
  expect(box.mask).toBe(circle);

  const shown = () => [box.shows(10, 10), box.shows(10, 30), box.shows(90, 30)];
  // Growing upwards, half of the box is y 20 to 40. The circle's Graphics is cleared and reused,
  // so the mask stays the same object.
  CreateOrUpdateRectMask(box, 0.5);
  expect([shown(), box.mask]).toEqual([[false, true, true], circle]);
  // 1.2 is out of range, so the call returns before it touches the mask.
  CreateOrUpdateRectMask(box, 1.2);
  expect(shown()).toEqual([false, true, true]);
  CreateOrUpdateRectMask(box, 0.5, MaskDirection.right);
  expect(shown()).toEqual([true, true, false]);
  expect(box.mask).toBeInstanceOf(Graphics);
});

test('a darkened node can be restored', () => {
  Filter.getInstance().createBlackFilter(box);
  expect(box.filters).toHaveLength(1);
  Filter.getInstance().emptyFilter(box);
  expect(box.filters).toHaveLength(0);
});

test('a component finds its page and its place on the stage', () => {
  const page = stage.addChild(new View().pos(10, 20));
  page.scale(2).addChild(new Node()).addChild(box);
  expect([getCompParentView(box), getCompParentView(page)]).toEqual([page, page]);
  // The box's centre is scaled, then shifted: 10 + 2 * 50 = 110 and 20 + 2 * 20 = 60.
  expect(getStageCenter(box)).toEqual({ x: 110, y: 60 });
  page.removeSelf();
  expect(getCompParentView(new Node())).toBeInstanceOf(Node);
});

test('a full-screen page takes touches outside its own bounds too', () => {
  let reached = 0;
  box.onClick(box, () => reached++);
  tap(box);
  const page = stage.addChild(new View().size(100, 100).pos(300, 300));
  ExtendViewFullScreenHit(page);
  // This point lies on the box but outside the page, so an unchanged count shows that the page
  // took the touch.
  touch('down', { x: 5, y: 5 });
  touch('up', { x: 5, y: 5 });
  expect(reached).toBe(1);
});

test("a drag doesn't count as a strict click", () => {
  let clicks = 0;
  AddStrictClickListen(box, () => clicks++);
  // Moving 9 units on both axes is over 12 in a straight line and still a click, since each axis
  // is judged alone.
  for (const by of [9, 10]) {
    press(box);
    touch('up', { x: 50 + by, y: 20 + 9 });
  }
  expect(clicks).toBe(1);
});

test('the style of the screen follows its shape', () => {
  const styles = [
    [720, 1280],
    [1280, 720],
    [720, 1560],
  ].map(([width, height]) => {
    stage.size(width!, height!);
    return UI_SCREEN_STYLE[getScreenStyle()];
  });
  expect(styles).toEqual(['normal_screen', 'wide_screen', 'long_screen']);
});
