/*
 * Runs a small physics scene in which a wheel and the knives around its rim turn as one group
 * while loose knives are thrown up from below. The timers and the update handler are tied to the
 * page, the world or a knife.
 */
import { type Body, BodyGroup, clock, getTexture, loadAll, Node, PhysicsWorld } from '#engine';

const ATLAS = 'game/board.atlas';
const DONUT = 'game/donut/strawberry.png';
const RADIUS = 172;
const KNIVES = 60;
const CENTRE = { x: 360, y: 360 };
const THROW_MS = 700;

/** A wheel that turns with 60 knives in its rim; more are thrown at it and bounce off. */
export function section(parent: Node): void {
  const page = parent.addChild(new Node()).size(720, 1100);
  loadAll([ATLAS, DONUT], page, () => fill(page));
}

function fill(page: Node): void {
  const world = new PhysicsWorld(page);
  const table = world.addGroup(new BodyGroup('turntable'));
  // Fits the picture to the wheel's diameter of 344: a texture 172 wide is scaled by 2. Without a
  // texture the scale is 1.
  const scale = (2 * RADIUS) / (getTexture(DONUT)?.width ?? 2 * RADIUS);
  const wheel = world.circle(CENTRE.x, CENTRE.y, RADIUS, {
    isStatic: true,
    look: { texture: DONUT, resScaleX: scale, resScaleY: scale, zOrder: 20 },
  });
  world.add(wheel, table);
  for (let i = 0; i < KNIVES; i++) world.add(stuckKnife(world, (i * 360) / KNIVES, i), table);

  // Turns by elapsed time, not by frame: 0.06 degrees per ms makes a full turn in 6 seconds.
  world.on('beforeUpdate', page, (ms) => table.turnTo(wheel, wheel.rotation + ms * 0.06));

  world.gravity = 1;
  clock.loop(THROW_MS, page, throwKnife, world);
  throwKnife(world);
}

const knifeImage = (i: number) => `game/board/knife_${1 + (i % 8)}.png`;

function stuckKnife(world: PhysicsWorld, angle: number, i: number): Body {
  const turn = (angle * Math.PI) / 180;
  // Angle 0 is the top of the rim, (360, 188), and 90 is its right side, (532, 360).
  const [x, y] = [CENTRE.x + RADIUS * Math.sin(turn), CENTRE.y - RADIUS * Math.cos(turn)];
  const knife = world.rectangle(x, y, 20, 100, {
    isStatic: true,
    filter: { category: 2 },
    look: { texture: knifeImage(i), zOrder: 10 },
  });
  knife.rotation = angle + 180;
  return knife;
}

function throwKnife(world: PhysicsWorld): void {
  const knife = world.rectangle(CENTRE.x, 1000, 40, 100, {
    filter: { group: -1 },
    look: { texture: knifeImage(clock.frame), zOrder: 30 },
  });
  world.push(world.add(knife), 0, -0.6);
  // Removal keeps the world small: with a throw every 700 ms, about eight loose knives exist at
  // once.
  clock.once(5000, knife, () => world.remove(knife));
}
