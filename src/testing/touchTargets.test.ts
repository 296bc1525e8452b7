/*
 * Stacks layers on one stage and checks which nodes `touchTargets` still reports after each.
 */
import { expect, test } from 'vitest';
import { HitAreaWithHole, HitRect, Node, stage } from '#engine';
import { touchTargets } from './touchTargets';

function touchable(name: string, x: number, y: number, width: number, height: number): Node {
  const node = Object.assign(new Node(), { childName: name, mouseEnabled: true });
  return stage.addChild(node.pos(x, y).size(width, height));
}

const reachable = () => touchTargets().map(({ node }) => node.childName);

test('finds what a finger can reach: beside a window, on an oversized mask, and through a guide’s hole', () => {
  stage.size(720, 1280);
  touchable('map', 0, 0, 720, 1280);
  touchable('button', 10, 10, 100, 100);
  expect(reachable()).toEqual(['map', 'button']);

  // Cut to the stage, the mask covers all of it and ends the search before the map. Its middle is
  // under the window, so the probe at (36, 640) finds it.
  const popup = [touchable('mask', -5000, -5000, 10_000, 10_000), touchable('window', 60, 300, 600, 700)];
  expect(reachable()).toEqual(['mask', 'window']);
  for (const node of popup) node.destroy();

  const guide = touchable('guide', 0, 0, 720, 1280);
  // The hole's middle, (220, 220), lies over the map but outside the button.
  guide.hitArea = new HitAreaWithHole({ contains: () => true }, new HitRect(200, 200, 40, 40));
  expect(reachable().sort()).toEqual(['guide', 'map']);
});
