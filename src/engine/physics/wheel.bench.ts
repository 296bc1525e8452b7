/*
 * Compares the cost of one frame of a turning wheel in PhysicsWorld with the same scene built
 * directly on Matter and Pixi. Both builders place their knives from the shared rim table and
 * return a function that runs one frame. These two functions go to compare, so setup stays outside
 * them.
 */
import Matter from 'matter-js';
import { Container, Sprite, Texture } from 'pixi.js';
import type { Benchmarks } from '#tools/bench/Benchmarks';
import { compare } from '#tools/bench/compare';
import { app } from '../App';
import { startBench, WHITE } from '../app/benchStage';
import { Node } from '../display/Node';
import { clock, FRAME_MS } from '../kernel/Clock';
import { stage } from '../Stage';
import { BodyGroup } from './BodyGroup';
import { PhysicsWorld } from './PhysicsWorld';

const KNIVES = 60;
const RADIUS = 150;
const CENTRE = { x: 195, y: 300 };
const TURN = 2;

/** Where each knife sits in the wheel's rim. */
const rim = Array.from({ length: KNIVES }, (_, i) => {
  // Neighbours are 6 degrees apart, clockwise from the top: knife 15 has an angle of 90 degrees
  // and sits at (345, 300).
  const angle = (i * 2 * Math.PI) / KNIVES;
  return { angle, x: CENTRE.x + RADIUS * Math.sin(angle), y: CENTRE.y - RADIUS * Math.cos(angle) };
});

function ourWheel(): () => void {
  const page = stage.addChild(new Node());
  const world = new PhysicsWorld(page);
  const table = world.addGroup(new BodyGroup());
  const look = { texture: WHITE, xOffset: 0, yOffset: 0 };
  const wheel = world.add(world.circle(CENTRE.x, CENTRE.y, RADIUS, { isStatic: true, look }), table);
  for (const { angle, x, y } of rim) {
    const knife = world.rectangle(x, y, 40, 100, { isStatic: true, isSensor: true, look });
    // A body's rotation is in degrees here, while Matter takes the angle from rim in radians as it
    // is.
    knife.rotation = (angle * 180) / Math.PI;
    world.add(knife, table);
  }
  world.on('beforeUpdate', page, () => table.turnTo(wheel, wheel.rotation + TURN));
  return () => clock.tick(FRAME_MS);
}

function bareWheel(): () => void {
  const engine = Matter.Engine.create({ enableSleeping: true });
  const table = Matter.Composite.create();
  Matter.Composite.add(engine.world, table);
  const options = { isStatic: true, isSensor: true };
  Matter.Composite.add(table, Matter.Bodies.circle(CENTRE.x, CENTRE.y, RADIUS, { isStatic: true }));
  for (const { angle, x, y } of rim) {
    Matter.Composite.add(table, Matter.Bodies.rectangle(x, y, 40, 100, { ...options, angle }));
  }
  const root = new Container();
  // The pairs are made once, after all 61 bodies have been added; a body added later would get no
  // sprite.
  const sprites = Matter.Composite.allBodies(table).map((body) => ({
    body,
    sprite: root.addChild(new Sprite(Texture.WHITE)),
  }));
  return () => {
    // This turns by a further 2 degrees per call, as turnTo does above by adding TURN to the
    // current rotation.
    Matter.Composite.rotate(table, (TURN * Math.PI) / 180, CENTRE);
    Matter.Engine.update(engine, FRAME_MS);
    for (const { body, sprite } of sprites) {
      sprite.position.copyFrom(body.position);
      sprite.rotation = body.angle;
    }
    app.renderer!.render(root);
  };
}

export default {
  'wheel with 60 knives': {
    aim: 1.15,
    async run() {
      // This has to finish first, because the wheels use the stage and the renderer.
      await startBench();
      return compare(ourWheel(), bareWheel());
    },
  },
} satisfies Benchmarks;
